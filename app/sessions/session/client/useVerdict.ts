/*
 * Sends a client's word on a session, either an approval or a report with text, through a single
 * mutation. Sharing it gives both the same busy flag and error handling. Success discards the
 * report's draft, or leaves the screen after an approval.
 */
import { useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useComment } from '../../../ui/useComment';
import { useLeave } from '../../../ui/useGoBack';
import type { Session } from '../../records';
import { createDispute, VERDICT } from '../../sessionApi';
import { readSession } from '../useSession';

/** A client's word on whether a session took place. Further presses wait for the answer. */
export function useVerdict({ id, type, state }: Session) {
  const draft = useComment(`report-${type}-${id}`, () => state === 'disputed');
  const [outcome, setOutcome] = useState<'approved' | 'reported'>();
  const leave = useLeave();
  const verdict = useChange({
    /** A report says what happened instead. */
    mutationFn: (report?: string) =>
      createDispute(id, type, report ?? '', report === undefined ? VERDICT.held : VERDICT.notHeld),
    // `undefined` marks an approval and a string a report, even an empty one, so these tests must
    // not become truthiness checks.
    onSuccess: (_, report) => {
      setOutcome(report === undefined ? 'approved' : 'reported');
      if (report !== undefined) return draft.discard();
      showSnackbar('Successfully updated');
      leave();
    },
    onError: (error) => {
      showFailure(messageOf(error, 'Action failed'), { long: true });
      readSession({ id, type });
    },
  });
  // Stays busy after an approval, since the screen is being left and a second press must not send
  // again.
  return {
    isBusy: verdict.isPending || outcome === 'approved',
    isReported: outcome === 'reported',
    // Wrapped, so that a press event can't arrive as the report.
    approve: () => verdict.mutate(undefined),
    draft,
    report: () => verdict.mutate(draft.text ?? ''),
  };
}
export type Verdict = ReturnType<typeof useVerdict>;
