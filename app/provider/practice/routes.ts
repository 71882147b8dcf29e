import { oneOf, optional } from '../../core/navigation/params';
import type { Route } from '../../core/navigation/route';

export const practiceRoutes = [
  { name: 'Profile', app: 'provider' },
  {
    name: 'Availability',
    params: { key: optional(oneOf('timeslots', 'daysoff', 'googlecalendar')) },
    app: 'provider',
  },
  { name: 'Calendar', app: 'provider' },
  { name: 'AddTimeslot', app: 'provider', as: 'sheet' },
  { name: 'ViewProfile', app: 'provider' },
  { name: 'AddDayOff', app: 'provider', as: 'sheet' },
  { name: 'Billing', app: 'provider' },
  { name: 'Earnings', app: 'provider' },
  { name: 'Intro', app: 'provider' },
  { name: 'Grow', app: 'provider' },
  { name: 'Premium', app: 'provider' },
] as const satisfies readonly Route[];
