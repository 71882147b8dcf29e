import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { isAfterSession, isRefusal } from '../../core/http/errors';
import { once } from '../../core/http/once';
import { type Booking, createAppointment, fetchAppointments } from '../appointmentApi';
import type { Appointment } from '../records';
import { settle } from './givenUp';

const schedule = once({
  send: createAppointment,
  alike: async (booking: Booking) =>
    (await fetchAppointments())
      .filter((one) => isFor(booking, one) && one.type === booking.type && isOwn(one))
      .map(({ id }) => id),
  about: ({ serviceID, providerID, userID }) => JSON.stringify([serviceID, providerID, userID]),
  changed: ({ date }) =>
    `Your request for ${readableTimeDateString(date)} has arrived after all. Do you need this one, too?`,
  // The hour is taken from then on.
  isTakenOnce: true,
});

/** Books an appointment once: another try after a lost answer would take a second hour. */
export async function book(booking: Booking): Promise<void> {
  try {
    await schedule(booking);
    settle(booking);
  } catch (error) {
    if (!isRefusal(error) || isAfterSession(error)) throw error;
    const theirs = await suggested(booking).catch(() => undefined);
    if (!theirs) throw error;
    const name = (isProviderEdition ? theirs.User : theirs.Provider)?.name || 'The other side';
    throw new Error(`${name} has suggested this very time. You find it under "Sessions".`);
  }
}

/**
 * Both may choose the same hour at once. Who took the other's wish for their own would wait for an
 * answer that is theirs to give.
 */
const isOwn = ({ scheduled_by }: Appointment) =>
  !scheduled_by || scheduled_by === (isProviderEdition ? 'provider' : 'client');

const suggested = async (booking: Booking) =>
  (await fetchAppointments()).find((one) => isFor(booking, one) && !isOwn(one));

function isFor({ date, serviceID, providerID, userID }: Booking, one: Appointment): boolean {
  return (
    (one.status === 'pending' || one.status === 'accepted') &&
    Date.parse(one.time) === Date.parse(date) &&
    one.service_id === serviceID &&
    (providerID === undefined || one.Provider?.id === providerID) &&
    (userID === undefined || one.User?.id === userID)
  );
}
