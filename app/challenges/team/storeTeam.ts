import type { PickedFile } from '../../ui/filePickers';
import {
  createChallengeTeam,
  getChallengeTeam,
  getChallengeTeamLeaderBoard,
  type Id,
} from '../api';
import { creator } from '../creator';

export interface NewTeam {
  name: string;
  desc: string;
  img?: PickedFile;
}

export const teamCreator = (challengeId: Id) =>
  creator<NewTeam>(
    (team) => createChallengeTeam(challengeId, team),
    (team) => findTeam(challengeId, team),
  );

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
