/*
 * Draws the field for a one-time code and the button that asks for another. The code, the
 * countdown and the sending all live with the caller; typed text passes through codeOf on its way
 * there, and the button's colour, text and lock follow from isSending and countdown.
 */
import { StyleSheet } from 'react-native';
import { codeOf } from '../../core/numbers';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, TOUCH } from '../../ui/theme';
import type { OtpChannel } from '../api';
import { AuthField } from '../parts/AuthField';
import { FormLabel } from '../parts/FormLabel';
import type { signUpTexts } from '../texts';

interface Props {
  t: (typeof signUpTexts)['english'];
  wrong?: number;
  value: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
  /**
   * The label names the channel in brackets only when there is one. useCode sets it for phone
   * codes alone.
   */
  channel?: OtpChannel;
  /** Seconds until another code may be asked for. */
  countdown: number;
  isSending: boolean;
  askAgain: () => void;
}

/** Takes the code that was sent, and asks for another one. */
export function CodeField({ t, channel, countdown, isSending, askAgain, ...field }: Props) {
  // Each OtpChannel needs an entry here, since the label looks its name up by channel.
  const names = { whatsapp: t.otpChannelWhatsapp, sms: t.otpChannelSms };
  // Locks the button during the request and during the wait after it. The text checks sending
  // first: with a countdown of 42 it reads sendingOtp while a request runs, then '42s', and
  // resendOtp at 0.
  const mustWait = isSending || countdown > 0;
  return (
    <>
      <AuthField
        label={
          <FormLabel>
            {t.otpVerificationLabel}
            {channel && (
              <DefaultText size={12} color={PALETTE.gray[600]}>
                {`\u00a0(${names[channel]})`}
              </DefaultText>
            )}
          </FormLabel>
        }
        accessibilityLabel={t.otpVerificationLabel}
        wrong={field.wrong}
        value={field.value}
        onChangeText={(text) => field.onChangeText(codeOf(text))}
        onSubmitEditing={field.onSubmit}
        placeholder={t.otpPlaceholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        autoFocus
      />
      <Press disabled={mustWait} onPress={askAgain} style={styles.again}>
        <BoldText size={13} color={mustWait ? PALETTE.gray[600] : PALETTE.blue[700]}>
          {isSending ? t.sendingOtp : countdown > 0 ? `${countdown}s` : t.resendOtp}
        </BoldText>
      </Press>
    </>
  );
}

const styles = StyleSheet.create({
  again: { minHeight: TOUCH, alignSelf: 'flex-end', justifyContent: 'center' },
});
