/*
 * Gathers the routes of the features into one table and cuts from it the list for an edition.
 * `routesOf` keeps what fits the client or the provider app, puts the edition's home in front and
 * `notFound` at the end. The same table gives the types by which navigation calls are checked, so
 * a route added to a feature's list reaches both.
 */
import { accountRoutes } from '../../account/routes';
import { authRoutes, type signedOutRoutes } from '../../auth/routes';
import { challengesRoutes } from '../../challenges/routes';
import { chatRoutes } from '../../chat/routes';
import { contentRoutes } from '../../content/routes';
import { dietRoutes } from '../../diet/routes';
import { expertsRoutes } from '../../experts/routes';
import { healthSyncRoutes } from '../../health-sync/routes';
import { homesRoutes } from '../../homes/routes';
import { pathwaysRoutes } from '../../pathways/routes';
import { clientsRoutes } from '../../provider/clients/routes';
import { practiceRoutes } from '../../provider/practice/routes';
import { prescriptionsRoutes } from '../../provider/prescriptions/routes';
import { sessionsRoutes } from '../../sessions/routes';
import { trackersRoutes } from '../../trackers/routes';
import { isProviderApp } from '../config/editions';
import { maybe, number, type ParamsOf, text } from '../navigation/params';
import type { Route } from '../navigation/route';

/**
 * `as const` keeps names and params as literal types, which `AnyRoute` needs, while `satisfies`
 * checks the shape without widening it. Each `require` sits in a function, so that a screen's
 * module loads only when it is asked for.
 */
const shellRoutes = [
  { name: 'Language', as: 'sheet', screen: () => require('../i18n/LanguageSelect').LanguageSelect },
  { name: 'ComingSoon', screen: () => require('../../ui/ComingSoon').ComingSoon },
  {
    name: 'AssessmentEntryReport',
    params: { entry_id: number },
    app: 'provider',
    as: 'sheet',
    screen: () => require('../../ui/NotFoundPopup').NotFoundPopup,
  },
] as const satisfies readonly Route[];

/**
 * Stands apart from `features`, since it goes last in the list and also replaces a home that is
 * not found.
 */
const notFound = {
  name: 'NotFound',
  params: { message: maybe(text) },
  screen: () => require('../../ui/NotFound').NotFound,
} as const satisfies Route;

const features = [
  ...shellRoutes,
  ...homesRoutes,
  ...chatRoutes,
  ...sessionsRoutes,
  ...expertsRoutes,
  ...clientsRoutes,
  ...practiceRoutes,
  ...prescriptionsRoutes,
  ...pathwaysRoutes,
  ...trackersRoutes,
  ...dietRoutes,
  ...healthSyncRoutes,
  ...challengesRoutes,
  ...contentRoutes,
  ...accountRoutes,
  ...authRoutes,
] as const satisfies readonly Route[];

/** The home of each edition, opened under the name "Home". */
export const homes: Record<string, (typeof features)[number]['name']> = {
  'org.zevanor.therapy': 'EmotionalWellBeing',
  'org.zevanor.quelmo.fit': 'Fit',
  'org.zevanor.app': 'Diabetes',
  'org.zevanor.lgbtq': 'LGBTQ',
  'org.zevanor.ocd': 'OCD',
  'org.zevanor.her': 'Women',
  'org.zevanor.yoga': 'Yoga',
  'org.zevanor.pcos': 'PCOS',
  'org.zevanor.physioquelmo': 'Physio',
  'org.zevanor.mindquelmo': 'MindQuelmo',
  'org.zevanor.couple': 'Couple',
  'org.zevanor.coach': 'Coach',
};
/** Homes that no other edition can open. */
export const ownHomes: Record<string, Route['screen']> = {
  'org.zevanor.quelmo.app': () => require('../../homes/flagship/Home').Home,
  'org.zevanor.partner.app': () => require('../../provider/practice/home/Home').Home,
};

function homeScreen(edition: string, routes: readonly Route[]): Route['screen'] {
  // For 'org.zevanor.yoga' there is no own home, so the name 'Yoga' is looked up; an id in neither
  // table looks for 'WebView'.
  const own = ownHomes[edition];
  if (own) return own;
  // An edition without a native home shows its page of the content site.
  const name = homes[edition] ?? 'WebView';
  // `routes` is already cut to the edition's app, so a home that belongs to the other app is not
  // found here.
  return (routes.find((route) => route.name === name) ?? notFound).screen;
}

/** The routes of an edition. The first one is where a name that it does not have leads at start. */
export function routesOf(edition: string): Route[] {
  const app = isProviderApp(edition) ? 'provider' : 'client';
  // A route without `app` counts for both. In a client edition `AssessmentEntryReport`, marked
  // 'provider', drops out, while `Language` compares 'client' with itself and stays.
  const routes = (features as readonly Route[]).filter((route) => (route.app ?? app) === app);
  return [{ name: 'Home', screen: homeScreen(edition, routes) }, ...routes, notFound];
}

type AnyRoute =
  { name: 'Home' } | typeof notFound | (typeof features)[number] | (typeof signedOutRoutes)[number];
/**
 * Turns the union into one record from route name to params, the form in which React Navigation
 * takes them.
 */
type RouteParams = { [One in AnyRoute as One['name']]: ParamsOf<One> };

declare global {
  namespace ReactNavigation {
    /** What each route takes, so that a call with a wrong name or wrong params does not compile. */
    interface RootParamList extends RouteParams {}
  }
}
