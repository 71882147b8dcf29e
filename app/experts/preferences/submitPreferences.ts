import { isAfterSession, messageOf } from '../../core/http/errors';
import { inTurn } from '../../core/http/inTurn';
import { queryClient } from '../../core/http/queryClient';
import { readAgain } from '../../core/http/readAgain';
import {
  createClientTimeslots,
  createPreferences,
  disableAutoInvites,
  enableAutoInvites,
  expertKeys,
  fetchClientTimeslots,
  fetchPreferences,
  updateClientTimeslots,
} from '../api';
import type { ClientTimeslotRequest, PreferenceFormSchema } from '../records';
import { bodyOf } from './answers';
import { slotTimes } from './timeslots';
import { chosenOf, type Touched, touchedPreferences } from './usePreferenceForm';

export type MatchMethod = 'auto-match' | 'browse';

/** From Monday to Sunday, which is 0. */
const WEEK = [1, 2, 3, 4, 5, 6, 0];

/** Says at which step it has failed. */
const failed = (step: string) => (error: unknown) => {
  throw isAfterSession(error) ? error : new Error(`${step}: ${messageOf(error)}`);
};

interface Submission {
  service_id: number;
  form: PreferenceFormSchema;
  ownZone: string;
  method: MatchMethod;
}

const queue = inTurn();

/**
 * Saves answers and times of day, and says who looks for the expert. It can be repeated after a failure
 * at any step. One runs after the other: side by side, two would both create the hours.
 */
export function submitPreferences(submission: Submission): Promise<void> {
  const touched = touchedPreferences.of(submission.service_id) ?? {};
  return queue('', () => submit(submission, touched));
}

async function submit(
  { service_id, form, ownZone, method }: Submission,
  touched: Touched,
): Promise<void> {
  // All answers are sent, and some may have been changed elsewhere since the wizard was opened. Slots that
  // an earlier try has created are not created again.
  const stored = {
    preferences: await fetchPreferences(service_id).catch(failed('Error')),
    timeslots: await fetchClientTimeslots(service_id).catch(failed('Error')),
  };
  const { answers, ...times } = chosenOf(form, stored, touched, ownZone);
  // Stored slots have no zone of their own, by which they could be sent again.
  const sent = touched.slots || touched.zone ? { ...touched, ...times } : touched;
  touchedPreferences.change(service_id, sent);

  const saved = await createPreferences(service_id, bodyOf(answers)).catch(failed('Error'));
  try {
    if (saved?.created) {
      await saveTimeslots(stored.timeslots.length > 0, {
        slots: slotTimes(times.slots, times.zone),
        days: WEEK,
        timezone: times.zone,
        preference_id: saved.created,
      });
    }
    const invite = method === 'auto-match' ? enableAutoInvites : disableAutoInvites;
    await invite(service_id).catch(failed('Error setting match preference'));
  } finally {
    void readAgain(expertKeys.preferences(service_id), expertKeys.timeslots(service_id));
    // Experts for the old answers must not be asked.
    void queryClient.resetQueries({ queryKey: expertKeys.experts(service_id) });
  }
  // The client may have gone on in a wizard that was opened meanwhile.
  if (touchedPreferences.of(service_id) === sent) touchedPreferences.change(service_id, null);
}

async function saveTimeslots(hasSome: boolean, request: ClientTimeslotRequest): Promise<void> {
  if (hasSome) {
    await updateClientTimeslots(request).catch(failed('Error updating timeslots'));
  } else if (request.slots.length > 0) {
    await createClientTimeslots(request).catch(failed('Error saving timeslots'));
  }
}
