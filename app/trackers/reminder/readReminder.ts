import { STORAGE } from '../../core/config/constants/storage';
import { formatDate } from '../../core/dates/dates';
import { storage } from '../../core/platform/storage';
import { getTrackerReminder } from '../api';
import type { TrackerReminder } from '../records';
import { storedChoice } from './choice';
import { follow } from './ringing';
import { reminderTexts, type TrackerName } from './texts';

/** What the server held of a tracker's reminder, and what that means on this phone. */
interface Known {
  value: TrackerReminder['value'];
  here: TrackerReminder['value'];
}

const entryOf = (tracker: TrackerName) => `${STORAGE.trackerReminder}_${tracker}`;

/**
 * Keeps a reminder's time of day while its user travels. The server holds it as an instant, so the phone
 * remembers which time of day that was where it was first read.
 */
async function onThisClock(tracker: TrackerName, stored: TrackerReminder) {
  const { value } = stored;
  const known = await storage.get<Known>(entryOf(tracker)).catch(() => null);
  if (known && known.value === value) return { ...stored, value: known.here };
  const choice = storedChoice(stored);
  const here = choice?.type === 'daily' ? formatDate(choice.value, 'YYYY-MM-DDTHH:mm') : value;
  await storage.set(entryOf(tracker), { value, here }).catch(() => {});
  return { ...stored, value: here };
}

/** A tracker's reminder as the server has it, which this phone takes over. */
export async function readReminder(tracker: TrackerName): Promise<TrackerReminder> {
  const asked = performance.now();
  const answer = await getTrackerReminder(reminderTexts[tracker].tracker);
  const stored = await onThisClock(tracker, answer);
  void follow(tracker, stored, asked);
  return stored;
}

/**
 * Signing out silences all reminders, and nobody would think of opening each tracker for them to ring
 * again. One after the other: nothing on the screen waits for them. One that fails holds up no other, and
 * is asked for again at the next start.
 */
export async function followAll(): Promise<void> {
  for (const tracker of Object.keys(reminderTexts) as TrackerName[]) {
    if (!(await storage.get(entryOf(tracker)))) await readReminder(tracker).catch(() => {});
  }
}
