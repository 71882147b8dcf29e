import { api } from '../config/servers';
import { readJson, refusal } from '../http/call';
import { makeRequest } from '../http/client';
import { anything, flag, list, maybe, number, oneOf, type Read, record, text } from '../kinds';
import { device } from '../platform/device';
import { appConfig, planOrder, service, tile, user } from '../store/records';

const planFields = {
  sub: list(planOrder),
  tiles: list(tile, 'id'),
  services: list(service, 'id'),
};
/** What the homes show of the user's plans. */
export const plans = record(planFields);

/** What a freshly started, signed-in app needs to know. */
const subscriptionInfo = record({
  ...planFields,
  user: maybe(user),
  appConfig: maybe(appConfig),
  pendingCorporateOrders: list(anything),
  /** Anything but true keeps the screen-capture guard on. */
  screenshotsEnabled: flag,
  pendingClientRequests: list(anything),
  /** Sessions that experts have added and that wait for the user's approval. */
  pendingSessions: number,
  lastUnratedSession: maybe(record({ id: number, type: maybe(oneOf('video', 'chat')) })),
  /** Stands instead of the account's data; the answer is then not applied. */
  message: maybe(text),
});
export type SubscriptionInfo = Read<typeof subscriptionInfo>;

export interface AppInitResult {
  /** False when the server does not accept the session. */
  auth: boolean;
  body?: SubscriptionInfo;
  /** What the server was told at this start. */
  pushToken?: string;
}

export async function getSubscriptionDetails(pushToken?: string): Promise<AppInitResult> {
  const phone = { token: pushToken ?? null, appVersion: device.versionName() };
  const response = await makeRequest(`${api}/user/sub`, 'POST', phone, false, true);
  if (response.status === 401) return { auth: false };
  const answer = await readJson(response);
  if (!response.ok) throw refusal(response, answer, 'Something went wrong');
  return { auth: true, body: subscriptionInfo.read(answer) };
}
