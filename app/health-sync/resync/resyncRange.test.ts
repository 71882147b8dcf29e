/*
 * Checks the limits of the two day pickers and the moments that a chosen range turns into, with
 * the clock held at 20 March 2024, 15:30:20 local time.
 */
import { limitsOf, momentsOf } from './resyncRange';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 20, 15, 30, 20) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['nothing', {}, ['2024-02-09', '2024-03-19'], ['2024-02-10', '2024-03-20']],
  ['only To', { to: '2024-03-05' }, ['2024-02-09', '2024-03-04'], ['2024-02-10', '2024-03-20']],
  ['only From', { from: '2024-03-19' }, ['2024-02-09', '2024-03-19'], ['2024-03-20', '2024-03-20']],
] as const)('with %s chosen, there is a valid day left for both', (_, chosen, from, to) => {
  // Late in the evening on purpose: west of Greenwich the ISO string already names 11 March, yet
  // the limits must count from the local 10 March.
  const createdAt = new Date(2024, 2, 10, 23, 30).toISOString();
  expect(limitsOf(chosen, createdAt)).toEqual({
    from: { earliest: from[0], latest: from[1] },
    to: { earliest: to[0], latest: to[1] },
  });
});

test.each([
  ['steps', new Date(2024, 2, 2, 23, 59, 59, 999)],
  // The night after the last day is none of them.
  ['sleep', new Date(2024, 2, 2, 11, 59, 59, 999)],
] as const)('a range of %s holds whole days, up to %s', (type, end) => {
  expect(momentsOf(type, '2024-03-01', '2024-03-02')).toEqual({
    start: new Date(2024, 2, 1).toISOString(),
    end: end.toISOString(),
  });
});
