/*
 * Checks where windows begin and end, how many bars they have and how they are titled. `shown`
 * goes the way of a user: from a day to the first day of its span, perhaps one step on or back,
 * then to the window. Both tests set the time zone before they make a date, as the results depend
 * on its midnights and its clock change.
 */
import { moveTo } from '../../../jest/timeZone';
import type { Day } from '../../core/dates/day';
import { eventWindow, firstDay, type Span, step, windowFrom } from './windows';

/** The window that holds a day, or one before or after it, and where it begins and ends here. */
function shown(span: Span, day: Day, way?: -1 | 1, today = day) {
  // `today` is the day itself unless given, so a title names the year only when a step leads into
  // another one, as from January 2024 back to December 2023.
  const first = firstDay(span, day);
  const { start, end, labels, title } = windowFrom(
    span,
    way ? step(span, first, way) : first,
    today,
  );
  // The first 21 characters reach as far as the minutes, as in "Sun Mar 10 2024 00:00", and leave
  // out seconds and zone.
  const local = (time: number) => new Date(time).toString().slice(0, 21);
  return [local(start), local(end), labels.length, title];
}

// The clocks went forward on 10 March.
test.each<[Parameters<typeof shown>, string, string, number, string]>([
  [['week', '2024-03-13'], 'Sun Mar 10 2024 00:00', 'Sun Mar 17 2024 00:00', 7, '10 Mar - 17 Mar'],
  [
    ['week', '2024-03-13', -1],
    'Sun Mar 03 2024 00:00',
    'Sun Mar 10 2024 00:00',
    7,
    '3 Mar - 10 Mar',
  ],
  [['week', '2024-01-07'], 'Sun Jan 07 2024 00:00', 'Sun Jan 14 2024 00:00', 7, '7 Jan - 14 Jan'],
  [['month', '2024-02-13'], 'Thu Feb 01 2024 00:00', 'Fri Mar 01 2024 00:00', 29, '1 Feb - 29 Feb'],
  [
    ['month', '2024-01-31', 1],
    'Thu Feb 01 2024 00:00',
    'Fri Mar 01 2024 00:00',
    29,
    '1 Feb - 29 Feb',
  ],
  [
    ['month', '2024-01-31', -1],
    'Fri Dec 01 2023 00:00',
    'Mon Jan 01 2024 00:00',
    31,
    '1 Dec - 31 Dec, 2023',
  ],
])('%j lies between two local midnights', (input, start, end, bars, title) => {
  moveTo('America/New_York');
  expect(shown(...input)).toEqual([start, end, bars, title]);
});

test('an event has a bar a day, also when the clocks change meanwhile, and none without two sensible ends', () => {
  moveTo('America/New_York');
  const corp = { id: 1, active: true, event: true, start: 0, end: 0 };
  const start = new Date('2024-03-08T00:00').getTime();
  const end = new Date('2024-03-12T00:00').getTime();
  // With the hour lost on 10 March these are 95 hours, or 3.96 days, which must round to 4 bars.
  const window = eventWindow({ ...corp, start, end }, '2024-03-09');
  expect(window).toMatchObject({ start, end, title: '8 Mar - 12 Mar' });
  expect(window?.labels).toEqual(['D1', 'D2', 'D3', 'D4']);
  // In turn: no end, an end before the start, and a start in 1970, which makes more than 19,000
  // days and so passes the limit of 366.
  for (const odd of [{ start }, { start: end, end: start }, { start: 7, end }]) {
    expect(eventWindow({ ...corp, ...odd }, '2024-03-09')).toBeUndefined();
  }
});
