/*
 * Keeps what people record about their health and prepares it for charts, totals, goals and
 * reminders. Each person has a diary with entries, targets and reminders: the writing routes check
 * a body and put it there, and the reading routes filter by tracker and time and group by day.
 * Entries and targets share one form, built by entryFrom, but lie in separate lists, so a goal
 * does not count as something done. Blood pressure and glucose hold several numbers under reading
 * instead of a single value.
 */
import type { TrackerTotals } from '../../app/challenges/records';
import type {
  getBloodPressureData,
  getDiabetesData,
  getTrackerData,
  getTrackerPeriodData,
  getTrackerReminder,
  getTrackerTarget,
  getTrackerTotals,
} from '../../app/trackers/api';
import type { getSpans } from '../../app/trackers/entryApi';
import { type AnswerTo, type Api, done } from '../api.ts';
import { entriesFor } from '../challenges/entries.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import {
  type Check,
  filled,
  misfit,
  nullable,
  number,
  oneOf,
  optional,
  type Shape,
  text,
} from '../shape.ts';
import { DAY, MINUTE } from '../times.ts';
import { byDay, dayOf, diaryOf, inOrder, opening } from '../trackers/diary.ts';
import {
  DISTANCE,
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
} from '../trackers/entry.ts';
import { minutesOf, totalsOf } from '../trackers/totals.ts';
import type { World } from '../world.ts';
import { zoneOf } from './profile.ts';

/**
 * Milliseconds and a zone are required, so the text means the same moment wherever it is parsed.
 */
const ISO = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}(Z|[+-]\d\d:\d\d)$/;
export const instant: Check<string> = (v): v is string => text(v) && ISO.test(v);
/**
 * Allows zero, which positive below does not.
 */
const whole: Check<number> = (v): v is number => Number.isInteger(v);
const positive: Check<number> = (v): v is number => number(v) && v > 0;

const span = { start: instant, end: instant };
/**
 * A chart comes by day only, while sums may also be asked for by month.
 */
const chart = { ...span, trackerID: number, aggregate_by: oneOf('day'), device: optional(filled) };
const sums = { ...chart, aggregate_by: oneOf('day', 'month') };
const asked = { trackerID: number, createdAt: instant, device: optional(filled) };

const device = filled;
/** What an entry of each tracker holds. */
const ENTRIES: Record<string, Shape | undefined> = {
  [WATER]: { value: whole, createdAt: optional(instant), device },
  [STEPS]: { value: positive, device },
  [DISTANCE]: { ...span, value: positive, device },
  [SLEEP]: { ...span, createdAt: optional(instant), device },
  [LISTENING]: { ...span, device },
  [WEIGHT]: { value: positive, createdAt: instant, device },
  [PERIOD]: { ...span, device },
  [PREGNANCY]: { ...span, value: whole, device },
};
/**
 * Goals exist for these trackers alone, and for others entryFrom answers 404.
 */
const TARGETS: Record<string, Shape | undefined> = {
  [WATER]: { value: whole, createdAt: instant, device },
  [SLEEP]: { ...span, createdAt: instant, device },
  [WEIGHT]: { value: positive, createdAt: instant, device },
};

interface Sent {
  value?: number;
  start?: string;
  end?: string;
  createdAt?: string;
}
/**
 * Lets any object through at first, because the exact shape depends on the tracker in the path.
 * entryFrom checks the fields afterwards.
 */
const sent: Check<Sent> = (v): v is Sent => typeof v === 'object' && v !== null;

/** An entry or a target as it is kept, if it is what the tracker takes. */
function entryFrom(world: World, tracker: string, shape: Shape | undefined, body: Sent): Entry {
  // An unknown tracker has no shape, so it has to be refused before the body can be compared with
  // one.
  if (!shape) throw refuse(404, 'This tracker does not exist');
  const wrong = misfit(shape, body);
  if (wrong) throw refuse(400, `Bad request: ${wrong}`);
  const start = body.start ? Date.parse(body.start) : undefined;
  const end = body.end ? Date.parse(body.end) : undefined;
  // The same moment for both is accepted, and only an earlier end is refused.
  if (start && end && end < start) throw refuse(400, 'It would end before it begins');
  // The moment that decides the day of an entry: the given one, else the end, else now. Sleep from
  // 23:00 to 07:00 without createdAt thus belongs to the morning's day.
  const at = body.createdAt ? Date.parse(body.createdAt) : (end ?? Date.now());
  // A tracker of spans leaves value undefined, which later tells the sums to count its minutes
  // instead. The device is checked but not kept.
  return { id: world.nextId(), tracker: Number(tracker), at, value: body.value, start, end };
}

/**
 * A missing time becomes the start of 1970 instead of throwing.
 */
const iso = (at = 0) => new Date(at).toISOString();

/**
 * A new list with the diary's own entries in it, so sorting it leaves the diary alone, while an
 * entry found in it can be recognised there by identity.
 */
export const entriesOf = (world: World, me: Person, tracker: number) =>
  diaryOf(world, me).entries.filter((entry) => entry.tracker === tracker);

/**
 * Both ends belong to the range.
 */
const within = (entries: Entry[], { start, end }: { start: string; end: string }) =>
  entries.filter(({ at }) => at >= Date.parse(start) && at <= Date.parse(end));

/**
 * Callers pass all entries of a tracker and not just the range asked for, so the date can lie
 * outside the chart. Without entries it is null.
 */
const updated = (world: World, entries: Entry[]) => {
  const newest = inOrder(world, entries).at(-1);
  return newest ? iso(newest.at) : null;
};

/** Periods and pregnancies are listed one by one, where their time touches what is asked for. */
const spans = (
  entries: Entry[],
  { start, end }: { start: string; end: string },
): AnswerTo<typeof getSpans> =>
  entries
    .filter((one) => (one.end ?? 0) >= Date.parse(start) && (one.start ?? 0) <= Date.parse(end))
    .sort((a, b) => (a.start ?? 0) - (b.start ?? 0))
    .map(({ id, at, value = 0, ...one }) => ({
      id,
      start_date: iso(one.start),
      end_date: iso(one.end),
      date: iso(at),
      total: value,
    }));

/** What was measured last on each day, which is what a chart shows. */
function readings(
  world: World,
  me: Person,
  tracker: number,
  asked: { start: string; end: string },
) {
  const entries = entriesOf(world, me, tracker);
  const date = updated(world, entries);
  // The fields of a day's entries are laid over one another, and for each field the last one wins.
  // Empty values are dropped first, so they erase nothing: fasting 90 followed by after_meal 130
  // with fasting null gives a record with both numbers.
  return {
    records: byDay(world, within(entries, asked)).map((day) => ({
      date: iso(day.at(-1)?.at),
      ...Object.fromEntries(
        day.flatMap(({ reading = {} }) => Object.entries(reading).filter(([, value]) => value)),
      ),
    })),
    last_updated: date ? { date } : null,
  };
}

export function trackers(api: Api): void {
  api.on(
    'POST /user/tracker/aggregate-data',
    sums,
    ({
      me,
      world,
      body,
    }):
      | AnswerTo<typeof getTrackerTotals>
      | TrackerTotals
      | { records: AnswerTo<typeof getSpans> } => {
      const entries = entriesOf(world, me, body.trackerID);
      // These are told as spans with a start and an end, so they leave before anything is added
      // up.
      if ([PERIOD, PREGNANCY].includes(body.trackerID)) return { records: spans(entries, body) };
      // The trackers' own screens name their device, and count the phone's days.
      if (!body.device) {
        // This branch reads entriesFor instead of the plain diary and counts days in the zone of
        // the person's profile. The branch below groups by the world's days.
        return totalsOf(entriesFor(world, me, body.trackerID), zoneOf(world, me), body);
      }
      // Adds up the whole day. An entry without a value counts its minutes, so two sleeps of 420
      // and 30 minutes give 450.
      const records = byDay(world, within(entries, body)).map((day) => ({
        date: opening(world, day[0]?.at ?? 0),
        total: day.reduce((sum, entry) => sum + (entry.value ?? minutesOf(entry)), 0),
      }));
      return { records, last_updated: updated(world, entries) };
    },
  );

  api.on(
    'POST /user/tracker/data',
    chart,
    ({ me, world, body }): AnswerTo<typeof getTrackerData> => {
      const entries = entriesOf(world, me, body.trackerID);
      // Shows the last value of each day and not the sum: weights of 71 and then 70 give 70. A day
      // whose last entry has no value, or zero, is left out.
      const records = byDay(world, within(entries, body)).flatMap((day) => {
        const { at, value } = day.at(-1) ?? {};
        return value ? [{ date: iso(at), value }] : [];
      });
      return { records, last_updated: updated(world, entries) };
    },
  );

  api.on('POST /user/tracker/:trackerId/entry', sent, ({ me, world, params, body }) => {
    const { trackerId } = params;
    // The number in the path chooses the shape, so the same body can suit one tracker and be
    // refused by another.
    const entry = entryFrom(world, trackerId, ENTRIES[trackerId], body);
    diaryOf(world, me).entries.push(entry);
    return { message: 'Saved' };
  });

  // Finds the entries whose own moment falls on the asked day, whatever the hour. A period that
  // merely spans that day is not found by it.
  api.on(
    'POST /user/tracker/period-data',
    asked,
    ({ me, world, body }): { records: AnswerTo<typeof getTrackerPeriodData> } => ({
      records: entriesOf(world, me, body.trackerID)
        .filter(({ at }) => dayOf(world, at) === dayOf(world, Date.parse(body.createdAt)))
        .map(({ id, start, end }) => ({ id, start: iso(start), end: iso(end) })),
    }),
  );

  api.on('DELETE /user/tracker/:trackerId/delete-entry/:entryId', ({ me, world, params }) => {
    const diary = diaryOf(world, me);
    // The entry has to be the caller's and belong to the tracker in the path, or the answer is
    // 404.
    const entry = entriesOf(world, me, Number(params.trackerId)).find(
      ({ id }) => id === Number(params.entryId),
    );
    if (!entry) throw refuse(404, 'This entry does not exist');
    // Replaces the diary's list, which is why the diary itself is held above and not a copy of its
    // entries.
    diary.entries = diary.entries.filter((other) => other !== entry);
    return done;
  });

  const pressure = { systolic: positive, diastolic: positive };
  api.on(
    'POST /user/tracker/blood-pressure-entry',
    { ...pressure, createdAt: instant },
    ({ me, world, body: { createdAt, ...reading } }) => {
      // What remains of the body after createdAt is the reading, kept under the names that the
      // chart gives back.
      const at = Date.parse(createdAt);
      diaryOf(world, me).entries.push({ id: world.nextId(), tracker: PRESSURE, at, reading });
      return done;
    },
  );
  api.on(
    'POST /user/tracker/blood-pressure-data',
    span,
    ({ me, world, body }): AnswerTo<typeof getBloodPressureData> =>
      readings(world, me, PRESSURE, body),
  );

  // Each of the three may be missing or null, since a person rarely measures all at once. The
  // chart skips the empty ones.
  const measured = optional(nullable(positive));
  api.on(
    'POST /user/tracker/diabetes-entry',
    { before_meal: measured, after_meal: measured, fasting: measured, createdAt: instant },
    ({ me, world, body: { createdAt, ...reading } }) => {
      const at = Date.parse(createdAt);
      diaryOf(world, me).entries.push({ id: world.nextId(), tracker: GLUCOSE, at, reading });
      return done;
    },
  );
  api.on(
    'POST /user/tracker/diabetes-data',
    span,
    ({ me, world, body }): AnswerTo<typeof getDiabetesData> => readings(world, me, GLUCOSE, body),
  );

  api.on('POST /user/tracker/target/:trackerId/entry', sent, ({ me, world, params, body }) => {
    const { trackerId } = params;
    const target = entryFrom(world, trackerId, TARGETS[trackerId], body);
    // Earlier goals stay in the list, so that past days can still be compared with the goal of
    // their time.
    diaryOf(world, me).targets.push(target);
    return done;
  });

  // The goal that held on the day.
  api.on(
    'POST /user/tracker/target/data',
    asked,
    ({ me, world, body }): { target: AnswerTo<typeof getTrackerTarget> | null } => {
      // Days are compared and not moments, so a goal set in the evening already holds for that
      // whole day. The last one in order of time that is not later than the day wins.
      const day = dayOf(world, Date.parse(body.createdAt));
      const target = inOrder(world, diaryOf(world, me).targets).findLast(
        ({ tracker, at }) => tracker === body.trackerID && dayOf(world, at) <= day,
      );
      // A goal for sleep is a span and becomes minutes: 22:00 to 06:00 gives 480. The remainder by
      // 1440 drops whole days, so a span of 32 hours gives 480 as well. A value of 0 is kept,
      // because only a missing one falls through.
      return { target: target ? (target.value ?? minutesOf(target) % (DAY / MINUTE)) : null };
    },
  );

  api.on(
    'GET /user/reminder/tracker/:trackerId',
    ({ me, world, params }): AnswerTo<typeof getTrackerReminder> =>
      diaryOf(world, me).reminders.get(Number(params.trackerId)) ?? { is_enabled: false },
  );
  const reminder = {
    tracker_id: number,
    type: optional(oneOf('hourly', 'times', 'daily', 'weekly')),
    value: optional((v: unknown): v is string | number => filled(v) || positive(v)),
  };
  // Both methods save in the same way and replace what was there. PUT alone demands that a
  // reminder exists.
  for (const method of ['POST', 'PUT']) {
    api.on(`${method} /user/reminder/tracker`, reminder, ({ me, world, body }) => {
      const { reminders } = diaryOf(world, me);
      const { tracker_id, type, value } = body;
      if (method === 'PUT' && !reminders.has(tracker_id)) {
        throw refuse(404, 'There is no reminder yet');
      }
      // Leaving out the type switches the reminder off and needs no value. The record stays, so a
      // later PUT still finds it.
      if (type && value === undefined) throw refuse(400, 'A reminder needs its time');
      reminders.set(tracker_id, {
        is_enabled: Boolean(type),
        type: type ?? null,
        // Kept as a text, whatever it was.
        value: value === undefined ? null : String(value),
      });
      return { status: 'success', message: 'Reminder saved' };
    });
  }
}
