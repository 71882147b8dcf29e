import { MONTHS, paddedNum, WEEKDAYS } from '../../core/dates/dates';

/**
 * The phone's time as the server expects it with receipts: "Mon Jan 05 2026 10:20:30 GMT+0530". By
 * hand, since the engines of the phones add the zone's name or write it differently.
 */
export function localTimeText(date = new Date()): string {
  const two = (value: number) => paddedNum(value, 2);
  const ahead = -date.getTimezoneOffset();
  const offset = two(Math.floor(Math.abs(ahead) / 60)) + two(Math.abs(ahead) % 60);
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');
  return [
    WEEKDAYS[date.getDay()],
    MONTHS[date.getMonth()],
    two(date.getDate()),
    paddedNum(date.getFullYear(), 4),
    time,
    `GMT${ahead < 0 ? '-' : '+'}${offset}`,
  ].join(' ');
}
