/*
 * Makes the diary that a person starts with. One person id gets months of made-up entries with
 * goals, a reminder and notes, another a single entry that spans time, and the rest an empty
 * diary. Figures are derived from the number of days ago through a sine, so they repeat from run
 * to run, while the instants are counted back from now in the zone handed in. Entries are added
 * tracker by tracker, not sorted by time, so a reader that needs days in order has to sort them.
 */
import { Temporal } from 'temporal-polyfill';
import { MINUTE } from '../times.ts';
import {
  DISTANCE,
  type Diary,
  type Entry,
  GLUCOSE,
  LISTENING,
  PERIOD,
  PREGNANCY,
  PRESSURE,
  SLEEP,
  STEPS,
  WATER,
  WEIGHT,
} from './entry.ts';

const [MAYA, HANA] = [1, 6];
/**
 * Counts today, so the loop over them runs from 34 days ago down to 0.
 */
const DAYS = 35;
/** Somebody's phone has counted steps for longer. */
const WALKED_DAYS = 430;

/** A number from 0 to 1 that looks thrown, and is the same each time. */
const thrown = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43_758.5453) % 1;
/**
 * Stretches a throw over middle ± spread: about(7400, 3600, seed) gives 3800 for a throw of 0, and
 * 9200 for 0.75. toFixed rounds but returns text, hence the Number around it.
 */
const about = (middle: number, spread: number, seed: number, decimals = 0) =>
  Number((middle + spread * (2 * thrown(seed) - 1)).toFixed(decimals));

/** Weeks of somebody who enters most things on most days, or nothing yet. */
export function seedDiary(person: number, zone: string, nextId: () => number): Diary {
  // Read once, so that every moment of this diary is capped at the same instant.
  const now = Temporal.Now.zonedDateTimeISO(zone);
  /** A time some days ago, never one that is still to come. */
  const moment = (daysAgo: number, time: string) =>
    Math.min(
      now.epochMilliseconds,
      now.toPlainDate().subtract({ days: daysAgo }).toZonedDateTime({
        timeZone: zone,
        plainTime: time,
      }).epochMilliseconds,
    );
  const entry = (tracker: number, at: number, more: Partial<Entry>): Entry => ({
    id: nextId(),
    tracker,
    at,
    ...more,
  });
  // Booked on its end, so a night belongs to the day of waking. Without a value, the totals count
  // the minutes from start to end instead.
  const span = (tracker: number, start: number, end: number, value?: number) =>
    entry(tracker, end, { start, end, value });
  const diary: Diary = { entries: [], targets: [], reminders: new Map(), notes: [] };

  // 22 * 7 + 3 is 157 days ago, which is 22 full weeks and 3 days. As a span is booked on its end,
  // the entry itself lies 120 days back.
  if (person === HANA) {
    // In her 23rd week.
    diary.entries.push(span(PREGNANCY, moment(22 * 7 + 3, '12:00'), moment(120, '18:30'), 1));
  }
  // The person above leaves here too, with that one entry.
  if (person !== MAYA) return diary;

  for (let ago = WALKED_DAYS; ago >= 0; ago -= 1) {
    // Tied to the distance from today and not to the date, so yesterday shows the same figures
    // whenever the server starts.
    const seed = ago * 3 + 2;
    const walk = (tracker: number, value: number, isAuto: boolean) =>
      diary.entries.push(entry(tracker, moment(ago, '21:00'), { value, isAuto }));
    // She leaves the phone at home now and then, and adds what she walked without it.
    if (thrown(seed) > 0.07) walk(STEPS, ago ? about(7400, 3600, seed * 61) : 3214, true);
    // For today ago is 0, which is falsy, so today gets no steps by hand and no distance. The
    // steps by hand come in hundreds, from 700 to 2500.
    if (ago && thrown(seed * 67) > 0.8) walk(STEPS, about(16, 9, seed * 71) * 100, false);
    if (ago && thrown(seed * 73) > 0.6) walk(DISTANCE, about(6, 3, seed * 79), true);
  }

  for (let ago = DAYS - 1; ago >= 0; ago -= 1) {
    const isToday = ago === 0;
    // Starts at 1 because every multiple of 0 is 0 and throws 0: today would then fail each
    // comparison below, whatever its factor.
    const seed = ago + 1;
    const add = (tracker: number, time: string, more: Partial<Entry>) =>
      diary.entries.push(entry(tracker, moment(ago, time), more));
    if (isToday) add(WATER, '00:00', { value: 3 });
    else if (thrown(seed) > 0.1) add(WATER, '20:00', { value: about(7, 3, seed * 3) });

    // Minutes around 23:00 and 06:30. The shortest night runs from 23:40 to 05:55, the longest
    // from 22:20 to 07:05, unless the clocks change in it.
    const [bed, up] = [about(0, 40, seed * 5), about(0, 35, seed * 7)];
    const end = moment(ago, '06:30') + up * MINUTE;
    // A night whose end is not yet past is left out.
    if (end < now.epochMilliseconds && thrown(seed * 11) > 0.08) {
      diary.entries.push(span(SLEEP, moment(ago + 1, '23:00') + bed * MINUTE, end));
    }
    if (isToday) continue;
    if (thrown(seed * 13) > 0.45) {
      // Falls slowly towards today: the middle is 70.14 for 34 days ago and 66.51 for yesterday,
      // each give or take 0.4.
      add(WEIGHT, '07:15', { value: about(66.4 + ago * 0.11, 0.4, seed * 17, 1) });
    }
    // Both readings of a day share their seeds, so the evening one is the morning's plus 6
    // systolic and 3 diastolic.
    const press = (time: string, more: number) =>
      add(PRESSURE, time, {
        reading: {
          systolic: about(126 + more, 9, seed * 19),
          diastolic: about(82 + more / 2, 6, seed * 23),
        },
      });
    if (thrown(seed * 29) > 0.2) press('08:00', 0);
    if (thrown(seed * 31) > 0.7) press('19:30', 6);
    if (thrown(seed * 37) > 0.15) {
      add(GLUCOSE, '13:30', {
        reading: {
          before_meal: about(5.6, 0.7, seed * 41, 1),
          after_meal: about(7.9, 1.2, seed * 43, 1),
          fasting: thrown(seed * 47) > 0.3 ? about(5.1, 0.5, seed * 53, 1) : null,
        },
      });
    }
    if (thrown(seed * 59) > 0.6) {
      const start = moment(ago, '21:30');
      diary.entries.push(span(LISTENING, start, start + 12 * MINUTE));
    }
  }
  // Starts that lie 29 and 28 days apart, each lasting four days: the first runs from 77 to 73
  // days ago.
  for (const ago of [77, 48, 20]) {
    diary.entries.push(span(PERIOD, moment(ago, '09:00'), moment(ago - 4, '09:00')));
  }
  const goals: [number, number][] = [
    [WATER, 8],
    [WEIGHT, 64],
    [SLEEP, 8 * 60],
  ];
  // Set 60 days ago, before the first of the 35 days, so the goals hold on all of them. Sleep is
  // in minutes, 480 for eight hours.
  diary.targets = goals.map(([tracker, value]) => entry(tracker, moment(60, '09:00'), { value }));
  diary.reminders.set(WATER, { is_enabled: true, type: 'times', value: '4' });
  diary.notes = [
    { ago: 20, time: '10:15', note: 'Cramps in the morning, better after a walk.' },
    { ago: 20, time: '21:40', note: 'Tired. Early to bed.' },
    { ago: 6, time: '18:05', note: 'Full of energy today!' },
  ].map(({ ago, time, note }) => ({
    id: nextId(),
    note,
    created_at: new Date(moment(ago, time)).toISOString(),
  }));
  return diary;
}
