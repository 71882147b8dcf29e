import type { PickedFile } from '../../core/files/filePickers';
import { allRows } from '../../core/http/allRows';
import { unreachable } from '../../core/http/errors';
import { once } from '../../core/http/once';
import {
  createChallengeTeam,
  getChallengeTeam,
  getChallengeTeamLeaderBoard,
  type Id,
} from '../api';

interface NewTeam {
  challengeId: Id;
  name: string;
  desc: string;
  img?: PickedFile;
}

/** Creates a team, and gives its id. */
export const storeTeam = once({
  // An answer that does not name it leaves open what has become of it.
  send: async ({ challengeId, ...team }: NewTeam) =>
    (await createChallengeTeam(challengeId, team)) ?? unreachable(),
  async alike({ challengeId, name, desc }) {
    const rows = await allRows((page) => getChallengeTeamLeaderBoard(challengeId, page), 1);
    // Nobody has walked for a new team yet.
    const named = rows.filter((row) => row.name === name && row.value === 0);
    const whole = await Promise.all(named.map(({ id }) => getChallengeTeam(id)));
    return whole.filter((team) => team.desc === desc).map(({ id }) => id);
  },
  found: Number,
  about: ({ challengeId }) => String(challengeId),
  changed: ({ name }) => `"${name}" has been created after all. Do you need this one, too?`,
});
