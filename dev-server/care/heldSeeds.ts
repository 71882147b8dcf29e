/*
 * Supplies what meetingSeeds.ts needs for meetings already held. outcomeOf starts from a valid
 * session rated 4 or 5 and lays the entry of OUTCOMES over it, found by the appointment's id plus
 * 1000, the id that its session gets there. Appointment 691 would be rated 5, but entry 1691 sets
 * the rating to null. enteredSessions and manyAppointments read the clock at each call, so their
 * times move with it.
 */
import type { DisputeEntry } from '../../app/sessions/records';
import { DAY, HOUR, MINUTE } from '../times.ts';
import { type Appointment, appointment, type Session, session } from './meeting.ts';
import { FITNESS, THERAPY } from './services.ts';

/**
 * Account ids, written out again in the other seed files; a number changed here has to change
 * there too.
 */
const [MAYA, HANA, LUCA, FATIMA, OLIVER] = [1, 6, 7, 8, 9];
const [AMARA, SAMUEL] = [11, 14];

const ago = (ms: number) => new Date(Date.now() - ms).toISOString();

/**
 * The days count back from now, so the larger number stands first to keep updates oldest first, as
 * 12 before 10. OUTCOMES is built when the module loads, so these times stay fixed afterwards.
 */
const update = (
  id: number,
  days: number,
  type: string,
  title: string,
  message: string,
): DisputeEntry => ({ id, type, title, message, time: ago(days * DAY) });

/** What became of single sessions. The others took place, and their clients were content. */
const OUTCOMES: Record<number, Partial<Session> | undefined> = {
  1699: { rating: 5, comment: 'I could say what I had been carrying around all week.' },
  1698: { rating: 4 },
  1697: {
    state: 'disputed',
    updates: [
      update(
        31,
        12,
        'Your comment',
        'Your expert has answered',
        'I waited for twenty minutes, then I tried to reach Maya by chat.',
      ),
      update(
        32,
        10,
        'In review',
        'We are looking into it',
        'Our team compares the times at which both of you were connected.',
      ),
    ],
  },
  1696: { rating: 2, comment: 'The line broke off twice.' },
  1694: { state: 'invalid', locked: true },
  1692: { state: 'expired', locked: true },
  1691: { rating: null },
  1598: { state: 'disputed' },
  1596: { state: 'invalid' },
  1597: { state: 'expired' },
  // The start of the app asks for it.
  1459: { rating: null },
};

/** How the session of a past appointment went. */
export const outcomeOf = ({ id, time, duration }: Appointment): Partial<Session> => ({
  state: 'valid',
  time,
  duration,
  rating: 4 + (id % 2),
  ...OUTCOMES[id + 1000],
});

/** Held outside the app, and entered by the expert since. */
export const enteredSessions = (): Session[] => [
  session({
    id: 1901,
    type: 'video',
    state: 'pending',
    client_id: HANA,
    provider_id: AMARA,
    service_id: THERAPY,
    time: ago(2 * DAY),
    duration: 50,
  }),
  session({
    id: 1902,
    type: 'chat',
    state: 'pending',
    client_id: HANA,
    provider_id: AMARA,
    service_id: THERAPY,
    time: ago(DAY),
    duration: 30,
  }),
  session({
    id: 1903,
    type: 'video',
    state: 'pending',
    client_id: LUCA,
    provider_id: SAMUEL,
    service_id: FITNESS,
    time: ago(DAY + 3 * HOUR),
    duration: 45,
  }),
];

/** Years of work, to see how the lists bear it: thousands behind, hundreds before. */
export const manyAppointments = (): Appointment[] =>
  Array.from({ length: 6000 }, (_, i) => {
    // Falls from 300 to -5699 in steps of five hours: the first appointment begins about 62.5 days
    // ahead, i = 300 in seven minutes, and i = 301 began 4 hours 53 minutes ago.
    const before = 300 - i;
    return appointment({
      id: 20_000 + i,
      client_id: [MAYA, HANA, MAYA, LUCA, FATIMA, OLIVER][i % 6] ?? MAYA,
      provider_id: AMARA,
      service_id: THERAPY,
      status: 'accepted',
      type: i % 4 ? 'video' : 'chat',
      time: new Date(Date.now() + before * 5 * HOUR + 7 * MINUTE).toISOString(),
    });
  });
