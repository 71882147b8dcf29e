/*
 * Lists the screens of the sessions area as one table of data. Each entry pairs a name with a
 * function that hands over the screen, and adds parameters, a presentation or an app where it
 * needs them. The parameter kinds come from the navigation core, and `Session` is imported for its
 * type alone, for the two entries that take a session object.
 */
import { isProviderEdition } from '../core/config/editions';
import { believed, flag, maybe, number, oneOf, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { Session } from './records';

/**
 * Has no `.or('chat')` as the type of the same name in the records has, so the two are not
 * interchangeable.
 */
const sessionType = oneOf('chat', 'video');
/** A client names the expert, an expert the client. */
const meeting = {
  serviceID: number,
  providerID: maybe(number),
  userID: maybe(number),
  ref_id: maybe(number),
};

/**
 * `as const` keeps names and options as literal types, and `satisfies` checks the entries against
 * `Route` without widening them. An entry that doesn't fit fails to compile, while exact types can
 * still be derived from the table.
 */
export const sessionsRoutes = [
  {
    name: 'JoinSession',
    params: { uuid: text },
    as: 'modal',
    // The `require` sits inside the function, so the screen's module is evaluated on the first
    // call and not when this table is imported. A top-level import would load the screen together
    // with the table.
    screen: () => require('./join/JoinSession').JoinSession,
  },
  {
    name: 'InAppSession',
    acts: true,
    params: { uuid: text, uid: number, accessToken: text, audioEnabled: flag, videoEnabled: flag },
    screen: () => require('./call/InAppSession').InAppSession,
  },
  {
    name: 'Appointments',
    screen: () => require('./appointments/Appointments').Appointments,
  },
  {
    name: 'AppointmentView',
    params: { appointmentID: number },
    screen: () => require('./appointments/AppointmentView').AppointmentView,
  },
  {
    name: 'PastAppointments',
    screen: () => require('./appointments/PastAppointments').PastAppointments,
  },
  {
    name: 'Sessions',
    params: {
      tab: maybe(oneOf('Upcoming', 'Pending', 'Done', 'Invalid', 'All')),
      user_id: maybe(number),
      service_id: maybe(number),
    },
    screen: () => require('./list/Sessions').Sessions,
  },
  {
    name: 'ScheduleAppointment',
    params: meeting,
    screen: () => require('./booking/ScheduleAppointment').ScheduleAppointment,
  },
  {
    name: 'ConfirmAppointment',
    // The zone in which the time was chosen.
    params: { ...meeting, date: text, type: sessionType, zone: maybe(text) },
    // Spreads the same `meeting` fields as ScheduleAppointment, so what was given there can be
    // passed on here, with the chosen date and type added.
    screen: () => require('./booking/ConfirmAppointment').ConfirmAppointment,
  },
  {
    name: 'SessionView',
    params: [{ session: believed<Session>() }, { session_id: number, type: sessionType }],
    as: 'modal',
    // The edition decides which of two modules is loaded; both export `SessionView`. A caller
    // passes either a session it already holds or an id, and the id needs the type beside it.
    screen: () =>
      isProviderEdition
        ? require('./session/provider/SessionView').SessionView
        : require('./session/client/SessionView').SessionView,
  },
  {
    name: 'AddSession',
    params: { user_id: number, service_id: number },
    app: 'provider',
    screen: () => require('./entry/AddSession').AddSession,
  },
  {
    name: 'NewSession',
    params: { service_id: number, user_id: number },
    app: 'provider',
    as: 'popup',
    screen: () => require('./start/NewSession').NewSession,
  },
  {
    name: 'NewChatSession',
    acts: true,
    params: { service_id: number, user_id: number },
    app: 'provider',
    as: 'popup',
    screen: () => require('./start/NewChatSession').NewChatSession,
  },
  {
    name: 'ProviderFeedback',
    params: { id: number, image: text, name: text, service_id: number, toswitch: maybe(flag) },
    app: 'client',
    as: 'modal',
    // `id` is the expert's, not a session's. The link in the client's rating view passes an empty
    // `image` when there is no picture, since that parameter is not a `maybe`.
    screen: () => require('./rating/ProviderFeedback').ProviderFeedback,
  },
  {
    name: 'SessionRenewal',
    params: { providerName: maybe(text) },
    app: 'client',
    as: 'sheet',
    screen: () => require('./popups/Renewal').SessionRenewal,
  },
  {
    name: 'SessionRequestRenewal',
    params: { form_link: text, providerName: maybe(text), pending_request: maybe(flag) },
    app: 'client',
    as: 'sheet',
    screen: () => require('./popups/Renewal').SessionRequestRenewal,
  },
  {
    name: 'SessionStats',
    params: { service_id: maybe(number) },
    app: 'client',
    screen: () => require('./stats/SessionStats').SessionStats,
  },
  {
    name: 'PopupView',
    params: { pendingSessions: number },
    app: 'client',
    as: 'popup',
    screen: () => require('./popups/Popup').Popup,
  },
  {
    name: 'RateSessionPopUp',
    params: { session: believed<Pick<Session, 'id' | 'type'>>() },
    app: 'client',
    as: 'popup',
    // `Pick` asks for the id and type only, so a caller need not hold the whole session.
    screen: () => require('./popups/RateSessionPopUp').RateSessionPopUp,
  },
] as const satisfies readonly Route[];
