import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { SECOND } from '../../core/dates/dates';
import { queryClient } from '../../core/http/queryClient';
import { locale } from '../../core/platform/locale';
import { storage } from '../../core/platform/storage';
import { useFreshQuery } from '../../ui/Loaded';
import { getHotline, type Hotline, type HotlineCountry, hotlineCountries } from './api';
import { numberToCall } from './numbers';

/** After this time the screen leads on without the answer: somebody waits for help. */
const PATIENCE = 5 * SECOND;

/** The hotline of the phone's country, or of the one that the user has chosen. */
export function useHotline() {
  const [country] = useState(locale.country);
  const [chosen, choose] = useState<HotlineCountry>();
  const own = useLastAnswer<Hotline>(['hotline', country], async (last) => {
    const answer = await getHotline(country);
    // A number that somebody sees, and may be about to call, goes only when there is a newer one.
    return answer.phone_number ? answer : (last ?? answer);
  });
  const countries = useLastAnswer(['countries'], hotlineCountries);
  const [tries, setTries] = useState(0);
  const isLate = useLate(tries);
  return {
    country,
    chosen,
    choose,
    countries,
    shown: numberToCall({ chosen, country, own, countries, isLate }),
    /** Asks at once for all that is lacking, also while an earlier try is still under way. */
    retry() {
      setTries(tries + 1);
      for (const { data, key } of [own, countries]) {
        if (!data) void queryClient.resetQueries({ queryKey: key });
      }
    },
  };
}

/**
 * A question whose last answer is kept on the phone's disk: it stands in while the server cannot be
 * reached, also when the app was closed since.
 */
function useLastAnswer<Answer>(key: QueryKey, ask: (last: Answer | null) => Promise<Answer>) {
  const name = `hotline/${key.join('/')}`;
  const readLast = () => storage.get<Answer>(name).catch(() => null);
  const query = useQuery({
    queryKey: key,
    queryFn: async () => {
      const answer = await ask(await readLast());
      storage.set(name, answer).catch(() => {});
      return answer;
    },
  });
  useFreshQuery(query);
  const kept = useQuery({ queryKey: ['kept', ...key], queryFn: readLast });
  const { data = kept.data ?? undefined, failureReason, isFetching } = query;
  return { key, data, failureReason, isFetching };
}

/** Becomes true some seconds after the screen has opened, and again after each new try. */
function useLate(tries: number): boolean {
  const [lateTry, setLateTry] = useState(-1);
  useEffect(() => {
    const timer = setTimeout(() => setLateTry(tries), PATIENCE);
    return () => clearTimeout(timer);
  }, [tries]);
  return lateTry === tries;
}
