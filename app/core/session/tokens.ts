import { device } from '../platform/device';
import { secrets } from '../platform/secrets';

// The names carry the application identifier, so that editions on one phone keep apart.
const id = device.applicationId();
const ACCESS = `${id}_token`;
const REFRESH = `${id}_refresh_token`;
const secretService = (name: string) => `${id}_secret_${name}`;

const read = async (service: string) => (await secrets.read(service))?.password || undefined;

/** A sign-in by magic link has no refresh token; one of an earlier session must not survive it. */
export async function save_auth_tokens(token: string, refreshToken?: string): Promise<void> {
  await secrets.write(ACCESS, 'access_token', token);
  if (refreshToken) await secrets.write(REFRESH, 'refresh_token', refreshToken);
  else await secrets.remove(REFRESH);
}

export const get_access_token = () => read(ACCESS);
export const get_refresh_token = () => read(REFRESH);

export async function clear_auth_tokens(): Promise<void> {
  await secrets.remove(ACCESS);
  await secrets.remove(REFRESH);
}

export const write_secret = (name: string, value: string) =>
  secrets.write(secretService(name), name, value);
export const fetch_secret = (name: string) => read(secretService(name));
