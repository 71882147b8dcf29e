import { oneAtATime } from '../../core/flow/oneAtATime';
import { alert } from '../../core/platform/alert';
import { appState } from '../../core/platform/appState';
import { notifications } from '../../core/platform/notices/notifications';
import { reminders } from '../../core/platform/notices/reminders';
import { onSessionEnd } from '../../core/session/endSession';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import type { TrackerReminder } from '../records';
import { type Choice, storedChoice, timesOf, wordsOf } from './choice';
import { nameOf, reminderTexts, type TrackerName } from './texts';

// What the phone rings for a tracker. Each choice takes the place of the one before, also while that one
// is still being set up. One that the phone does not allow yet is kept until the user comes back from
// its settings.

const CHANNEL = { id: 'default', name: 'Default Channel' };

/** What each tracker's reminders are to be since the user came; null turns them off. */
const wanted = new Map<TrackerName, Choice | null>();
/** Whose choice waits for a permission, and whether the user was told where to allow alarms. */
const waiting = new Map<TrackerName, { isTold: boolean }>();
/** Whose choice comes from the server. */
const quiet = new Set<TrackerName>();
/** What was chosen here, and since when the server can know of it. */
const chosen = new Map<TrackerName, { savedAt: number }>();
const runs = new Map<TrackerName, () => Promise<void>>();
let stopWatching: (() => void) | undefined;

onSessionEnd(() => {
  for (const held of [wanted, waiting, quiet, chosen]) held.clear();
});

/**
 * Sets a tracker's reminders on this phone, or turns them off, and tells what came of it. Until the
 * choice is `saved`, or has failed, what the server holds is older.
 */
export function ring(
  tracker: TrackerName,
  choice: Choice | null,
  saved: Promise<unknown> = Promise.resolve(),
): Promise<void> {
  const own = { savedAt: Number.POSITIVE_INFINITY };
  const settle = () => {
    own.savedAt = performance.now();
  };
  chosen.set(tracker, own);
  saved.then(settle, settle);
  wanted.set(tracker, choice);
  waiting.delete(tracker);
  quiet.delete(tracker);
  return run(tracker);
}

function run(tracker: TrackerName): Promise<void> {
  const setUp = runs.get(tracker) ?? oneAtATime(() => apply(tracker));
  runs.set(tracker, setUp);
  return setUp();
}

const scheduledFor = async (tracker: TrackerName) =>
  (await reminders.scheduled()).filter(({ id }) =>
    id.startsWith(reminderTexts[tracker].notificationID),
  );

const silence = async (tracker: TrackerName) =>
  reminders.cancel((await scheduledFor(tracker)).map(({ id }) => id));

async function apply(tracker: TrackerName): Promise<void> {
  const choice = wanted.get(tracker);
  // The user has signed out.
  if (choice === undefined) return;
  if (quiet.delete(tracker)) return applyQuietly(tracker, choice).catch(() => {});
  try {
    await silence(tracker);
    if (!choice) return showSnackbar(`${nameOf(tracker)} reminders turned off`);
    if (!(await isAllowed(tracker))) return;
    // Meanwhile the user may have chosen anew, or signed out.
    if (wanted.get(tracker) !== choice) return;
    await schedule(tracker, choice);
    showSnackbar(
      `Reminder set to ${reminderTexts[tracker].heading.toLowerCase()} ${wordsOf(choice)}`,
    );
  } catch {
    showFailure('Failed to create or update trigger notification. Please try again.');
  }
}

async function schedule(tracker: TrackerName, choice: Choice): Promise<void> {
  const { notificationID, notificationTitle, notificationBody } = reminderTexts[tracker];
  await notifications.createChannel(CHANNEL);
  await Promise.all(
    timesOf(choice).map((when, index) =>
      reminders.schedule({
        id: choice.type === 'times' ? `${notificationID}${index}` : notificationID,
        title: notificationTitle,
        body: notificationBody,
        channelId: CHANNEL.id,
        when,
      }),
    ),
  );
}

/** Asks for what is missing. Then the choice waits until the user comes back. */
async function isAllowed(tracker: TrackerName): Promise<boolean> {
  const isPermitted = await notifications.requestPermission();
  if (isPermitted && (await reminders.isExact())) return true;
  waitForReturn(tracker, false);
  if (isPermitted) reminders.openExactSettings();
  else tellOfSettings('notifications');
  return false;
}

function waitForReturn(tracker: TrackerName, isTold: boolean): void {
  waiting.set(tracker, { isTold });
  stopWatching ??= appState.onChange((state) => {
    if (state === 'active') void goOn();
  });
}

const tellOfSettings = (what: string) =>
  alert(
    'Permission Denied',
    `Allow ${what} for this app in the settings of your phone. Your reminder is kept, and rings from then on.`,
  );

/** The user is back, perhaps from the settings. */
async function goOn(): Promise<void> {
  if (!(await notifications.isAllowed())) return;
  const isExact = await reminders.isExact();
  for (const [tracker, state] of waiting) {
    if (isExact) {
      waiting.delete(tracker);
      void run(tracker);
    } else if (!state.isTold) {
      state.isTold = true;
      tellOfSettings('alarms and reminders');
    }
  }
  if (waiting.size > 0) return;
  stopWatching?.();
  stopWatching = undefined;
}

/**
 * What the server holds, and when it was asked. The phone may be new, the reminder changed on another
 * one, or silenced by signing out or by Android. Asks the user for nothing and says nothing.
 */
export async function follow(
  tracker: TrackerName,
  stored: TrackerReminder,
  asked: number,
): Promise<void> {
  const choice = stored.is_enabled === false ? null : storedChoice(stored);
  if (choice === undefined || (chosen.get(tracker)?.savedAt ?? 0) > asked) return;
  const former = wanted.get(tracker);
  if (former !== undefined && (former && wordsOf(former)) === (choice && wordsOf(choice))) return;
  wanted.set(tracker, choice);
  waiting.delete(tracker);
  quiet.add(tracker);
  await run(tracker);
}

async function applyQuietly(tracker: TrackerName, choice: Choice | null): Promise<void> {
  if (choice) {
    const isPossible = (await notifications.isAllowed()) && (await reminders.isExact());
    if (!isPossible) return waitForReturn(tracker, true);
    // Scheduled again, the hours would begin to count anew.
    const former = choice.type === 'hourly' ? await scheduledFor(tracker) : [];
    if (former.some(({ everyHours }) => everyHours === choice.value)) return;
  }
  await silence(tracker);
  if (choice) await schedule(tracker, choice);
}
