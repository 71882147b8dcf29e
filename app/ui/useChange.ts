import {
  type UseMutateFunction,
  type UseMutationOptions,
  type UseMutationResult,
  useMutation,
} from '@tanstack/react-query';
import { useCallback, useEffect, useRef } from 'react';
import { isAfterSession, messageOf } from '../core/http/errors';
import { tellFailure } from '../core/http/queryClient';
import { alert } from '../core/platform/alert';
import { store } from '../core/store';

interface Options<Answer, Input> extends UseMutationOptions<Answer, Error, Input> {
  /**
   * For what a form sends: the headline when that fails after the form has closed, such as "Your note
   * was not saved". Nothing else holds the user's words by then, so they can be sent again from there.
   */
  lost?: string;
}

type Change<Answer, Input> = Omit<
  UseMutationResult<Answer, Error, Input>,
  'mutate' | 'mutateAsync'
> & {
  mutate: UseMutateFunction<Answer, Error, Input>;
};

/**
 * `useMutation` for the one request that a press sends; several steps in a row are a `useTask`. Further
 * presses do nothing until the answer is there, and until `onSuccess` is through: return the reload of a
 * list there when the next press depends on it. A failure tells its message, unless there is an `onError`.
 */
export function useChange<Answer, Input = void>({
  lost,
  ...options
}: Options<Answer, Input>): Change<Answer, Input> {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const { onError = tellFailure } = options;
  const { session } = store.getState();
  const offerAgain: typeof onError = (error, input, ...rest) => {
    // Its user is gone, and it is nothing for the next one.
    if (isAfterSession(error)) return;
    if (!lost || isOpen.current) return onError(error, input, ...rest);
    // Whoever has signed in meanwhile must not send it under their name.
    const sendAgain = () => store.getState().session === session && mutate(input);
    alert(lost, messageOf(error), [
      { text: 'Discard', style: 'destructive' },
      { text: 'Try again', onPress: sendAgain },
    ]);
  };
  const { mutateAsync, ...change } = useMutation({ ...options, onError: offerAgain });
  // Two presses may come before anything is drawn anew.
  const isRunning = useRef(false);
  const mutate = useCallback<UseMutateFunction<Answer, Error, Input>>(
    (...input) => {
      if (isRunning.current) return;
      isRunning.current = true;
      const settle = () => {
        isRunning.current = false;
      };
      mutateAsync(...input).then(settle, settle);
    },
    [mutateAsync],
  );
  return { ...change, mutate };
}
