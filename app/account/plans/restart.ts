import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { queryClient, tellFailure } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { followPlans } from './joinPlan';

const start = { queryKey: ['AppInit'] };

/** The app stays as it is, and shows what was paid for. */
function stay() {
  void queryClient.cancelQueries(start);
  void followPlans();
}

/**
 * Starts the signed-in app afresh: the account is read anew, and the user arrives at the home. Once the
 * screen is covered or left, only the plans follow: a restart would end a call, or lose what is being
 * written. Without a connection they follow as soon as there is one.
 */
export function useRestart() {
  const isFocused = useIsFocused();
  const restart = useChange({
    mutationFn: () => queryClient.refetchQueries(start, { throwOnError: true }),
    onError(error) {
      tellFailure(error);
      void followPlans();
    },
  });
  // Something else was opened over the screen, whether or not the start had begun.
  useEffect(() => {
    if (!isFocused) stay();
  }, [isFocused]);
  // The screen was left. Once the start is through, the new app has everything.
  useEffect(() => () => void (queryClient.isFetching(start) > 0 && stay()), []);
  return restart;
}
