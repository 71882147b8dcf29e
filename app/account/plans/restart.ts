import { queryClient } from '../../core/http/queryClient';

/** Starts the signed-in app afresh: the account is read anew, and the user arrives at the home. */
export const restart = () => void queryClient.invalidateQueries({ queryKey: ['AppInit'] });
