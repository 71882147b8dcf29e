export {
  acceptAppointment,
  appointmentKey,
  appointmentKeys,
  cancelAppointment,
  fetchSystemMessageAppointment,
  rejectAppointment,
} from './appointmentApi';
export { setupCallUI } from './callUi';
export { stopChatSession } from './chatSession';
export type { AppointmentSession, ChatAppointment } from './records';
