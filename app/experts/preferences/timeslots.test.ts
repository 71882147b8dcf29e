/*
 * Checks both directions between times of day and moments: slotTimes with a fixed now, and
 * slotsFrom with saved starts. The cases lie where the day in the zone differs from the UTC day or
 * where the clocks change.
 */
import { allSlots, type SlotId, slotsFrom, slotTimes } from './timeslots';

// In the first case 20:00 UTC is already 01:30 on May 11 in Kolkata, so morning starts at 8 AM of
// that day, 02:30 UTC.
test.each<[string, string, string, SlotId, string, string]>([
  ['today, in UTC', 'Asia/Kolkata', '2024-05-10T20:00Z', 'morning', '05-11T02:30', '05-11T05:30'],
  [
    'past midnight',
    'Asia/Kolkata',
    '2024-05-10T08:00Z',
    'late-night',
    '05-10T17:30',
    '05-10T20:30',
  ],
  ['tomorrow', 'Asia/Kolkata', '2024-05-10T08:00Z', 'overnight', '05-10T20:30', '05-10T23:30'],
  // The clocks go forward at 2 that night, and back at 3 in autumn.
  [
    'after a short night',
    'Europe/Berlin',
    '2024-03-31T08:00Z',
    'morning',
    '03-31T06:00',
    '03-31T09:00',
  ],
  [
    'after a long night',
    'Europe/Berlin',
    '2024-10-27T08:00Z',
    'morning',
    '10-27T07:00',
    '10-27T10:00',
  ],
  [
    'into a short night',
    'Europe/Berlin',
    '2024-03-30T08:00Z',
    'overnight',
    '03-31T01:00',
    '03-31T03:00',
  ],
])('times of day are hours of the zone’s clock: %s', (_, zone, now, id, start, end) => {
  expect(slotTimes([id], zone, Date.parse(now))).toEqual([
    { startTime: `2024-${start}:00.000Z`, endTime: `2024-${end}:00.000Z` },
  ]);
});

// 17:30 UTC is 23:00 in Kolkata, where late-night starts. 17:00 UTC is 22:30, and no option starts
// at 22.
test.each<[string, string[], SlotId[]]>([
  ['read in the phone’s zone', ['2024-05-10T17:30:00.000Z'], ['late-night']],
  ['all where no hour is known', ['2024-05-10T17:00:00.000Z'], allSlots],
  ['all where nothing is saved', [], allSlots],
])('saved times of day: %s', (_, starts, ids) => {
  expect(
    slotsFrom(
      starts.map((start) => ({ start })),
      'Asia/Kolkata',
    ),
  ).toEqual(ids);
});
