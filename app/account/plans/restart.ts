import { queryClient, tellFailure } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { followPlans } from './joinPlan';

/**
 * Starts the signed-in app afresh: the account is read anew, and the user arrives at the home. Without a
 * connection the app stays as it is, and follows what was paid for as soon as it can.
 */
export const useRestart = () =>
  useChange({
    mutationFn: () => queryClient.refetchQueries({ queryKey: ['AppInit'] }, { throwOnError: true }),
    onError(error) {
      tellFailure(error);
      void followPlans();
    },
  });
