import { arrive } from '../../core/http/arrive';
import type { PickedFile } from '../../ui/filePickers';
import {
  createChallengeTeam,
  getChallengeTeam,
  getChallengeTeamLeaderBoard,
  type Id,
} from '../api';

export interface NewTeam {
  name: string;
  desc: string;
  img?: PickedFile;
}

/** Creates a team once, also when the answer gets lost, and gives its id. */
export async function storeTeam(challengeId: Id, team: NewTeam): Promise<number> {
  let stored: number | undefined;
  const answer = await arrive(
    () => createChallengeTeam(challengeId, team),
    async () => {
      stored = await findTeam(challengeId, team);
      return stored !== undefined;
    },
  );
  return Number(answer?.id ?? stored);
}

async function findTeam(challengeId: Id, { name, desc }: NewTeam): Promise<number | undefined> {
  for (let page = 1; ; page += 1) {
    const { rows, isLast } = await getChallengeTeamLeaderBoard(challengeId, page);
    // Others may have the name, but nobody has walked for a new team yet.
    for (const { id } of rows.filter((row) => row.name === name && row.value === 0)) {
      if ((await getChallengeTeam(id)).desc === desc) return id;
    }
    if (isLast) return undefined;
  }
}
