/*
 * Lets experts list, add and remove their weekly hours and their days off. Both live in
 * practice(world), in lists that hold the entries of all experts together, so each route narrows
 * them by expert_id. Listing and adding refuse clients through onlyExperts, while removal relies
 * on the owner check alone.
 */
import type { AvailabilitySlot, DayOffEntry } from '../../app/sessions/records';
import { type Api, done } from '../api.ts';
import { practice, referenceWindow } from '../care/hours.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { type Check, filled, flag, listOf, moment, oneOf, zone } from '../shape.ts';

const onlyExperts = ({ role }: Person) => {
  if (role !== 'provider') throw refuse(403, 'Only experts have hours');
};

/**
 * Accepts 00:00:00 to 23:59:00 with the seconds fixed at 00, so 24:00:00 and 09:30:15 are both
 * refused.
 */
const clock: Check<string> = (v): v is string =>
  filled(v) && /^([01]\d|2[0-3]):[0-5]\d:00$/.test(v);

/** When an expert can be booked: the hours of the week, and days off. */
export function availability(api: Api): void {
  api.on('GET /appointment/timeslots', ({ me, world }): AvailabilitySlot[] => {
    onlyExperts(me);
    return practice(world)
      .hours.filter(({ expert_id }) => expert_id === me.id)
      .map((hours) => {
        // Both week days are read in UTC and may differ: a window from Monday 22:00 to Tuesday
        // 02:00 UTC gives 1 and 2.
        const [start, end] = referenceWindow(hours).map((time) => new Date(time)) as [Date, Date];
        return {
          id: hours.id,
          start: start.toISOString(),
          end: end.toISOString(),
          start_week_day: start.getUTCDay(),
          end_week_day: end.getUTCDay(),
        };
      });
  });

  const hours = {
    startTime: clock,
    endTime: clock,
    days: listOf(oneOf(0, 1, 2, 3, 4, 5, 6)),
    timezone: zone,
  };
  api.on('POST /appointment/timeslots', hours, ({ me, world, body }) => {
    onlyExperts(me);
    const { startTime, endTime, days, timezone } = body;
    // Only equal times are refused. A start later than the end passes, as with 22:00 to 06:00.
    if (startTime === endTime) throw refuse(400, 'The time slot has no length');
    // One entry for each day sent, each with its own id, so that a single day can be removed
    // later. The seconds are cut off: 09:30:00 is stored as 09:30.
    const added = days.map((weekday) => ({
      id: world.nextId(),
      expert_id: me.id,
      weekday,
      start: startTime.slice(0, 5),
      end: endTime.slice(0, 5),
      zone: timezone,
    }));
    practice(world).hours.push(...added);
    return done;
  });

  api.on('GET /appointment/daysoff', ({ me, world }): DayOffEntry[] => {
    onlyExperts(me);
    return practice(world)
      .daysOff.filter(({ expert_id }) => expert_id === me.id)
      .map(({ id, start, end, repeat }) => ({ id, start, end, repeat }));
  });

  const dayOff = { start: moment, end: moment, repeat: flag };
  api.on('POST /appointment/daysoff', dayOff, ({ me, world, body }) => {
    onlyExperts(me);
    // Equal moments are refused too, so a day off always has some length.
    if (body.end <= body.start) throw refuse(400, 'The day off ends before it begins');
    practice(world).daysOff.push({ id: world.nextId(), expert_id: me.id, ...body });
    return done;
  });

  // Both kinds of entry are removed in the same way; only the word in the path and the list it
  // stands for differ.
  for (const [path, list] of [
    ['timeslots', 'hours'],
    ['daysoff', 'daysOff'],
  ] as const) {
    api.on(`DELETE /appointment/${path}/:id`, ({ me, world, params }) => {
      const all = practice(world)[list];
      // The id and the owner must both match, so an entry of another expert gets the same 404 as
      // one that was deleted.
      const index = all.findIndex((one) => one.id === Number(params.id) && one.expert_id === me.id);
      if (index < 0) throw refuse(404, 'This is gone already');
      all.splice(index, 1);
      return done;
    });
  }
}
