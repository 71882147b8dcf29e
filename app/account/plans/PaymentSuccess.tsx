import { useIsFocused, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { Notice } from '../../ui/Notice';
import { ScrollableScreen } from '../../ui/Screen';
import { useCountdown } from '../../ui/useCountdown';
import { useRestart } from './restart';

/** Confirms a payment. The only way on is a fresh start, which brings what was paid for. */
export function PaymentSuccess() {
  const [left] = useCountdown(15);
  const isFocused = useIsFocused();
  const { mutate: restart, isPending, isIdle } = useRestart();
  usePreventRemove(isFocused && isIdle, () => {});
  // Do not restart the app while something else lies over this screen.
  const isDue = left === 0 && isFocused;
  useEffect(() => {
    if (isDue) restart();
  }, [isDue, restart]);

  return (
    <ScrollableScreen>
      <Notice
        icon="checkmark-circle"
        tone="success"
        title="Payment Successful!"
        text="Your transaction was completed successfully."
        action={{ label: `Go to Home (${left})`, isBusy: isPending, onPress: () => restart() }}
      />
    </ScrollableScreen>
  );
}
