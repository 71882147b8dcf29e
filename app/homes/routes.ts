/*
 * Lists the screens of the homes for navigation, each with its name and a function that fetches
 * its component. Most entries carry app: 'client'; Community does not, and it alone declares
 * params.
 */
import { maybe, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/**
 * The const assertion keeps the names as literals instead of plain strings, while satisfies still
 * checks each entry against Route.
 */
export const homesRoutes = [
  {
    name: 'Community',
    params: { tag: maybe(text) },
    // The require sits inside the function, so the screen's module loads when the function is
    // first called, not with this list. An import at the top would load all homes at once.
    screen: () => require('./community/Community').Community,
  },
  {
    name: 'EmotionalWellBeing',
    app: 'client',
    screen: () => require('./editions/EmotionalWellBeing').EmotionalWellBeing,
  },
  { name: 'Women', app: 'client', screen: () => require('./editions/WomenWellness').WomenWellness },
  { name: 'PCOS', app: 'client', screen: () => require('./pcos/PCOS').PCOS },
  { name: 'Fit', app: 'client', screen: () => require('./fitness/Fitness').Fitness },
  { name: 'Physio', app: 'client', screen: () => require('./editions/Physio').Physio },
  { name: 'Yoga', app: 'client', screen: () => require('./editions/Yoga').Yoga },
  { name: 'Diabetes', app: 'client', screen: () => require('./editions/Diabetes').Diabetes },
  { name: 'OCD', app: 'client', screen: () => require('./editions/OCD').OCD },
  { name: 'LGBTQ', app: 'client', screen: () => require('./editions/LGBTQ').LGBTQ },
  {
    name: 'HyperTension',
    app: 'client',
    // The route's name has a capital T, but the module and its component do not.
    screen: () => require('./editions/Hypertension').Hypertension,
  },
  {
    name: 'SubstanceUse',
    app: 'client',
    screen: () => require('./editions/SubstanceUse').SubstanceUse,
  },
  { name: 'Coach', app: 'client', screen: () => require('./editions/Coach').Coach },
  { name: 'MindQuelmo', app: 'client', screen: () => require('./mind/MindQuelmo').MindQuelmo },
  { name: 'Finance', app: 'client', screen: () => require('./editions/Finance').Finance },
  { name: 'Couple', app: 'client', screen: () => require('./editions/Couple').Couple },
  {
    name: 'MenWellness',
    app: 'client',
    screen: () => require('./editions/MenWellness').MenWellness,
  },
  { name: 'Nutrition', app: 'client', screen: () => require('./editions/Nutrition').Nutrition },
  {
    name: 'Teleconsultation',
    app: 'client',
    screen: () => require('./teleconsultation/Teleconsultation').Teleconsultation,
  },
  {
    name: 'PaidTeleconsultation',
    app: 'client',
    // Comes from the same module as the entry above, which is evaluated only once for both.
    screen: () => require('./teleconsultation/Teleconsultation').PaidTeleconsultation,
  },
] as const satisfies readonly Route[];
