/*
 * Checks how picked times of day become a span and which spans are refused, with the clock fixed
 * at noon on 7 August. Each case picks a start, then maybe an end, and compares both the days
 * chosen and the fault.
 */
import { endAt, lastHalfHour, spanFault, startAt } from './span';

/**
 * Without a zone the text is read as local time, which suits span.ts, as that works with local
 * hours.
 */
const time = (text: string) => new Date(`2024-08-07T${text}:00`);
const NOW = time('12:00');
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const day = (date: Date) => `${date.getDate()} ${date.toTimeString().slice(0, 5)}`;
const NONE = '';
const SAME = "Start date can't be greater than End date or same as End Date";
const LATE = "End date can't be greater than current time";

test.each<[start: string, end: string, span: string, fault: string]>([
  ['10:00', '', '7 10:00 to 7 10:30', NONE],
  ['11:45', '', '7 11:45 to 7 12:15', LATE],
  ['12:00', '12:00', '7 12:00 to 7 12:00', SAME],
  // Last night.
  ['23:00', '07:00', '6 23:00 to 7 07:00', NONE],
  ['23:00', '23:40', '6 23:00 to 6 23:40', NONE],
  // The next morning has not come yet.
  ['10:00', '09:00', '7 10:00 to 7 09:00', SAME],
  ['10:00', '15:00', '7 10:00 to 7 15:00', LATE],
])('at noon a start picked at %s and an end at %s are %s', (start, end, span, fault) => {
  // For 23:00 and 07:00: 23:00 today is still to come, so the start moves to the 6th; 07:00 on the
  // 6th is before it, and 07:00 on the 7th has passed, so the end is that.
  const started = startAt(time(start));
  const chosen = end ? endAt(started, time(end)) : started;
  expect(`${day(chosen.start)} to ${day(chosen.end)}`).toBe(span);
  expect(spanFault(chosen) ?? NONE).toBe(fault);
});

test('what a dialog opens with can be sent', () => {
  // The end is the present moment itself, and only a later one is a fault.
  expect(spanFault(lastHalfHour())).toBeUndefined();
});
