import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  type MutationFunction,
  type MutationKey,
  type UseMutateFunction,
  type UseMutationOptions,
  type UseMutationResult,
  useIsMutating,
  useMutation,
} from '@tanstack/react-query';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { orNothing } from '../core/flow/within';
import { mayHaveArrived, messageOf } from '../core/http/errors';
import { queryClient, tellFailure } from '../core/http/queryClient';
import { alert } from '../core/platform/alert';
import { followSession } from '../core/store';
import { showSnackbar } from './snackbar';

interface Options<Answer, Input> extends UseMutationOptions<Answer, Error, Input> {
  mutationFn: MutationFunction<Answer, Input>;
  /**
   * What it changes, such as `['booking', providerId]`. While one such change runs, no screen sends
   * another one, and `isPending` is true on each: who left the form and opens it again finds it waiting.
   */
  about?: MutationKey;
  /**
   * What goes on, for the few changes after which nothing is as before: "Deleting your account…". Until the
   * outcome is known, its user stays where they are and can press nothing. All others wait in their place.
   */
  final?: string;
  /**
   * Told, or done, when the change succeeds after its user has left the screen. `onSuccess` runs in any case,
   * so a message belongs in one of the two.
   */
  done?: string | ((answer: Answer) => unknown);
  /**
   * For what a form sends, which nothing else holds: the headline of the offer to send it again that its
   * user gets who had left before it failed. Only where `mutate()` takes no input, so that `mutationFn`
   * reads the form, and sends what stood in it last.
   */
  lost?: undefined extends Input ? `${string} ${'was' | 'were'} not ${string}` : never;
}

type Change<Answer, Input> = Omit<
  UseMutationResult<Answer, Error, Input>,
  'mutate' | 'mutateAsync'
> & {
  mutate: UseMutateFunction<Answer, Error, Input>;
};

/** So long a `final` change waits at most for what follows its answer. */
const FOLLOW_MS = 4000;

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
  final,
  done,
  lost,
  mutationFn,
  ...options
}: Options<Answer, Input>): Change<Answer, Input> {
  const isMounted = useRef(true);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  /** On a phone, a screen that was left is still there while it slides away. */
  const isOpen = () =>
    isMounted.current &&
    (!navigation || navigation.getState().routes.some(({ key }) => key === route?.key));
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  /** The session that sent the change: its outcome is not told to the next user, nor after signing out. */
  const isOurs = useRef<() => boolean>(() => true);

  const { onError = tellFailure } = options;
  /** The list that is read again then may not load for minutes, and the whole app would wait. */
  const follow = (work: unknown) => (final ? orNothing(FOLLOW_MS, Promise.resolve(work)) : work);
  const change = useMutation<Answer, Error, Input>({
    ...options,
    mutationKey: about ?? options.mutationKey,
    meta: { final },
    mutationFn,
    onSuccess: (answer, ...rest) => {
      if (!isOpen() && isOurs.current()) {
        if (typeof done === 'string') showSnackbar(done);
        else done?.(answer);
      }
      return follow(options.onSuccess?.(answer, ...rest));
    },
    onSettled: (...outcome) => follow(options.onSettled?.(...outcome)),
    onError: (error, ...rest) => {
      if (!isOurs.current()) return;
      if (!lost || isOpen()) return onError(error, ...rest);
      const headline = mayHaveArrived(error)
        ? lost.replace(/ (was|were) not /, ' may not have been ')
        : lost;
      alert(headline, messageOf(error), [
        { text: 'Discard', style: 'destructive' },
        { text: 'Try again', onPress: () => isOurs.current() && mutate(undefined as Input) },
      ]);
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
        queryClient.isMutating({ mutationKey: key.current, exact: true }) > 0;
      if (isRunning.current || isElsewhere()) return;
      isRunning.current = true;
      isOurs.current = followSession();
      const settle = () => {
        isRunning.current = false;
      };
      mutateAsync(...input).then(settle, settle);
    },
    [mutateAsync],
  );
  const isElsewhere = useIsMutating({ mutationKey: about ?? ALONE, exact: true }) > 0;
  return { ...state, isPending: state.isPending || isElsewhere, mutate } as Change<Answer, Input>;
}
