import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { useDebounced } from '../../ui/useDebounced';
import type { FoodHit } from '../records';

const LEAST_LETTERS = 3;
const isEnough = (text: string) => text.trim().length >= LEAST_LETTERS;

export interface FoodSource {
  keyOf: (text: string) => QueryKey;
  search: (text: string) => Promise<FoodHit[]>;
  /** How long the typing has to rest. */
  pauseMs: number;
}

/** Searches foods while somebody types. What was found stays until a later search finds something. */
export function useFoodSearch({ keyOf, search, pauseMs }: FoodSource) {
  const [text, setText] = useState('');
  const [found, setFound] = useState<FoodHit[]>([]);
  const [isNotFound, setNotFound] = useState(false);

  const settled = useDebounced(text, pauseMs);
  // Only what answers the text in the field counts.
  const isAsked = settled === text && isEnough(text);
  const query = useQuery({
    queryKey: keyOf(settled),
    queryFn: () => search(settled),
    enabled: isAsked,
  });
  const answer = isAsked ? query.data : undefined;
  const [taken, setTaken] = useState<FoodHit[]>();
  if (answer && answer !== taken) {
    setTaken(answer);
    setNotFound(answer.length === 0);
    if (answer.length > 0) setFound(answer);
  }

  const change = useCallback((next: string) => {
    setText(next);
    if (isEnough(next)) return;
    setFound([]);
    setTaken(undefined);
  }, []);

  return {
    text,
    found,
    isNotFound,
    isSearching: isEnough(text) && (!isAsked || query.isLoading),
    error: isAsked && !query.data ? query.error : null,
    retry: () => void query.refetch(),
    change,
  };
}
