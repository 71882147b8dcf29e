export {
  addDayOff,
  appointmentKeys,
  createTimeslots,
  deleteDayoff,
  deleteSlot,
  fetchDaysOff,
  fetchSystemMessageAppointment,
  fetchTimeslots,
} from './appointmentApi';
export { followAppointment, whileOpen } from './appointmentNews';
export { setupCallUI } from './callUi';
export { stopChatSession } from './chatSessionApi';
export {
  type AppointmentSession,
  type AvailabilitySlot,
  type ChatAppointment,
  chatAppointment,
  type DayOffEntry,
  type SessionRow,
  sessionRow,
} from './records';
export { getSessionById, sendProviderFeedback } from './sessionApi';

/** Its code is read with the first chat that shows an appointment: a start comes by here, too. */
export const useAppointmentChange: typeof import('./useAppointmentChange').useAppointmentChange = (
  id,
) => require('./useAppointmentChange').useAppointmentChange(id);
