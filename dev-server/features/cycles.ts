/*
 * Changes the dates of period and pregnancy entries and keeps the notes of the period tracker.
 * Both PUT routes turn their dates into milliseconds and hand the changed fields to one helper,
 * which finds the entry, checks the result and writes it in place. Notes take another path: they
 * go into the diary with the time of writing and are read back by day.
 */
import type { fetchPeriodNotes } from '../../app/trackers/period/api';
import type { AnswerTo, Api } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, number, optional } from '../shape.ts';
import { dayOf, diaryOf } from '../trackers/diary.ts';
import { type Entry, PERIOD, PREGNANCY } from '../trackers/entry.ts';
import type { World } from '../world.ts';
import { entriesOf, instant } from './trackers.ts';

function change(world: World, me: Person, tracker: number, id: number, part: Partial<Entry>) {
  const entry = entriesOf(world, me, tracker).find((one) => one.id === id);
  if (!entry) throw refuse(404, 'This entry does not exist');
  // The check runs on the entry as it would become, since a part may bring just one of the dates.
  // With 200 to 300 stored, a new end of 150 is refused before anything is written; an end equal
  // to the start passes.
  const { start = 0, end = 0 } = { ...entry, ...part };
  if (end < start) throw refuse(400, 'It would end before it begins');
  Object.assign(entry, part);
  return { status: 'success', message: 'Saved' };
}

/** What the period and the pregnancy tracker have beyond the entries of every tracker. */
export function cycles(api: Api): void {
  api.on(
    'PUT /user/period-tracker/entry',
    { entryId: number, start: instant, end: instant, device: filled },
    ({ me, world, body: { entryId, start, end } }) =>
      change(world, me, PERIOD, entryId, { start: Date.parse(start), end: Date.parse(end) }),
  );

  // A field left out of the body stays out of the part, so its stored figure survives. The value
  // is compared with undefined so that 0 can be saved.
  api.on(
    'PUT /user/pregnancy-tracker/entry/:id',
    { start: optional(instant), end: optional(instant), value: optional(number) },
    ({ me, world, params, body: { start, end, value } }) =>
      change(world, me, PREGNANCY, Number(params.id), {
        ...(start && { start: Date.parse(start) }),
        ...(end && { end: Date.parse(end) }),
        ...(value !== undefined && { value }),
      }),
  );

  api.on('POST /user/period-tracker/note', { note: filled }, ({ me, world, body }) => {
    const created_at = new Date().toISOString();
    diaryOf(world, me).notes.push({ id: world.nextId(), note: body.note, created_at });
    return { message: 'Note saved' };
  });

  api.on(
    'GET /user/period-tracker/note',
    ({ me, world, query }): { notes: AnswerTo<typeof fetchPeriodNotes> } => ({
      notes: diaryOf(world, me).notes.filter(
        ({ created_at }) => dayOf(world, Date.parse(created_at)) === query.date,
      ),
    }),
  );
}
