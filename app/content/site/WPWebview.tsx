/*
 * Shows a content site in a web view and decides where each address that a page leads to ends up:
 * in the view, on a screen of the app, or behind a sign-in. `session` holds what the view loads
 * and whether the user is signed in, while `site` holds the view itself and takes the messages not
 * dealt with here. `mayLoad` answers for an address, with side effects such as opening a screen,
 * and `arrive` takes over at full progress, when the session learns which page is there.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo, useRef } from 'react';
import { appIds, isProviderEdition, wpHome } from '../../core/config/editions';
import { logEvent } from '../../core/diagnostics/logEvent';
import { parseSearchParams } from '../../core/links/parseUrl';
import { fromOutside } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { URLEquals } from '../../core/platform/web/webBridge';
import { typedUseSelector } from '../../core/store';
import { Screen } from '../../ui/Screen';
import { useFollowLink } from '../../ui/web/useFollowLink';
import { WebPage } from '../../ui/web/WebPage';
import { type SupportLine, siteClicks } from '../bridge/clicks';
import { useAppNavigate } from '../bridge/useAppNavigate';
import { useOwnSite } from '../bridge/useOwnSite';
import { usePageMessages } from '../bridge/usePageMessages';
import { redirectPath } from '../webApp/webAppPages';
import { isVerifyPage, judge, ownSites, purchaseStep } from './siteAddresses';
import { languageScript } from './siteLanguage';
import { useSiteSession } from './useSiteSession';

const supportLines: Record<SupportLine, string> = {
  diabetes: 'org.zevanor.app',
  yoga: 'org.zevanor.yoga',
  physio: 'org.zevanor.physioquelmo',
  fit: 'org.zevanor.quelmo.fit',
  quelmo: 'org.zevanor.quelmo.app',
  her: 'org.zevanor.her',
  quit: 'org.zevanor.quit',
};
/**
 * An edition without an entry in `appIds` gets undefined as its code, where a plain lookup would
 * throw while the module loads.
 */
const supportCodes = Object.fromEntries(
  Object.entries(supportLines).map(([line, edition]) => [line, appIds[edition]?.bitrix]),
);
const clicks = siteClicks(isProviderEdition, supportCodes);

/**
 * The makers' content sites, with the user signed in to them and pages that steer the app. Editions
 * without a home of their own have their page of these sites in its place.
 */
export function WPWebview() {
  const { url } = useParams<'WebView'>();
  // Another address for the open screen is a new opening.
  return <Site key={url} start={url || wpHome} />;
}

function Site({ start }: { start: string }) {
  const navigation = useNavigation();
  const isHome = useRoute().name === 'Home';
  const site = useOwnSite();
  const session = useSiteSession(start);
  const appNavigate = useAppNavigate();
  const followLink = useFollowLink();
  const language = typedUseSelector((state) => state.language.prefix);
  const script = useMemo(() => languageScript(language) + clicks, [language]);

  // On Home the view itself goes back to its first page, signing in before if needed. Elsewhere
  // `pop` returns to a Home already in the stack and does not put a second one on top.
  const goHome = () =>
    isHome ? session.open(wpHome) : navigation.navigate('Home', undefined, { pop: true });

  const onMessage = usePageMessages((message) => {
    const { name, event } = message;
    if (name === 'navigate' && message.navigateTo === 'Home') return goHome();
    if (name === 'app_navigate') return void appNavigate(message);
    // A close is logged and still goes on to `site.obey`; only the two cases above end here.
    if (name === 'close' && event) logEvent(event);
    site.obey(message);
  });

  function mayLoad(url: string): boolean {
    // Covered by another screen, a page leads the user nowhere.
    const isOnShow = navigation.isFocused();
    // Has to come before `judge`, which says 'load' to any verify address. Until a sign-in has
    // fetched a token, every such address is refused.
    if (session.isSignInOfOthers(url)) return false;
    switch (judge(url, session.isSignedIn())) {
      case 'load':
        return true;
      case 'stay':
        // With no page there yet, refusing would leave the view empty, so a first page loads even
        // if the app has a screen for it.
        return !session.hasPage();
      case 'signIn':
        void session.signIn(url);
        return false;
      case 'signInAgain':
        if (site.isToBeTold(start)) session.signInAgain();
        return false;
      case 'webApp':
        // `/login?callbackUrl=%2Fplans` opens the web app's screen at `/plans`, and a login
        // without a callback at `/`.
        if (isOnShow) navigation.navigate('WebApp', { path: redirectPath(url, '/') });
        return false;
      case 'outside':
        return followLink(url);
      case 'home':
        if (isOnShow) goHome();
        return true;
      case 'report':
        // Loads as an ordinary page when the screen is covered, or when the address yields no
        // report.
        return !isOnShow || !openReport(url);
    }
  }

  function openReport(url: string): boolean {
    const report = fromOutside('AssessmentEntryReport', parseSearchParams(new URL(url).search));
    if (!report) return false;
    const { name, params } = report;
    // Home stays beneath the report; any other screen gives way to it, so going back skips the web
    // page.
    navigation.dispatch((isHome ? StackActions.push : StackActions.replace)(name, params));
    return true;
  }

  const lastStep = useRef('');
  function arrive(url: string) {
    // Keeps the one-time address out of the session's last page, to which `signInAgain` returns.
    if (isVerifyPage(url) || !url.startsWith('http')) return;
    site.arrive();
    session.arrive(url);
    // Some phones tell twice that a page is there.
    if (url === lastStep.current) return;
    // Only the latest address is held: a page reached again by way of another one logs its step
    // again.
    lastStep.current = url;
    const step = purchaseStep(url);
    if (step) logEvent(step);
  }

  return (
    <Screen>
      <WebPage
        ref={site.view}
        target={session.target}
        isWaiting={session.isSigningIn || site.isLeaving}
        own={ownSites}
        script={script}
        // An iPhone has no back key, and nothing lies beneath that a swipe could lead to.
        swipesBack={!navigation.canGoBack()}
        onMessage={onMessage}
        mayLoad={mayLoad}
        onPage={(url, goesBack) => site.follow(goesBack, goesBack && !URLEquals(url, start))}
        onProgress={(part, url) => part === 1 && arrive(url)}
        // The address of the sign-in must not be kept.
        onError={(url) => site.fail(isVerifyPage(url) ? start : url)}
      />
    </Screen>
  );
}
