import { arrive } from '../../core/http/arrive';
import { type Booking, createAppointment, fetchAppointments } from '../appointmentApi';
import type { Appointment } from '../records';

/** Books an appointment once: another try after a lost answer would take a second hour. */
export const book = (booking: Booking) =>
  arrive(
    () => createAppointment(booking),
    async () => (await fetchAppointments()).some((one) => isFor(booking, one)),
  );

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
