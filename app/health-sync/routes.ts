/*
 * Lists the screens of the health sync with their parameters and the way they are presented. The
 * closing "as const satisfies" checks the entries against Route and still keeps their names as
 * literal types.
 */
import { oneOf } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';
import type { HealthDataType } from './records';

/**
 * Shared by five routes. ViewPermissionStatus takes it under the name type, the others under
 * data_type, and callers have to pass the matching key.
 */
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
    // The require stands inside the function, so a screen's module is loaded when it is first
    // asked for and not together with this list.
    screen: () => require('./google-fit/Fitness').Fitness,
  },
  {
    name: 'FitTroubleShoot',
    app: 'client',
    screen: () => require('./google-fit/Troubleshoot').Troubleshoot,
  },
  {
    name: 'ManagePermissions',
    app: 'client',
    screen: () => require('./ManagePermissions').ManagePermissions,
  },
  {
    name: 'ViewPermissionStatus',
    params: { type: data_type },
    app: 'client',
    screen: () => require('./status/ViewPermissionStatus').ViewPermissionStatus,
  },
  {
    name: 'UpdateTrackerApp',
    params: { data_type },
    app: 'client',
    as: 'sheet',
    screen: () => require('./source/UpdateTrackerApp').UpdateTrackerApp,
  },
  {
    name: 'TrackerDataResync',
    params: { data_type },
    app: 'client',
    as: 'sheet',
    screen: () => require('./resync/TrackerDataResync').TrackerDataResync,
  },
  {
    name: 'HealthAccess',
    params: { data_type, health_sync_status: oneOf('syncing', 'not-syncing') },
    app: 'client',
    as: 'sheet',
    screen: () => require('./HealthAccess').HealthAccess,
  },
  {
    name: 'SyncPrompt',
    params: { data_type },
    app: 'client',
    as: 'popup',
    screen: () => require('./resync/SyncPrompt').SyncPrompt,
  },
] as const satisfies readonly Route[];
