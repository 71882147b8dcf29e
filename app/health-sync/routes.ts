import type { Route } from '../core/navigation/route';

export const healthSyncRoutes = [
  { name: 'FitnessData', app: 'client' },
  { name: 'FitTroubleShoot', app: 'client' },
  { name: 'ManagePermissions', app: 'client' },
  { name: 'ViewPermissionStatus', app: 'client' },
  { name: 'UpdateTrackerApp', app: 'client', as: 'sheet' },
  { name: 'TrackerDataResync', app: 'client', as: 'sheet' },
  { name: 'HealthAccess', app: 'client', as: 'sheet' },
  { name: 'SyncPrompt', app: 'client', as: 'popup' },
] as const satisfies readonly Route[];
