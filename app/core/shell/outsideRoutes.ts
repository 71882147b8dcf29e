import { returnFromCamera } from '../files/cameraPlace';
import { type PushData, parseMessage } from '../links/parseMessage';
import { parseUrl, type RouteTarget } from '../links/parseUrl';
import { heldRoute, openOrHold } from '../navigation/navigationRef';
import { appState } from '../platform/appState';
import { links } from '../platform/links';
import { notifications } from '../platform/notices/notifications';
import { push } from '../platform/notices/push';
import { store } from '../store';

/** The next user of the phone must not meet what the one before was told. */
async function ofThisSession(finding: Promise<RouteTarget | null>): Promise<RouteTarget | null> {
  const { session } = store.getState();
  const target = await finding;
  return target && { ...target, session };
}

async function openedByNotification(): Promise<RouteTarget | null> {
  const data = (await push.openedBy())?.data ?? (await notifications.openedBy());
  return data ? parseMessage(data) : null;
}

/** Where the link or the notification that opened the app leads. On a return there is no new link. */
export async function getRoute(resuming: boolean): Promise<RouteTarget | null> {
  const link = resuming ? null : await links.initial();
  return link ? parseUrl(link) : ofThisSession(openedByNotification());
}

export async function openStartRoute(): Promise<void> {
  const target = (await getRoute(false)) ?? (await ofThisSession(returnFromCamera()));
  // A link or a tap that came during the start is newer.
  if (target && !heldRoute()) openOrHold(target);
}

/** Follows links and pressed notifications while the app runs. Gives what ends it. */
export function listenForRoutes(): () => void {
  const open = (finding: Promise<RouteTarget | null>) => {
    // What cannot be read leads nowhere.
    finding.then((target) => target && openOrHold(target)).catch(() => {});
  };
  const openData = (data?: PushData) => data && open(ofThisSession(parseMessage(data)));
  const stops = [
    links.onLink((url) => open(parseUrl(url))),
    notifications.onPress(openData),
    push.onOpened((message) => openData(message.data)),
    appState.onChange((state) => state === 'active' && open(getRoute(true))),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
