import { type Booking, createAppointment, fetchAppointments } from '../appointmentApi';
import type { Appointment } from '../records';

/**
 * Books an appointment once. On a bad connection the request may arrive and its answer get lost; what
 * stands in the list of appointments is booked, and another try would take a second hour.
 */
export async function book(booking: Booking): Promise<void> {
  try {
    await createAppointment(booking);
  } catch (error) {
    const mine = await fetchAppointments().catch((): Appointment[] => []);
    if (!mine.some((one) => isFor(booking, one))) throw error;
  }
}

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
