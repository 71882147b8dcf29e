import type { Route } from '../../core/navigation/route';

export const clientsRoutes = [
  { name: 'PendingClientRequestsPopup', as: 'popup' },
  { name: 'ClientRequests', app: 'provider' },
  { name: 'AcceptSession', app: 'provider' },
  { name: 'UserStats', app: 'provider' },
  { name: 'UserDetails', app: 'provider' },
  { name: 'EHRClients', app: 'provider' },
  { name: 'EHRAddClient', app: 'provider' },
  { name: 'EHRClientInfo', app: 'provider' },
  { name: 'SessionNotesList', app: 'provider' },
  { name: 'SessionNotesDetail', app: 'provider' },
  { name: 'SessionNoteView', app: 'provider' },
  { name: 'SessionNoteEdit', app: 'provider' },
  { name: 'DropClient', app: 'provider', as: 'sheet' },
] as const satisfies readonly Route[];
