import { emitter } from '../../core/flow/emitter';
import { changeCached } from '../../core/http/changeCached';
import { isAfterSession } from '../../core/http/errors';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { markActivityComplete } from '../api';
import type { UserActivity } from '../records';
import { ACTIVITY_LISTS, refreshPathways } from '../refresh';
import type { PathwayTexts } from '../texts';

/**
 * The activities whose completion or skip is under way. The same activity stands in several lists, and
 * may be featured as well: none of them sends it a second time.
 */
const underWay = new Set<number>();
const changes = emitter();

export const isUnderWay = (userActivityId: number) => underWay.has(userActivityId);
export const onUnderWay = changes.on;

export interface Completion {
  userActivityId: number;
  skip?: boolean;
}

/** Completes or skips an activity. It goes on, and tells how it went, wherever the user is by then. */
export async function completeActivity(
  { userActivityId, skip = false }: Completion,
  t: PathwayTexts,
): Promise<void> {
  if (underWay.has(userActivityId)) return;
  underWay.add(userActivityId);
  changes.tell();
  try {
    await markActivityComplete({ userActivityId, skip });
    // The lists know it even when their reload fails, or the user would do it again.
    noteInLists(userActivityId, skip ? { skipped: true } : { completed: true });
    await refreshPathways();
    showSnackbar(t['activity-marked-complete']);
  } catch (error) {
    if (isAfterSession(error)) return;
    // It may be done all the same, here or elsewhere, and the list may be of yesterday.
    void refreshPathways();
    const retry = () => void completeActivity({ userActivityId, skip }, t);
    // Offered here, since an activity that was opened lies over its card.
    showFailure(t['failed-to-complete-activity'], {
      action: { label: 'Retry', onPress: retry },
    });
  } finally {
    underWay.delete(userActivityId);
    changes.tell();
  }
}

function noteInLists(userActivityId: number, change: Partial<UserActivity>): void {
  void changeCached<UserActivity[]>(
    { predicate: ACTIVITY_LISTS },
    (list) => list?.map((entry) => (entry.id === userActivityId ? { ...entry, ...change } : entry)),
    'ended',
  );
}
