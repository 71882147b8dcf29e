import Feather from '@expo/vector-icons/Feather';
import { useIsFocused, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { FormButton } from '../../ui/FormButton';
import { ScrollableScreen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useRestart } from './restart';
import { useCountdown } from './useCountdown';

/** Confirms a payment. The only way on is a fresh start, which brings what was paid for. */
export function PaymentSuccess() {
  const left = useCountdown(15);
  const isFocused = useIsFocused();
  const { mutate: restart, isPending, isIdle } = useRestart();
  usePreventRemove(isFocused && isIdle, () => {});
  // Who has opened something else meanwhile is not torn away from it.
  const isDue = left === 0 && isFocused;
  useEffect(() => {
    if (isDue) restart();
  }, [isDue, restart]);

  return (
    <ScrollableScreen style={styles.screen}>
      <View style={styles.content}>
        <View style={styles.disc}>
          <Feather name="check" size={50} color="white" />
        </View>
        <BoldText size={22} accessibilityRole="header" style={styles.text}>
          Payment Successful!
        </BoldText>
        <DefaultText size={15} style={styles.text}>
          Your transaction was completed successfully.
        </DefaultText>
        <FormButton
          label={`Go to Home (${left})`}
          isBusy={isPending}
          onPress={() => restart()}
          style={styles.button}
        />
      </View>
    </ScrollableScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
  },
  disc: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    backgroundColor: COLORS.blueDark,
  },
  text: { textAlign: 'center' },
  button: { width: '70%', marginTop: SPACE.lg },
});
