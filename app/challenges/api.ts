import type { PickedFile } from '../core/files/filePickers';
import { call, post } from '../core/http/call';
import { isMissing, ServerError } from '../core/http/errors';
import { orNone } from '../core/http/orNone';
import { type Page, pageOf } from '../core/http/pages';
import { path, query } from '../core/http/path';
import { anything, filled, flag, list, maybe, needed, number, record, text } from '../core/kinds';
import type { Id } from '../core/store';
import { getTrackerAggregateData } from '../trackers';
import {
  type ChallengeCreateParams,
  type ChallengeOverview,
  type ChallengeRecord,
  type ChallengeTeam,
  type ChallengeTotals,
  challenge,
  challengeCreateParams,
  challengeTotals,
  type MemberBoard,
  type MemberRow,
  memberRow,
  overview,
  type TeamBoard,
  type TrackerTotals,
  team,
  teamRow,
  trackerTotals,
  type UserChallenge,
  userChallenge,
} from './records';

export type ChallengePeriod = 'future' | 'current' | 'past';

export const CHALLENGE_PAGE = 10;
export const BOARD_PAGE = 15;
/** The first rows of a board, beside other things. */
export const SNEAK_PAGE = 5;

/** An id is one text in every key, or a change would miss what was read under the other form. */
const key =
  (name: string) =>
  (...parts: Id[]) => [name, ...parts.map(String)];

/**
 * The names of what is cached. Without its last parts a name stands for all that begins with it:
 * `joined()` for the joined challenges of every period.
 */
export const challengeKeys = {
  overview: key('overview'),
  timezone: key('user-timezone'),
  /** The sums of a window of time; the trackers' own charts begin with the same word. */
  totals: key('trackerData'),
  joined: key('joined-challenges'),
  listInit: key('challenge-list-init'),
  /** By search text and group type. */
  list: key('challengeList'),
  /** As anybody sees it. */
  preview: key('challenge'),
  /** As its members see it. */
  challenge: key('user-challenge'),
  progress: key('challenge-tracker-data'),
  inviteLink: key('challenge-invite'),
  /** What somebody is invited to, by the link's token. */
  invite: key('challenge-invite-info'),
  createParams: key('challenge-params'),
  /** By challenge, and on the whole board by search text. */
  members: key('user-leaderboard'),
  memberSneak: key('user-leaderboard-sneak'),
  teams: key('team-leaderboard'),
  teamSneak: key('team-leaderboard-sneak'),
  team: key('challenge-team'),
  teamMembers: key('team-member-leaderboard'),
  teamInviteLink: key('team-invite'),
};

export const getOverview = async (): Promise<ChallengeOverview> =>
  overview(await call('/challenge/overview'));

const ofZone = record({ timezone: text });
/** The zone of the user's profile. */
export const getUserTimezone = async (): Promise<string> =>
  ofZone(await call('/user/timezone')).timezone;

/** A tracker's sums between two instants. */
export const getTrackerTotals = (
  trackerID: number,
  aggregate_by: 'day' | 'month',
  start: string,
  end: string,
): Promise<TrackerTotals> =>
  orNone(trackerTotals, getTrackerAggregateData(trackerID, aggregate_by, start, end));

export const getChallengeCreateParams = async (): Promise<ChallengeCreateParams> =>
  challengeCreateParams(await call('/challenge/create-params'));

/** What is not set, or off, is left out: the server takes it for no. */
function formOf(fields: Record<string, string | number | boolean | PickedFile | undefined>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (!value) continue;
    if (typeof value === 'object') form.append(name, value.blob, value.name);
    else form.append(name, String(value));
  }
  return form;
}

export interface NewChallenge {
  name: string;
  desc?: string;
  mode_id: Id;
  tracker_id: Id;
  target: Id;
  /** Instants. */
  start: string;
  end: string;
  is_private?: boolean;
  max_member_count?: Id;
  allow_manual_entry?: boolean;
  img?: PickedFile;
}
const ofNewChallenge = record({ challengeID: maybe(number) });
/** Gives the challenge's id, where the server tells it. */
export async function createChallengeHandler(challenge: NewChallenge): Promise<number | undefined> {
  const form = formOf({ ...challenge });
  return ofNewChallenge.read(await post('/challenge', form))?.challengeID;
}

export const getUserChallenge = async (id: Id): Promise<UserChallenge> =>
  userChallenge(await call(path`/user/challenge/${id}`));

/** Whether there is nothing more to see for this user: it has gone, or they are no member any more. */
export const isOut = (error: unknown): boolean =>
  isMissing(error) || (error instanceof ServerError && error.statusCode === 403);

/** The id of a challenge that the user is a member of. */
export const findJoined = (id: Id): Promise<Id | undefined> =>
  getUserChallenge(id).then(
    () => id,
    (error) => {
      if (!isOut(error)) throw error;
      return undefined;
    },
  );

export async function leaveChallenge(id: Id): Promise<void> {
  await call(path`/user/challenge/${id}/member`, { method: 'DELETE' });
}

export async function deleteChallenge(id: Id): Promise<void> {
  await call(path`/user/challenge/${id}`, { method: 'DELETE' });
}

const ofLink = record({ link: needed(filled) });
const getLink = async (path: string): Promise<{ link: string }> => ofLink(await call(path));
export const getUserChallengeInvite = (id: Id) => getLink(path`/user/challenge/${id}/invite-link`);

const ofBoard = record({ leaderboard: anything, isUserAdmin: flag, userTeamId: maybe(number) });

/** Pages count from 1, here and below. */
export async function getChallengeMemberLeaderboard(
  id: Id,
  page: number,
  size = BOARD_PAGE,
  text?: string,
): Promise<MemberBoard> {
  const answer = ofBoard(
    await call(path`/challenge/${id}/member/leaderboard` + query({ page, size, query: text })),
  );
  return {
    ...pageOf(memberRow, 'id', answer.leaderboard ?? [], size),
    isUserAdmin: answer.isUserAdmin,
  };
}

/** The challenges that the user has joined. */
export const getUserChallengeList = async (
  page: number,
  size: number,
  period: ChallengePeriod,
): Promise<Page<ChallengeRecord>> =>
  pageOf(challenge, 'id', await call(`/user/challenge${query({ page, size, period })}`), size);

const listInit = record({ group_types: list(text) });
export const getChallengeListInit = async (): Promise<{ group_types: string[] }> =>
  listInit(await call('/challenge/list/init'));

/** The challenges that the user may join. */
export const getChallengeList = async (
  page: number,
  size: number,
  search?: string,
  groupType?: string,
): Promise<Page<ChallengeRecord>> =>
  pageOf(
    challenge,
    'id',
    await call(`/challenge${query({ page, size, search, groupType })}`),
    size,
  );

/** The user's own totals on the days of a challenge. */
export const getChallengeTrackerAggregateData = async (id: Id): Promise<ChallengeTotals> =>
  challengeTotals(await call(path`/user/challenge/${id}/tracker/aggregate-data`));

const ofPlace = record({ challenge_id: maybe(number), team_id: maybe(number) });
export const removeChallengeMember = async (memberId: Id) =>
  ofPlace.read(await call(path`/challenge/member/${memberId}`, { method: 'DELETE' }));

export const makeAdmin = (memberId: Id) =>
  call(path`/challenge/member/${memberId}/admin`, { method: 'PATCH' });

export const getChallenge = async (id: Id): Promise<ChallengeRecord> =>
  challenge(await call(path`/challenge/${id}`));

const ofMembership = record({ challengeId: maybe(number) });
/** Gives the id of the challenge that the user is a member of from now on. */
export const joinChallenge = async (id: Id): Promise<Id> =>
  ofMembership.read(await post(path`/challenge/${id}/join`))?.challengeId ?? id;

/** Whatever a link holds as its token stays one segment; what can be none invites to nothing. */
function invitePath(token: string): string {
  if (['', '.', '..'].includes(token)) throw new ServerError('Challenge Not found', 404);
  return path`/challenge/invite/${token}`;
}

const ofInvite = record({ challenge: needed(challenge) });
export const getChallengeInvite = async (token: string): Promise<ChallengeRecord> =>
  ofInvite(await call(invitePath(token))).challenge;

/** Gives the challenge's id, where the server tells it. */
export const acceptChallengeInvite = async (token: string): Promise<number | undefined> =>
  ofMembership.read(await post(`${invitePath(token)}/accept`))?.challengeId;

const ofNewTeam = record({ id: maybe(number) });
/** Gives the team's id, where the server tells it. */
export async function createChallengeTeam(
  challengeId: Id,
  { name, desc, img }: { name: string; desc?: string; img?: PickedFile },
): Promise<number | undefined> {
  const form = formOf({ name, desc, img });
  return ofNewTeam.read(await post(path`/challenge/${challengeId}/team`, form))?.id;
}

export async function getChallengeTeamLeaderBoard(
  id: Id,
  page: number,
  size = BOARD_PAGE,
): Promise<TeamBoard> {
  const answer = ofBoard(
    await call(path`/challenge/${id}/team/leaderboard` + query({ page, size })),
  );
  return {
    ...pageOf(teamRow, 'id', answer.leaderboard ?? [], size),
    userTeamId: answer.userTeamId,
    isUserAdmin: answer.isUserAdmin,
  };
}

export const getChallengeTeam = async (teamId: Id): Promise<ChallengeTeam> =>
  team(await call(path`/challenge/team/${teamId}`));

export const getTeamMemberLeaderboard = async (
  teamId: Id,
  page: number,
  size = BOARD_PAGE,
): Promise<Page<MemberRow>> =>
  pageOf(
    memberRow,
    'id',
    await call(path`/challenge/team/${teamId}/member/leaderboard` + query({ page, size })),
    size,
  );

export const joinChallengeTeam = (teamId: Id) => post(path`/user/challenge/team/${teamId}/member`);

export const leaveChallengeTeam = (teamId: Id) =>
  call(path`/user/challenge/team/${teamId}/member`, { method: 'DELETE' });

export const removeTeamMember = async (teamMemberId: Id) =>
  ofPlace.read(await call(path`/challenge/team/member/${teamMemberId}`, { method: 'DELETE' }));

export const getTeamInvite = (teamId: Id) =>
  getLink(path`/user/challenge/team/${teamId}/invite-link`);

export const deleteTeam = (teamId: Id) =>
  call(path`/challenge/team/${teamId}`, { method: 'DELETE' });
