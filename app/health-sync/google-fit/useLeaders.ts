import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { queryClient } from '../../core/http/queryClient';
import type { FitnessLeaderboard } from './api';

type Ask = () => Promise<FitnessLeaderboard>;

const queryKey = ['Leaders'];

/** How the boards' answer was asked for last, and how it is asked for again. */
let lastAsk!: Ask;

/**
 * The one answer that the boards share: each asks for it in its own way when it is built, and all show
 * what came last.
 */
export function useLeaders(ask: Ask) {
  const askAsShown = useEffectEvent(ask);
  // Before the query's own effect, which sends the first request.
  useEffect(() => {
    lastAsk = () => askAsShown();
  }, []);
  return useQuery({ queryKey, queryFn: () => lastAsk() });
}

export const readLeadersAgain = () => queryClient.invalidateQueries({ queryKey });
