import { isProviderEdition } from '../../core/config/editions';
import { isAfterSession, isRefusal } from '../../core/http/errors';
import { lookInTime } from '../../core/http/look';
import { sendOnce } from '../../core/http/sendOnce';
import { type Booking, createAppointment, fetchAppointments } from '../appointmentApi';
import type { Appointment } from '../records';
import { settle } from './givenUp';

const schedule = sendOnce({
  send: createAppointment,
  find: async (booking: Booking) =>
    (await fetchAppointments()).find((one) => isEqual(booking, one)),
});

/** Books an appointment once: another try after a lost answer would take a second hour. */
export async function book(booking: Booking): Promise<void> {
  try {
    await schedule(booking);
  } catch (error) {
    if (!isRefusal(error) || isAfterSession(error)) throw error;
    // The hour may be taken by the other side's wish for it, or by an earlier try that came late.
    const there = (await lookInTime(fetchAppointments()).catch(() => [])).filter((one) =>
      isFor(booking, one),
    );
    const theirs = there.find((one) => !isOwn(one));
    if (theirs) {
      const name = (isProviderEdition ? theirs.User : theirs.Provider)?.name || 'The other side';
      throw new Error(`${name} has suggested this very time. You find it under "Sessions".`);
    }
    if (!there.some((one) => isEqual(booking, one))) throw error;
  }
  settle(booking);
}

const isEqual = (booking: Booking, one: Appointment) =>
  isFor(booking, one) && one.type === booking.type && isOwn(one);

/** Not the other side's wish for the same hour, which waits for an answer from here. */
const isOwn = ({ scheduled_by }: Appointment) =>
  !scheduled_by || scheduled_by === (isProviderEdition ? 'provider' : 'client');

function isFor({ date, serviceID, providerID, userID }: Booking, one: Appointment): boolean {
  return (
    (one.status === 'pending' || one.status === 'accepted') &&
    Date.parse(one.time) === Date.parse(date) &&
    one.service_id === serviceID &&
    (providerID === undefined || one.Provider?.id === providerID) &&
    (userID === undefined || one.User?.id === userID)
  );
}
