import { limitsOf, momentsOf } from './resyncRange';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 20, 15, 30, 20) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['nothing', {}, ['2024-02-09', '2024-03-19'], ['2024-02-10', '2024-03-20']],
  ['only To', { to: '2024-03-05' }, ['2024-02-09', '2024-03-04'], ['2024-02-10', '2024-03-20']],
  ['only From', { from: '2024-03-19' }, ['2024-02-09', '2024-03-19'], ['2024-03-20', '2024-03-20']],
] as const)('with %s chosen, there is a valid day left for both', (_, chosen, from, to) => {
  const createdAt = new Date(2024, 2, 10, 23, 30).toISOString();
  expect(limitsOf(chosen, createdAt)).toEqual({
    from: { earliest: from[0], latest: from[1] },
    to: { earliest: to[0], latest: to[1] },
  });
});

test('a range holds whole days, and of today the minutes that have passed', () => {
  expect(momentsOf('2024-03-01', '2024-03-02')).toEqual({
    start: new Date(2024, 2, 1).toISOString(),
    end: new Date(2024, 2, 2, 23, 59, 59, 999).toISOString(),
  });
  expect(momentsOf('2024-03-01', '2024-03-20').end).toBe(
    new Date(2024, 2, 20, 15, 30).toISOString(),
  );
});
