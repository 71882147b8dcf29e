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
export type {
  AppointmentSession,
  AvailabilitySlot,
  ChatAppointment,
  DayOffEntry,
  SessionRow,
} from './records';
export { getSessionById, sendProviderFeedback } from './sessionApi';
export { useAppointmentChange } from './useAppointmentChange';
export { useComment } from './useComment';
