import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  type MutationKey,
  type UseMutateFunction,
  type UseMutationOptions,
  type UseMutationResult,
  useIsMutating,
  useMutation,
  useQueryClient,
} from '@tanstack/react-query';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { isAfterSession, mayHaveArrived, messageOf } from '../core/http/errors';
import { tellFailure } from '../core/http/queryClient';
import { alert } from '../core/platform/alert';
import { store } from '../core/store';
import { showSnackbar } from './snackbar';

interface Options<Answer, Input> extends UseMutationOptions<Answer, Error, Input> {
  /**
   * What it changes, such as `['booking', providerId]`. While one such change runs, no screen sends
   * another one, and `isPending` is true on each: who left the form and opens it again finds it waiting.
   */
  about?: MutationKey;
  /** Said, or done, when it succeeds after its user has left, who would not learn of it otherwise. */
  done?: string | ((answer: Answer) => unknown);
  /**
   * For what a form sends: the headline when the form closes without it, such as "Your note was not
   * saved", be it before or after a lost connection. Nothing else holds the user's words by then, so they
   * can be sent again from there.
   */
  lost?: string;
}

type Change<Answer, Input> = Omit<
  UseMutationResult<Answer, Error, Input>,
  'mutate' | 'mutateAsync'
> & {
  mutate: UseMutateFunction<Answer, Error, Input>;
};

/** The subject of a change that has none. */
const ALONE = ['alone'];

/**
 * `useMutation` for the one request that a press sends; several steps in a row are a `useTask`. Further
 * presses do nothing until the answer is there, and until `onSuccess` is through: return the reload of a
 * list there when the next press depends on it. A failure tells its message, unless there is an `onError`.
 * Nobody has to wait on the screen for the answer: `about`, `done` and `lost` look after who leaves.
 */
export function useChange<Answer, Input = void>({
  about,
  done,
  lost,
  ...options
}: Options<Answer, Input>): Change<Answer, Input> {
  const { session } = store.getState();
  const queries = useQueryClient();
  const isMounted = useRef(true);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  /** On a phone, a screen that was left is still there while it slides away. */
  const isOpen = () =>
    isMounted.current &&
    (!navigation || navigation.getState().routes.some(({ key }) => key === route?.key));
  // What failed last, while its form still shows it.
  const failed = useRef<() => void>(undefined);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      failed.current?.();
    };
  }, []);

  const { onError = tellFailure } = options;
  const change = useMutation<Answer, Error, Input>({
    ...options,
    mutationKey: about ?? options.mutationKey,
    onSuccess: (answer, ...rest) => {
      if (!isOpen()) {
        if (typeof done === 'string') showSnackbar(done, { tone: 'success' });
        else done?.(answer);
      }
      return options.onSuccess?.(answer, ...rest);
    },
    onError: (error, input, ...rest) => {
      // Its user is gone, and it is nothing for the next one.
      if (isAfterSession(error)) return;
      const offerAgain = () => {
        // Whoever has signed in meanwhile must not send it under their name.
        const isOurs = () => store.getState().session === session;
        if (!isOurs()) return;
        alert(lost ?? '', messageOf(error), [
          { text: 'Discard', style: 'destructive' },
          { text: 'Try again', onPress: () => isOurs() && mutate(input) },
        ]);
      };
      if (lost && !isOpen()) return offerAgain();
      // What was refused has been read, and would be refused again.
      if (lost && mayHaveArrived(error)) failed.current = offerAgain;
      return onError(error, input, ...rest);
    },
  });

  const { mutateAsync, ...state } = change;
  const isRunning = useRef(false);
  const key = useRef(about);
  useEffect(() => {
    key.current = about;
  });
  const mutate = useCallback<UseMutateFunction<Answer, Error, Input>>(
    (...input) => {
      // Two presses may come before anything is drawn anew.
      const isElsewhere = () =>
        key.current !== undefined &&
        queries.isMutating({ mutationKey: key.current, exact: true }) > 0;
      if (isRunning.current || isElsewhere()) return;
      isRunning.current = true;
      failed.current = undefined;
      const settle = () => {
        isRunning.current = false;
      };
      mutateAsync(...input).then(settle, settle);
    },
    [mutateAsync, queries],
  );
  const isElsewhere = useIsMutating({ mutationKey: about ?? ALONE, exact: true }) > 0;
  return { ...state, isPending: state.isPending || isElsewhere, mutate } as Change<Answer, Input>;
}
