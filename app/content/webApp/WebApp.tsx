import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ownWebApp } from '../../core/config/servers';
import { MINUTE } from '../../core/dates/dates';
import { backFromWebApp } from '../../core/links/magicLink';
import { useParams } from '../../core/navigation/useParams';
import { cookies } from '../../core/platform/web/cookies';
import { URLEquals } from '../../core/platform/web/webBridge';
import type { WebTarget } from '../../core/platform/web/webView';
import { store, typedUseSelector } from '../../core/store';
import { Screen } from '../../ui/Screen';
import { useFollowLink } from '../../ui/web/useFollowLink';
import { WebPage } from '../../ui/web/WebPage';
import { webAppClicks } from '../bridge/clicks';
import { useOwnSite } from '../bridge/useOwnSite';
import { usePageMessages } from '../bridge/usePageMessages';
import { READY, tellReady, useHandOver } from './useHandOver';
import { isAuthRedirect, isPaymentSuccess, isSignInPage, redirectPath } from './webAppPages';

/** Either says that the web app knows the user. */
const SESSION_COOKIES = ['__Secure-next-auth.session-token', 'next-auth.session-token'];

const script = webAppClicks + tellReady;

/** The web app of clients, or that of experts, with the app's session. */
export function WebApp() {
  const { path } = useParams<'WebApp'>();
  const isSignedIn = typedUseSelector(({ token }) => Boolean(token));
  // Another path for the open screen is a new opening.
  return isSignedIn ? <Page key={path} path={path.replace(/^[/\\]*/, '/')} /> : null;
}

function Page({ path }: { path: string }) {
  const site = useOwnSite();
  const { leave, isLeaving } = site;
  const [target, setTarget] = useState<WebTarget>({ uri: ownWebApp + path });
  const session = useHandOver(site.view);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [entry, setEntry] = useState<string>();
  const isLoading = useRef(true);
  const [isPaid, setPaid] = useState(false);
  const followLink = useFollowLink();

  const fail = () => site.fail(ownWebApp + path);

  function signIn(page: string) {
    if (!site.isToBeTold(ownWebApp + path)) return;
    // The page that signs the user in does not tell when it cannot.
    clearTimeout(patience.current);
    patience.current = setTimeout(fail, MINUTE);
    setEntry(undefined);
    setTarget(session.begin(page));
  }

  const checkSession = useEffectEvent((held: Record<string, string>) => {
    const isKnown = SESSION_COOKIES.some((name) => held[name]);
    if (!isKnown && !site.hasAsked()) signIn(path);
  });
  useEffect(() => {
    // If they cannot be read, the page will ask by itself.
    cookies.read(ownWebApp).then(checkSession, () => {});
  }, []);

  useEffect(() => {
    if (!isPaid) return;
    // A page that the web app changes by itself does not tell when it is there. One that loads does, and
    // may have to settle the payment first.
    const timer = setTimeout(() => {
      if (!isLoading.current) leave('PaymentSuccess');
    }, 3000);
    return () => clearTimeout(timer);
  }, [isPaid, leave]);

  useEffect(
    () => () => {
      if (store.getState().token) backFromWebApp.tell();
    },
    [],
  );

  function arrive(url: string) {
    if (isAuthRedirect(url)) {
      session.remind();
    } else if (url.startsWith('http') && !isSignInPage(url)) {
      site.arrive();
      setEntry(entry ?? url);
      if (isPaymentSuccess(url)) leave('PaymentSuccess');
    }
  }

  const hear = usePageMessages(site.obey);

  function mayLoad(url: string): boolean {
    if (!isSignInPage(url)) return followLink(url);
    signIn(redirectPath(url, path));
    return false;
  }

  function follow(url: string, goesBack: boolean) {
    // Without a load nobody has been asked.
    if (isSignInPage(url)) signIn(redirectPath(url, path));
    else if (url.startsWith('http') && !isAuthRedirect(url)) clearTimeout(patience.current);
    // Beneath the first page lies the sign-in, which would only lead forward again.
    site.follow(goesBack && entry !== undefined && !URLEquals(url, entry));
    setPaid(isPaymentSuccess(url));
  }

  return (
    <Screen>
      <WebPage
        ref={site.view}
        target={target}
        isWaiting={!entry || isLeaving}
        own={[ownWebApp]}
        script={script}
        onMessage={(text) => (text === READY ? void session.handOver() : hear(text))}
        mayLoad={mayLoad}
        onPage={follow}
        onProgress={(part, url) => {
          isLoading.current = part < 1;
          if (part === 1) arrive(url);
        }}
        onError={fail}
        // What would stay is the page that signs the user in.
        onDeadLink={entry ? undefined : fail}
      />
    </Screen>
  );
}
