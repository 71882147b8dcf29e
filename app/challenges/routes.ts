/*
 * Lists the screens for challenges, from the home page to the sheet that removes a team member. An
 * entry ties a route name to the kinds of its parameters and to a function that gives the
 * component. A screen reads its parameters by that same name, as ChallengeTeam does with
 * `useParams`, so a name changed here has to change there too.
 */
import { maybe, number, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/**
 * `as const` keeps the names as literal types, and `satisfies` checks the entries against Route
 * without widening them to it.
 */
export const challengesRoutes = [
  {
    name: 'ChallengeHome',
    app: 'client',
    // The `require` stands inside the function, so the module is loaded when the screen is first
    // asked for and not when this list is read.
    screen: () => require('./home/ChallengeHome').ChallengeHome,
  },
  {
    name: 'CreateChallenge',
    app: 'client',
    screen: () => require('./create/CreateChallenge').CreateChallenge,
  },
  {
    name: 'Challenge',
    params: { id: number },
    app: 'client',
    screen: () => require('./challenge/Challenge').Challenge,
  },
  {
    name: 'ChallengeList',
    app: 'client',
    screen: () => require('./join/ChallengeList').ChallengeList,
  },
  {
    name: 'ChallengeTeamsLeaderBoard',
    params: { challengeId: number },
    app: 'client',
    // Route and component are spelled differently here: navigation goes by
    // `ChallengeTeamsLeaderBoard`, the export has `Team` in the singular.
    screen: () => require('./boards/ChallengeTeamLeaderBoard').ChallengeTeamLeaderBoard,
  },
  {
    name: 'ChallengeUsersLeaderboard',
    params: { challengeId: number },
    app: 'client',
    screen: () => require('./boards/ChallengeUserLeaderBoard').ChallengeUserLeaderBoard,
  },
  {
    name: 'ChallengeMemberRemove',
    params: { memberId: number, name: maybe(text) },
    app: 'client',
    as: 'popup',
    screen: () => require('./boards/ChallengeMemberRemove').ChallengeMemberRemove,
  },
  {
    name: 'JoinChallenge',
    params: { challengeId: number },
    app: 'client',
    screen: () => require('./join/JoinChallenge').JoinChallenge,
  },
  {
    name: 'ChallengeInvite',
    // A link that has lost its token is told of on the screen.
    params: { token: maybe(text) },
    app: 'client',
    screen: () => require('./join/ChallengeInvite').ChallengeInvite,
  },
  {
    name: 'CreateChallengeTeam',
    params: { challengeId: number },
    app: 'client',
    screen: () => require('./team/CreateChallengeTeam').CreateChallengeTeam,
  },
  {
    name: 'ChallengeTeam',
    params: { challengeTeamId: number },
    app: 'client',
    screen: () => require('./team/ChallengeTeam').ChallengeTeam,
  },
  {
    name: 'TeamMemberRemove',
    params: { teamMemberId: number, name: maybe(text) },
    app: 'client',
    as: 'sheet',
    screen: () => require('./team/TeamMemberRemove').TeamMemberRemove,
  },
] as const satisfies readonly Route[];
