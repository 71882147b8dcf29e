export {
  acceptAppointment,
  appointmentKey,
  appointmentKeys,
  cancelAppointment,
  fetchSystemMessageAppointment,
  rejectAppointment,
} from './appointmentApi';
export { setupCallUI } from './callUi';
export type { AppointmentSession, ChatAppointment } from './records';
