import {
  CHALLENGE_PAGE,
  createChallengeHandler,
  getUserChallengeList,
  type NewChallenge,
} from '../api';
import { creator } from '../creator';

export const challengeCreator = () => creator(createChallengeHandler, findChallenge);

/** Nobody means to run two of one name over the same days. */
async function findChallenge({ name, start, end }: NewChallenge): Promise<number | undefined> {
  const period = Date.parse(start) > Date.now() ? 'future' : 'current';
  for (let page = 1; ; page += 1) {
    const { rows, isLast } = await getUserChallengeList(page, CHALLENGE_PAGE, period);
    const found = rows.find(
      (row) => row.name.trim() === name.trim() && row.start === start && row.end === end,
    );
    if (found || isLast) return found?.id;
  }
}
