/*
 * Lists the screens about a provider's clients for the navigation: the name each one is opened by,
 * the parameters it takes and how it is shown. Parameters are described by readers such as
 * `number` and `maybe`, and from them the types of the routes can be derived, since the list is
 * `as const`. Screens are named by functions, so nothing of them is loaded along with this list.
 */
import { believed, maybe, number, oneOf } from '../../core/navigation/params';
import type { Route } from '../../core/navigation/route';
import type { Bulletin } from './records';

/**
 * Shared by the detail of a session's notes and their editor, so that the same parameters can be
 * handed from one to the other.
 */
const session = {
  session_id: number,
  session_type: oneOf('video', 'chat'),
  service_id: number,
  user_id: number,
};

export const clientsRoutes = [
  {
    name: 'PendingClientRequestsPopup',
    params: { requests: maybe(believed<unknown[]>()) },
    as: 'popup',
    // The `require` stands inside the function: the module is evaluated when the screen is first
    // asked for. A plain import at the top would load it at the start, and could close a circle
    // with screens that import the routes.
    screen: () => require('./requests/PendingClientRequestsPopup').PendingClientRequestsPopup,
  },
  {
    name: 'ClientRequests',
    app: 'provider',
    screen: () => require('./requests/ClientRequests').ClientRequests,
  },
  {
    name: 'AcceptSession',
    params: { item: maybe(believed<Bulletin>()) },
    app: 'provider',
    screen: () => require('./hub/AcceptSession').AcceptSession,
  },
  {
    name: 'UserStats',
    params: { user_id: number, service_id: number },
    app: 'provider',
    screen: () => require('./hub/UserStats').UserStats,
  },
  {
    name: 'UserDetails',
    params: { user_id: number, service_id: maybe(number) },
    app: 'provider',
    screen: () => require('./hub/UserDetails').UserDetails,
  },
  {
    name: 'EHRClients',
    app: 'provider',
    // The route's name differs from the component's, here and in the next two. Whoever navigates
    // uses `EHRClients`, so renaming the component needs a change in this line only.
    screen: () => require('./registry/ClientsList').ClientsList,
  },
  {
    name: 'EHRAddClient',
    app: 'provider',
    screen: () => require('./registry/AddClient').AddClient,
  },
  {
    name: 'EHRClientInfo',
    params: { clientId: number },
    app: 'provider',
    screen: () => require('./record/ClientInfo').ClientInfo,
  },
  {
    name: 'SessionNotesList',
    params: { user_id: number, service_id: number },
    app: 'provider',
    screen: () => require('./hub/SessionNotesList').SessionNotesList,
  },
  {
    name: 'SessionNotesDetail',
    params: session,
    app: 'provider',
    screen: () => require('./notes/SessionNotesDetail').SessionNotesDetail,
  },
  {
    name: 'SessionNoteView',
    params: { entry_id: number },
    app: 'provider',
    screen: () => require('./notes/SessionNoteView').SessionNoteView,
  },
  {
    name: 'SessionNoteEdit',
    params: { ...session, entry_id: maybe(number) },
    app: 'provider',
    // All that a session needs, and `entry_id` on top, which may be left out.
    screen: () => require('./notes/SessionNoteEdit').SessionNoteEdit,
  },
  {
    name: 'DropClient',
    params: { user_id: number, service_id: number },
    app: 'provider',
    as: 'sheet',
    screen: () => require('./hub/DropClient').DropClient,
  },
] as const satisfies readonly Route[];
