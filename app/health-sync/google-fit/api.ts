import { api } from '../../core/config/servers';
import { call, readJson, refusal } from '../../core/http/call';
import { makeRequest } from '../../core/http/client';
import { ServerError } from '../../core/http/errors';
import { path, query } from '../../core/http/path';
import {
  flag,
  id,
  kind,
  list,
  maybe,
  number,
  type Read,
  record,
  type Sent,
  text,
} from '../../core/kinds';
import type { Id } from '../../core/store/sameId';

/** The user's company, which may run an event for a while. */
const fitnessCorp = record({
  id,
  /** Whether the event goes on right now. */
  active: flag,
  event: flag,
  /** Milliseconds since the epoch; 0 where there is no event. */
  start: number,
  end: number,
});
export type FitnessCorp = Read<typeof fitnessCorp>;

const fitnessAuthInfo = record({
  connected: maybe(flag),
  userInfo: record({
    /** Google's, to take back the permission there. */
    token: text,
    /** The server's name for the stored permission. */
    token_id: id,
    image: text,
  }),
  corp: maybe(fitnessCorp),
});
export type FitnessAuthInfo = Read<typeof fitnessAuthInfo>;

const figures = { steps: number, calories: number };
export type Measure = keyof typeof figures;

const leaderboardRow = record({ id, teamID: maybe(id), name: text, img: text, ...figures });
export type FitnessLeaderboardRow = Read<typeof leaderboardRow>;
const team = record({ id, name: text, img: text });
export type FitnessTeam = Read<typeof team>;
const leaderboard = record({
  data: list(leaderboardRow, 'id'),
  teams: list(team, 'id'),
  /** The user's own, as the server counts it. */
  rank: number,
});
export type FitnessLeaderboard = Read<typeof leaderboard>;

/** What a day's figure is asked by. */
export type SeriesKind = 'step' | 'cal';

const dayFigures = record(figures);
const series = record({
  /** One a day, from the first day that was asked for: one that is missing keeps its place. */
  data: list(kind((day) => dayFigures.read(day) ?? dayFigures.otherwise(), dayFigures.otherwise)),
  /** When the server last heard from Google: as text, or the milliseconds of the moment. */
  timestamp: maybe(id),
  /** 0 where there is none. */
  orgRank: number,
  globalRank: number,
});
export interface FitnessSeries extends Omit<Read<typeof series>, 'data'> {
  days: number[];
}
/** A series as the server sends it. */
export type SentSeries = Sent<Read<typeof series>>;

/** Forgets a stored permission. What the server says of a failure is not meant for users. */
export async function resetOAuthToken(tokenId: Id): Promise<void> {
  await call(path`/oauth/google/${tokenId}`, { method: 'DELETE' }).catch((error) => {
    if (!(error instanceof ServerError)) throw error;
    throw new ServerError('', error.statusCode, error.code);
  });
}

/** `tz` is how many minutes the phone's clock lies behind UTC. */
export async function fetchUserAuthInfo(tz: number): Promise<FitnessAuthInfo> {
  const response = await makeRequest(`${api}/fitness${query({ tz })}`);
  const answer = await readJson(response);
  const info = fitnessAuthInfo.read(answer);
  // "Not connected" may come as a refusal.
  if (response.ok || info?.connected === false) return fitnessAuthInfo(answer);
  throw refusal(response, answer, 'Something went wrong');
}

const fetchBoard = async (address: string): Promise<FitnessLeaderboard> =>
  leaderboard(await call(address));

/** `live` asks for the present figures where no event runs that would count them. */
export const fetchCorpLeaderboardData = (id: Id, live = false) =>
  fetchBoard(path`/fitness/corporate/${id}/leaderboard` + (live ? '?live=1' : ''));

export const fetchGlobalLeaderboardData = (measure: Measure) =>
  fetchBoard(path`/fitness/leaderboard/${measure}`);

/** `manual` has the server ask Google first. */
export async function getData(
  start: number,
  end: number,
  measure: SeriesKind,
  manual = false,
): Promise<FitnessSeries> {
  const asked = query({ start, end, manual: manual ? 1 : undefined });
  const { data, ...answer } = series(await call(path`/fitness/${measure}` + asked));
  return { ...answer, days: data.map((day) => day[measure === 'cal' ? 'calories' : 'steps']) };
}
