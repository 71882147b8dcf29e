/*
 * Checks that the chart takes a day's last record whole, without merging earlier ones into it.
 */
import { moveTo } from '../../../jest/timeZone';
import { readingsOfDays } from './readingsOfDays';

test('a day shows its last reading, by the clock here, and a gap for what was not measured', () => {
  moveTo('America/New_York');
  const records = [
    { date: '2025-01-03T14:00:00.000Z', fasting: 5, after_meal: 7 },
    { date: '2025-01-04T03:00:00.000Z', fasting: 6, after_meal: null },
    { date: '2025-01-04T14:00:00.000Z', fasting: null, after_meal: 8 },
  ];
  // The second record is from 22:00 on 3 January in New York, so its null replaces the 7 measured
  // that morning.
  expect(readingsOfDays(records, '2025-01-05').slice(-3)).toEqual([
    { date: '03 Jan 2025', fasting: 6, after_meal: null },
    { date: '04 Jan 2025', fasting: null, after_meal: 8 },
    { date: '05 Jan 2025', fasting: null, after_meal: null },
  ]);
});
