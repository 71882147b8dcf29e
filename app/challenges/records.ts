import { DAY } from '../core/dates/dates';
import type { Day } from '../core/dates/day';
import type { Page } from '../core/http/pages';
import {
  between,
  figure,
  flag,
  instant,
  list,
  maybe,
  needed,
  number,
  type Read,
  record,
  text,
} from '../core/kinds';

const overviewTracker = record({
  id: number,
  name: text,
  unit: text,
  /** What an entry by hand holds: a value, a span of time, or both. */
  type: text,
  /** The phone's health data that feed it; empty where there are none. */
  data_type: text,
});
export type OverviewTracker = Read<typeof overviewTracker>;

export const overview = record({
  user_timezone: text,
  trackers: list(overviewTracker, 'id'),
  /** The user's company has organised a challenge. */
  corporate_challenge_exist: flag,
});
export type ChallengeOverview = Read<typeof overview>;

/** The sum of a day or a month. */
const totalRecord = record({
  /** When it opens; without an offset by the clocks of the user's zone. */
  date: text,
  total: number,
  has_manual_entry: flag,
  auto_total: number,
  manual_total: number,
});
export type TotalRecord = Read<typeof totalRecord>;

export const trackerTotals = record({
  records: list(totalRecord, 'date'),
  last_updated: maybe(instant),
  total_value: figure,
  today_value: figure,
});
export type TrackerTotals = Read<typeof trackerTotals>;

const trackerUnit = record({ name: text, unit: text });

const challengeFields = {
  id: number,
  name: text,
  desc: text,
  img: text,
  start: instant,
  end: instant,
  /** For each day. One that is missing is reached on none. */
  target: maybe(number),
  member_count: maybe(number),
  tracker: trackerUnit,
};
export const challenge = record(challengeFields);
export type ChallengeRecord = Read<typeof challenge>;

/** What a member sees of a challenge. */
export const userChallenge = record({
  ...challengeFields,
  isAdmin: flag,
  mode: record({ id: number }),
  chat_room_id: number,
});
export type UserChallenge = Read<typeof userChallenge>;

export const challengeTotals = record({
  /** One for each day of the challenge that has data. */
  records: list(record({ date: text, total: number }), 'date'),
  lastUpdated: maybe(instant),
  totalValue: figure,
  todayValue: figure,
});
export type ChallengeTotals = Read<typeof challengeTotals>;

export const challengeCreateParams = record({
  challenge_modes: list(record({ id: number, name: text }), 'id'),
  /** `is_manual`: fed by entries by hand only. */
  trackers: list(record({ id: number, name: text, unit: text, is_manual: flag }), 'id'),
  max_challenge_days: needed(between(0, 3660)),
  max_challenge_members: needed(number),
});
export type ChallengeCreateParams = Read<typeof challengeCreateParams>;

const teamFields = { id: number, name: text, img: text, value: number };
export const teamRow = record(teamFields);
export type TeamRow = Read<typeof teamRow>;

/** `id` is that of the membership: removing and promoting take it. */
export const memberRow = record({ ...teamFields, user_id: number, is_admin: flag });
export type MemberRow = Read<typeof memberRow>;

export interface MemberBoard extends Page<MemberRow> {
  isUserAdmin: boolean;
}

export interface TeamBoard extends Page<TeamRow> {
  isUserAdmin: boolean;
  userTeamId?: number;
}

export const team = record({
  id: number,
  name: text,
  desc: text,
  img: text,
  member_count: maybe(number),
  is_member: flag,
  is_user_admin: flag,
  chat_room_id: number,
  challenge: record({ end: instant, target: maybe(number), Tracker: record({ unit: text }) }),
});
export type ChallengeTeam = Read<typeof team>;

/** The day that a record belongs to, where the clocks are those of `dayOf`. */
export function recordedDay(date: string, dayOf: (moment: Date) => Day): Day | undefined {
  const [written, time, offset] =
    /^(\d{4}-\d\d-\d\d)(?:[T ]([\d:.]+)(.*))?$/.exec(date)?.slice(1) ?? [];
  if (!written) return undefined;
  // Midnight in UTC names a day rather than a moment: west of Greenwich it would be the day before.
  const isDay = !time || !offset || (/^(Z|\+00:?00)$/.test(offset) && Date.parse(date) % DAY === 0);
  return isDay ? (written as Day) : dayOf(new Date(date));
}
