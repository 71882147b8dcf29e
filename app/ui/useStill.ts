import { useEffect } from 'react';
import { Keyboard, type ViewStyle } from 'react-native';

const STILL: ViewStyle = { pointerEvents: 'none' };

/**
 * For a form that closes once it has been sent: what is corrected while it is on its way would go with
 * it, unseen. Gives a style for what holds the fields, which take nothing until the answer is there.
 */
export function useStill(isSending: boolean): ViewStyle | undefined {
  useEffect(() => {
    if (isSending) Keyboard.dismiss();
  }, [isSending]);
  return isSending ? STILL : undefined;
}
