import { sameId } from '../../core/store/sameId';
import type { FitnessLeaderboard, FitnessLeaderboardRow, FitnessTeam, Measure } from './api';

/** The highest first; equal ones stay in their order. */
const highestFirst = <Item>(items: readonly Item[], figure: (item: Item) => number): Item[] =>
  [...items].sort((a, b) => figure(b) - figure(a));

export const ranked = (
  rows: readonly FitnessLeaderboardRow[],
  measure: Measure,
): FitnessLeaderboardRow[] => highestFirst(rows, (row) => row[measure]);

export interface RankedTeam {
  team: FitnessTeam;
  total: number;
  /** The best first, each with the rank among all people of the company. */
  members: { row: FitnessLeaderboardRow; rank: number }[];
}

const isWhole = ({ team }: RankedTeam) => /^\d+$/.test(String(team.id));

/** Leaves out people without a team on the board, who count for the people's ranks alone. */
export function rankedTeams({ data, teams }: FitnessLeaderboard, measure: Measure): RankedTeam[] {
  const found = new Map<FitnessTeam, RankedTeam>();
  ranked(data, measure).forEach((row, index) => {
    const team = teams.find(({ id }) => sameId(id, row.teamID));
    if (!team) return;
    const entry = found.get(team) ?? { team, total: 0, members: [] };
    entry.total += row[measure];
    entry.members.push({ row, rank: index + 1 });
    found.set(team, entry);
  });
  const all = [...found.values()];
  if (all.every(isWhole)) all.sort((a, b) => Number(a.team.id) - Number(b.team.id));
  return highestFirst(all, ({ total }) => total);
}
