import { emitter } from '../flow/emitter';
import type { AlertButton } from './alert';
import type { StoreRelease } from './appUpdates';
import type { CallUiOptions } from './calls/callUi';
import type { SystemCallEvent } from './calls/systemCalls';
import { device } from './device';
import type { ChosenFile } from './filePicker';
import { HealthRecords } from './healthRecords.web';
import type { NotificationChannel } from './notices/notifications';
import type { PushMessage, PushPermission } from './notices/push';
import type { Reminder } from './notices/reminders';

/** A notification in the phone's list: the app's own, or a push that the system shows. */
export interface ShownNotification {
  by: 'app' | 'system';
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  channelId?: string;
}
interface Launch {
  link?: string;
  notification?: ShownNotification;
}

/** A call of the app, as the phone lists it. */
interface ListedCall {
  id: string;
  state: 'asked' | 'running' | 'held';
  isOnSpeaker: boolean;
}

/** What the stand-ins of this folder hear from the phone. */
export const signals = {
  state: emitter<'active' | 'background'>(),
  link: emitter<string>(),
  message: emitter<PushMessage>(),
  backgroundMessage: emitter<PushMessage>(),
  pressed: emitter<ShownNotification>(),
  pushToken: emitter<string>(),
  updateReady: emitter(),
  call: emitter<SystemCallEvent>(),
};

/** Of the app store's pages and, on iPhones, of a call that is asked for first. */
const ownSchemes = device.system === 'ios' ? ['itms-apps', 'telprompt'] : ['market'];

const newToken = () => `push-token-${crypto.randomUUID()}`;

const LAUNCH = 'phone/launch';

/** Starting a closed app is loading the page again; the reason is left for the new page. */
function restart(launch: Launch) {
  window.sessionStorage.setItem(LAUNCH, JSON.stringify(launch));
  window.location.reload();
}

function readLaunch(): Launch {
  const link = new URLSearchParams(window.location.search).get('link') ?? undefined;
  const saved = globalThis.sessionStorage?.getItem(LAUNCH);
  globalThis.sessionStorage?.removeItem(LAUNCH);
  return saved ? JSON.parse(saved) : { link };
}

/**
 * The phone round the app, for what a browser lacks. Tests and the browser's console steer it as
 * `window.phone`: `phone.push({ notification: { title: 'Hello' }, data: { type: 'chat' } })`.
 */
class Phone {
  state: 'active' | 'background' | 'closed' = 'active';
  /** What the phone's notification list shows, oldest first. */
  notifications: ShownNotification[] = [];
  channels: Record<string, NotificationChannel> = {};
  /** What the phone will show again and again; `phone.ring()` does not wait for the time. */
  reminders: Reminder[] = [];
  /** Android's setting; new installations begin without it since Android 14. */
  exactAlarms = true;
  /** Asking turns "undetermined" into "authorized"; set "denied" for a user who refuses. */
  permissions: { notifications: PushPermission } = { notifications: 'undetermined' };
  pushToken = newToken();
  /** What opened the app from closed. */
  launch = readLaunch();
  /** Addresses that the app opened outside itself. */
  opened: string[] = [];
  /** Schemes of addresses that some app on the phone takes. */
  schemes = ['https', 'http', 'mailto', 'tel', 'sms', ...ownSchemes];
  /** What the camera took while the app was closed. A browser's file dialog cannot outlive its page. */
  leftPicture: ChosenFile | undefined;
  /** What the app copied last. */
  clipboard = '';
  /** Alerts on show. */
  alerts: { title: string; text?: string; buttons: AlertButton[] }[] = [];
  analytics: { event: string; params?: Record<string, string> }[] = [];
  screenCaptureBlocked = false;
  /** How the phone presents the app's calls, once the app has asked for it. */
  callUi: CallUiOptions | null = null;
  /** The app's calls. */
  calls: ListedCall[] = [];
  /** False for a phone that takes its time; `phone.acceptCall()` then does it. */
  acceptsCalls = true;
  isKeptAwake = false;
  /** What apps and watches have counted, and who may read it. */
  health = new HealthRecords();
  /** The newer release that the app store offers. */
  storeRelease: StoreRelease | null = null;
  /** The update that the app began, or has installed. */
  update: 'strict' | 'optional' | 'installed' | null = null;

  /** A push message arrives. In the background the system shows its notification part. */
  push(message: PushMessage) {
    if (this.state === 'active') return signals.message.tell(message);
    const { notification, data = {} } = message;
    if (notification) {
      const { title = '', body = '' } = notification;
      this.show({ by: 'system', id: crypto.randomUUID(), title, body, data });
    }
    signals.backgroundMessage.tell(message);
  }
  show(notification: ShownNotification) {
    if (this.permissions.notifications === 'denied') return;
    this.notifications = this.notifications.filter(({ id }) => id !== notification.id);
    this.notifications.push(notification);
  }
  /** The time of a reminder has come: of the newest, unless another is named. */
  ring(id = this.reminders.at(-1)?.id) {
    const reminder = this.reminders.find((one) => one.id === id);
    if (!reminder) throw new Error('There is no such reminder.');
    const { title, body, channelId } = reminder;
    this.show({ by: 'app', id: reminder.id, title, body, channelId, data: {} });
  }
  /** The user allows them on the system's page, and returns. */
  allowExactAlarms() {
    this.exactAlarms = true;
    this.foreground();
  }
  /** The user taps a notification: the newest one, unless another is given. */
  tap(notification = this.notifications.at(-1)) {
    if (!notification) throw new Error('No notification is on show.');
    this.notifications = this.notifications.filter(({ id }) => id !== notification.id);
    if (this.state === 'closed') return restart({ notification });
    this.foreground();
    signals.pressed.tell(notification);
  }
  /** Another app opens an address that belongs to this one. */
  openLink(link: string) {
    if (this.state === 'closed') return restart({ link });
    this.foreground();
    signals.link.tell(link);
  }
  background() {
    if (this.state !== 'active') return;
    this.state = 'background';
    signals.state.tell('background');
  }
  foreground() {
    if (this.state === 'closed') return restart({});
    if (this.state === 'active') return;
    this.state = 'active';
    signals.state.tell('active');
  }
  /** The app ends; its page stays, so that the phone can still receive pushes. */
  close() {
    this.background();
    this.state = 'closed';
  }
  acceptCall() {
    for (const call of this.calls) {
      if (call.state !== 'asked') continue;
      call.state = 'running';
      signals.call.tell({ type: 'started', id: call.id });
      signals.call.tell({ type: 'sound' });
    }
  }
  /** The user hangs up in the phone's own call screen. */
  endCall() {
    for (const { id } of this.calls.splice(0)) signals.call.tell({ type: 'ended', id });
  }
  /** The user takes another call, and later comes back from it. */
  holdCall(isHeld = true) {
    for (const call of this.calls) {
      call.state = isHeld ? 'held' : 'running';
      signals.call.tell({ type: 'held', id: call.id, isHeld });
    }
  }
  /** The user mutes the app's call in the phone's own call screen. */
  muteCall(isMuted = true) {
    for (const { id } of this.calls) signals.call.tell({ type: 'muted', id, isMuted });
  }
  /** Android has fetched the update that the user agreed to. */
  finishUpdate() {
    signals.updateReady.tell();
  }
  renewPushToken() {
    this.pushToken = newToken();
    signals.pushToken.tell(this.pushToken);
  }
}
export const phone = new Phone();

declare global {
  interface Window {
    phone: Phone;
  }
}
window.phone = phone;

// Leaving the browser's tab is leaving the app. Tests of plain modules run without a document.
globalThis.document?.addEventListener('visibilitychange', () => {
  if (phone.state !== 'closed') document.hidden ? phone.background() : phone.foreground();
});
