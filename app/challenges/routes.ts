import type { Route } from '../core/navigation/route';

export const challengesRoutes = [
  { name: 'ChallengeHome', app: 'client' },
  { name: 'CreateChallenge', app: 'client' },
  { name: 'Challenge', app: 'client' },
  { name: 'ChallengeList', app: 'client' },
  { name: 'ChallengeTeamsLeaderBoard', app: 'client' },
  { name: 'ChallengeUsersLeaderboard', app: 'client' },
  { name: 'ChallengeMemberRemove', app: 'client', as: 'popup' },
  { name: 'JoinChallenge', app: 'client' },
  { name: 'ChallengeInvite', app: 'client' },
  { name: 'CreateChallengeTeam', app: 'client' },
  { name: 'ChallengeTeam', app: 'client' },
  { name: 'TeamMemberRemove', app: 'client', as: 'sheet' },
] as const satisfies readonly Route[];
