/*
 * Lists the tracker screens with the name each is navigated to by and the parameters it takes. A
 * route's `params` describe how each value is read, and `maybe` marks those that can be left out.
 * The names are what callers use and often differ from the component opened, so renaming one
 * breaks every `navigate` to it.
 */
import { callback, day, maybe, number, oneOf, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/**
 * Shared by the two entry screens that may also be told when the last entry was made.
 */
const entry = { dateISO: day, lastUpdatedDateISO: maybe(text) };

/**
 * `as const` keeps the names as literal types, while `satisfies` still checks each entry against
 * `Route`.
 */
export const trackersRoutes = [
  {
    name: 'WaterTracker',
    app: 'client',
    // The `require` stands inside a function, so the screen's module is loaded only when the
    // screen is asked for.
    screen: () => require('./water/WaterTracker').WaterTracker,
  },
  {
    name: 'WeightTracker',
    app: 'client',
    screen: () => require('./weight/WeightTracker').WeightTracker,
  },
  {
    name: 'SetNewTarget',
    params: entry,
    app: 'client',
    screen: () => require('./weight/SetNewWeightTarget').SetNewWeightTarget,
  },
  {
    name: 'SleepTracker',
    app: 'client',
    screen: () => require('./sleep/SleepTracker').SleepTracker,
  },
  {
    name: 'SetupSleepTracker',
    params: { dateISO: day },
    app: 'client',
    screen: () => require('./sleep/SetupSleepGoal').SetupSleepGoal,
  },
  {
    name: 'DiabetesTracker',
    app: 'client',
    screen: () => require('./glucose/DiabetesTracker').DiabetesTracker,
  },
  {
    name: 'AddNewReadings',
    params: entry,
    app: 'client',
    screen: () => require('./glucose/AddDiabetesReadings').AddDiabetesReadings,
  },
  {
    name: 'BloodPressure',
    app: 'client',
    screen: () => require('./bloodPressure/BloodPressureTracker').BloodPressureTracker,
  },
  {
    name: 'AddNewRecord',
    params: { dateISO: day },
    app: 'client',
    screen: () => require('./bloodPressure/BloodPressureAddRecord').BloodPressureAddRecord,
  },
  {
    name: 'ReminderScreen',
    params: {
      trackerName: oneOf('water', 'bloodPressure', 'diabetes', 'sleep', 'weight'),
      trackerId: number,
      target: maybe(number),
    },
    app: 'client',
    // A name missing from the `oneOf` above is not accepted here, even if `TrackerName` knows it.
    screen: () => require('./reminder/ReminderScreen').ReminderScreen,
  },
  {
    name: 'PeriodsTracker',
    app: 'client',
    screen: () => require('./period/PeriodsTracker').PeriodsTracker,
  },
  {
    name: 'PregnancyTracker',
    app: 'client',
    screen: () => require('./pregnancy/PregnancyTrackerNew').PregnancyTrackerNew,
  },
  {
    name: 'Celebration',
    params: { subtitle: text, onContinue: maybe(callback) },
    app: 'client',
    screen: () => require('./Celebration').Celebration,
  },
] as const satisfies readonly Route[];
