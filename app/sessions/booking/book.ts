import { readableTimeDateString } from '../../core/dates/dates';
import { arrive } from '../../core/http/arrive';
import { mayHaveArrived } from '../../core/http/errors';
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
    throw error;
  }
}

const isSame = (one: Booking, other: Booking) => one.date === other.date && one.type === other.type;

const isAlike = (one: Booking, other: Booking) =>
  one.serviceID === other.serviceID &&
  one.providerID === other.providerID &&
  one.userID === other.userID;

const isBooked = async (booking: Booking) =>
  (await fetchAppointments()).some((one) => isFor(booking, one));

function isFor({ date, type, serviceID, providerID, userID }: Booking, one: Appointment): boolean {
  return (
    (one.status === 'pending' || one.status === 'accepted') &&
    Date.parse(one.time) === Date.parse(date) &&
    one.type === type &&
    one.service_id === serviceID &&
    (providerID === undefined || one.Provider?.id === providerID) &&
    (userID === undefined || one.User?.id === userID)
  );
}
