/*
 * Checks how the server's instants become the buttons of a day, above all where clocks change, and
 * which kind of appointment shows as chosen. `offered` imitates the server's answer, `slotsOf`
 * turns it into slots, and `nameOf` gives the names by which the tests look them up.
 */
import type { Day } from '../../core/dates/day';
import { momentIn } from '../../core/dates/zones';
import { hasBegun, kindFor, nameOf, slotsOf } from './slots';

/** What the server offers in the 24 hours from the day's first moment in the zone. */
function offered(zone: string, day: Day, everyMinutes: number): string[] {
  // Not always midnight: in Cairo on 2024-04-26 the day begins at 01:00.
  const first = momentIn(zone, day).getTime();
  // Always 24 hours, however long the day is. At 60 minutes that makes 24 instants: in Berlin the
  // last one falls on the next day in March, a day of 23 hours, and stops at 22:00 in October, a
  // day of 25.
  return Array.from({ length: (24 * 60) / everyMinutes }, (_, i) =>
    new Date(first + i * everyMinutes * 60_000).toISOString(),
  );
}

// Each day's first and last button, their number, and a button with the instant behind it.
it.each<[string, Day, string, string, number, string, string]>([
  ['UTC', '2024-05-02', '00:00', '23:00', 24, '09:00', '2024-05-02T09:00'],
  ['Asia/Kolkata', '2024-05-02', '00:00', '23:00', 24, '09:00', '2024-05-02T03:30'],
  ['Pacific/Kiritimati', '2024-05-02', '00:00', '23:00', 24, '09:00', '2024-05-01T19:00'],
  ['Pacific/Pago_Pago', '2024-05-02', '00:00', '23:00', 24, '13:00', '2024-05-03T00:00'],
  // The clocks go forward: 02:00 is missing, and the last hour offered belongs to the next day.
  ['Europe/Berlin', '2024-03-31', '00:00', '23:00', 23, '03:00', '2024-03-31T01:00'],
  ['America/New_York', '2024-03-10', '00:00', '23:00', 23, '09:00', '2024-03-10T13:00'],
  // This day begins at one o'clock.
  ['Africa/Cairo', '2024-04-26', '01:00', '23:00', 23, '09:00', '2024-04-26T06:00'],
  // The clocks go back: 02:00 comes twice, and both are to be had.
  ['Europe/Berlin', '2024-10-27', '00:00', '22:00', 24, '02:00 UTC+02:00', '2024-10-27T00:00'],
  ['Europe/Berlin', '2024-10-27', '00:00', '22:00', 24, '02:00 UTC+01:00', '2024-10-27T01:00'],
  ['Europe/Berlin', '2024-10-27', '00:00', '22:00', 24, '09:00', '2024-10-27T08:00'],
])(
  '%s on %s: from %s to %s, %i buttons, %s is %s',
  (zone, day, first, last, count, name, instant) => {
    const slots = slotsOf(offered(zone, day, 60), day, zone);
    expect([slots[0]?.time, slots.at(-1)?.time, slots.length]).toEqual([first, last, count]);
    // Comparing with a list of one also proves that no two buttons share a name, by which a choice
    // is remembered.
    const named = slots.filter((slot) => nameOf(slot) === name);
    expect(named.map((slot) => slot.instant)).toEqual([`${instant}:00.000Z`]);
  },
);

it('each time has one button, in the order of the day', () => {
  const answer = [
    '2024-05-02T09:00:00Z',
    '2024-05-02T08:30:00Z',
    '2024-05-02T09:00:00.000Z',
    'soon',
  ];
  // Four texts give two buttons: 'soon' is no date and drops out, and the two spellings of nine
  // o'clock are one instant.
  expect(slotsOf(answer, '2024-05-02', 'UTC').map(nameOf)).toEqual(['08:30', '09:00']);
});

it('hours of which none bears the day are offered on it, by the clocks of the zone', () => {
  // In January Berlin is one hour ahead of UTC, so these read 10:00, 09:30 and 10:00 again. Put on
  // 2 May, two hours ahead, 10:00 becomes 08:00 UTC, and the repeated one merges.
  const answer = ['2024-01-08T09:00:00Z', '2024-01-08T08:30:00Z', '2024-01-09T09:00:00Z'];
  expect(slotsOf(answer, '2024-05-02', 'Europe/Berlin')).toEqual([
    { time: '09:30', instant: '2024-05-02T07:30:00.000Z' },
    { time: '10:00', instant: '2024-05-02T08:00:00.000Z' },
  ]);
});

it('a time can be chosen until it has come', () => {
  const [slot] = slotsOf(['2024-05-02T14:00:00.000Z'], '2024-05-02', 'UTC');
  const start = Date.parse('2024-05-02T14:00:00.000Z');
  // The very millisecond of the start still counts as not begun. Without a slot the expression is
  // undefined, and the test fails.
  expect(slot && [hasBegun(slot, start), hasBegun(slot, start + 1)]).toEqual([false, true]);
});

// Columns: expected kind, wish, chat on offer, video on offer. A wish for chat survives a day
// without it, whereas a wish for video gives way where there is only chat.
it.each([
  ['video', undefined, true, true],
  ['chat', undefined, true, false],
  ['video', undefined, false, true],
  [undefined, undefined, false, false],
  ['chat', 'chat', true, true],
  ['chat', 'chat', false, true],
  ['chat', 'video', true, false],
  ['video', 'video', true, true],
] as const)(
  '%s shows as chosen when the wish is %s, chat %s and video %s',
  (kind, wish, chat, video) => {
    const offer = { timeslots: [], chatSessionAvailable: chat, videoSessionAvailable: video };
    expect(kindFor(wish, offer)).toBe(kind);
  },
);
