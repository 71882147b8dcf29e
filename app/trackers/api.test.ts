import { getTrackerData, getTrackerTarget, getTrackerTotals } from './api';

test('decimals that the server writes as texts are numbers here, and nothing else is', async () => {
  const records = [{ date: '2025-01-03', total: '0', value: '66.3', unit: 'kg', fasting: null }];
  global.fetch = jest.fn(async () => Response.json({ records, target: '64.00' }));
  const numbers = { date: '2025-01-03', total: 0, value: 66.3, unit: 'kg', fasting: null };
  expect((await getTrackerTotals(1, '2025-01-03')).records).toEqual([numbers]);
  expect((await getTrackerData(10, '2025-01-03')).records).toEqual([numbers]);
  expect(await getTrackerTarget(10, '2025-01-03')).toBe(64);
});
