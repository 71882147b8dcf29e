import { ownWebApp } from '../../core/config/servers';
import { isOn } from '../../core/platform/web/webBridge';

/** The page of the web app that takes the app's session and goes on to the path. */
export const authRedirect = (path: string) =>
  `${ownWebApp}/login/auth-redirect?redirect=${encodeURIComponent(path)}`;

export const isAuthRedirect = (url: string) =>
  isOn([ownWebApp], url) && url.includes('auth-redirect');

/** Whether the web app asks here who the user is. The app knows it, so nobody ever sees these pages. */
export const isSignInPage = (url: string) =>
  isOn([ownWebApp], url) && !isAuthRedirect(url) && /login|register/.test(new URL(url).pathname);

/** The user has bought a plan, of which the app does not know yet. */
export const isPaymentSuccess = (url: string) =>
  isOn([ownWebApp], url) && new URL(url).pathname.includes('payment-success');

/** Where a sign-in page leads afterwards, within the web app. */
export function redirectPath(signInPage: string, otherwise: string): string {
  const [, wanted = ''] = /[?&]callbackUrl=([^&]*)/.exec(signInPage) ?? [];
  try {
    // A second slash would begin the name of another host.
    const fit = /^(?:https?:\/\/[^/?#]+)?[/\\]+(.*)/s.exec(decodeURIComponent(wanted));
    return fit ? `/${fit[1]}` : otherwise;
  } catch {
    return otherwise;
  }
}
