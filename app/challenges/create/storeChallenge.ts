import { allRows } from '../../core/http/allRows';
import { unreachable } from '../../core/http/errors';
import { sendOnce } from '../../core/http/sendOnce';
import {
  CHALLENGE_PAGE,
  createChallengeHandler,
  getUserChallengeList,
  type NewChallenge,
} from '../api';

/** Creates a challenge, and gives its id. */
export const storeChallenge = sendOnce({
  // An answer that does not name it leaves open what has become of it.
  send: async (challenge: NewChallenge) =>
    (await createChallengeHandler(challenge)) ?? unreachable(),
  async find({ name, target, start, end }) {
    const period = Date.parse(start) > Date.now() ? 'future' : 'current';
    const joined = await allRows((page) => getUserChallengeList(page, CHALLENGE_PAGE, period), 1);
    return joined.find(
      (one) =>
        one.name.trim() === name.trim() &&
        one.target === Number(target) &&
        one.start === start &&
        one.end === end,
    )?.id;
  },
});
