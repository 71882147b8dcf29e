import { healthSyncs } from '../features/healthData.ts';
import type { Person } from '../people.ts';
import { diaryOf } from '../trackers/diary.ts';
import type { Entry } from '../trackers/entry.ts';
import { OVERVIEW } from '../trackers/totals.ts';
import type { World } from '../world.ts';

/**
 * All that counts for a tracker: what was entered, and what phones have sent. From its first sample on
 * a phone takes the place of what was counted before, or the same steps would count twice.
 */
export function entriesFor(world: World, me: Person, tracker: number): Entry[] {
  const known = diaryOf(world, me).entries.filter((entry) => entry.tracker === tracker);
  const type = OVERVIEW.find(({ id }) => id === tracker)?.data_type;
  const sync = healthSyncs(world).get(`${me.id} ${type}`);
  if (!sync?.created_at || sync.samples.size === 0) return known;
  const synced = [...sync.samples.values()].map((sample): Entry => {
    const shared = { id: 0, tracker, isAuto: true };
    if ('start' in sample) return { ...shared, ...sample, at: sample.end };
    // Distances come in metres.
    const value = type === 'distance' ? sample.value / 1000 : sample.value;
    return { ...shared, at: sample.timestamp, value };
  });
  const first = Math.min(...synced.map(({ at }) => at));
  return [...known.filter(({ isAuto, at }) => !isAuto || at < first), ...synced];
}
