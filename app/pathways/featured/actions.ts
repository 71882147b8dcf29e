/*
 * Carries out what the user chose for a featured activity. Both choices end in one helper, which
 * reports the completion while a snackbar shows, and opening the activity only passes through it
 * where opening is enough to complete.
 */
import { endSnackbar, showSnackbar } from '../../ui/snackbar';
import { type Completion, completeActivity, isUnderWay } from '../activities/completions';
import { plainDestinationOf } from '../activities/destination';
import { completesByOpening, goTo } from '../activities/openActivity';
import type { UserActivity } from '../records';
import type { PathwayTexts } from '../texts';

function complete(completion: Completion, t: PathwayTexts): void {
  // A second tap while the first is still being sent does nothing.
  if (isUnderWay(completion.userActivityId)) return;
  const text = 'Processing ...';
  showSnackbar(text);
  // It never fails, and says by itself what there is to say.
  void completeActivity(completion, t).then(() => endSnackbar(text));
}

export function explore(entry: UserActivity, t: PathwayTexts): void {
  // The completion is not awaited, so the destination opens at once.
  if (completesByOpening(entry)) complete({ userActivityId: entry.id }, t);
  const destination = plainDestinationOf(entry.activity);
  if (destination) void goTo(destination, t);
}

export const decline = ({ id }: UserActivity, t: PathwayTexts) =>
  complete({ userActivityId: id, skip: true }, t);
