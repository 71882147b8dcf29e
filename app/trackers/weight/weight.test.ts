/*
 * Checks which weight shows for today, depending on how long ago the last one was entered.
 */
import { addDays, localDay, today } from '../../core/dates/day';
import { queryClient } from '../../core/http/queryClient';
import { weightDays, weights } from './weight';

// The cases share one query key, so a cached answer would otherwise reach the next case.
afterEach(() => queryClient.clear());

/**
 * Differs from the 65 that somebody without entries gets, so the two outcomes cannot be confused.
 */
const KEPT = 90;
test.each([
  ['some weeks ago', -20, KEPT],
  ['before all that the chart shows', -60, KEPT],
  ['never', undefined, 65],
])('a weight that was entered last %s', async (_, days, shown) => {
  const entered = days === undefined ? undefined : addDays(today(), days);
  // Answers by the period asked for: the entry is included only if its day lies within it.
  global.fetch = jest.fn(async (_, request) => {
    const { start, end } = JSON.parse(String(request?.body));
    const isWithin =
      entered && entered >= localDay(new Date(start)) && entered <= localDay(new Date(end));
    // The newest entry lacks its value.
    const records: object[] = [{ date: localDay(new Date(end)), value: null }];
    if (isWithin) records.unshift({ date: entered, value: KEPT });
    return Response.json({ records, last_updated: entered });
  });
  // Running the query also hands its reading to the unsent changes, which are asked next.
  await queryClient.fetchQuery({ ...weightDays(today()), staleTime: 0 });
  expect(weights.shown(today())).toBe(shown);
});
