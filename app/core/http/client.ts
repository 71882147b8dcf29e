import { safeParse } from '../flow/json';
import { endSession, SESSION_EXPIRED, serverAnswers } from '../session/endSession';
import { get_refresh_token, save_auth_tokens } from '../session/tokens';
import { authActions, store } from '../store';
import { ConnectivityError, SESSION_OVER, unreachable } from './errors';
import { accessToken, formHeaders, jsonHeaders } from './headers';
import { limited } from './limited';

export interface TokenPair {
  token: string;
  refresh_token: string;
}

let refreshAccessToken: () => Promise<TokenPair> = () =>
  Promise.reject(new Error('No refresh is set up'));

/** The refresh is itself a call of the server, so it is handed in at start instead of imported. */
export function setRefresh(refresh: () => Promise<TokenPair>): void {
  refreshAccessToken = refresh;
}

/** A store that cannot be read says nothing about the session. */
const refreshToken = () => get_refresh_token().catch(unreachable);

async function refreshSession(): Promise<string> {
  const used = await refreshToken();
  const pair = await refreshAccessToken();
  // Signing out or in meanwhile wins over a pair of the session before.
  if ((await refreshToken()) !== used) return accessToken();
  // The session goes on, though it may not outlive this run when the phone cannot keep the pair.
  await save_auth_tokens(pair.token, pair.refresh_token || used).catch(() => {});
  store.dispatch(authActions.setToken(pair.token));
  return pair.token;
}

let running: Promise<string> | undefined;

/** The server may take a refresh token only once, so all who need a new token wait for one refresh. */
function sharedRefresh(): Promise<string> {
  running ??= refreshSession().finally(() => {
    running = undefined;
  });
  return running;
}

/**
 * Answers a 401: when the access token has expired, refreshes the session and repeats the request
 * once. Only the server's certain word ends the session: it refuses the refresh, or says that the
 * session is over. A lost connection never does.
 */
export async function handleTokenRefresh(
  refused: Response,
  repeat: (token: string) => Promise<Response>,
  usedToken: string,
): Promise<Response> {
  const { session } = store.getState();
  const goesOn = () => store.getState().session === session;
  // Read once and handed on as text: the session should not hang on the phones' way to copy an answer.
  const text = await refused.text().catch(unreachable);
  const body = safeParse(text) as { error?: string; code?: string } | null;
  const hasExpired = body?.error === 'EXPIRED';
  const isOver = body?.code === 'AUTH401' && session !== null;
  if (!hasExpired && !isOver) return new Response(text, { status: refused.status });

  let token: string;
  try {
    const current = await accessToken();
    const isReplaced = current !== '' && current !== usedToken;
    if (running || (hasExpired && !isReplaced)) token = await sharedRefresh();
    else if (isReplaced) token = current;
    else throw new Error('The server has ended the session');
  } catch (error) {
    if (error instanceof ConnectivityError) throw error;
    if (goesOn()) await endSession(SESSION_EXPIRED);
    return afterSession();
  }
  // Not with the token of another user, who has signed in meanwhile.
  return goesOn() ? repeat(token) : afterSession();
}

/** What a caller gets whose session is over. */
const afterSession = () =>
  new Response(JSON.stringify({ message: SESSION_EXPIRED, code: SESSION_OVER }), { status: 401 });

async function send(
  url: string,
  init: RequestInit,
  headersNow: () => Promise<Record<string, string>>,
  noRefresh: boolean,
  isQuestion: boolean,
): Promise<Response> {
  const { session } = store.getState();
  // What was asked for a session that is over must not reach the next user of the phone, be it an
  // answer or a failure.
  const isOver = () => session !== null && store.getState().session !== session;
  try {
    const work = async (signal: AbortSignal) => {
      const headers = await headersNow();
      const sendWith = async (token = '') => {
        const withToken = { ...headers, 'x-auth-token': token };
        const answer = await fetch(url, { ...init, headers: withToken, signal }).catch(unreachable);
        if (answer.ok) serverAnswers();
        return answer;
      };
      const token = headers['x-auth-token'];
      const answer = await sendWith(token);
      if (answer.status !== 401 || noRefresh || isOver()) return answer;
      return handleTokenRefresh(answer, sendWith, token ?? '');
    };
    const response = await limited(init, isQuestion, work, isOver);
    return isOver() ? afterSession() : response;
  } catch (error) {
    if (isOver()) return afterSession();
    throw error;
  }
}

/**
 * Sends a request to the API server. No status is an error here; the caller judges the response. Some
 * endpoints take a question by POST: what changes nothing may be asked anew, and fails in other words.
 */
export function makeRequest(
  url: string,
  method = 'GET',
  body?: unknown,
  noRefresh = false,
  isQuestion = method === 'GET',
): Promise<Response> {
  const init = { method, body: body ? JSON.stringify(body) : undefined };
  return send(url, init, jsonHeaders, noRefresh, isQuestion);
}

export const makeRequestFormData = (
  url: string,
  form: FormData,
  noRefresh = false,
): Promise<Response> => send(url, { method: 'POST', body: form }, formHeaders, noRefresh, false);

/**
 * Asks a server that does not know the session, or reads what is there for everybody: nothing tells who
 * asks. Phones would otherwise add the cookies of the web pages that the app shows.
 */
export function requestOpenly(
  url: string,
  init: RequestInit = {},
  isQuestion = init.method === undefined,
): Promise<Response> {
  return limited(init, isQuestion, (signal) =>
    fetch(url, { ...init, credentials: 'omit', signal }).catch(unreachable),
  );
}
