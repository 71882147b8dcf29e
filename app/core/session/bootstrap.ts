import { api } from '../config/servers';
import { call, readJson, refusal } from '../http/call';
import { makeRequest } from '../http/client';
import { listOf } from '../http/listOf';
import { query } from '../http/path';
import { device } from '../platform/device';
import type { AppConfig, PlanOrder, Service, Tile, User } from '../store';

/** What a freshly started, signed-in app needs to know. */
export interface SubscriptionInfo {
  user: User;
  sub: PlanOrder[];
  tiles: Tile[];
  services: Service[];
  appConfig?: Partial<AppConfig>;
  pendingCorporateOrders: object[];
  /** Anything but true keeps the screen-capture guard on. */
  screenshotsEnabled?: boolean;
  pendingClientRequests: object[];
  /** Sessions that experts have added and that wait for the user's approval. */
  pendingSessions?: number;
  lastUnratedSession?: { id: number; type: 'video' | 'chat' };
  /** Stands instead of the account's data; the answer is then not applied. */
  message?: string;
}
export interface AppInitResult {
  /** False when the server does not accept the session. */
  auth: boolean;
  body?: SubscriptionInfo;
  /** What the server was told at this start. */
  pushToken?: string;
}

export async function getSubscriptionDetails(pushToken?: string): Promise<AppInitResult> {
  const response = await makeRequest(`${api}/user/sub`, 'POST', {
    token: pushToken ?? null,
    appVersion: device.versionName(),
  });
  if (response.status === 401) return { auth: false };
  const answer = await readJson(response);
  if (!response.ok) throw refusal(response, answer, 'Something went wrong');
  return { auth: true, body: answer ? wholeAccount(answer as SubscriptionInfo) : undefined };
}

type Plans = Pick<SubscriptionInfo, 'sub' | 'tiles' | 'services'>;

/** Every home reads these lists, and the server may leave out any of them. */
export const wholePlans = ({ sub, tiles, services }: Partial<Plans>): Plans => ({
  sub: listOf(sub).map((order) => ({ ...order, services: listOf(order.services) })),
  tiles: listOf(tiles, 'id'),
  services: listOf(services, 'id'),
});

const wholeAccount = (answer: SubscriptionInfo): SubscriptionInfo => ({
  ...answer,
  ...wholePlans(answer),
  pendingCorporateOrders: listOf(answer.pendingCorporateOrders),
  pendingClientRequests: listOf(answer.pendingClientRequests),
});

/** Whether a release of the app store must be taken at once. */
export const get_app_version = (release: {
  package_id: string;
  version_code?: string;
  version_name?: string;
}) => call<{ is_strict?: boolean }>(`/app/package/version${query(release)}`);
