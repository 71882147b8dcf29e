import { DAY, utcDate } from '../core/dates/dates';
import type { Day } from '../core/dates/day';
import { listOf } from '../core/http/listOf';
import type { Page } from '../ui/usePages';

/** What the server may leave out or send as null, and its numbers as text. */
export type Sent<Data> =
  | {
      [Key in keyof Data]?: Data[Key] extends number ? number | string | null : Data[Key] | null;
    }
  | null;

export interface OverviewTracker {
  id: number;
  name: string;
  unit: string;
  /** What an entry by hand holds: a value, a span of time, or both. */
  type: string;
  /** The phone's health data that feed it; empty where there are none. */
  data_type: string;
}

export interface ChallengeOverview {
  user_timezone: string;
  trackers: OverviewTracker[];
  /** The user's company has organised a challenge. */
  corporate_challenge_exist: boolean;
}

/** The sum of a day or a month. */
export interface TotalRecord {
  /** When it opens; without an offset by the clocks of the user's zone. */
  date: string;
  total: number;
  has_manual_entry: boolean;
  auto_total: number;
  manual_total: number;
}

export interface TrackerTotals {
  records: TotalRecord[];
  last_updated: string | null;
  total_value: number;
  today_value: number;
}

export interface ChallengeRecord {
  id: number;
  name: string;
  desc: string;
  img: string;
  /** Instants, in UTC. */
  start: string;
  end: string;
  /** For each day. */
  target: number;
  member_count: number;
  tracker: { name: string; unit: string };
}

/** What a member sees of a challenge. */
export interface UserChallenge extends ChallengeRecord {
  isAdmin: boolean;
  mode: { id: number };
  chat_room_id: number;
}

export interface ChallengeTotals {
  /** One for each day of the challenge that has data. */
  records: { date: string; total: number }[];
  lastUpdated: string | null;
  totalValue: number;
  todayValue: number;
}

export interface ChallengeCreateParams {
  challenge_modes: { id: number; name: string }[];
  /** `is_manual`: fed by entries by hand only. */
  trackers: { id: number; name: string; unit: string; is_manual: boolean }[];
  max_challenge_days: number;
  max_challenge_members: number;
}

export interface MemberRow {
  /** Of the membership: removing and promoting take it. */
  id: number;
  user_id: number;
  name: string;
  img: string;
  value: number;
  is_admin: boolean;
}

export interface TeamRow {
  id: number;
  name: string;
  img: string;
  value: number;
}

export interface MemberBoard extends Page<MemberRow> {
  isUserAdmin: boolean;
}

export interface TeamBoard extends Page<TeamRow> {
  isUserAdmin: boolean;
  userTeamId?: number;
}

export interface ChallengeTeam {
  id: number;
  name: string;
  desc: string;
  img: string;
  member_count: number;
  is_member: boolean;
  is_user_admin: boolean;
  chat_room_id: number;
  challenge: { end: string; target: number; Tracker: { unit: string } };
}

/** A number that may come as text: sums would else become strings of digits. */
export const numberOf = (value: unknown): number => Number(value) || 0;

/** An instant that names no zone is meant in UTC; who reads it further on need not know. */
export function instantOf(text: string | null | undefined): string {
  const moment = text ? utcDate(text) : undefined;
  return moment && !Number.isNaN(moment.getTime()) ? moment.toISOString() : '';
}

/** The day that a record belongs to, where the clocks are those of `dayOf`. */
export function recordedDay(date: string, dayOf: (moment: Date) => Day): Day | undefined {
  const [written, time, offset] =
    /^(\d{4}-\d\d-\d\d)(?:[T ]([\d:.]+)(.*))?$/.exec(date)?.slice(1) ?? [];
  if (!written) return undefined;
  // Midnight in UTC names a day rather than a moment: west of Greenwich it would be the day before.
  const isDay = !time || !offset || (/^(Z|\+00:?00)$/.test(offset) && Date.parse(date) % DAY === 0);
  return isDay ? (written as Day) : dayOf(new Date(date));
}

/** Nobody's screen depends on a challenge whose tracker is missing. */
const trackerOf = (tracker: Sent<{ name: string; unit: string }> | undefined) => ({
  name: tracker?.name ?? '',
  unit: tracker?.unit ?? '',
});

export const challengeOf = (sent: Sent<ChallengeRecord>): ChallengeRecord => ({
  id: numberOf(sent?.id),
  name: sent?.name ?? '',
  desc: sent?.desc ?? '',
  img: sent?.img ?? '',
  start: instantOf(sent?.start),
  end: instantOf(sent?.end),
  target: numberOf(sent?.target),
  member_count: numberOf(sent?.member_count),
  tracker: trackerOf(sent?.tracker),
});

export const userChallengeOf = (sent: Sent<UserChallenge>): UserChallenge => ({
  ...challengeOf(sent),
  isAdmin: sent?.isAdmin === true,
  mode: { id: numberOf(sent?.mode?.id) },
  chat_room_id: numberOf(sent?.chat_room_id),
});

export const teamOf = (sent: Sent<ChallengeTeam>): ChallengeTeam => ({
  id: numberOf(sent?.id),
  name: sent?.name ?? '',
  desc: sent?.desc ?? '',
  img: sent?.img ?? '',
  member_count: numberOf(sent?.member_count),
  is_member: sent?.is_member === true,
  is_user_admin: sent?.is_user_admin === true,
  chat_room_id: numberOf(sent?.chat_room_id),
  challenge: {
    end: instantOf(sent?.challenge?.end),
    target: numberOf(sent?.challenge?.target),
    Tracker: { unit: sent?.challenge?.Tracker?.unit ?? '' },
  },
});

export type List<Item> = readonly (Item | null)[] | null | undefined;

/** A page is the last by what the server sent, before odd records drop out. */
export const pageOf = <Item extends { id: number }, Row>(
  list: List<Item>,
  size: number,
  rowOf: (item: Item) => Row,
): Page<Row> => ({
  rows: listOf(list, 'id').map(rowOf),
  isLast: (list?.length ?? 0) < size,
});

export const teamRowOf = (row: TeamRow): TeamRow => ({
  id: numberOf(row.id),
  name: row.name ?? '',
  img: row.img ?? '',
  value: numberOf(row.value),
});

export const memberRowOf = (row: MemberRow): MemberRow => ({
  ...teamRowOf(row),
  user_id: numberOf(row.user_id),
  is_admin: row.is_admin === true,
});
