import type { PickedFile } from '../../core/files/filePickers';
import { allRows } from '../../core/http/allRows';
import { unreachable } from '../../core/http/errors';
import { sendOnce } from '../../core/http/sendOnce';
import type { Id } from '../../core/store';
import { createChallengeTeam, getChallengeTeamLeaderBoard } from '../api';

interface NewTeam {
  challengeId: Id;
  name: string;
  desc: string;
  img?: PickedFile;
}

/** Creates a team, and gives its id. */
export const storeTeam = sendOnce({
  // An answer that does not name it leaves open what has become of it.
  send: async ({ challengeId, ...team }: NewTeam) =>
    (await createChallengeTeam(challengeId, team)) ?? unreachable(),
  async find({ challengeId, name }) {
    const teams = await allRows((page) => getChallengeTeamLeaderBoard(challengeId, page), 1);
    // Nobody has walked for a new team yet.
    return teams.find((team) => team.name.trim() === name && team.value === 0)?.id;
  },
});
