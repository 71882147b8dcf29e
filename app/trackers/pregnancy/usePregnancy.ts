import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { storage } from '../../core/platform/storage';
import { typedUseSelector } from '../../core/store';
import { pregnancyQuery } from './api';
import { isOver, type TrackedPregnancy } from './progress';

/**
 * What is tracked. The phone keeps it, since a week needs no connection once its first day is known;
 * but never against an answer, nor after a change that nobody could read again.
 */
export function usePregnancy() {
  const query = useQuery(pregnancyQuery);
  const { data } = query;
  const isAnswered = query.dataUpdatedAt > 0;
  // Somebody else may have used the phone before.
  const key = `pregnancy/${typedUseSelector((state) => state.user?.id)}`;
  const [kept, setKept] = useState<TrackedPregnancy>();
  useEffect(() => {
    if (isAnswered) return void storage.set(key, data ?? null).catch(() => {});
    storage
      .get<TrackedPregnancy>(key)
      .then((last) => last && !isOver(last.lmpDate) && setKept(last))
      .catch(() => {});
  }, [key, isAnswered, data]);
  return { ...query, data: isAnswered ? data : kept };
}
