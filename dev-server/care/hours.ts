// When experts can be booked: their weekly hours, on the clocks of their own zone, less their days off.

import { Temporal } from 'temporal-polyfill';
import { DAY, MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';
import { experts } from './experts.ts';

export interface WeeklyHours {
  id: number;
  expert_id: number;
  /** 0 for Sunday to 6 for Saturday. */
  weekday: number;
  /** "09:30". Hours that end before they start reach into the next day. */
  start: string;
  end: string;
  zone: string;
}

export interface DayOff {
  id: number;
  expert_id: number;
  start: string;
  end: string;
  /** Returns every year. */
  repeat: boolean;
}

const WORKDAYS = [1, 2, 3, 4, 5];
const SEEDS: [expertId: number, weekdays: number[], start: string, end: string][] = [
  [11, WORKDAYS, '09:00', '12:00'],
  [11, WORKDAYS, '14:00', '18:00'],
  [11, [6], '10:00', '13:00'],
  [12, [1, 2, 3, 4, 6], '08:00', '16:00'],
  [13, [1, 2, 3, 4, 5, 6], '10:00', '18:00'],
  [14, [2, 3, 4, 5, 6], '07:00', '15:00'],
  // After work, and past midnight.
  [15, [0, 1, 2, 3, 4], '20:00', '01:00'],
  ...[16, 17, 18, 19, 20, 21, 22, 23, 24].map((id): (typeof SEEDS)[number] => [
    id,
    WORKDAYS,
    '08:00',
    id % 2 ? '13:00' : '17:00',
  ]),
];

/** What the experts have entered. Handlers and tests change it. */
export const practice = part((): { hours: WeeklyHours[]; daysOff: DayOff[] } => ({
  hours: SEEDS.flatMap(([expert_id, weekdays, start, end]) =>
    weekdays.map((weekday) => ({ expert_id, weekday, start, end, zone: zoneOf(expert_id) })),
  ).map((hours, index) => ({ id: 300 + index, ...hours })),
  daysOff: [11, 12].map((expert_id, index) => {
    const year = Temporal.Now.zonedDateTimeISO(zoneOf(expert_id)).year;
    const off = (day: string) =>
      new Date(
        momentIn(zoneOf(expert_id), Temporal.PlainDate.from(`${year}-${day}`)),
      ).toISOString();
    return {
      id: 390 + index,
      expert_id,
      start: off('12-24'),
      end: off('12-27'),
      repeat: true,
    };
  }),
}));

export const zoneOf = (expertId: number) =>
  experts.find(({ id }) => id === expertId)?.zone ?? 'UTC';

const momentIn = (zone: string, day: Temporal.PlainDate, time?: string): number =>
  day.toZonedDateTime({ timeZone: zone, plainTime: time }).epochMilliseconds;

const dayIn = (zone: string, moment: number): Temporal.PlainDate =>
  Temporal.Instant.fromEpochMilliseconds(moment).toZonedDateTimeISO(zone).toPlainDate();

const windowOn = ({ zone, start, end }: WeeklyHours, day: Temporal.PlainDate): [number, number] => [
  momentIn(zone, day, start),
  momentIn(zone, end > start ? day : day.add({ days: 1 }), end),
];

/** Hours are sent as they would fall in the week from 4 January 1970, a Sunday. */
export const referenceWindow = (hours: WeeklyHours) =>
  windowOn(hours, Temporal.PlainDate.from('1970-01-04').add({ days: hours.weekday }));

/** The hours' windows that touch a stretch of time, as moments. */
function windowsOf(hours: WeeklyHours, from: number, to: number): [number, number][] {
  const { zone, weekday } = hours;
  const windows: [number, number][] = [];
  // Those of the evening before may reach into the first day.
  let day = dayIn(zone, from - DAY);
  for (; momentIn(zone, day) < to; day = day.add({ days: 1 })) {
    if (day.dayOfWeek % 7 === weekday) windows.push(windowOn(hours, day));
  }
  return windows;
}

/**
 * A yearly one returns on the same day, as long as it was the first time: 28 February stays one day in
 * leap years.
 */
function isOff({ expert_id, start, end, repeat }: DayOff, from: number, to: number): boolean {
  const zone = zoneOf(expert_id);
  const [first, last] = [start, end].map((text) =>
    Temporal.Instant.from(text).toZonedDateTimeISO(zone),
  ) as [Temporal.ZonedDateTime, Temporal.ZonedDateTime];
  const day = first.toPlainDate();
  const moved = (moment: Temporal.ZonedDateTime, years: number) => {
    const date = day.add({ years }).add(day.until(moment.toPlainDate()));
    return momentIn(zone, date, moment.toPlainTime().toString());
  };
  const years = dayIn(zone, from).year - first.year;
  // A holiday over New Year began the year before.
  return (repeat ? [years, years - 1] : [0]).some(
    (count) => count >= 0 && moved(first, count) < to && from < moved(last, count),
  );
}

/** Where an appointment of so many minutes could begin, had the expert no others. */
export function openStarts(
  world: World,
  expertId: number,
  minutes: number,
  from: number,
  to: number,
): number[] {
  const { hours, daysOff } = practice(world);
  const length = minutes * MINUTE;
  const off = daysOff.filter(({ expert_id }) => expert_id === expertId);
  const starts = new Set<number>();
  for (const one of hours.filter(({ expert_id }) => expert_id === expertId)) {
    for (const [first, last] of windowsOf(one, from, to)) {
      for (let start = first; start + length <= last; start += length) {
        const end = start + length;
        if (start >= from && start < to && !off.some((day) => isOff(day, start, end))) {
          starts.add(start);
        }
      }
    }
  }
  return [...starts].sort((a, b) => a - b);
}
