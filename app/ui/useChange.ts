import {
  type UseMutateFunction,
  type UseMutationOptions,
  type UseMutationResult,
  useMutation,
} from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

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
export function useChange<Answer, Input = void>(
  options: UseMutationOptions<Answer, Error, Input>,
): Change<Answer, Input> {
  const { mutateAsync, ...change } = useMutation(options);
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
