import { useState } from 'react';
import { type Day, today } from '../../core/dates/day';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { readSoon } from '../../core/http/readAgain';
import { alert } from '../../core/platform/alert';
import { useChange } from '../../ui/useChange';
import { useClock } from '../../ui/useClock';
import { createPeriodEntry, olderPeriodsKey, periodsQuery, updatePeriodEntry } from './api';
import { laterOf, type PeriodSpan, periodToCorrect } from './periods';

interface Entered {
  start: Day;
  end: Day;
  /** What the user pressed said so. */
  isUpdate: boolean;
}

/**
 * The dates of a period: those of the last one, until the user picks others. Picks stay until they are
 * saved, whatever the server answers meanwhile.
 */
export function usePeriodForm(periods: readonly PeriodSpan[] = []) {
  const now = useClock(today);
  const [picked, setPicked] = useState<{ start?: Day; end?: Day }>({});

  const start = picked.start ?? periods.at(-1)?.start ?? now;
  const corrected = periodToCorrect(periods, start, now);
  const end = laterOf(start, picked.end ?? corrected?.end ?? start);
  const isUpdate = corrected !== undefined;

  const { mutate, isPending } = useChange({
    about: periodsQuery.queryKey,
    async mutationFn({ start, end }: Entered): Promise<unknown> {
      // As they show, unless they could not be read since the last change.
      const stored = await queryClient.fetchQuery({
        ...periodsQuery,
        staleTime: Number.POSITIVE_INFINITY,
        retry: false,
      });
      const entryId = periodToCorrect(stored, start, today())?.id;
      return entryId === undefined
        ? createPeriodEntry({ start, end })
        : updatePeriodEntry({ entryId, start, end });
    },
    onSuccess: (_, { isUpdate }) =>
      alert('Success', `Period entry ${isUpdate ? 'updated' : 'created'} successfully`),
    onError: (error) => alert('Error', messageOf(error)),
    onSettled: () => readSoon(periodsQuery.queryKey, olderPeriodsKey),
  });

  return {
    /** Before there is a period, the form begins with today: nothing follows from that. */
    isKnown: periods.length > 0 || picked.start !== undefined,
    start,
    end,
    isUpdate,
    hasPicks: picked.start !== undefined,
    pickStart(day: Day) {
      // The end of another period says nothing about this one.
      const isSame = periodToCorrect(periods, day, now)?.id === corrected?.id;
      setPicked({ start: day, end: isSame ? picked.end : undefined });
    },
    // It belongs to the start that stands above it, whatever the server answers meanwhile.
    pickEnd: (day: Day) => setPicked({ start, end: day }),
    handleSave: () =>
      mutate(
        { start, end, isUpdate },
        { onSuccess: () => setPicked((latest) => (latest === picked ? {} : latest)) },
      ),
    isSaving: isPending,
  };
}
