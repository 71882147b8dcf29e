/*
 * Checks the order of people and of teams on one small board, whose figures are chosen so that
 * people and team totals tie in both measures.
 */
import { ranked, rankedTeams } from './ranks';

const row = (id: number, teamID: number | string, steps: number, calories: number) => ({
  id,
  teamID,
  name: `Walker ${id}`,
  img: '',
  steps,
  calories,
});
const team = (id: number) => ({ id, name: `Team ${id}`, img: '' });
/**
 * Team 5 is named as text in the rows but as a number among the teams, and both must match. Team
 * 77 is not on the board.
 */
const board = {
  data: [
    row(1, 9, 300, 10),
    row(2, '5', 500, 10),
    row(3, 77, 400, 40),
    row(4, '5', 200, 20),
    row(5, 9, 400, 20),
  ],
  teams: [team(9), team(5)],
  rank: 0,
};

test('people with equal figures stay in the order of the answer', () => {
  expect(ranked(board.data, 'steps').map(({ id }) => id)).toEqual([2, 3, 5, 1, 4]);
  expect(ranked(board.data, 'calories').map(({ id }) => id)).toEqual([3, 4, 5, 1, 2]);
});

test('teams are ranked by their sums, the lower id first, and members keep their rank among all', () => {
  const teams = (measure: 'steps' | 'calories') =>
    rankedTeams(board, measure).map(({ team, total, members }) => [
      team.id,
      total,
      ...members.map(({ row, rank }) => `${row.id} is #${rank}`),
    ]);
  // 500 + 200 and 400 + 300 both make 700. Person 3 has no team but still takes rank 2, so 5 is
  // third.
  expect(teams('steps')).toEqual([
    [5, 700, '2 is #1', '4 is #5'],
    [9, 700, '5 is #3', '1 is #4'],
  ]);
  expect(teams('calories')).toEqual([
    [5, 30, '4 is #2', '2 is #5'],
    [9, 30, '5 is #3', '1 is #4'],
  ]);
});
