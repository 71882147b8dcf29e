import { useIsFocused } from '@react-navigation/native';
import { typedUseSelector } from '../../core/store';

const isKept = () => true;

/**
 * The chat state, for a list of all rooms. Beneath another screen the list rests: else each message
 * in an open room would sort and draw every room under it.
 */
export function useShownChat() {
  const isShown = useIsFocused();
  return typedUseSelector((state) => state.chat, isShown ? undefined : isKept);
}
