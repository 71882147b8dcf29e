import { signOnReturn } from '../../core/config/servers';
import { alert } from '../../core/platform/alert';
import { links } from '../../core/platform/links';
import { authBrowser } from '../../core/platform/web/authBrowser';
import { write_secret } from '../../core/session/tokens';
import { generateCodeChallenge, generateCodeVerifier } from './pkce';

export const SSOErrorCodes = ['UserCancelled', 'SafeBrowserUnavailable'] as const;

export class SSOError extends Error {
  code: (typeof SSOErrorCodes)[number];
  constructor(message: string, code: SSOError['code']) {
    super(message);
    this.code = code;
  }
}

/** What the user reads when the sign-on ended without the code that signs in. */
export const NO_CODE = "Failed: didn't receive auth code.";

/** The secret that proves that the code comes back to the phone that asked for it. */
export const VERIFIER = 'sso_verifier_code';

const unavailable = () =>
  new SSOError(
    'Safe browser unavailable. Falling back to password auth.',
    'SafeBrowserUnavailable',
  );

/** From the phone's own browser, the last page opens the app as a link, which finishes the sign-on. */
const offerBrowser = (address: string) =>
  alert(
    'Not signed in yet',
    'If the page did not bring you back here, please sign in with your browser.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open browser', onPress: () => void links.open(address).catch(() => {}) },
    ],
  );

/** Lets the user sign in on the employer's page, and gives the address on which that ended. */
export async function initiateSSO(sso_url: string, sso_redirect_url?: string): Promise<string> {
  const isAvailable = await authBrowser.isAvailable();
  const verifier = generateCodeVerifier();
  await write_secret(VERIFIER, verifier);

  const address = new URL(sso_url);
  // What the query holds already stays as it is written: the server may have signed it.
  const query = address.search ? `${address.search}&` : '?';
  address.search = `${query}client=app&code_challenge=${await generateCodeChallenge(verifier)}`;
  if (!isAvailable) throw unavailable();
  const result = await authBrowser
    .open(address.href, sso_redirect_url || signOnReturn)
    // No page came up.
    .catch(() => {
      throw unavailable();
    });
  if (result.type === 'success') return result.url;
  if (result.isUnsure) offerBrowser(address.href);
  throw new SSOError('User cancelled the flow', 'UserCancelled');
}

/** The one-time code in the address on which the sign-on ended. */
export const codeOf = (address: string) => new URL(address).searchParams.get('code');
