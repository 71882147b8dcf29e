import { useEffect } from 'react';
import { Keyboard, type ViewStyle } from 'react-native';

const STILL: ViewStyle = { pointerEvents: 'none' };

/**
 * Disables a form while it is sent, if it closes with the answer: what is corrected meanwhile would go
 * with it, unseen. Gives a style for what holds the fields, which take nothing until the answer is there.
 */
export function useStill(isSending: boolean): ViewStyle | undefined {
  useEffect(() => {
    if (isSending) Keyboard.dismiss();
  }, [isSending]);
  return isSending ? STILL : undefined;
}
