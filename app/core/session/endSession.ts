import { orNothing } from '../flow/within';
import { mayHaveArrived } from '../http/errors';
import { queryClient } from '../http/queryClient';
import { files } from '../platform/files';
import { notifications } from '../platform/notices/notifications';
import { push } from '../platform/notices/push';
import { showSnackbar, snackbar } from '../platform/snackbar';
import { storage } from '../platform/storage';
import { cookies } from '../platform/web/cookies';
import { appActions, followSession, store } from '../store';
import { clear_auth_tokens } from './tokens';

export const SESSION_EXPIRED = 'Your session has expired. Please login again';

/** A phone without network can hold up the push service; signing out must not hang on it. */
const PATIENCE_MS = 4000;

/** What users write and no server has yet lies in the phone's store under such names. */
export const WRITTEN = 'written/';
export interface Written {
  /** Only its writer gets it back. */
  userId?: number;
  /** The user would miss something: asked before they sign out. */
  hasWords?: boolean;
}

/** Clears the phone's store, but for unsaved words that are to stay. */
async function clearStorage(stays: (written: Written) => boolean): Promise<void> {
  const entries = Object.entries(await storage.all().catch(() => ({})));
  const isLeft = ([key, value]: [string, unknown]) =>
    key.startsWith(WRITTEN) && stays(value as Written);
  if (!entries.some(isLeft)) {
    await Promise.allSettled([files.clearCaches(), storage.clear()]);
    return;
  }
  // One by one: the app may be closed at any moment, and the words must never be away.
  const others = entries.filter((entry) => !isLeft(entry));
  await Promise.all(others.map(([key]) => storage.set(key, null)));
}

type Release = (keepsWords: boolean) => unknown;
/** What outlives the app, beside its store. Unsaved words may name a photo that lies in the caches. */
const traces: Release[] = [
  () => notifications.clear(),
  () => cookies.clear(),
  (keepsWords) => keepsWords || files.clearCaches(),
];

/** Of the features. */
const releases: Release[] = [];

/** Each step runs whatever the others do. */
const runAll = (steps: Release[], keepsWords: boolean) =>
  orNothing(PATIENCE_MS, Promise.allSettled(steps.map(async (step) => step(keepsWords))));

/**
 * Clears, at each sign-in, what the session before has left of another user: its end can have been cut
 * short, by an app that was closed or a step that failed.
 */
export const clearTraces = (userId: number) =>
  runAll([...traces, () => clearStorage((written) => written.userId === userId)], true);

/**
 * A feature that holds something of the session (a connection, a schedule) releases it here, at first and
 * once more when its screens are closed. It learns whether unsaved words stay on the phone's disk.
 */
export function onSessionEnd(release: Release): void {
  releases.push(release);
}

interface Ending {
  /** What the user reads on the signed-out screen. */
  reason?: string;
  /** Whether unsaved words wait on the phone for their writer. */
  keepsWords: boolean;
}

let running: Promise<void> | undefined;
interface Leaving {
  session: string | null;
  ending: Ending;
  /** Asks for something that the server gives to this session alone. */
  ask: () => Promise<unknown>;
  /** The request is over, and nobody knows whether it has arrived. */
  isUnknown?: boolean;
}
/** The session whose user has asked for its end, until it is known what has become of that. */
let leaving: Leaving | undefined;

/**
 * Ends the session as its user wishes, once `tell` has told the server. Any other request may learn before
 * that one is answered that the session is over: nothing is kept then, either, and no reason told. Fails
 * where no answer comes; its user goes on then, and if the server has done it all the same, the session ends
 * as `late` says. `ask` finds that out as soon as the server answers again.
 */
export async function leaveSession(
  tell: () => Promise<unknown>,
  late: Ending,
  ask: Leaving['ask'],
): Promise<void> {
  const { session } = store.getState();
  const own: Leaving = { session, ending: { keepsWords: false }, ask };
  leaving = own;
  try {
    await tell();
    if (store.getState().session === session) await endSession();
  } catch (error) {
    own.ending = late;
    conclude(own, error);
    throw error;
  }
}

/** Where the session goes on, its next end has another reason. */
function conclude(own: Leaving, error?: unknown): void {
  own.isUnknown = mayHaveArrived(error);
  if (!own.isUnknown && leaving === own) leaving = undefined;
}

/**
 * The server has answered something, be it what everybody may read. If the session is over, the request
 * that asks for more ends it here, too.
 */
export function serverAnswers(): void {
  const own = leaving;
  if (!own?.isUnknown) return;
  own.isUnknown = false;
  own.ask().then(
    () => conclude(own),
    (error) => conclude(own, error),
  );
}

/**
 * Ends the session on this phone. Every way out comes here: a refused refresh, a refused start,
 * signing out, deleting the account. In every case the store is reset, which shows the signed-out
 * screens. With a reason, which stands there, unsaved words wait for their writer's next sign-in. Never
 * fails.
 */
export function endSession(reason?: string, keepsWords = reason !== undefined): Promise<void> {
  const { session } = store.getState();
  const ending = leaving?.session === session ? leaving.ending : { reason, keepsWords };
  running ??= release(ending).finally(() => {
    running = undefined;
  });
  return running;
}

async function release({ reason, keepsWords }: Ending): Promise<void> {
  const goesOn = followSession();
  const ofPhone = [() => push.deleteToken(), () => clear_auth_tokens(), ...traces];
  const ofStore = () => clearStorage(() => keepsWords);
  await runAll([...ofPhone, ...releases, ofStore], keepsWords);
  // Two reasons to end a session can come one after the other, and somebody may be in again.
  if (!goesOn()) return;
  // Only now, since the screens that are still open would fill it again.
  queryClient.clear();
  store.dispatch(appActions.resetStore());
  // What still stands there was meant for the user who has gone.
  if (reason) showSnackbar(reason);
  else snackbar.close();
  // All screens are closed once this goes on. Until then somebody may have written more, and web pages
  // can have put their cookies back.
  await Promise.resolve();
  await runAll([...releases, ...traces], keepsWords);
}
