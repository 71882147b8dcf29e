import { useRef } from 'react';
import { mayHaveArrived, messageOf } from '../../core/http/errors';
import { showFailure } from '../../ui/snackbar';

/**
 * A one-time code may be used up though its answer got lost, and then it is refused for ever. Gives what
 * tells such a refusal, and offers another code; any other failure is left to the caller.
 */
export function useUsedCode(askForAnother: () => void) {
  const lost = useRef<string>(undefined);
  return (code: string, error: unknown): boolean => {
    if (mayHaveArrived(error)) lost.current = code;
    else if (lost.current === code) {
      const action = { label: 'New code', onPress: askForAnother };
      showFailure(messageOf(error), { action });
      return true;
    }
    return false;
  };
}
