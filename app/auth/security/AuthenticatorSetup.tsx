/*
 * Shows one TotpSetup as a QR code, a readable secret and a link, then collects a code and hands
 * it to onVerify. The typed code is the only state held here; the secret and the request belong to
 * the caller, which reports progress through isVerifying. The keyboard's submit and the button
 * lead to the same callback, and both hold back until the code has its full length. Nothing here
 * closes the set-up: useSecondFactor drops it once the code has been accepted.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import { codeOf } from '../../core/numbers';
import { FormButton } from '../../ui/FormButton';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import type { TotpSetup } from '../api';
import { AuthField } from '../parts/AuthField';

/**
 * Sets both where the input is cut and when it may be sent, so the two cannot drift apart. If
 * codeOf gives 1234567, the field keeps 123456, which is whole; 12345 leaves the button disabled.
 */
const LENGTH = 6;

interface Props {
  setup: TotpSetup;
  /**
   * Gets the code at exactly LENGTH characters. After a failed check useSecondFactor keeps the
   * set-up, so another code can be tried against the same secret.
   */
  onVerify: (code: string) => void;
  isVerifying: boolean;
}

/** Links an authenticator app with the account: it takes the secret and proves so by a code. */
export function AuthenticatorSetup({ setup, onVerify, isVerifying }: Props) {
  const [code, setCode] = useState('');

  async function handleOpenAuthenticator() {
    // A false result becomes a message instead of an error, and the user can still scan the
    // picture or copy the secret.
    if (!(await openAddress(setup.otpauth_url))) {
      showSnackbar('No app found to open the authenticator link.');
    }
  }

  return (
    <>
      <BoldText size={16} accessibilityRole="header">
        Setup Authenticator App
      </BoldText>
      <DefaultText>1. Scan this QR Code using Google Authenticator or Authy:</DefaultText>
      <View style={styles.frame}>
        <Image
          source={{ uri: setup.qr_code }}
          accessibilityLabel="QR code"
          style={styles.picture}
        />
      </View>
      <DefaultText style={styles.centred}>Or enter this code manually:</DefaultText>
      <BoldText selectable style={styles.centred}>
        {setup.secret}
      </BoldText>
      <Press
        accessibilityRole="link"
        onPress={() => void handleOpenAuthenticator()}
        style={styles.link}
      >
        <BoldText color={PALETTE.blue[700]}>Open Authenticator App</BoldText>
      </Press>
      <DefaultText>2. Enter the 6-digit code from the app to verify:</DefaultText>
      <AuthField
        accessibilityLabel="Code"
        value={code}
        onChangeText={(text) => setCode(codeOf(text).slice(0, LENGTH))}
        onSubmitEditing={() => code.length === LENGTH && onVerify(code)}
        placeholder="000000"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        inputStyle={styles.code}
      />
      <FormButton
        label="Verify & Enable"
        isBusy={isVerifying}
        disabled={code.length !== LENGTH}
        onPress={() => onVerify(code)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    padding: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  picture: { width: 140, height: 140 },
  centred: { textAlign: 'center' },
  link: { minHeight: TOUCH, alignSelf: 'center', justifyContent: 'center' },
  code: { fontSize: 20, letterSpacing: 8, textAlign: 'center' },
});
