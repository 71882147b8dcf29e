import { oneOf } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { HealthDataType } from './records';

const data_type = oneOf<HealthDataType>(
  'steps',
  'heart_rate',
  'distance',
  'total_calories',
  'active_calories',
  'sleep',
);

export const healthSyncRoutes = [
  {
    name: 'FitnessData',
    app: 'client',
    screen: () => require('./google-fit/Fitness').Fitness,
  },
  {
    name: 'FitTroubleShoot',
    app: 'client',
    screen: () => require('./google-fit/Troubleshoot').Troubleshoot,
  },
  { name: 'ManagePermissions', app: 'client' },
  { name: 'ViewPermissionStatus', params: { type: data_type }, app: 'client' },
  { name: 'UpdateTrackerApp', params: { data_type }, app: 'client', as: 'sheet' },
  { name: 'TrackerDataResync', params: { data_type }, app: 'client', as: 'sheet' },
  {
    name: 'HealthAccess',
    params: { data_type, health_sync_status: oneOf('syncing', 'not-syncing') },
    app: 'client',
    as: 'sheet',
  },
  { name: 'SyncPrompt', params: { data_type }, app: 'client', as: 'popup' },
] as const satisfies readonly Route[];
