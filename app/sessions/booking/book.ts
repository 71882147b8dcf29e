import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { isAfterSession, mayHaveArrived } from '../../core/http/errors';
import { type Booking, createAppointment, fetchAppointments } from '../appointmentApi';
import type { Appointment } from '../records';

/** Its answer got lost, and so far nobody could look whether it had arrived. */
let doubtful: Booking | undefined;

/** Books an appointment once: another try after a lost answer would take a second hour. */
export async function book(booking: Booking): Promise<void> {
  if (doubtful && !isSame(doubtful, booking) && isAlike(doubtful, booking)) {
    const earlier = doubtful;
    const isThere = await isBooked(earlier);
    doubtful = undefined;
    // Who wants both presses once more.
    if (isThere) {
      const time = readableTimeDateString(earlier.date);
      throw new Error(`Your request for ${time} has arrived after all. Do you need this one, too?`);
    }
  }
  try {
    await arrive(
      () => createAppointment(booking),
      () => isBooked(booking),
    );
    doubtful = undefined;
  } catch (error) {
    doubtful = mayHaveArrived(error) ? booking : undefined;
    if (doubtful || isAfterSession(error)) throw error;
    const theirs = await suggested(booking).catch(() => undefined);
    if (!theirs) throw error;
    const name = (isProviderEdition ? theirs.User : theirs.Provider)?.name ?? 'The other side';
    throw new Error(`${name} has suggested this very time. You find it under "Sessions".`);
  }
}

const isSame = (one: Booking, other: Booking) => one.date === other.date && one.type === other.type;

const isAlike = (one: Booking, other: Booking) =>
  one.serviceID === other.serviceID &&
  one.providerID === other.providerID &&
  one.userID === other.userID;

/**
 * Both may choose the same hour at once. Who took the other's wish for their own would wait for an
 * answer that is theirs to give.
 */
const isOwn = ({ scheduled_by }: Appointment) =>
  !scheduled_by || scheduled_by === (isProviderEdition ? 'provider' : 'client');

const isBooked = async (booking: Booking) =>
  (await fetchAppointments()).some(
    (one) => isFor(booking, one) && one.type === booking.type && isOwn(one),
  );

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
