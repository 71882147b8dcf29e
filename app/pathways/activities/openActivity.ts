/*
 * Opens what an activity leads to and shows a message when that fails. openActivity starts the
 * completion where opening is enough for it, works out the destination and hands it to goTo, which
 * tells an address from a screen by the missing `screen`.
 */
import { openAddress } from '../../core/links/openAddress';
import { openFromOutside } from '../../core/navigation/navigationRef';
import { showFailure } from '../../ui/snackbar';
import { isOpen, type UserActivity } from '../records';
import type { PathwayTexts } from '../texts';
import { completeActivity } from './completions';
import { type Destination, destinationOf } from './destination';

/** Opening an activity is also what completes it, unless it counts what the user does there. */
export const completesByOpening = (entry: UserActivity) =>
  !entry.activity.tracking && isOpen(entry);

export async function goTo(destination: Destination, t: PathwayTexts): Promise<void> {
  if (destination.screen === undefined) {
    if (!(await openAddress(destination.address))) showFailure(t['unable-to-open-link']);
  } else if (!openFromOutside(destination.screen, destination.params)) {
    showFailure(t['please-try-again']);
  }
}

/** For the cards of a list. */
export function openActivity(entry: UserActivity, t: PathwayTexts): void {
  // Not awaited, so the destination opens without waiting for the completion to end.
  if (completesByOpening(entry)) void completeActivity({ userActivityId: entry.id }, t);
  const destination = destinationOf(entry.activity);
  if (destination) void goTo(destination, t);
  else showFailure(t['please-try-again']);
}
