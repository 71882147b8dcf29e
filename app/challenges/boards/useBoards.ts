import type { Id } from '../../core/store';
import { typedUseSelector } from '../../core/store';
import { usePages } from '../../ui/usePages';
import {
  BOARD_PAGE,
  challengeKeys,
  getChallengeMemberLeaderboard,
  getChallengeTeamLeaderBoard,
} from '../api';

/** The members of a challenge, by their scores; with a text those whose names hold it. */
export const useMemberBoard = (challengeId: Id, text = '') =>
  usePages({
    queryKey: challengeKeys.members(challengeId, text),
    read: (page) =>
      getChallengeMemberLeaderboard(challengeId, page + 1, BOARD_PAGE, text || undefined),
  });

export const useTeamBoard = (challengeId: Id) =>
  usePages({
    queryKey: challengeKeys.teams(challengeId),
    read: (page) => getChallengeTeamLeaderBoard(challengeId, page + 1),
  });

/** Whether a row of a board is the user's own. */
export function useIsOwn() {
  const id = typedUseSelector(({ user }) => user?.id);
  return ({ user_id }: { user_id: number }) => user_id === Number(id);
}
