import { mealTrackerActions, store } from '../../core/store';

let owner: number | undefined;

/**
 * Foods wait for one client at a time, and say nothing of who it is. Whoever turns to another client
 * begins anew, or that one would get them.
 */
export function queueFor(client: number): void {
  if (owner !== client) store.dispatch(mealTrackerActions.clearUntracked());
  owner = client;
}
