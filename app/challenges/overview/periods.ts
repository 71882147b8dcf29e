import type { Temporal } from 'temporal-polyfill';
import { formatDate } from '../../core/dates/dates';
import { addDays, type Day, daysBetween } from '../../core/dates/day';
import { dayIn, inZone } from '../../core/dates/zones';
import { recordedDay, type TotalRecord } from '../records';

export type Period = 'week' | 'month' | 'year';

/** From one midnight of the user's zone up to another, which it does not include. */
export interface PeriodWindow {
  start: string;
  end: string;
}

/** Older weeks and months are not shown. */
const FLOOR = Date.UTC(2024, 7, 1);
const FIRST_YEAR = 2020;

const SPANS = { week: { days: 7 }, month: { months: 1 }, year: { years: 1 } };

/** A zone that the phone's zone database lacks counts as none. */
export function knownZone(zone: string): string {
  try {
    return inZone(zone, 0) && zone;
  } catch {
    return 'UTC';
  }
}

const iso = (moment: Temporal.ZonedDateTime) => new Date(moment.epochMilliseconds).toISOString();

/** The window that contains the present. A week is today with the six days before it. */
export function getLatestPeriod(period: Period, zone: string): PeriodWindow {
  const today = inZone(zone, Date.now()).startOfDay();
  const first = {
    week: () => today.subtract({ days: 6 }),
    month: () => today.with({ day: 1 }),
    year: () => today.with({ month: 1, day: 1 }),
  }
    [period]()
    .startOfDay();
  return { start: iso(first), end: iso(first.add(SPANS[period]).startOfDay()) };
}

/** The window before this one; the same one where there is none. */
export function handleBack(window: PeriodWindow, period: Period, zone: string): PeriodWindow {
  const start = inZone(zone, window.start).subtract(SPANS[period]).startOfDay();
  if (period !== 'year' && start.epochMilliseconds < FLOOR) return window;
  return { start: iso(start), end: window.start };
}

/** The window after this one, and never one beyond the latest. */
export function handleNext(window: PeriodWindow, period: Period, zone: string): PeriodWindow {
  if (!hasNext(window)) return window;
  const latest = getLatestPeriod(period, zone);
  const end = iso(inZone(zone, window.end).add(SPANS[period]).startOfDay());
  return end < latest.end ? { start: window.end, end } : latest;
}

export const hasBack = ({ start }: PeriodWindow, period: Period, zone: string): boolean =>
  period === 'year' ? inZone(zone, start).year > FIRST_YEAR : Date.parse(start) > FLOOR;

export const hasNext = ({ end }: PeriodWindow): boolean => Date.parse(end) <= Date.now();

/** For example "26th Jul - 1st Aug", "August" or "2024". */
export function windowLabel({ start, end }: PeriodWindow, period: Period, zone: string): string {
  const first = inZone(zone, start);
  if (period === 'year') return String(first.year);
  if (period === 'month') return formatDate(first, 'MMMM');
  const last = inZone(zone, end).subtract({ days: 1 });
  return [first, last].map((day) => formatDate(day, 'Do MMM')).join(' - ');
}

const monthOf = (day: Day) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7));

interface BarInput extends PeriodWindow {
  tracker_data: readonly TotalRecord[];
  /** A bar for each day, or for each month of a year. */
  type: 'day' | 'year';
  user_timezone: string;
}

/** A bar for each bucket of a window, in time order. */
interface TrackerBarData {
  xformats: string[];
  values: {
    /** One height, or the automatic part below the manual one. */
    coordinates: { x: number; y: number[] };
    has_manual_entry: boolean;
  }[];
}

export function get_tracker_bar_data(input: BarInput): TrackerBarData {
  const { start, end, tracker_data, type, user_timezone: zone } = input;
  const [first, last] = [dayIn(zone, start), dayIn(zone, end)];
  const isYear = type === 'year';
  const placeOf = (day: Day) => (isYear ? monthOf(day) - monthOf(first) : daysBetween(first, day));

  const records = new Map<number, TotalRecord>();
  for (const record of tracker_data) {
    const day = recordedDay(record.date, (moment) => dayIn(zone, moment));
    if (day) records.set(placeOf(day), record);
  }
  const places = Array.from({ length: placeOf(last) }, (_, place) => place);
  return {
    xformats: places.map((place) =>
      isYear
        ? formatDate(
            new Date(Number(first.slice(0, 4)), Number(first.slice(5, 7)) - 1 + place),
            'MMM',
          )
        : formatDate(addDays(first, place), 'Do MMM'),
    ),
    values: places.map((x) => {
      const record = records.get(x);
      const has_manual_entry = record?.has_manual_entry === true;
      const y = has_manual_entry ? [record.auto_total, record.manual_total] : [record?.total ?? 0];
      return { coordinates: { x, y }, has_manual_entry };
    }),
  };
}
