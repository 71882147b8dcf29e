/*
 * Reckons the standings of a challenge, for members and for teams. A member without a pace is
 * scored from tracker entries, one with a pace from the hours gone by, and that score is
 * remembered until the next full hour. A team's value is the sum of its members' rows, so both
 * boards rest on the same scores.
 */
import type { MemberRow, TeamRow } from '../../app/challenges/records';
import { chatWorld } from '../features/chatWorld.ts';
import { zoneOf } from '../features/profile.ts';
import type { Person } from '../people.ts';
import { DAY } from '../times.ts';
import { dayIn, sumOf, sumsByDay } from '../trackers/totals.ts';
import { part, type World } from '../world.ts';
import { entriesFor } from './entries.ts';
import { strangerOf, thrown } from './people.ts';
import type { Challenge, Membership, Team } from './records.ts';

/** What somebody's trackers have added to a challenge, by day. */
export function progressOf(world: World, challenge: Challenge, me: Person) {
  const { start, end, tracker, countsManual } = challenge;
  // The start counts and the end doesn't. Entries made by hand count only if the challenge allows
  // them.
  const entries = entriesFor(world, me, tracker).filter(
    ({ at, isAuto }) => at >= start && at < end && (isAuto || countsManual),
  );
  const records = [...sumsByDay(entries, zoneOf(world, me))].map(([date, { auto, manual }]) => ({
    date,
    total: sumOf([auto, manual]),
  }));
  // Uses the same time zone as the records, or today's date might match none of them.
  const today = dayIn(zoneOf(world, me), Date.now());
  return {
    records,
    lastUpdated: entries.length
      ? new Date(Math.max(...entries.map(({ at }) => at))).toISOString()
      : undefined,
    totalValue: sumOf(records.map(({ total }) => total)),
    todayValue: records.find(({ date }) => date === today)?.total ?? 0,
  };
}

// A board of thousands is read page by page: who walked how far is reckoned once an hour.
const paces = part(() => new WeakMap<Membership, { hours: number; value: number }>());

function scoreOf(world: World, challenge: Challenge, member: Membership): number {
  const { userId, pace } = member;
  if (pace === undefined) return progressOf(world, challenge, world.byId(userId)).totalValue;
  // Once the challenge is over the hours stand still, and so does the score.
  const until = Math.min(Date.now(), challenge.end);
  // Full hours only, and 0 before the start.
  const hours = Math.max(0, Math.floor((until - challenge.start) / (DAY / 24)));
  const known = paces(world).get(member);
  if (known?.hours === hours) return known.value;
  // With a pace of 24000, 12 hours give 12000, plus nine times what thrown gives; that factor
  // stops growing after nine hours.
  const value = Math.round((pace * hours) / 24 + thrown(userId) * Math.min(hours, 9));
  paces(world).set(member, { hours, value });
  return value;
}

const profileOf = (world: World, { userId, pace }: Membership) =>
  pace === undefined
    ? world.byId(userId)
    : (chatWorld(world).extras.get(userId) ?? strangerOf(userId));

/** Equal scores stand in the order of their ids, or two pages might both hold somebody. */
const byValue = (a: TeamRow, b: TeamRow) => b.value - a.value || a.id - b.id;

export function memberBoard(world: World, challenge: Challenge, teamId?: number): MemberRow[] {
  // Without a teamId everybody is listed. Filtering makes a new array, so the sort leaves
  // challenge.members in its order.
  return challenge.members
    .filter((member) => teamId === undefined || member.teamId === teamId)
    .map((member) => {
      const { name, image } = profileOf(world, member);
      const { id, userId: user_id, isAdmin: is_admin } = member;
      return { id, user_id, name, img: image, value: scoreOf(world, challenge, member), is_admin };
    })
    .sort(byValue);
}

export const teamBoard = (world: World, challenge: Challenge): TeamRow[] =>
  challenge.teams.map((team) => teamRow(world, challenge, team)).sort(byValue);

/**
 * A team without members gets 0.
 */
const teamRow = (world: World, challenge: Challenge, { id, name, img }: Team): TeamRow => ({
  id,
  name,
  img,
  value: memberBoard(world, challenge, id).reduce((sum, { value }) => sum + value, 0),
});

/** Rows as the app gets them: where there is a picture, with its whole address. */
export const shown = <Row extends TeamRow>(rows: Row[], { url }: Request): Row[] =>
  rows.map((row) => ({ ...row, img: row.img && new URL(row.img, url).href }));
