import { arrive } from '../../core/http/arrive';
import {
  CHALLENGE_PAGE,
  createChallengeHandler,
  getUserChallengeList,
  type NewChallenge,
} from '../api';

/** Creates a challenge once, also when the answer gets lost, and gives its id. */
export async function storeChallenge(challenge: NewChallenge): Promise<number> {
  let stored: number | undefined;
  const answer = await arrive(
    () => createChallengeHandler(challenge),
    async () => {
      stored = await findChallenge(challenge);
      return stored !== undefined;
    },
  );
  return Number(answer?.challengeID ?? stored);
}

/** Nobody means to run two of one name over the same days. */
async function findChallenge({ name, start, end }: NewChallenge): Promise<number | undefined> {
  const period = Date.parse(start) > Date.now() ? 'future' : 'current';
  for (let page = 1; ; page += 1) {
    const { rows, isLast } = await getUserChallengeList(page, CHALLENGE_PAGE, period);
    const found = rows.find(
      (row) => row.name === name.trim() && row.start === start && row.end === end,
    );
    if (found || isLast) return found?.id;
  }
}
