import {
  AuthRequest,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
  makeRedirectUri,
  ResponseError,
  revokeAsync,
} from 'expo-auth-session';
import { unreachable } from '../../http/errors';
import { authBrowser } from './authBrowser';

export interface OAuthRequest {
  /** The issuer's address; the endpoints come from its discovery document. */
  issuer: string;
  clientId: string | undefined;
  scopes: string[];
  redirectUri: string;
}
/** OAuth 2.0 with PKCE through the in-app browser. */
export interface OAuth {
  /** Gives the provider's whole token answer. Cancelling is a failure with a message. */
  authorize(request: OAuthRequest): Promise<Record<string, unknown>>;
  /** Takes back at the provider what the user has allowed by this token. */
  revoke(request: OAuthRequest, token: string): Promise<void>;
}

/** A provider returns to the app's own scheme on phones, to its page in a browser. */
const returnAddress = (native: string) => makeRedirectUri({ native, path: 'oauth/callback' });

/** The provider's refusals have words of their own; all else means that it could not be reached. */
async function reach<Answer>(request: Promise<Answer>): Promise<Answer> {
  try {
    return await request;
  } catch (cause) {
    if (cause instanceof ResponseError) throw cause;
    return unreachable(cause);
  }
}

/**
 * Providers write `access_token`, the libraries of many apps `accessToken`. Until it is known which one the
 * server reads, it gets both.
 */
const inBothSpellings = (answer: Record<string, unknown>) => ({
  ...answer,
  ...Object.fromEntries(
    Object.entries(answer).map(([name, value]) => [
      name.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase()),
      value,
    ]),
  ),
});

export const oauth: OAuth = {
  async authorize({ issuer, clientId, scopes, redirectUri }) {
    if (!clientId) throw new Error('This app has no client identifier for the sign-in.');
    const discovery = await reach(fetchDiscoveryAsync(issuer));
    const request = new AuthRequest({ clientId, scopes, redirectUri: returnAddress(redirectUri) });
    const session = await authBrowser.open(
      await request.makeAuthUrlAsync(discovery),
      request.redirectUri,
    );
    if (session.type === 'cancelled') throw new Error('The sign-in was cancelled.');
    const answer = request.parseReturnUrl(session.url);
    if (answer.type !== 'success') {
      throw new Error(('error' in answer && answer.error?.message) || 'The sign-in failed.');
    }
    const token = await reach(
      exchangeCodeAsync(
        {
          clientId,
          code: answer.params.code ?? '',
          redirectUri: request.redirectUri,
          extraParams: { code_verifier: request.codeVerifier ?? '' },
        },
        discovery,
      ),
    );
    return inBothSpellings(token.rawResponse as Record<string, unknown>);
  },

  async revoke({ issuer, clientId }, token) {
    const discovery = await reach(fetchDiscoveryAsync(issuer));
    await reach(revokeAsync({ clientId, token }, discovery));
  },
};
