/*
 * Checks how the readers of tracker data turn a server's answer into clean records: texts become
 * numbers, and entries with an impossible date are dropped.
 */
import { getDiabetesData, getTrackerData, getTrackerTarget, getTrackerTotals } from './api';

test('decimals that the server writes as texts are numbers here, and no day is one of an unreadable date', async () => {
  const date = '2025-01-03';
  // One answer serves all four readers, each keeping its own fields. The second record fails by
  // its month 13 alone; its figures are fine.
  const records = [
    { date, total: '3', value: '66.3', before_meal: '5.6', fasting: null },
    { date: '2025-13-45', total: 1, value: 70, fasting: 9 },
  ];
  global.fetch = jest.fn(async () => Response.json({ records, target: '64.00' }));
  expect((await getTrackerTotals(1, date)).records).toEqual([{ date, total: 3 }]);
  expect((await getTrackerData(10, date)).records).toEqual([{ date, value: 66.3 }]);
  expect((await getDiabetesData(date)).records).toEqual([{ date, before_meal: 5.6 }]);
  expect(await getTrackerTarget(10, date)).toBe(64);
});
