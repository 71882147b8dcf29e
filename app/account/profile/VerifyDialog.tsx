/*
 * Draws the dialog in which a one-time code is typed and sent off. It holds no state: whether it
 * is open, what is being proved and the code so far come from the verification object, and typing
 * goes back through setCode. The keyboard's submit key and the button both call handleVerifyOTP.
 */
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { ModalLayout } from '../../ui/ModalLayout';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { Verification } from './useVerification';

/** Takes the code that was sent to the address or the number. */
export function VerifyDialog({ verification }: { verification: Verification }) {
  // Dismissing the modal calls the same close, so the verification object learns of it and no
  // second open flag can disagree.
  const { dialog, setCode, close, isVerifying, handleVerifyOTP } = verification;
  return (
    <ModalLayout modalVisible={dialog.isOpen} changeVisibility={close}>
      <View style={styles.box}>
        <BoldText size={18} accessibilityRole="header">
          {`Verify ${dialog.kind}`}
        </BoldText>
        <DefaultText size={14} color={PALETTE.gray[600]}>
          {`Enter the 6-digit code sent to ${dialog.value}`}
        </DefaultText>
        <InputText
          accessibilityLabel="Enter OTP"
          placeholder="Enter OTP"
          value={dialog.code}
          onChangeText={setCode}
          onSubmitEditing={handleVerifyOTP}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          autoFocus
          style={[styles.code, dialog.code !== '' && styles.digits]}
        />
        <FormButton label="Verify" isBusy={isVerifying} onPress={handleVerifyOTP} />
      </View>
    </ModalLayout>
  );
}

/**
 * The wide spacing of digits is added once the code is not empty, so the placeholder keeps its
 * normal spacing.
 */
const styles = StyleSheet.create({
  box: { gap: SPACE.lg, padding: SPACE.xl, borderRadius: RADIUS.lg, backgroundColor: 'white' },
  code: { fontSize: 20, textAlign: 'center' },
  digits: { letterSpacing: 6 },
});
