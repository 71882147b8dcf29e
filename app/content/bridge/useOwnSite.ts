import { useRef } from 'react';
import { useSignOut } from '../../auth';
import type { WebViewHandle } from '../../core/platform/web/webView';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { useBackInPage } from '../../ui/web/useBackInPage';
import { type PageMessage, useOpenForPage } from './usePageMessages';

/**
 * A site that may ask who the user is, whom the app knows: the content sites or the web app. Its pages can
 * steer the app.
 */
export function useOwnSite() {
  const view = useRef<WebViewHandle>(null);
  const canGoBack = useRef(false);
  const setGoesBack = useBackInPage(view);
  /** How often the site has asked since a page has shown. */
  const asked = useRef(0);
  const leave = useLeave();
  const openForPage = useOpenForPage();
  const goBack = useGoBack();
  const { signOut, isLeaving } = useSignOut();

  const fail = (url: string) => leave('WebViewError', { url });
  return {
    view,
    /** The user signs out of the app. */
    isLeaving,
    leave,
    fail,
    /** What its pages can ask, whichever site it is. */
    obey({ name, navigateTo, params }: PageMessage) {
      if (name === 'navigate') openForPage(navigateTo, params);
      if (name === 'close') goBack();
      // Otherwise the page goes back by itself.
      if (name === 'back' && !canGoBack.current) goBack();
      if (name === 'logout') signOut();
    },
    /** Another page is on show. The back key may close the screen though there is a page to go back to. */
    follow(hasPageBefore: boolean, keyGoesBack = hasPageBefore) {
      canGoBack.current = hasPageBefore;
      setGoesBack(keyGoesBack);
    },
    /** A page has come, and not one that asks. */
    arrive() {
      asked.current = 0;
    },
    hasAsked: () => asked.current > 0,
    /** The site asks. Says whether to answer; where that has not helped, `url` counts as failed. */
    isToBeTold(url: string): boolean {
      // Signing out of the app ends the session of the site, too, so do not renew it.
      if (isLeaving) return false;
      asked.current++;
      if (asked.current > 2) fail(url);
      return asked.current <= 2;
    },
  };
}
