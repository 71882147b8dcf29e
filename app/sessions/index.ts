export { appointmentKeys, fetchSystemMessageAppointment } from './appointmentApi';
export { followAppointment, whilePending } from './appointmentNews';
export { setupCallUI } from './callUi';
export { stopChatSession } from './chatSession';
export type { AppointmentSession, ChatAppointment } from './records';
export { useAppointmentChange } from './useAppointmentChange';
