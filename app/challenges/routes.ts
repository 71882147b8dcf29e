import { number, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

export const challengesRoutes = [
  {
    name: 'ChallengeHome',
    app: 'client',
    screen: () => require('./home/ChallengeHome').ChallengeHome,
  },
  { name: 'CreateChallenge', app: 'client' },
  { name: 'Challenge', params: { id: number }, app: 'client' },
  { name: 'ChallengeList', app: 'client' },
  { name: 'ChallengeTeamsLeaderBoard', params: { challengeId: number }, app: 'client' },
  { name: 'ChallengeUsersLeaderboard', params: { challengeId: number }, app: 'client' },
  { name: 'ChallengeMemberRemove', params: { memberId: number }, app: 'client', as: 'popup' },
  { name: 'JoinChallenge', params: { challengeId: number }, app: 'client' },
  { name: 'ChallengeInvite', params: { token: text }, app: 'client' },
  { name: 'CreateChallengeTeam', params: { challengeId: number }, app: 'client' },
  { name: 'ChallengeTeam', params: { challengeTeamId: number }, app: 'client' },
  { name: 'TeamMemberRemove', params: { teamMemberId: number }, app: 'client', as: 'sheet' },
] as const satisfies readonly Route[];
