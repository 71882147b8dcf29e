/*
 * Checks how several records of one day are merged, both in the list and in the chart.
 */
import { moveTo } from '../../../jest/timeZone';
import { dailyReadings, readingsChart } from './dailyReadings';

test('a day has what was measured last on it, by the clock here, and gaps for the rest', () => {
  moveTo('America/New_York');
  const records = [
    { date: '2025-01-03T14:00:00.000Z', fasting: 5, after_meal: 7 },
    // Still the evening of the third.
    { date: '2025-01-04T03:00:00.000Z', fasting: 6, after_meal: null },
    { date: '2025-01-04T14:00:00.000Z', fasting: null, after_meal: 8 },
  ];
  // In New York the first two records fall at 09:00 and 22:00 on 3 January: fasting 6 replaces 5,
  // while the null leaves after_meal at 7.
  expect(readingsChart(records, '2025-01-05').slice(-3)).toEqual([
    { date: '03 Jan 2025', fasting: 6, after_meal: 7 },
    { date: '04 Jan 2025', fasting: null, after_meal: 8 },
    { date: '05 Jan 2025', fasting: null, after_meal: null },
  ]);
  expect(dailyReadings(records).at(-1)).toEqual(records[2]);
});
