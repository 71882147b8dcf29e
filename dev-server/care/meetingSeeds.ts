/*
 * Builds the appointments and sessions that a world starts with. Coming ones are written out, past
 * ones are generated as weekly series, and the scene 'many-sessions' adds thousands. One pass then
 * gives accepted appointments their session and, where the time has passed, the outcome from
 * heldSeeds.ts. Sessions are gathered after that, together with some that have no appointment.
 * Times are reckoned from the moment of the call.
 */
import { DAY, HOUR, MINUTE } from '../times.ts';
import type { World } from '../world.ts';
import { enteredSessions, manyAppointments, outcomeOf } from './heldSeeds.ts';
import {
  type Appointment,
  appointment,
  isPast,
  type Session,
  session,
  sessionFor,
} from './meeting.ts';
import { COACHING, FITNESS, NUTRITION, THERAPY } from './services.ts';

const [MAYA, INES, HANA, LUCA, FATIMA, OLIVER] = [1, 3, 6, 7, 8, 9];
const [AMARA, JONAS, SAMUEL, ELIF] = [11, 12, 14, 15];

const fromNow = (ms: number) => new Date(Date.now() + ms).toISOString();
/** The full hour after that, or the full minute: nobody meets at odd seconds. */
const hourIn = (ms: number, unit = HOUR) =>
  new Date(Math.ceil((Date.now() + ms) / unit) * unit).toISOString();
/**
 * Rounds up, so the result is not earlier than asked: ten minutes ahead becomes ten to eleven, and
 * twenty minutes ago becomes nineteen to twenty.
 */
const minuteIn = (ms: number) => hourIn(ms, MINUTE);

const ofTherapy = { provider_id: AMARA, service_id: THERAPY };
/**
 * Carries a duration, which suits an appointment. Session 1801 names its expert and service by
 * hand instead, since a duration there would say that it has ended.
 */
const ofNutrition = { provider_id: JONAS, service_id: NUTRITION, duration: 30 };

const coming = (): Appointment[] => [
  // The home of Maya tells of this one.
  appointment({
    id: 702,
    client_id: MAYA,
    ...ofTherapy,
    status: 'accepted',
    time: minuteIn(10 * MINUTE),
  }),
  // Her chat with Dr. Singh shows this one.
  appointment({
    id: 701,
    client_id: MAYA,
    ...ofTherapy,
    scheduled_by: 'provider',
    time: hourIn(26 * HOUR),
  }),
  appointment({
    id: 703,
    client_id: MAYA,
    ...ofNutrition,
    status: 'accepted',
    type: 'chat',
    time: hourIn(4 * DAY),
  }),
  appointment({ id: 704, client_id: MAYA, ...ofNutrition, time: hourIn(8 * DAY) }),
  appointment({
    id: 705,
    client_id: MAYA,
    ...ofTherapy,
    status: 'cancelled',
    cancelled_by: 'provider',
    time: hourIn(3 * DAY),
  }),
  appointment({
    id: 706,
    client_id: MAYA,
    ...ofNutrition,
    status: 'rejected',
    type: 'chat',
    time: hourIn(5 * DAY),
  }),

  appointment({ id: 711, client_id: HANA, ...ofTherapy, time: hourIn(2 * DAY) }),
  appointment({ id: 712, client_id: LUCA, ...ofTherapy, type: 'chat', time: hourIn(3 * DAY) }),
  appointment({
    id: 713,
    client_id: HANA,
    ...ofTherapy,
    status: 'accepted',
    scheduled_by: 'provider',
    type: 'offline',
    time: hourIn(9 * DAY),
  }),
  appointment({
    id: 714,
    client_id: LUCA,
    provider_id: SAMUEL,
    service_id: FITNESS,
    duration: 45,
    status: 'accepted',
    time: minuteIn(-20 * MINUTE),
  }),
  appointment({
    id: 715,
    client_id: OLIVER,
    provider_id: ELIF,
    service_id: COACHING,
    scheduled_by: 'provider',
    time: hourIn(6 * DAY),
  }),
];

/** One a week, the last of them a few days ago. */
const weekly = (firstId: number, count: number, about: Parameters<typeof seen>[1]) =>
  Array.from({ length: count }, (_, week) => seen(firstId - week, about, week));

function seen(
  id: number,
  about: Pick<Appointment, 'client_id' | 'provider_id' | 'service_id'> & { duration?: number },
  week: number,
): Appointment {
  // In the series of 31, weeks 4, 13 and 22 are cancelled and weeks 6 and 19 rejected, which
  // leaves 26 accepted.
  const ended = week % 9 === 4 ? 'cancelled' : week % 13 === 6 ? 'rejected' : 'accepted';
  // The id shifts the day by up to two: 699 lies 3 days back, 698 lies 7 + 3 + 2 = 12, and 697
  // lies 14 + 3 + 1 = 18. Even the newest is old enough for isPast.
  return appointment({
    id,
    ...about,
    status: ended,
    cancelled_by: ended === 'cancelled' ? 'client' : null,
    type: week % 4 === 1 ? 'chat' : week === 10 ? 'offline' : 'video',
    time: hourIn(-(7 * week + 3 + (id % 3)) * DAY),
  });
}

/** What lies behind and before the demo people. Those who have met have sessions of it. */
export function seedMeetings({ scene }: World): {
  appointments: Appointment[];
  sessions: Session[];
} {
  // Ids count down from the first, so a series must end before it meets the next: 479 has room for
  // 20 weeks above 459.
  const past = [
    ...weekly(699, 31, { client_id: MAYA, ...ofTherapy }),
    ...weekly(599, 14, { client_id: MAYA, ...ofNutrition }),
    ...weekly(499, 4, { client_id: INES, ...ofTherapy }),
    ...weekly(479, 4, { client_id: LUCA, ...ofTherapy }),
    ...weekly(459, 12, { client_id: FATIMA, ...ofTherapy }),
    ...weekly(439, 2, { client_id: OLIVER, ...ofNutrition }),
  ];
  const many = scene === 'many-sessions' ? manyAppointments() : [];
  const appointments = [...coming(), ...past, ...many];
  for (const one of appointments) {
    if (one.status !== 'accepted') continue;
    // outcomeOf looks up the same sum, id plus 1000, so the two must change together. An offline
    // appointment gets null here.
    one.session = sessionFor(one, one.id + 1000);
    if (one.session && isPast(one)) Object.assign(one.session, outcomeOf(one));
  }
  // Has to follow the loop, since before it no appointment has a session. The list holds the very
  // objects that the appointments hold, so when end cancels a session, both sides see it. The
  // empty array drops appointments without one.
  return {
    appointments,
    sessions: [
      // Under way, without an appointment.
      session({
        id: 1801,
        uuid: 'b7c1f0de-5a3e-4a55-9d0c-2f6f5f1c8a10',
        type: 'video',
        state: 'active',
        client_id: MAYA,
        provider_id: JONAS,
        service_id: NUTRITION,
        time: fromNow(-5 * MINUTE),
      }),
      // Its time has come, and the expert has not written about it yet.
      session({
        id: 1802,
        type: 'video',
        client_id: HANA,
        ...ofTherapy,
        time: fromNow(-12 * MINUTE),
      }),
      ...enteredSessions(),
      ...appointments.flatMap((one) => one.session ?? []),
    ],
  };
}
