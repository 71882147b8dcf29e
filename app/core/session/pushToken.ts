import { TOKEN } from '../config/constants/token';
import { api } from '../config/servers';
import { orNothing } from '../flow/within';
import { makeRequest } from '../http/client';
import { device } from '../platform/device';
import { push } from '../platform/notices/push';

/** Nobody waits longer for the push service at the start; a token that comes later is told then. */
export const PUSH_PATIENCE_MS = 3000;

/** The push token, when the user lets the app send notifications. */
async function pushToken(): Promise<string | undefined> {
  const permission = await push.requestPermission();
  return permission === 'authorized' || permission === 'provisional' ? push.token() : undefined;
}

export const getFCMToken = () => orNothing(PUSH_PATIENCE_MS, pushToken());

/** Tells the server under which push token the signed-in user's device is reached. */
export async function addToken(
  token: string,
  type: string,
  platform: string,
  model: string,
): Promise<boolean> {
  const body = { token, type, platform, device: model };
  return (await makeRequest(`${api}/push-token/add`, 'POST', body)).ok;
}

export const tokenService = { addToken };

/**
 * Keeps the server's token for this phone right while the session runs. `known` is the one that the
 * start told: it can have changed since, or have come too late for it. Gives what ends this.
 */
export function followPushToken(known?: string): () => void {
  let isOver = false;
  const tell = (token?: string) => {
    if (isOver || !token || token === known) return;
    known = token;
    addToken(token, TOKEN.FCM, device.system, device.model()).catch(() => {});
  };
  const stop = push.onToken(tell);
  pushToken()
    .then(tell)
    .catch(() => {});
  return () => {
    isOver = true;
    stop();
  };
}
