import type { Route } from '../core/navigation/route';

export const trackersRoutes = [
  { name: 'WaterTracker', app: 'client' },
  { name: 'WeightTracker', app: 'client' },
  { name: 'SetNewTarget', app: 'client' },
  { name: 'SleepTracker', app: 'client' },
  { name: 'SetupSleepTracker', app: 'client' },
  { name: 'DiabetesTracker', app: 'client' },
  { name: 'AddNewReadings', app: 'client' },
  { name: 'BloodPressure', app: 'client' },
  { name: 'AddNewRecord', app: 'client' },
  { name: 'ReminderScreen', app: 'client' },
  { name: 'PeriodsTracker', app: 'client' },
  { name: 'PregnancyTracker', app: 'client' },
  { name: 'Celebration', app: 'client' },
] as const satisfies readonly Route[];
