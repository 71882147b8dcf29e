import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * Why a query has nothing to show, from the first failed try until there is an answer. For screens on which
 * one can count or choose all the same, without waiting until all tries are through.
 */
export function useFailure(
  { data, failureReason }: Pick<UseQueryResult, 'data' | 'failureReason'>,
  subject: string,
): Error | undefined {
  const [failure, setFailure] = useState<{ subject: string; reason: Error }>();
  if (failureReason && failure?.subject !== subject) setFailure({ subject, reason: failureReason });
  return data === undefined && failure?.subject === subject ? failure.reason : undefined;
}
