import { type RefObject, useRef } from 'react';
import { ownWebApp } from '../../core/config/servers';
import type { WebViewHandle } from '../../core/platform/web/webView';
import { store } from '../../core/store';
import { renewToken } from './api';
import { authRedirect } from './webAppPages';

/** What a page of the web app posts when it is ready for the session. */
export const READY = 'auth-ready';

/** Tells of it, and no more: a script reaches more pages than the session may. */
export const tellReady = `
addEventListener('auth-ready', () => window.ReactNativeWebView.postMessage('${READY}'));`;

/** Signs the user in to the web app with the session of this app. */
export function useHandOver(view: RefObject<WebViewHandle | null>) {
  /** The page that the sign-in leads to. */
  const wanted = useRef('');
  const isDone = useRef(false);

  async function handOver() {
    isDone.current = true;
    // With one that has expired the web app would only ask again.
    await renewToken();
    const { token } = store.getState();
    if (!token) return;
    const detail = JSON.stringify({ token, redirect: ownWebApp + wanted.current });
    view.current?.run(
      ownWebApp,
      `document.dispatchEvent(new CustomEvent('load-params', { detail: ${detail} }))`,
    );
  }

  return {
    handOver,
    /** Where the view goes for a sign-in that leads to this page. */
    begin(page: string) {
      wanted.current = page;
      isDone.current = false;
      return { uri: authRedirect(page) };
    },
    /** Phones may put the script in too late to hear that the page is ready. */
    remind() {
      setTimeout(() => {
        if (!isDone.current) void handOver();
      }, 1000);
    },
  };
}
