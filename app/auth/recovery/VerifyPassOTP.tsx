import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { ConnectivityError, messageOf } from '../../core/http/errors';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { codeOf } from '../../core/numbers';
import { appState } from '../../core/platform/appState';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { FILL, PALETTE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import { submitVerificationCode } from '../api';
import { useUsedCode } from '../parts/useUsedCode';
import { verifyPassOtpTexts } from '../texts';
import { RecoveryFrame } from './RecoveryFrame';

const LENGTH = 6;
const places = Array.from({ length: LENGTH }, (_, place) => place);

/** Takes the recovery code and has it checked as soon as it is whole. */
export function VerifyPassOTP() {
  const { translation: t } = useScreenTranslation(verifyPassOtpTexts);
  const params = useParams<'VerifyPassOTP'>();
  const navigation = useNavigation();
  const leave = useLeave();
  const [code, setCode] = useState('');
  const field = useRef<TextInputInstance>(null);
  const { run, doing } = useTask();
  const isUsedUp = useUsedCode(() => leave('ResetPassword', params));

  useEffect(() => {
    // The next press on the boxes then brings the keyboard back.
    const hidden = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    // Opens the keyboard again after the code was read in another app.
    const stop = appState.onChange((state) => {
      if (state === 'active' && navigation.isFocused()) field.current?.focus();
    });
    return () => {
      hidden.remove();
      stop();
    };
  }, [navigation]);

  function showInvalidToken(message: string, refused: string) {
    showSnackbar(message, { action: { label: 'Ok', onPress: () => {} } });
    // Long enough to see which code it was; what is typed meanwhile stays.
    setTimeout(() => setCode((now) => (now === refused ? '' : now)), 400);
  }

  function verify(whole: string) {
    run(t.verifyingCode, async () => {
      try {
        await submitVerificationCode(whole.toUpperCase());
      } catch (error) {
        if (isUsedUp(whole, error)) return;
        const message = messageOf(error, t.invalidCode);
        if (!(error instanceof ConnectivityError)) return showInvalidToken(message, whole);
        // Nobody has refused this code, so it stays.
        const again = () => navigation.isFocused() && verify(whole);
        return showSnackbar(message, { action: { label: 'Retry', onPress: again } });
      }
      leave('SetNewPassword', params);
    });
  }

  function handleInput(typed: string) {
    const text = codeOf(typed);
    if (doing || text === code || !/^[A-Za-z0-9]{0,6}$/.test(text)) return;
    setCode(text);
    if (text.length === LENGTH) verify(text);
  }

  return (
    <RecoveryFrame
      title={t.enterVerificationCode}
      subtitle={`${t.weSentCodeTo} ${params.email || params.phone || ''}`}
      doing={doing}
    >
      <View style={styles.boxes}>
        {places.map((place) => (
          <View key={place} style={[styles.box, place === code.length && styles.next]}>
            <BoldText size={28} allowFontScaling={false} aria-hidden>
              {code[place]?.toUpperCase() ?? ' '}
            </BoldText>
          </View>
        ))}
        <TextInput
          ref={field}
          accessibilityLabel={t.enterVerificationCode}
          value={code}
          onChangeText={handleInput}
          onSubmitEditing={() => code.length === LENGTH && verify(code)}
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="one-time-code"
          autoFocus
          caretHidden
          style={styles.field}
        />
      </View>
    </RecoveryFrame>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  box: {
    flexShrink: 1,
    width: 45,
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 10,
    backgroundColor: PALETTE.slate[200],
  },
  next: { borderColor: PALETTE.blue[700] },
  // Over the boxes, where a press, a long press to paste and a screen reader look for it. All of
  // them pass over what has no opacity at all.
  field: { ...FILL, padding: 0, opacity: 0.02, color: 'transparent' },
});
