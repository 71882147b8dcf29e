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
export { useAppointmentChange } from './useAppointmentChange';
