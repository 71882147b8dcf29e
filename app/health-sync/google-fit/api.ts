import { api } from '../../core/config/servers';
import { call, readJson, refusal } from '../../core/http/call';
import { makeRequest } from '../../core/http/client';
import { ServerError } from '../../core/http/errors';
import { listOf } from '../../core/http/listOf';
import { path, query } from '../../core/http/path';
import type { Id } from '../../core/store/sameId';

/** The server sends sums as text now and then. */
export type Figure = number | string | null;

/** The user's company, which may run an event for a while. */
export interface FitnessCorp {
  id: Id;
  /** Whether the event goes on right now. */
  active?: boolean | null;
  event?: boolean | null;
  /** Milliseconds since the epoch. */
  start?: Figure;
  end?: Figure;
}
export interface FitnessAuthInfo {
  connected: boolean;
  userInfo?: {
    /** Google's, to take back the permission there. */
    token?: string | null;
    /** The server's name for the stored permission. */
    token_id?: Id | null;
    image?: string | null;
  } | null;
  corp?: FitnessCorp | null;
}

export type Measure = 'steps' | 'calories';

interface Row<Value> {
  id: Id;
  teamID?: Id | null;
  name: string;
  img?: string | null;
  steps: Value;
  calories: Value;
}
export type FitnessLeaderboardRow = Row<number>;
export interface FitnessTeam {
  id: Id;
  name: string;
  img?: string | null;
}
interface Board<Value> {
  data: Row<Value>[];
  teams: FitnessTeam[];
  /** The user's own, as the server counts it. */
  rank: Value;
}
export type FitnessLeaderboard = Board<number>;
/** A board as the server sends it. */
export type SentLeaderboard = Partial<Board<Figure>> | null;

/** What a day's figure is asked by. */
export type SeriesKind = 'step' | 'cal';

export interface FitnessSeries {
  /** One figure a day, from the first day that was asked for. */
  days: number[];
  /** When the server last heard from Google. */
  timestamp?: number | string | null;
  orgRank?: Figure;
  globalRank?: Figure;
}
/** A series as the server sends it. */
export type SentSeries =
  | (Omit<FitnessSeries, 'days'> & { data?: (Partial<Record<Measure, Figure>> | null)[] | null })
  | null;

export const numberOf = (figure: Figure | undefined): number => Number(figure) || 0;

/** Forgets a stored permission. What the server says of a failure is not meant for users. */
export async function resetOAuthToken(tokenId: Id): Promise<void> {
  await call(path`/oauth/google/${tokenId}`, { method: 'DELETE' }).catch((error) => {
    if (!(error instanceof ServerError)) throw error;
    throw new ServerError('', error.statusCode, error.code);
  });
}

/** `tz` is how many minutes the phone's clock lies behind UTC. */
export async function fetchUserAuthInfo(tz: number): Promise<FitnessAuthInfo | null> {
  const response = await makeRequest(`${api}/fitness${query({ tz })}`);
  const answer = (await readJson(response)) as FitnessAuthInfo | null;
  // "Not connected" may come as a refusal.
  if (response.ok || answer?.connected === false) return answer;
  throw refusal(response, answer, 'Something went wrong');
}

async function fetchBoard(address: string): Promise<FitnessLeaderboard> {
  const answer = await call<SentLeaderboard>(address);
  return {
    data: listOf(answer?.data, 'id').map((row) => ({
      ...row,
      steps: numberOf(row.steps),
      calories: numberOf(row.calories),
    })),
    teams: listOf(answer?.teams, 'id'),
    rank: numberOf(answer?.rank),
  };
}

/** `live` asks for the present figures where no event runs that would count them. */
export const fetchCorpLeaderboardData = (id: Id, live = false) =>
  fetchBoard(path`/fitness/corporate/${id}/leaderboard` + (live ? '?live=1' : ''));

export const fetchGlobalLeaderboardData = (measure: Measure) =>
  fetchBoard(path`/fitness/leaderboard/${measure}`);

/** `manual` has the server ask Google first. */
export async function getData(
  start: number,
  end: number,
  kind: SeriesKind,
  manual = false,
): Promise<FitnessSeries> {
  const asked = query({ start, end, manual: manual ? 1 : undefined });
  const answer = await call<SentSeries>(path`/fitness/${kind}` + asked);
  const field = kind === 'cal' ? 'calories' : 'steps';
  // A day that is missing keeps its place.
  const days = Array.isArray(answer?.data) ? answer.data.map((day) => numberOf(day?.[field])) : [];
  return { ...answer, days };
}
