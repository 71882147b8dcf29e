// What people enter in their trackers, and the days on which the server books it.

import { Temporal } from 'temporal-polyfill';
import type { Person } from '../people.ts';
import { part, type World } from '../world.ts';
import type { Diary, Entry } from './entry.ts';
import { seedDiary } from './seeds.ts';

/**
 * The zone in which days are reckoned is that of this machine, whose browser plays the phone. Stories
 * from elsewhere set it.
 */
const diaries = part(() => ({
  zone: Temporal.Now.timeZoneId(),
  byPerson: new Map<number, Diary>(),
}));

/** For a story whose phone is not where this machine is, or whose server reckons in days of its own. Before the first request of a tracker. */
export const moveDays = (world: World, zone: string) => Object.assign(diaries(world), { zone });

export function diaryOf(world: World, { id }: Person): Diary {
  const { byPerson, zone } = diaries(world);
  const diary = byPerson.get(id) ?? seedDiary(id, zone, () => world.nextId());
  byPerson.set(id, diary);
  return diary;
}

const zoned = (world: World, at: number) =>
  Temporal.Instant.fromEpochMilliseconds(at).toZonedDateTimeISO(diaries(world).zone);

/** For example "2024-03-05". */
export const dayOf = (world: World, at: number): string =>
  zoned(world, at).toPlainDate().toString();

/** The instant with which a day begins. */
export const opening = (world: World, at: number): string =>
  new Date(zoned(world, at).startOfDay().epochMilliseconds).toISOString();

/** Day by day, and within a day in the order in which they came: what came last holds. */
export const inOrder = (world: World, entries: readonly Entry[]): Entry[] =>
  entries.toSorted((a, b) => dayOf(world, a.at).localeCompare(dayOf(world, b.at)));

/** The entries of each day, the days in order. */
export function byDay(world: World, entries: readonly Entry[]): Entry[][] {
  const days = new Map<string, Entry[]>();
  for (const entry of inOrder(world, entries)) {
    const day = dayOf(world, entry.at);
    days.set(day, [...(days.get(day) ?? []), entry]);
  }
  return [...days.values()];
}
