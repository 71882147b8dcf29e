import type { QueryClient } from '@tanstack/react-query';
import { arrive } from '../../core/http/arrive';
import { isAfterSession, messageOf } from '../../core/http/errors';
import { store } from '../../core/store';
import {
  createClientTimeslots,
  createPreferences,
  disableAutoInvites,
  enableAutoInvites,
  expertKeys,
  fetchClientTimeslots,
  updateClientTimeslots,
} from '../api';
import type { ClientTimeslotRequest, PreferenceFormSchema } from '../records';
import { bodyOf } from './answers';
import { slotTimes } from './timeslots';
import { chosenOf, storedQueries, type Touched, touchedPreferences } from './usePreferenceForm';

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

let last: Promise<unknown> = Promise.resolve();

/**
 * Saves answers and times of day, and says who looks for the expert. It can be repeated after a failure
 * at any step. Who goes back from a slow one can send another: side by side both would create the hours.
 */
export function submitPreferences(queries: QueryClient, submission: Submission): Promise<void> {
  const touched = touchedPreferences.of(submission.service_id) ?? {};
  const { session } = store.getState();
  const own = last.then(async () => {
    // Whoever has signed in meanwhile has wishes of their own.
    if (store.getState().session === session) await submit(queries, submission, touched);
  });
  last = own.catch(() => {});
  return own;
}

async function submit(
  queries: QueryClient,
  { service_id, form, ownZone, method }: Submission,
  touched: Touched,
): Promise<void> {
  // All answers are sent, and some may have been changed elsewhere since the wizard was opened. Slots that
  // an earlier try has created are not created again.
  const { preferences, timeslots } = storedQueries(service_id);
  const stored = {
    preferences: await queries.fetchQuery(preferences).catch(failed('Error')),
    timeslots: await queries.fetchQuery(timeslots).catch(failed('Error')),
  };
  const { answers, ...times } = chosenOf(form, stored, touched, ownZone);
  // Stored slots have no zone of their own, by which they could be sent again.
  const sent = touched.slots || touched.zone ? { ...touched, ...times } : touched;
  touchedPreferences.change(service_id, sent);

  const saved = await createPreferences(service_id, bodyOf(answers)).catch(failed('Error'));
  try {
    if (saved?.created !== undefined) {
      await saveTimeslots(service_id, stored.timeslots.length > 0, {
        slots: slotTimes(times.slots, times.zone),
        days: WEEK,
        timezone: times.zone,
        preference_id: saved.created,
      });
    }
    const invite = method === 'auto-match' ? enableAutoInvites : disableAutoInvites;
    await invite(service_id).catch(failed('Error setting match preference'));
  } finally {
    void queries.invalidateQueries({ queryKey: preferences.queryKey });
    void queries.invalidateQueries({ queryKey: timeslots.queryKey });
    // Experts for the old answers must not be asked.
    void queries.resetQueries({ queryKey: expertKeys.experts(service_id) });
  }
  // The client may have gone on in a wizard that was opened meanwhile.
  if (touchedPreferences.of(service_id) === sent) touchedPreferences.change(service_id, null);
}

async function saveTimeslots(
  serviceId: number,
  hasSome: boolean,
  request: ClientTimeslotRequest,
): Promise<void> {
  if (hasSome) {
    await updateClientTimeslots(request).catch(failed('Error updating timeslots'));
  } else if (request.slots.length > 0) {
    await arrive(
      () => createClientTimeslots(request),
      async () => {
        const stored = (await fetchClientTimeslots(serviceId)).map(({ start }) =>
          Date.parse(start),
        );
        return request.slots.every(({ startTime }) => stored.includes(Date.parse(startTime)));
      },
    ).catch(failed('Error saving timeslots'));
  }
}
