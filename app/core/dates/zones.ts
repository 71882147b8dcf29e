// Only screens import this file: what the start runs must not load the time-zone library.
import { Temporal } from 'temporal-polyfill';
import { locale } from '../platform/locale';
import { formatDate } from './dates';
import type { Day } from './day';
import { RENAMED, YOUNG, ZONE_NAMES } from './zoneNames';

/** A moment as the clocks and calendars of a zone show it. */
export const inZone = (zone: string, moment: Date | string | number): Temporal.ZonedDateTime =>
  Temporal.Instant.fromEpochMilliseconds(new Date(moment).getTime()).toZonedDateTimeISO(zone);

/** The calendar day of a moment in a zone. */
export const dayIn = (zone: string, moment: Date | string | number): Day =>
  formatDate(inZone(zone, moment), 'YYYY-MM-DD') as Day;

/**
 * The moment at which a zone's clocks show this time ("09:30") on this day. Without a time the day's
 * first moment, which is not midnight where the clocks skip it.
 */
export const momentIn = (zone: string, day: Day, time?: string): Date =>
  new Date(
    Temporal.PlainDate.from(day).toZonedDateTime({ timeZone: zone, plainTime: time })
      .epochMilliseconds,
  );

function isKnown(zone: string): boolean {
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone: zone }));
  } catch {
    return false;
  }
}

const refused = YOUNG.filter((name) => !isKnown(name));

/** The name under which `timezones` lists a zone, for one that a record or the phone may name otherwise. */
export function listedZone(name: string): string {
  const present = RENAMED[name] ?? name;
  return refused.includes(present) ? name : present;
}

/** The phone's own zone, which may change while the app runs. */
export const timezone = (): string => listedZone(locale.timeZone());

/** Every zone's name in alphabetical order: the choices of every time-zone field. */
export const timezones: readonly string[] = [
  ...new Set([...ZONE_NAMES.filter((name) => !refused.includes(name)), timezone()]),
].sort();

export const timezoneOptions = timezones.map((name) => ({ label: name, value: name }));
