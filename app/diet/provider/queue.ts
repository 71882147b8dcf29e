import { mealTrackerActions, store } from '../../core/store';

let owner: number | undefined;

/**
 * Empties the queue when the dietitian turns to another client, who would get the foods otherwise: they do
 * not say for whom they were chosen.
 */
export function queueFor(client: number): void {
  if (owner !== client) store.dispatch(mealTrackerActions.clearUntracked());
  owner = client;
}
