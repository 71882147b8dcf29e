import { callback, number, oneOf, optional, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

const day = { dateISO: text, lastUpdatedDateISO: optional(text) };

export const trackersRoutes = [
  {
    name: 'WaterTracker',
    app: 'client',
    screen: () => require('./water/WaterTracker').WaterTracker,
  },
  { name: 'WeightTracker', app: 'client' },
  { name: 'SetNewTarget', params: day, app: 'client' },
  { name: 'SleepTracker', app: 'client' },
  { name: 'SetupSleepTracker', params: { dateISO: text }, app: 'client' },
  { name: 'DiabetesTracker', app: 'client' },
  { name: 'AddNewReadings', params: day, app: 'client' },
  { name: 'BloodPressure', app: 'client' },
  { name: 'AddNewRecord', params: { dateISO: text }, app: 'client' },
  {
    name: 'ReminderScreen',
    params: {
      trackerName: oneOf('water', 'bloodPressure', 'diabetes', 'sleep', 'weight'),
      trackerId: number,
      target: optional(number),
    },
    app: 'client',
    screen: () => require('./reminder/ReminderScreen').ReminderScreen,
  },
  { name: 'PeriodsTracker', app: 'client' },
  { name: 'PregnancyTracker', app: 'client' },
  {
    name: 'Celebration',
    params: { subtitle: text, onContinue: optional(callback) },
    app: 'client',
    screen: () => require('./Celebration').Celebration,
  },
] as const satisfies readonly Route[];
