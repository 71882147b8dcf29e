/*
 * Checks how `judge` sorts addresses and which purchase step an address counts as. A row gives the
 * verdict for a signed-in user and, only where it differs, the one before the sign-in.
 */
import { ownWebApp, sites } from '../../core/config/servers';
import { judge, purchaseStep, type Verdict, verifyAddress } from './siteAddresses';

const { programs, appContent, content, forms } = sites;

test.each<[url: string, signedIn: Verdict, before?: Verdict]>([
  [`${programs}/21-days/`, 'load', 'signIn'],
  [verifyAddress('T', `${programs}/login-help/`), 'load'],
  [`${content}/terms/`, 'load'],
  // The site's own sign-in is never shown, whatever else may be called like it.
  [`${programs}/login/?next=/x`, 'signInAgain'],
  [`${forms}/registration`, 'signInAgain'],
  [`${content}/blog/?from=login`, 'load'],
  ['https://bank.example/login', 'load'],
  [`${ownWebApp}/login?callbackUrl=%2Fplans`, 'webApp'],
  [`${ownWebApp}/plans/all`, 'load'],
  // The click has opened the app's own screen.
  [`${appContent}/water/`, 'stay'],
  [`${appContent}/me`, 'stay'],
  [`${appContent}/me/?tab=2`, 'load', 'signIn'],
  [`${forms}/mood/submitted/`, 'home'],
  [`${forms}/submitted-forms/`, 'load'],
  ['https://bank.example/submitted', 'load'],
  [`${programs}/result/?quantitative=1&entry_id=42`, 'report'],
  ['https://bank.example/?quantitative=1&entry_id=42', 'load'],
  ['tel:112', 'outside'],
  ['about:blank', 'load'],
])('%s: %s', (url, signedIn, before = signedIn) => {
  // A row with one verdict thus also checks that the session makes no difference: `/terms/` must
  // load both times, while `/21-days/` loads with a session and asks for a sign-in without.
  expect(judge(url, true)).toBe(signedIn);
  expect(judge(url, false)).toBe(before);
});

test('a page is one step of a purchase at most', () => {
  // This address holds both `plans` and `checkout`. The first match in `steps` wins, so `checkout`
  // must stay listed before `plans`.
  expect(purchaseStep('https://a.example/plans/checkout')).toBe('begin_checkout');
  expect(purchaseStep('https://a.example/preference')).toBe('conversion');
  expect(purchaseStep('https://a.example/')).toBeUndefined();
});
