import { showSnackbar } from '../../ui/snackbar';
import { queryClient } from '../http/queryClient';
import { cookies } from '../platform/cookies';
import { files } from '../platform/files';
import { notifications } from '../platform/notifications';
import { push } from '../platform/push';
import { storage } from '../platform/storage';
import { within } from '../platform/within';
import { appActions, store } from '../store';
import { clear_auth_tokens } from './tokens';

export const SESSION_EXPIRED = 'Your session has expired. Please login again';

/** A phone without network can hold up the push service; signing out must not hang on it. */
const PATIENCE_MS = 4000;

/** What outlives the app. */
const traces: (() => unknown)[] = [
  () => notifications.clear(),
  () => cookies.clear(),
  () => files.clearCaches(),
  () => storage.clear(),
];
const releases = [() => push.deleteToken(), () => clear_auth_tokens(), ...traces];

/** Each step runs whatever the others do. */
const runAll = (steps: typeof releases) =>
  within(PATIENCE_MS, Promise.allSettled(steps.map(async (step) => step())));

/**
 * For whoever signs in: the end of the session before can have been cut short, by an app that was
 * closed or a step that failed, and nobody may meet what somebody else wrote.
 */
export const clearTraces = () => runAll(traces);

/** A feature that holds something of the session (a connection, a schedule) releases it here. */
export function onSessionEnd(release: () => unknown): void {
  releases.push(release);
}

let running: Promise<void> | undefined;

/**
 * Ends the session on this phone. Every way out comes here: a refused refresh, a refused start,
 * signing out, deleting the account. In every case the store is reset, which shows the signed-out
 * screens. Who did not ask for it reads the reason there. Never fails.
 */
export function endSession(reason?: string): Promise<void> {
  running ??= release(reason).finally(() => {
    running = undefined;
  });
  return running;
}

async function release(reason?: string): Promise<void> {
  const { session } = store.getState();
  await runAll(releases);
  // Two reasons to end a session can come one after the other, and somebody may be in again.
  if (store.getState().session !== session) return;
  // Only now, since the screens that are still open would fill it again.
  queryClient.clear();
  store.dispatch(appActions.resetStore());
  if (reason) showSnackbar(reason);
  // Web pages that were open until now can have written theirs back.
  await within(PATIENCE_MS, cookies.clear());
}
