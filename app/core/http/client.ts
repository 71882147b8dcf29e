import { endSession } from '../session/endSession';
import { get_refresh_token, save_auth_tokens } from '../session/tokens';
import { authActions, store } from '../store';
import { ConnectivityError } from './errors';
import { accessToken, formHeaders, jsonHeaders } from './headers';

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

async function send(url: string, init: RequestInit): Promise<Response> {
  try {
    return await fetch(url, init);
  } catch (cause) {
    throw new ConnectivityError('Unable to reach services', cause);
  }
}

async function refreshSession(): Promise<string> {
  const used = await get_refresh_token();
  const pair = await refreshAccessToken();
  // Signing out or in meanwhile wins over a pair of the session before.
  if ((await get_refresh_token()) !== used) return accessToken();
  await save_auth_tokens(pair.token, pair.refresh_token);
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
 * once. Only a certain refusal of the refresh ends the session; a lost connection never does.
 */
export async function handleTokenRefresh(
  response: Response,
  repeat: (token: string) => Promise<Response>,
  usedToken: string,
): Promise<Response> {
  const body = await response
    .clone()
    .json()
    .catch(() => null);
  if (body?.error !== 'EXPIRED') return response;

  let token: string;
  try {
    const current = await accessToken();
    const alreadyRefreshed = !running && current !== '' && current !== usedToken;
    token = alreadyRefreshed ? current : await sharedRefresh();
  } catch (error) {
    if (error instanceof ConnectivityError) throw error;
    await endSession();
    return response;
  }
  return repeat(token);
}

async function sendWithRefresh(
  url: string,
  init: RequestInit & { headers: Record<string, string> },
  noRefresh: boolean,
): Promise<Response> {
  const response = await send(url, init);
  if (response.status !== 401 || noRefresh) return response;
  const repeat = (token: string) =>
    send(url, { ...init, headers: { ...init.headers, 'x-auth-token': token } });
  return handleTokenRefresh(response, repeat, init.headers['x-auth-token'] ?? '');
}

/** Sends a request to the API server. No status is an error here; the caller judges the response. */
export async function makeRequest(
  url: string,
  method = 'GET',
  body?: unknown,
  noRefresh = false,
): Promise<Response> {
  const headers = await jsonHeaders();
  return sendWithRefresh(
    url,
    { method, headers, body: body ? JSON.stringify(body) : undefined },
    noRefresh,
  );
}

export async function makeRequestFormData(
  url: string,
  form: FormData,
  noRefresh = false,
): Promise<Response> {
  return sendWithRefresh(
    url,
    { method: 'POST', headers: await formHeaders(), body: form },
    noRefresh,
  );
}
