import { useState } from 'react';
import { queryClient, tellRefusal } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { useStill } from '../../ui/useStill';
import { challengeKeys } from '../api';
import type { OverviewTracker } from '../records';
import { type Entry, sendEntry } from './entries';

export interface EntryProps {
  tracker: OverviewTracker;
  onClose: () => void;
}

/** Sends what an entry dialog holds. Until the answer is there the dialog stays, and keeps its input. */
export function useEntry({ tracker, onClose }: EntryProps) {
  const [opened] = useState(Date.now);
  const { mutate, isPending } = useChange({
    mutationFn: (entry: Entry) => sendEntry({ tracker: tracker.id, entry, opened }),
    onSuccess: onClose,
    onError: tellRefusal('Something went wrong'),
    // Read again also after a failure: the entry may count already.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: challengeKeys.totals() }),
  });
  const still = useStill(isPending);
  return { submit: mutate, isSending: isPending, still, close: isPending ? undefined : onClose };
}
