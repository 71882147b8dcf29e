/*
 * Checks that days off are listed on the right dates, with the right hours, in zones where this is
 * hard. Most cases enter a day with dayOffOn, as text in a zone, and expect daysOffIn to give back
 * the same day from the two moments. Others cover yearly repeats, order and overlaps. The last
 * test holds the list against the development server's own reckoning of what can be booked, so
 * that both agree on where a yearly day falls.
 */
import { openStarts, practice } from '../../../../dev-server/care/hours.ts';
import { DAY } from '../../../../dev-server/times.ts';
import { World } from '../../../../dev-server/world.ts';
import { readableDate } from '../../../core/dates/dates';
import { addDays, type Day } from '../../../core/dates/day';
import { dayIn, momentIn } from '../../../core/dates/zones';
import { dayOffOn, daysOffIn } from './daysOff';

const NOW = new Date('2024-06-15T12:00Z');
const off = (start: string, end: string, repeat = false, id = 1) => ({ id, start, end, repeat });
/**
 * Flattens groups into lines of title and hours, which leaves out ids and notes. The time given as
 * now matters to yearly entries alone.
 */
const listed = (zone: string, entries: ReturnType<typeof off>[], now = NOW) =>
  daysOffIn(zone, entries, now).flatMap(({ title, rows }) =>
    rows.map(({ text }) => `${title}: ${text}`),
  );

// An end that is not later than the start belongs to the next day, so 10:00 to 10:00 lasts until
// the next morning and is listed on two dates, here even in two years.
test.each<[string, Day, string, string, string[]]>([
  ['Europe/Berlin', '2025-03-05', '00:00', '00:00', ['Mar 5, 2025: Full Day']],
  ['Europe/Berlin', '2025-03-05', '22:00', '00:00', ['Mar 5, 2025: 10:00 PM - 12:00 AM']],
  [
    'Europe/Berlin',
    '2025-03-05',
    '22:00',
    '02:00',
    ['Mar 5, 2025: 10:00 PM - 12:00 AM', 'Mar 6, 2025: 12:00 AM - 2:00 AM'],
  ],
  [
    'Europe/Berlin',
    '2025-12-31',
    '10:00',
    '10:00',
    ['Dec 31, 2025: 10:00 AM - 12:00 AM', 'Jan 1, 2026: 12:00 AM - 10:00 AM'],
  ],
  // Days of 23 and of 25 hours.
  ['Europe/Berlin', '2025-03-30', '00:00', '00:00', ['Mar 30, 2025: Full Day']],
  ['Europe/Berlin', '2025-10-26', '00:00', '00:00', ['Oct 26, 2025: Full Day']],
  // The clocks skip the midnight between these two.
  ['America/Santiago', '2025-09-06', '00:00', '00:00', ['Sep 6, 2025: Full Day']],
  ['America/Santiago', '2025-09-07', '00:00', '00:00', ['Sep 7, 2025: Full Day']],
  ['Pacific/Kiritimati', '2028-02-29', '00:00', '00:00', ['Feb 29, 2028: Full Day']],
  ['Pacific/Pago_Pago', '2028-02-29', '09:15', '17:00', ['Feb 29, 2028: 9:15 AM - 5:00 PM']],
])(
  'in %s a day off on %s from %s to %s is listed as it was entered',
  (zone, day, from, to, rows) => {
    const { start, end } = dayOffOn(zone, day, from, to);
    expect(listed(zone, [off(start, end)])).toEqual(rows);
  },
);

test('a day off elsewhere falls on two days here', () => {
  // The two zones are 25 hours apart: midnight on Mar 5 in the first is 11 PM on Mar 3 in the
  // second.
  const { start, end } = dayOffOn('Pacific/Kiritimati', '2025-03-05', '00:00', '00:00');
  expect(listed('Pacific/Pago_Pago', [off(start, end)])).toEqual([
    'Mar 3, 2025: 11:00 PM - 12:00 AM',
    'Mar 4, 2025: 12:00 AM - 11:00 PM',
  ]);
});

// The year is counted from the end, not the start. A day off on Dec 31, 2019 ends in 2020, so in
// June 2024 four years are added first; that one ended on Jan 1, 2024, and a fifth gives Dec 31,
// 2024.
test.each<[string, Day, string, string]>([
  ['is over', '2024-03-05', '2024-06-15', 'Mar 5, 2025'],
  ['began years ago', '2019-03-05', '2024-06-15', 'Mar 5, 2025'],
  ['is today', '2019-06-15', '2024-06-15', 'Jun 15, 2024'],
  ['is yet to come', '2025-03-05', '2024-06-15', 'Mar 5, 2025'],
  ['ends a year', '2019-12-31', '2024-06-15', 'Dec 31, 2024'],
  ['lies before a leap day', '2023-02-28', '2024-01-10', 'Feb 28, 2024'],
  ['is a leap day, in a common year', '2024-02-29', '2024-06-15', 'Feb 28, 2025'],
  ['is a leap day, in a leap year', '2024-02-29', '2027-06-15', 'Feb 29, 2028'],
  // In 2024 and 2025 the clocks skip midnight on different days.
  ['has no midnight', '2024-09-08', '2025-01-10', 'Sep 8, 2025'],
  ['will have no midnight', '2024-09-07', '2025-01-10', 'Sep 7, 2025'],
])('a yearly day that %s is listed where it comes next', (_, day, today, title) => {
  // A day without midnight begins at 1 AM here. Moved by clock time, Sep 8 would start at 1 AM in
  // 2025 too and no longer be a full day, so a first moment has to become the first moment of the
  // new day.
  const zone = 'America/Santiago';
  const { start, end } = dayOffOn(zone, day, '00:00', '00:00');
  // About noon in this zone, so that the date is the same there as in the table.
  const now = new Date(`${today}T16:00Z`);
  expect(daysOffIn(zone, [off(start, end, true)], now)).toEqual([
    { title, note: 'Repeated Every Year', rows: [{ id: 1, text: 'Full Day' }] },
  ]);
  // The same entry without the repeat stays on its own date, even a past one, and has no note.
  const once = daysOffIn(zone, [off(start, end)], now);
  expect(once.map(({ note }) => note)).toEqual([undefined]);
});

// Entry 2 runs over five dates. Its hours on Mar 5 give way to entry 3, which takes that whole
// day. Those of entry 1 on Mar 8 stay, because days are grouped by first and last date and Mar 6
// to Mar 8 is another group.
test('days stand in their order, and one that is off as a whole needs no hours', () => {
  const entries = [
    off('2025-03-08T09:00Z', '2025-03-08T10:00Z', false, 1),
    off('2025-03-05T22:00Z', '2025-03-09T02:00Z', false, 2),
    off('2025-03-05T00:00Z', '2025-03-06T00:00Z', false, 3),
    off('', '2025-03-06T00:00Z', false, 4),
  ];
  expect(listed('Etc/GMT', entries)).toEqual([
    'Mar 5, 2025: Full Day',
    'Mar 6, 2025 - Mar 8, 2025: Full Day',
    'Mar 8, 2025: 9:00 AM - 10:00 AM',
    'Mar 9, 2025: 12:00 AM - 2:00 AM',
  ]);
});

// The row from Feb 28, 2023 to 2028 would show a day off that grows: it must not take Feb 29 as
// well. The one of Mar 26 has 23 hours in both years.
test.each<[Day, Day]>([
  ['2023-02-28', '2028-02-28'],
  ['2024-02-29', '2027-02-28'],
  ['2023-03-26', '2028-03-26'],
  ['2023-12-31', '2026-12-31'],
])('the yearly day off of %s, listed on %s, is the one that nobody can book', (first, next) => {
  const zone = 'Europe/Berlin';
  const expert_id = 11;
  const entry = { id: 1, repeat: true, ...dayOffOn(zone, first, '00:00', '00:00') };
  const world = new World();
  practice(world).daysOff = [{ expert_id, ...entry }];
  // Hours on all seven weekdays, so that a day without an open start can be put down to the day
  // off.
  practice(world).hours = [0, 1, 2, 3, 4, 5, 6].map((weekday) => ({
    ...{ id: weekday, expert_id, weekday, zone },
    ...{ start: '00:00', end: '00:00' },
  }));
  const around = [-2, -1, 0, 1, 2].map((days) => addDays(next, days));
  // Two days ahead of the expected date, which puts that date in the middle of the five that are
  // compared.
  const from = momentIn(zone, addDays(next, -2)).getTime();
  const open = openStarts(world, expert_id, 60, from, from + 5 * DAY);
  const days = new Set(open.map((start) => dayIn(zone, start)));
  // Fails both when the expected day can be booked and when a neighbour cannot.
  expect(around.filter((day) => !days.has(day))).toEqual([next]);
  expect(daysOffIn(zone, [entry], from).map(({ title }) => title)).toEqual([readableDate(next)]);
});
