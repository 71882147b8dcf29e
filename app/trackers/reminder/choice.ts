import { formatDate } from '../../core/dates/dates';
import type { Reminder } from '../../core/platform/notices/reminders';
import type { ReminderType, TrackerReminder } from '../records';

export const WEEKDAYS = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const;

/** What each kind of reminder is set to. */
export interface ChoiceValues {
  /** Hours between two reminders. */
  hourly: number;
  /** Reminders a day. */
  times: number;
  /** Only its time of day counts. */
  daily: Date;
  weekly: (typeof WEEKDAYS)[number];
}

/** A kind of reminder with its value. */
export type Choice = {
  [Type in ReminderType]: { type: Type; value: ChoiceValues[Type] };
}[ReminderType];

interface Kind {
  text: string;
  unit?: string;
  /** What can be chosen from; a time of day has a picker. */
  values?: readonly (number | string)[];
}

const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

export const kinds: Record<ReminderType, Kind> = {
  hourly: { text: 'Remind me every', unit: 'hour', values: upTo(24) },
  times: { text: 'Remind me', unit: 'Times', values: upTo(10) },
  daily: { text: 'Remind me every day at' },
  weekly: { text: 'Remind me every week on', values: WEEKDAYS },
};

/** In the order in which they are offered. */
export const KINDS = Object.keys(kinds) as ReminderType[];

/** The server gives a value back as a number or as a text; one that is none of ours counts as missing. */
export function storedChoice({ is_enabled, type, value }: TrackerReminder): Choice | undefined {
  if (!is_enabled || !type) return undefined;
  const text = String(value).toLowerCase();
  const found = kinds[type].values?.find((one) => String(one).toLowerCase() === text);
  const known = type === 'daily' ? readTime(text) : found;
  return known === undefined ? undefined : ({ type, value: known } as Choice);
}

function readTime(text: string): Date | undefined {
  const date = new Date(text.toUpperCase());
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** For example "drink water 3 times daily", after "Reminder set to". */
export function wordsOf(choice: Choice): string {
  if (choice.type === 'times') {
    return `${choice.value > 1 ? `${choice.value} times` : 'once'} daily`;
  }
  const { text, unit = '' } = kinds[choice.type];
  const value = choice.type === 'daily' ? formatDate(choice.value, 'hh:mm A') : choice.value;
  return `${text.replace('Remind me ', '')} ${value} ${unit}`.trim();
}

/** The next time at which the clock shows this. */
function next(now: Date, hours: number, minutes: number): Date {
  const at = new Date(now.getFullYear(), now.getMonth(), now.getDate(), hours, minutes);
  if (at <= now) at.setDate(at.getDate() + 1);
  return at;
}

/** Reminders of some times a day are spread over the twelve hours from here on. */
const MORNING = 10;

/** When a choice rings. Only several a day need more than one. */
export function timesOf(choice: Choice, now = new Date()): Reminder['when'][] {
  switch (choice.type) {
    case 'hourly':
      return [{ everyHours: choice.value }];
    case 'daily': {
      const { value } = choice;
      return [{ first: next(now, value.getHours(), value.getMinutes()), every: 'day' }];
    }
    case 'weekly': {
      const weekday = (WEEKDAYS.indexOf(choice.value) + 1) % 7;
      // Never today.
      const ahead = (weekday - now.getDay() + 7) % 7 || 7;
      const first = new Date(now.getFullYear(), now.getMonth(), now.getDate() + ahead, MORNING);
      return [{ first, every: 'week' }];
    }
    case 'times':
      return upTo(choice.value).map((_, index) => {
        const minutes = Math.floor((index * 12 * 60) / choice.value);
        return { first: next(now, MORNING, minutes), every: 'day' };
      });
  }
}
