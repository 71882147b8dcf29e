import { setAIServices, setChats } from '../../chat';
import type { ClientRequest } from '../../provider/clients/records';
import { setupCallUI } from '../../sessions';
import { showSnackbar } from '../../ui/snackbar';
import { isProviderEdition } from '../config/editions';
import { sendEvent } from '../diagnostics/sendEvent';
import type { ServerError } from '../http/errors';
import { navigate } from '../navigation/navigationRef';
import { alert } from '../platform/alert';
import { device } from '../platform/device';
import { notifications } from '../platform/notifications';
import { push } from '../platform/push';
import { within } from '../platform/within';
import {
  type AppInitResult,
  getSubscriptionDetails,
  type SubscriptionInfo,
} from '../session/bootstrap';
import { endSession } from '../session/endSession';
import {
  disableScreenGuard,
  enableScreenGuard,
  isScreenGuardEnabled,
} from '../session/screenGuard';
import { appActions, store } from '../store';

/** Nobody waits longer for the push service; a token that comes later is registered by itself. */
const PATIENCE_MS = 3000;

/** The push token, when the user lets the app send notifications. */
export async function getFCMToken(): Promise<string | undefined> {
  const permission = await push.requestPermission().catch(() => 'denied');
  if (permission !== 'authorized' && permission !== 'provisional') return undefined;
  return within(PATIENCE_MS, push.token());
}

/**
 * Everything a signed-in app needs before its first screen: the account, the assistants and the
 * chats. Gives nothing when the server ended the session, which then is over on the phone as well.
 */
export async function startSession(): Promise<AppInitResult | null> {
  try {
    // A phone or a network without the push service starts all the same.
    await within(PATIENCE_MS, push.register());
    const result = await getSubscriptionDetails(await getFCMToken());
    if (result.auth) {
      await Promise.all([isProviderEdition || setAIServices(), setChats()]);
    }
    applyAccount(result.body);
    return result;
  } catch (error) {
    const { code, message } = error as Partial<ServerError>;
    if (code !== 'AUTH401' && code !== 'APP_MISMATCH') throw error;
    await endSession();
    showSnackbar(
      code === 'AUTH401'
        ? 'Your session has expired. Please login again'
        : message || 'Invalid session found, Please login again',
    );
    return null;
  }
}

function applyAccount(body?: SubscriptionInfo): void {
  if (!body || 'message' in body) return;
  const user = { ...body.user, pendingCorporateOrders: body.pendingCorporateOrders ?? [] };
  store.dispatch(appActions.setSubs(user, body.sub, body.tiles ?? [], body.services));
  if (body.appConfig) store.dispatch(appActions.setAppConfig(body.appConfig));
}

/** What follows the start without holding up the first screen. */
export function afterStart({ auth, body }: AppInitResult): void {
  if (body && 'message' in body) return;
  switchScreenGuard(body?.screenshotsEnabled).catch((e) => sendEvent('SCREEN-GUARD-ERROR', e));
  // Only video sessions need it, and there is nothing that the user could mend.
  setupCallUI().catch(() => {});
  if (!auth) return;
  askForNotifications().catch((e) => sendEvent('NOTIFICATION-PERMISSION', e));
  if (body) setTimeout(() => openStartupPopup(body), 1000);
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

/** At most one popup waits for the user on arrival. */
function openStartupPopup(body: SubscriptionInfo): void {
  const { pendingClientRequests, pendingSessions, lastUnratedSession } = body;
  if (isProviderEdition && pendingClientRequests?.length) {
    navigate('PendingClientRequestsPopup', {
      requests: pendingClientRequests as ClientRequest[],
    });
  } else if (pendingSessions) {
    navigate('PopupView', { pendingSessions });
  } else if (lastUnratedSession) {
    navigate('RateSessionPopUp', { session: lastUnratedSession });
  }
}
