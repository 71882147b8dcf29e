import { TOKEN } from '../config/constants/token';
import { api } from '../config/servers';
import { makeRequest } from '../http/client';
import { device } from '../platform/device';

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

export const registerThisDevice = (token: string) =>
  addToken(token, TOKEN.FCM, device.system, device.model());
