import type { Route } from '../core/navigation/route';

export const sessionsRoutes = [
  { name: 'JoinSession', as: 'modal' },
  { name: 'InAppSession' },
  { name: 'Appointments' },
  { name: 'AppointmentView' },
  { name: 'PastAppointments' },
  { name: 'Sessions' },
  { name: 'ScheduleAppointment' },
  { name: 'ConfirmAppointment' },
  { name: 'SessionView', as: 'modal' },
  { name: 'AddSession', app: 'provider' },
  { name: 'NewSession', app: 'provider', as: 'popup' },
  { name: 'NewChatSession', app: 'provider', as: 'popup' },
  { name: 'ProviderFeedback', app: 'client', as: 'modal' },
  { name: 'SessionRenewal', app: 'client', as: 'sheet' },
  { name: 'SessionRequestRenewal', app: 'client', as: 'sheet' },
  { name: 'SessionStats', app: 'client' },
  { name: 'PopupView', app: 'client', as: 'popup' },
  { name: 'RateSessionPopUp', app: 'client', as: 'popup' },
] as const satisfies readonly Route[];
