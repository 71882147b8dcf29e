import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  Pressable,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
} from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { submitVerificationCode } from '../api';
import { Headings } from '../kit/Headings';
import { BLUE } from '../kit/look';
import { useTask } from '../kit/useTask';
import { verifyPassOtpTexts } from '../texts';
import { RecoveryFrame } from './RecoveryFrame';

const LENGTH = 6;
const places = Array.from({ length: LENGTH }, (_, place) => place);

/** Takes the recovery code and has it checked as soon as it is whole. */
export function VerifyPassOTP() {
  const { translation: t } = useScreenTranslation(verifyPassOtpTexts);
  const { params } = useRoute<RouteProp<{ VerifyPassOTP: { email?: string; phone?: string } }>>();
  const navigation = useNavigation();
  const [code, setCode] = useState('');
  const field = useRef<TextInputInstance>(null);
  const { run, doing } = useTask();

  useEffect(() => {
    // A field that keeps the focus would not bring the keyboard back when the boxes are pressed.
    const hidden = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hidden.remove();
  }, []);

  function showInvalidToken(message: string, refused: string) {
    showSnackbar(message, { action: { label: 'Ok', onPress: () => {} } });
    // Long enough to see which code it was; what is typed meanwhile stays.
    setTimeout(() => setCode((now) => (now === refused ? '' : now)), 400);
  }

  function handleInput(text: string) {
    if (!/^[A-Za-z0-9]{0,6}$/.test(text)) return;
    setCode(text);
    if (text.length < LENGTH) return;
    run(t.verifyingCode, async () => {
      try {
        await submitVerificationCode(text.toUpperCase());
      } catch (error) {
        return showInvalidToken(messageOf(error, t.invalidCode), text);
      }
      // Whoever has gone back meanwhile stays there.
      if (!navigation.isFocused()) return;
      navigation.dispatch(StackActions.replace('SetNewPassword', params));
    });
  }

  return (
    <RecoveryFrame doing={doing}>
      <Headings
        title={t.enterVerificationCode}
        subtitle={`${t.weSentCodeTo} ${params.email || params.phone || ''}`}
      />
      <Pressable accessible={false} onPress={() => field.current?.focus()} style={styles.boxes}>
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
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="one-time-code"
          autoFocus
          caretHidden
          style={styles.hidden}
        />
      </Pressable>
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
    backgroundColor: '#e6edf7',
  },
  next: { borderColor: BLUE },
  hidden: { position: 'absolute', width: 1, height: 1, padding: 0, opacity: 0 },
});
