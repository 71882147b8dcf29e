import { contentDomain, ownWebApp, signedInSites, sites } from '../../core/config/servers';
import { isOn, isPage, URLEquals } from '../../core/platform/web/webBridge';

/** Sites whose pages may steer the app. */
export const ownSites = [...Object.values(sites), `https://*.${contentDomain}`];

const verifyPage = `${sites.programs}/verify/`;

/** Signs the user in to the content sites, and goes on to the page. */
export const verifyAddress = (token: string, page: string) =>
  `${verifyPage}?token=${encodeURIComponent(token)}&redirect=${encodeURIComponent(page)}`;

/** The address of the sign-in holds a token that works once: nobody is ever sent back to it. */
export const isVerifyPage = (url: string) => url.startsWith(verifyPage);

/** Whether the site of this page knows its visitors. */
export const wantsSession = (url: string) =>
  signedInSites.some((site) => url.startsWith(`${site}/`)) && !isVerifyPage(url);

/** Pages of which the app has a screen of its own. The click that leads there opens that screen. */
const doubles = ['/water/', '/fit-app/fit-sleep/', '/me/'].map((path) => sites.appContent + path);

export type Verdict =
  | 'load'
  /** The view stays on its page. */
  | 'stay'
  /** It is for another app: a phone number, a payment. */
  | 'outside'
  /** The user has done what the page was for. */
  | 'home'
  /** The app shows the result of an assessment by itself. */
  | 'report'
  /** The user is first signed in to the sites. */
  | 'signIn'
  /** A site asks who the user is: its session is over. */
  | 'signInAgain'
  /** The web app asks it, which has a screen of its own. */
  | 'webApp';

/** What to do with an address that a page leads to. */
export function judge(url: string, isSignedIn: boolean): Verdict {
  if (!isPage(url)) return 'outside';
  const asksWho = () => /login|registration/.test(new URL(url).pathname);
  if (isOn([ownWebApp], url)) return asksWho() ? 'webApp' : 'load';
  if (isOn(ownSites, url)) {
    if (/submitted\/?$/.test(url)) return 'home';
    if (url.includes('quantitative=1&entry_id')) return 'report';
    if (asksWho()) return 'signInAgain';
    if (doubles.some((page) => URLEquals(page, url))) return 'stay';
  }
  return wantsSession(url) && !isSignedIn ? 'signIn' : 'load';
}

const steps = { checkout: 'begin_checkout', plans: 'add_to_cart', preference: 'conversion' };

/** The step of a purchase that a page stands for, as the analytics service calls it. */
export const purchaseStep = (url: string): string | undefined =>
  Object.entries(steps).find(([word]) => url.includes(word))?.[1];
