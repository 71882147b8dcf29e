import { STORAGE } from '../config/constants/storage';
import { bundleId } from '../config/editions';
import { device } from '../platform/device';
import { storage } from '../platform/storage';
import { get_access_token } from '../session/tokens';
import { type LanguagePref, store } from '../store';

const model = device.model();

export async function accessToken(): Promise<string> {
  // A store that cannot be read must not keep anybody from signing in.
  return store.getState().token || (await get_access_token().catch(() => undefined)) || '';
}

async function languagePrefix(): Promise<string> {
  const chosen = store.getState().language?.prefix;
  return chosen || (await storage.get<LanguagePref>(STORAGE.language))?.prefix || 'en';
}

/** What the server wants to know of the app with every request. */
const standardHeaders = () => ({
  application: bundleId,
  device: model,
  platform: device.system,
  'app-version': device.versionName(),
  'Cache-Control': 'no-store, no-cache, must-revalidate',
  Pragma: 'no-cache',
  Expires: '0',
});

export async function jsonHeaders(): Promise<Record<string, string>> {
  return {
    'content-type': 'application/json',
    ...standardHeaders(),
    'x-auth-token': await accessToken(),
    'Accept-Language': await languagePrefix(),
  };
}

/** The platform adds the multipart type itself. */
export async function formHeaders(): Promise<Record<string, string>> {
  return { ...standardHeaders(), 'x-auth-token': await accessToken() };
}

/** Headers of an event stream. A caller's header replaces the standard one of the same name. */
export async function setAuthHeaders(
  target: Record<string, string>,
  extra: Record<string, string> = {},
): Promise<void> {
  const token = await accessToken();
  Object.assign(target, standardHeaders(), token ? { 'x-auth-token': token } : {}, extra);
}
