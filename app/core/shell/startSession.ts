import { setAIServices, setChats } from '../../chat';
import { setupCallUI } from '../../sessions';
import { followReminders } from '../../trackers';
import { isProviderEdition } from '../config/editions';
import { sendEvent } from '../diagnostics/sendEvent';
import { orNothing } from '../flow/within';
import type { ServerError } from '../http/errors';
import { queryClient } from '../http/queryClient';
import { languageTexts } from '../i18n/useTranslate';
import type { Target } from '../navigation/route';
import { alert } from '../platform/alert';
import { device } from '../platform/device';
import { notifications } from '../platform/notices/notifications';
import { push } from '../platform/notices/push';
import {
  disableScreenGuard,
  enableScreenGuard,
  isScreenGuardEnabled,
} from '../platform/screenGuard';
import { type AppInitResult, getSubscriptionDetails, type SubscriptionInfo } from '../session/api';
import { endSession, SESSION_EXPIRED } from '../session/endSession';
import { getFCMToken, PUSH_PATIENCE_MS } from '../session/pushToken';
import { appActions, store } from '../store';
import { openInTurn } from './popups';
import { countVisit } from './visits';

/**
 * Everything a signed-in app needs before its first screen: the account, the assistants and the
 * chats. Gives nothing when the server ended the session, which then is over on the phone as well.
 */
export async function startSession(): Promise<AppInitResult | null> {
  try {
    const account = getAccount();
    // Before the chats: what an earlier run could not send goes out as its writer's, or not at all.
    const accepted = account.then(({ auth, body }) => {
      if (!auth) throw new Error('The server does not accept the session');
      applyAccount(body);
    });
    // On a phone's network each answer takes its time, so that all are asked for at once.
    const lists = Promise.all([
      isProviderEdition || setAIServices(accepted),
      setChats(accepted),
      readLanguage(),
    ]);
    // What the account fails with counts more.
    lists.catch(() => {});
    const result = await account;
    if (result.auth) await lists;
    return result;
  } catch (error) {
    const { code, message } = error as Partial<ServerError>;
    if (code !== 'AUTH401' && code !== 'APP_MISMATCH') throw error;
    await endSession(code === 'AUTH401' ? SESSION_EXPIRED : message);
    return null;
  }
}

/** Before the first screen shows. Nobody waits for English: it stands in the code. */
export async function readLanguage(): Promise<void> {
  const { prefix } = store.getState().language;
  if (prefix !== 'en') await queryClient.prefetchQuery(languageTexts(prefix));
}

async function getAccount(): Promise<AppInitResult> {
  // A phone or a network without the push service starts all the same.
  await orNothing(PUSH_PATIENCE_MS, push.register());
  const pushToken = await getFCMToken();
  return { ...(await getSubscriptionDetails(pushToken)), pushToken };
}

let begun: { session: string; start: Promise<AppInitResult | null> } | undefined;

/** Asks the server already while the app has nothing to show yet. */
export function beginSession(session: string): void {
  // A new window of an Android app waits for the start of the one before. Another would be left over, and
  // pass for the news when the app starts afresh after a purchase.
  if (queryClient.isFetching({ queryKey: ['AppInit', session] })) return;
  const start = startSession();
  begun = { session, start };
  // `sessionStart` hands the failure on.
  start.catch(() => {});
}

/** The start of this session: the one that has begun, or a new one. */
export function sessionStart(session: string | null): Promise<AppInitResult | null> {
  const early = begun;
  begun = undefined;
  return early && early.session === session ? early.start : startSession();
}

function applyAccount(body?: SubscriptionInfo): void {
  if (!body || 'message' in body) return;
  const { user = store.getState().user, pendingCorporateOrders } = body;
  store.dispatch(
    appActions.setSubs({ ...user, pendingCorporateOrders }, body.sub, body.tiles, body.services),
  );
  if (body.appConfig) store.dispatch(appActions.setAppConfig(body.appConfig));
}

/** What follows the start without holding up the first screen. */
export function afterStart({ auth, body }: AppInitResult, isVisit = false): void {
  if (body && 'message' in body) return;
  switchScreenGuard(body?.screenshotsEnabled).catch((e) => sendEvent('SCREEN-GUARD-ERROR', e));
  // Only video sessions need it, and there is nothing that the user could mend.
  setupCallUI().catch(() => {});
  if (!auth) return;
  askForNotifications().catch((e) => sendEvent('NOTIFICATION-PERMISSION', e));
  // What fails is asked for again at the next start.
  if (!isProviderEdition) followReminders().catch(() => {});
  void openPopups(body, isVisit);
}

async function switchScreenGuard(screenshotsEnabled?: boolean): Promise<void> {
  if (screenshotsEnabled !== true) await enableScreenGuard();
  else if (isScreenGuardEnabled()) await disableScreenGuard();
}

export function showPermissionAlert(): void {
  alert(
    'Warning',
    'Notification permission has been denied. Some features of the app might not work as expected',
  );
}

async function askForNotifications(): Promise<void> {
  const granted =
    device.system === 'android'
      ? await notifications.requestPermission()
      : (await push.permission()) !== 'denied' && (await push.requestPermission()) !== 'denied';
  if (!granted) showPermissionAlert();
}

/** At most one popup waits for the user on arrival; those of the visit follow it. */
async function openPopups(body: SubscriptionInfo | undefined, isVisit: boolean): Promise<void> {
  const { user } = store.getState();
  const ofVisit = isVisit ? await countVisit(user ?? undefined).catch(() => []) : [];
  openInTurn([...startupPopup(body), ...ofVisit.map((screen) => ({ screen }))]);
}

function startupPopup(body?: SubscriptionInfo): Target[] {
  const { pendingClientRequests: requests, pendingSessions, lastUnratedSession } = body ?? {};
  if (isProviderEdition && requests?.length) {
    return [{ screen: 'PendingClientRequestsPopup', params: { requests } }];
  }
  if (pendingSessions) return [{ screen: 'PopupView', params: { pendingSessions } }];
  const { id, type } = lastUnratedSession ?? {};
  if (!id || !type) return [];
  return [{ screen: 'RateSessionPopUp', params: { session: { id, type } } }];
}
