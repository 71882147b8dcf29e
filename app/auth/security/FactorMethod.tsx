/*
 * Draws the method menu and, while the shown method is TOTP, one of three panels for the
 * authenticator app. A configured app gets the disable button, a set-up at hand gets
 * AuthenticatorSetup, and with neither there is a button that asks for a set-up. No state is held
 * here: what is shown is read from factor and every action goes back to it, so the panel moves on
 * when useSecondFactor does.
 */
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { BoldText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { MfaType } from '../api';
import { AuthenticatorSetup } from './AuthenticatorSetup';
import type { SecondFactor } from './useSecondFactor';

/**
 * The empty string stands for no method, as the preferences hold null there. The menu's value
 * turns null into '' and choose turns '' back into null before it is sent.
 */
const MFA_METHOD_OPTIONS: { label: string; value: MfaType | '' }[] = [
  { label: 'Authenticator App (TOTP)', value: 'TOTP' },
  { label: 'SMS', value: 'SMS' },
  { label: 'Email', value: 'EMAIL' },
  { label: 'None', value: '' },
];

/** Where the second factor comes from, and the authenticator app, if it is that. */
export function FactorMethod({ factor }: { factor: SecondFactor }) {
  const { preferences, setup, doing } = factor;
  // Whichever step is running locks the menu and the two buttons drawn here, while comparing doing
  // with a step's name marks one button busy. During 'generate', for example, only the configure
  // button is marked.
  const isBusy = doing !== undefined;
  return (
    <>
      <InputDropMenu
        label="Preferred MFA Method"
        options={MFA_METHOD_OPTIONS}
        value={preferences.mfa_type ?? ''}
        onChange={factor.choose}
        disabled={isBusy}
      />
      {preferences.mfa_type === 'TOTP' && (
        <View style={styles.authenticator}>
          {preferences.totp_configured ? (
            <>
              <BoldText size={14} color={PALETTE.green[700]}>
                ✓ Authenticator App is Active
              </BoldText>
              <FormButton
                label="Disable Authenticator"
                tone="danger"
                isBusy={doing === 'disable'}
                disabled={isBusy}
                onPress={factor.disable}
              />
            </>
          ) : setup ? (
            <AuthenticatorSetup
              setup={setup}
              onVerify={factor.verify}
              isVerifying={doing === 'verify'}
            />
          ) : (
            <FormButton
              label="Configure Authenticator"
              isBusy={doing === 'generate'}
              disabled={isBusy}
              onPress={factor.generate}
            />
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The line of the field above parts them.
  authenticator: { gap: SPACE.md, marginTop: SPACE.xl },
});
