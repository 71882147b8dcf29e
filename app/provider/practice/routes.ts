/*
 * Lists the expert's practice screens as route entries for the provider app. Each `screen` is a
 * function around `require`, so calling it is what loads the module, not importing this list. `as
 * const` keeps names and options as literal types, and `satisfies` checks them against Route
 * without widening them.
 */
import { maybe, oneOf } from '../../core/navigation/params';
import type { Route } from '../../core/navigation/route';

/**
 * Metro resolves `require` while bundling, so the paths must stay plain string literals; one put
 * together at run time would not be found.
 */
export const practiceRoutes = [
  { name: 'Profile', app: 'provider', screen: () => require('./account/Profile').Profile },
  {
    name: 'Availability',
    params: { key: maybe(oneOf('timeslots', 'daysoff', 'googlecalendar')) },
    app: 'provider',
    screen: () => require('./availability/Availability').Availability,
  },
  {
    name: 'Calendar',
    app: 'provider',
    screen: () => require('./availability/calendar/Calendar').Calendar,
  },
  {
    name: 'AddTimeslot',
    app: 'provider',
    as: 'sheet',
    screen: () => require('./availability/AddTimeSlot').AddTimeSlot,
  },
  {
    name: 'ViewProfile',
    app: 'provider',
    screen: () => require('./profile/ViewProfile').ViewProfile,
  },
  {
    name: 'AddDayOff',
    app: 'provider',
    as: 'sheet',
    screen: () => require('./availability/AddDayOff').AddDayOff,
  },
  { name: 'Billing', app: 'provider', screen: () => require('./money/Billing').Billing },
  { name: 'Earnings', app: 'provider', screen: () => require('./money/Earnings').Earnings },
  { name: 'Intro', app: 'provider', screen: () => require('./account/IntroVideo').IntroVideo },
  { name: 'Grow', app: 'provider', screen: () => require('./grow/Grow').Grow },
  { name: 'Premium', app: 'provider', screen: () => require('./premium/Premium').Premium },
] as const satisfies readonly Route[];
