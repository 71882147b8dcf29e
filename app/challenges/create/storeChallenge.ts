import { allRows } from '../../core/http/allRows';
import { unreachable } from '../../core/http/errors';
import { once } from '../../core/http/once';
import {
  CHALLENGE_PAGE,
  createChallengeHandler,
  getUserChallenge,
  getUserChallengeList,
  type NewChallenge,
} from '../api';

/** Creates a challenge, and gives its id. */
export const storeChallenge = once({
  // An answer that does not name it leaves open what has become of it.
  send: async (challenge: NewChallenge) =>
    (await createChallengeHandler(challenge)) ?? unreachable(),
  async alike({ name, desc = '', mode_id, target, start, end }) {
    const period = Date.parse(start) > Date.now() ? 'future' : 'current';
    const joined = await allRows((page) => getUserChallengeList(page, CHALLENGE_PAGE, period), 1);
    const named = joined.filter(
      (one) =>
        one.name === name.trim() &&
        one.desc === desc.trim() &&
        one.target === Number(target) &&
        one.start === start &&
        one.end === end,
    );
    const whole = await Promise.all(named.map(({ id }) => getUserChallenge(id)));
    return whole
      .filter(({ isAdmin, mode }) => isAdmin && mode.id === Number(mode_id))
      .map(({ id }) => id);
  },
  found: Number,
  about: () => 'challenge',
  changed: ({ name }) => `"${name}" has been created after all. Do you need this one, too?`,
});
