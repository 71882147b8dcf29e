import { optional, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

export const homesRoutes = [
  { name: 'Community', params: { tag: optional(text) } },
  {
    name: 'EmotionalWellBeing',
    app: 'client',
    screen: () => require('./editions/EmotionalWellBeing').EmotionalWellBeing,
  },
  { name: 'Women', app: 'client' },
  { name: 'PCOS', app: 'client' },
  { name: 'Fit', app: 'client' },
  { name: 'Physio', app: 'client' },
  { name: 'Yoga', app: 'client' },
  { name: 'Diabetes', app: 'client' },
  { name: 'OCD', app: 'client' },
  { name: 'LGBTQ', app: 'client' },
  { name: 'HyperTension', app: 'client' },
  { name: 'SubstanceUse', app: 'client' },
  { name: 'Coach', app: 'client' },
  { name: 'MindQuelmo', app: 'client' },
  { name: 'Finance', app: 'client' },
  { name: 'Couple', app: 'client' },
  { name: 'MenWellness', app: 'client' },
  { name: 'Nutrition', app: 'client' },
  { name: 'Teleconsultation', app: 'client' },
  { name: 'PaidTeleconsultation', app: 'client' },
] as const satisfies readonly Route[];
