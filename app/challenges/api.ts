import { call, post } from '../core/http/call';
import { ServerError } from '../core/http/errors';
import { listOf } from '../core/http/listOf';
import { path, query } from '../core/http/path';
import { whole } from '../core/http/whole';
import { getTrackerAggregateData } from '../trackers';
import type { PickedFile } from '../ui/filePickers';
import type { Page } from '../ui/usePages';
import {
  type ChallengeCreateParams,
  type ChallengeOverview,
  type ChallengeRecord,
  type ChallengeTeam,
  type ChallengeTotals,
  challengeOf,
  instantOf,
  type List,
  type MemberBoard,
  type MemberRow,
  memberRowOf,
  numberOf,
  pageOf,
  type Sent,
  type TeamBoard,
  type TeamRow,
  type TotalRecord,
  type TrackerTotals,
  teamOf,
  teamRowOf,
  type UserChallenge,
  userChallengeOf,
} from './records';

/** Links and answers hold ids as text, too. */
export type Id = number | string;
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

export async function getOverview(): Promise<ChallengeOverview> {
  const answer = await call<Sent<ChallengeOverview>>('/challenge/overview');
  return {
    user_timezone: answer?.user_timezone ?? '',
    trackers: listOf(answer?.trackers, 'id').map((tracker) => ({
      id: numberOf(tracker.id),
      name: tracker.name ?? '',
      unit: tracker.unit ?? '',
      type: tracker.type ?? '',
      data_type: tracker.data_type ?? '',
    })),
    corporate_challenge_exist: answer?.corporate_challenge_exist === true,
  };
}

/** The zone of the user's profile. */
export const getUserTimezone = async (): Promise<string> =>
  (await call<{ timezone?: string | null }>('/user/timezone'))?.timezone ?? '';

/** A tracker's sums between two instants. */
export async function getTrackerTotals(
  trackerID: number,
  aggregate_by: 'day' | 'month',
  start: string,
  end: string,
): Promise<TrackerTotals> {
  const answer = await getTrackerAggregateData<TotalRecord>(trackerID, aggregate_by, start, end);
  return {
    records: answer.records.map((record) => ({
      date: record.date ?? '',
      total: numberOf(record.total),
      has_manual_entry: record.has_manual_entry === true,
      auto_total: numberOf(record.auto_total),
      manual_total: numberOf(record.manual_total),
    })),
    last_updated: instantOf(answer.last_updated) || null,
    total_value: numberOf(answer.total_value),
    today_value: numberOf(answer.today_value),
  };
}

export async function getChallengeCreateParams(): Promise<ChallengeCreateParams> {
  const answer = await call<Sent<ChallengeCreateParams>>('/challenge/create-params');
  return {
    challenge_modes: listOf(answer?.challenge_modes, 'id'),
    trackers: listOf(answer?.trackers, 'id').map((tracker) => ({
      ...tracker,
      unit: tracker.unit ?? '',
    })),
    max_challenge_days: numberOf(answer?.max_challenge_days),
    max_challenge_members: numberOf(answer?.max_challenge_members),
  };
}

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
/** Gives the challenge's id, where the server tells it. */
export async function createChallengeHandler(challenge: NewChallenge): Promise<number | undefined> {
  const form = formOf({ ...challenge });
  const answer = await post<{ challengeID?: Id }>('/challenge', form);
  return numberOf(answer?.challengeID) || undefined;
}

export const getUserChallenge = async (id: Id): Promise<UserChallenge> =>
  userChallengeOf(whole(await call<Sent<UserChallenge>>(path`/user/challenge/${id}`)));

export async function leaveChallenge(id: Id): Promise<void> {
  await call(path`/user/challenge/${id}/member`, { method: 'DELETE' });
}

export async function deleteChallenge(id: Id): Promise<void> {
  await call(path`/user/challenge/${id}`, { method: 'DELETE' });
}

async function getLink(path: string): Promise<{ link: string }> {
  const link = (await call<{ link?: string | null }>(path))?.link;
  if (!link) throw new Error('Something went wrong');
  return { link };
}
export const getUserChallengeInvite = (id: Id) => getLink(path`/user/challenge/${id}/invite-link`);

/** Pages count from 1, here and below. */
export async function getChallengeMemberLeaderboard(
  id: Id,
  page: number,
  size = BOARD_PAGE,
  text?: string,
): Promise<MemberBoard> {
  const answer = await call<{ leaderboard?: List<MemberRow>; isUserAdmin?: boolean }>(
    path`/challenge/${id}/member/leaderboard` + query({ page, size, query: text }),
  );
  return {
    ...pageOf(answer?.leaderboard, size, memberRowOf),
    isUserAdmin: answer?.isUserAdmin === true,
  };
}

/** The challenges that the user has joined. */
export const getUserChallengeList = async (
  page: number,
  size: number,
  period: ChallengePeriod,
): Promise<Page<ChallengeRecord>> =>
  pageOf<ChallengeRecord, ChallengeRecord>(
    await call(`/user/challenge${query({ page, size, period })}`),
    size,
    challengeOf,
  );

export const getChallengeListInit = async (): Promise<{ group_types: string[] }> => ({
  group_types: listOf(
    (await call<{ group_types?: List<string> }>('/challenge/list/init'))?.group_types,
  ),
});

/** The challenges that the user may join. */
export const getChallengeList = async (
  page: number,
  size: number,
  search?: string,
  groupType?: string,
): Promise<Page<ChallengeRecord>> =>
  pageOf<ChallengeRecord, ChallengeRecord>(
    await call(`/challenge${query({ page, size, search, groupType })}`),
    size,
    challengeOf,
  );

/** The user's own totals on the days of a challenge. */
export async function getChallengeTrackerAggregateData(id: Id): Promise<ChallengeTotals> {
  const answer = await call<Sent<ChallengeTotals>>(
    path`/user/challenge/${id}/tracker/aggregate-data`,
  );
  return {
    records: listOf(answer?.records, 'date').map(({ date, total }) => ({
      date,
      total: numberOf(total),
    })),
    lastUpdated: instantOf(answer?.lastUpdated) || null,
    totalValue: numberOf(answer?.totalValue),
    todayValue: numberOf(answer?.todayValue),
  };
}

export const removeChallengeMember = (memberId: Id) =>
  call<{ challenge_id: number }>(path`/challenge/member/${memberId}`, { method: 'DELETE' });

export const makeAdmin = (memberId: Id) =>
  call<{ challenge_id: number }>(path`/challenge/member/${memberId}/admin`, { method: 'PATCH' });

export const getChallenge = async (id: Id): Promise<ChallengeRecord> =>
  challengeOf(whole(await call<Sent<ChallengeRecord>>(path`/challenge/${id}`)));

/** Gives the id of the challenge that the user is a member of from now on. */
export const joinChallenge = async (id: Id): Promise<Id> =>
  (await post<{ challengeId?: number }>(path`/challenge/${id}/join`))?.challengeId ?? id;

/** Whatever a link holds as its token stays one segment; what can be none invites to nothing. */
function invitePath(token: string): string {
  if (['', '.', '..'].includes(token)) throw new ServerError('Challenge Not found', 404);
  return path`/challenge/invite/${token}`;
}

export const getChallengeInvite = async (token: string): Promise<ChallengeRecord> =>
  challengeOf(
    whole((await call<{ challenge?: Sent<ChallengeRecord> }>(invitePath(token)))?.challenge),
  );

/** Gives the challenge's id, where the server tells it. */
export const acceptChallengeInvite = async (token: string): Promise<number | undefined> =>
  (await post<{ challengeId?: number }>(`${invitePath(token)}/accept`))?.challengeId;

/** Gives the team's id, where the server tells it. */
export async function createChallengeTeam(
  challengeId: Id,
  { name, desc, img }: { name: string; desc?: string; img?: PickedFile },
): Promise<number | undefined> {
  const form = formOf({ name, desc, img });
  const answer = await post<{ id?: Id }>(path`/challenge/${challengeId}/team`, form);
  return numberOf(answer?.id) || undefined;
}

export async function getChallengeTeamLeaderBoard(
  id: Id,
  page: number,
  size = BOARD_PAGE,
): Promise<TeamBoard> {
  const answer = await call<{
    leaderboard?: List<TeamRow>;
    userTeamId?: Id | null;
    isUserAdmin?: boolean;
  }>(path`/challenge/${id}/team/leaderboard` + query({ page, size }));
  return {
    ...pageOf(answer?.leaderboard, size, teamRowOf),
    userTeamId: numberOf(answer?.userTeamId) || undefined,
    isUserAdmin: answer?.isUserAdmin === true,
  };
}

export const getChallengeTeam = async (teamId: Id): Promise<ChallengeTeam> =>
  teamOf(whole(await call<Sent<ChallengeTeam>>(path`/challenge/team/${teamId}`)));

export const getTeamMemberLeaderboard = async (
  teamId: Id,
  page: number,
  size = BOARD_PAGE,
): Promise<Page<MemberRow>> =>
  pageOf<MemberRow, MemberRow>(
    await call(path`/challenge/team/${teamId}/member/leaderboard` + query({ page, size })),
    size,
    memberRowOf,
  );

export const joinChallengeTeam = (teamId: Id) => post(path`/user/challenge/team/${teamId}/member`);

export const leaveChallengeTeam = (teamId: Id) =>
  call(path`/user/challenge/team/${teamId}/member`, { method: 'DELETE' });

export const removeTeamMember = (teamMemberId: Id) =>
  call<{ team_id: number; challenge_id: number }>(path`/challenge/team/member/${teamMemberId}`, {
    method: 'DELETE',
  });

export const getTeamInvite = (teamId: Id) =>
  getLink(path`/user/challenge/team/${teamId}/invite-link`);

export const deleteTeam = (teamId: Id) =>
  call<{ challenge_id: number }>(path`/challenge/team/${teamId}`, { method: 'DELETE' });
