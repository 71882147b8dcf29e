/*
 * Checks that slots stored in GMT come out of hoursIn under the right weekday and with the right
 * times for a zone. The slots are built from short texts, or from referenceWindow of the dev
 * server, and are then flattened to lines such as "Monday 9:00 AM - 5:00 PM", which can be
 * compared whole.
 */
import { referenceWindow } from '../../../../dev-server/care/hours.ts';
import { timezones } from '../../../core/dates/zones';
import type { AvailabilitySlot } from '../../../sessions';
import { hoursIn } from './weeklyHours';

/** "1 21:00" is Monday at nine in the evening, in GMT. */
function slot(start: string, end: string, date = '1970-01-04'): AvailabilitySlot {
  // The first character is the weekday and slice(2) takes the time: "6 23:00" gives 6 and 23:00.
  // Both ends get the same date even if their weekdays differ, because hoursIn takes only the time
  // from these texts.
  const [start_week_day, end_week_day] = [start, end].map((text) => Number(text[0]));
  return {
    id: 1,
    start: `${date}T${start.slice(2)}:00.000Z`,
    end: `${date}T${end.slice(2)}:00.000Z`,
    start_week_day: start_week_day ?? 0,
    end_week_day: end_week_day ?? 0,
  };
}
const listed = (zone: string, slots: AvailabilitySlot[]) =>
  hoursIn(zone, slots).flatMap(({ title, rows }) => rows.map(({ text }) => `${title} ${text}`));

// The sign in these zone names is reversed: Etc/GMT-2 is two hours ahead, so Monday 21:00 to 23:00
// becomes 23:00 to 01:00 and is split at midnight. Groups start with Sunday, so a Saturday evening
// that runs into Sunday is listed after its own end.
test.each([
  ['Etc/GMT-2', '1 21:00', '1 23:00', ['Monday 11:00 PM - 12:00 AM', 'Tuesday 12:00 AM - 1:00 AM']],
  ['Etc/GMT-2', '1 20:00', '1 22:00', ['Monday 10:00 PM - 12:00 AM']],
  ['Etc/GMT-2', '1 22:00', '2 00:00', ['Tuesday 12:00 AM - 2:00 AM']],
  ['Etc/GMT+5', '0 01:00', '0 03:00', ['Saturday 8:00 PM - 10:00 PM']],
  // Both ends of the date line, and the end of the week.
  [
    'Etc/GMT-14',
    '6 09:05',
    '6 12:30',
    ['Sunday 12:00 AM - 2:30 AM', 'Saturday 11:05 PM - 12:00 AM'],
  ],
  [
    'Etc/GMT+12',
    '0 11:00',
    '0 13:00',
    ['Sunday 12:00 AM - 1:00 AM', 'Saturday 11:00 PM - 12:00 AM'],
  ],
  ['Etc/GMT', '6 23:00', '0 01:00', ['Sunday 12:00 AM - 1:00 AM', 'Saturday 11:00 PM - 12:00 AM']],
])('in %s the hours from %s to %s GMT are listed on their days', (zone, start, end, rows) => {
  expect(listed(zone, [slot(start, end)])).toEqual(rows);
  // Whatever date the server sends along, in summer too.
  expect(listed(zone, [slot(start, end, '2024-07-31')])).toEqual(rows);
});

test('what an expert types is what is listed, in every zone', () => {
  const typed = { id: 1, expert_id: 11, weekday: 1, start: '09:00', end: '17:00' };
  // Collects the zones that fail, so that a broken test names them all at once.
  const odd = timezones.filter((zone) => {
    const window = referenceWindow({ ...typed, zone }).map((time) => new Date(time));
    const [start = new Date(), end = new Date()] = window;
    const stored = {
      id: 1,
      start: start.toISOString(),
      end: end.toISOString(),
      start_week_day: start.getUTCDay(),
      end_week_day: end.getUTCDay(),
    };
    // String joins the rows with commas, so hours that are split over two days or not listed at
    // all differ from this one line, too.
    return String(listed(zone, [stored])) !== 'Monday 9:00 AM - 5:00 PM';
  });
  expect(odd).toEqual([]);
});

test('within a day the order is that of the server', () => {
  const slots = [slot('1 14:00', '1 18:00'), slot('1 09:00', '1 12:00')];
  expect(listed('Etc/GMT', slots)).toEqual([
    'Monday 2:00 PM - 6:00 PM',
    'Monday 9:00 AM - 12:00 PM',
  ]);
});

test('hours whose weekday the server does not name do not hide the others', () => {
  const odd = { ...slot('2 14:00', '2 18:00'), start_week_day: undefined };
  expect(listed('Etc/GMT', [odd, slot('1 09:00', '1 12:00')])).toEqual([
    'Monday 9:00 AM - 12:00 PM',
  ]);
});
