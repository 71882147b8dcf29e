/*
 * Stands in for the outside world of sign-in: an employer's page, Google, and links sent by mail.
 * The first two work alike. A page lets the visitor pick a person, a code tied to a PKCE challenge
 * goes back through a redirect, and the code is redeemed with the matching verifier. Google takes
 * one step more, since its code buys an access token that POST /auth/google then turns into a
 * sign-in. A magic link needs no code, as its token leads straight to the person. Codes and tokens
 * are held in memory for each world.
 */
import { createHash, randomUUID } from 'node:crypto';
import type { authenticate_with_magic_link } from '../../app/auth/api';
import deployment from '../../deployment.json' with { type: 'json' };
import { type AnswerTo, type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { fields, filled } from '../shape.ts';
import { part, type World } from '../world.ts';
import { addPerson, authReply, checkApp, userRecord } from './auth.ts';

/** What a page of another site looks like here. */
function page(title: string, body: string): Response {
  const look =
    'body{font:16px sans-serif;max-width:22rem;margin:15vh auto;padding:0 1.5rem;text-align:center;color:#1f2937}a{display:block;margin:.75rem 0;padding:.9rem;border:1px solid #d1d5db;border-radius:12px;color:#1d5fd6;text-decoration:none}';
  // Title and body go in as they are, so the body has to be finished HTML, such as link makes.
  const html = `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title><style>${look}</style><h2>${title}</h2>${body}`;
  return new Response(html, { headers: { 'content-type': 'text/html; charset=utf-8' } });
}
/**
 * In the address, ampersands become entities and double quotes become %22, so that a quote cannot
 * end the attribute early. The text simply loses its ampersands and less-than signs.
 */
const link = (href: string | URL, text: string) =>
  `<a href="${String(href).replaceAll('&', '&amp;').replaceAll('"', '%22')}">${text.replace(/[<&]/g, '')}</a>`;

interface Grant {
  person: Person;
  /** The digest of the secret that whoever redeems the code must know. */
  challenge: string;
  /** For whom it was given: the client and its return address. */
  client: string;
  /** What the person has allowed. */
  scope?: string;
}

/** Authorisation codes with PKCE. Each works once. */
class Grants {
  private open = new Map<string, Grant>();

  give(grant: Grant): string {
    // Such a code must be sent on as it is, so it has what addresses give a meaning to.
    const code = `${randomUUID()}/+=`;
    this.open.set(code, grant);
    return code;
  }

  /**
   * Gives back the grant if the verifier hashes to its challenge and the client is the one it was
   * made for. An unknown code, a wrong verifier and another client all get the same refusal.
   */
  redeem(code: string, verifier: string, client: string): Grant {
    const grant = this.open.get(code);
    // Removed before the checks, so a failed attempt uses up the code as well.
    this.open.delete(code);
    // This is the S256 method of PKCE: the SHA-256 of the verifier in base64url without padding,
    // 43 characters. The app must have sent its challenge in exactly this form.
    const challenge = createHash('sha256').update(verifier).digest('base64url');
    if (grant?.challenge !== challenge || grant.client !== client)
      throw refuse(400, 'This sign-in is not valid any more. Please start again');
    return grant;
  }
}
const grants = part(() => new Grants());

export function signOn(api: Api): void {
  employer(api);
  google(api);
  magicLink(api);

  // Where the sign-in pages return to. The app closes the window before anybody reads this.
  const returned = () => page('Signed in', '<p>You can close this window.</p>');
  // The first address is for flows that return to /oauth/callback, the second is where the
  // employer's page below sends the browser.
  api.open('GET /oauth/callback', returned);
  api.open('GET /sites/app/saml/sso', returned);
}

/** The single sign-on page of an employer. */
function employer(api: Api): void {
  api.open('GET /sso/login', ({ world, query, request }) => {
    if (query.client !== 'app' || !query.code_challenge)
      throw refuse(400, 'This page opens from the app only');
    const choices = world.people
      .filter(({ sso }) => sso)
      .map(({ id, name }) => {
        const url = new URL(`/sso/login/${id}`, request.url);
        // The challenge has to travel in each link, because nothing is stored until a person is
        // picked.
        url.searchParams.set('code_challenge', query.code_challenge ?? '');
        return link(url, `Continue as ${name}`);
      });
    return page('Corp sign-on', choices.join(''));
  });

  api.open('GET /sso/login/:id', ({ world, params, query, request }) => {
    const person = world.byId(params.id);
    // Without a challenge the grant holds an empty string, which no digest equals, so such a code
    // can never be redeemed. The client 'app' must be the same word that POST /auth/code passes to
    // redeem.
    const code = grants(world).give({
      person,
      challenge: query.code_challenge ?? '',
      client: 'app',
    });
    // The code ends in characters that mean something in an address. Encoded, "/+=" becomes
    // "%2F%2B%3D"; a bare plus would be read as a space.
    return Response.redirect(
      new URL(`/sites/app/saml/sso?code=${encodeURIComponent(code)}`, request.url),
    );
  });

  api.open(
    'POST /auth/code',
    { code: filled, verification_code: filled },
    ({ world, body, application }) =>
      authReply(
        world,
        grants(world).redeem(body.code, body.verification_code, 'app').person,
        application,
      ),
  );
}

/** The access tokens that the provider has given, and to whom. */
export const googleTokens = part(() => new Map<string, Person>());

/** Plays the provider of "Continue with Google": discovery, its page, and the token endpoint. */
function google(api: Api): void {
  // Not every edition needs a googleClientId; those without one add nothing to the list.
  const clients = Object.values(deployment.editions).flatMap((edition) =>
    'googleClientId' in edition ? [edition.googleClientId] : [],
  );

  api.open('GET /google/.well-known/openid-configuration', ({ request }) => {
    // Builds each address from the one the request came to, so the endpoints fit whatever host and
    // port the app used.
    const at = (path: string) => new URL(path, request.url).href;
    return {
      issuer: at('/google'),
      authorization_endpoint: at('/google/authorize'),
      token_endpoint: at('/google/token'),
      revocation_endpoint: at('/google/revoke'),
    };
  });

  api.open('GET /google/authorize', ({ world, query, request }) => {
    const { client_id = '', redirect_uri = '', code_challenge, scope = '', state = '' } = query;
    // The app must ask for a code with an S256 challenge, under a client id of one of the
    // editions. The scope has to begin with these three words in this order, and more may follow.
    const isSound =
      clients.includes(client_id) &&
      query.response_type === 'code' &&
      query.code_challenge_method === 'S256' &&
      code_challenge &&
      scope.startsWith('openid profile email');
    if (!isSound) throw refuse(400, 'The app asks for this sign-in in a wrong way');
    const choices = world.people
      .filter(({ email }) => email?.endsWith('@example.com'))
      .map(({ id, name }) => {
        const url = new URL(`/google/authorize/${id}`, request.url);
        // The next page learns only what its address says, so everything it needs for the grant
        // and the way back goes along.
        url.search = new URLSearchParams({
          client_id,
          redirect_uri,
          code_challenge,
          state,
          scope,
        }).toString();
        return link(url, name);
      });
    // Cancelling also returns to the app, with an error in place of a code and the same state. new
    // URL throws if redirect_uri is not a full address.
    const refused = new URL(redirect_uri);
    refused.search = new URLSearchParams({ error: 'access_denied', state }).toString();
    return page('Choose an account', [...choices, link(refused, 'Cancel')].join(''));
  });

  api.open('GET /google/authorize/:id', ({ world, params, query }) => {
    const { client_id, redirect_uri = '', code_challenge = '', state = '', scope } = query;
    const person = world.byId(params.id);
    // The client id and the return address are joined into one string. The token endpoint builds
    // it the same way from its own fields, so redeem fails if either differs.
    const client = `${client_id} ${redirect_uri}`;
    const back = new URL(redirect_uri);
    back.searchParams.set(
      'code',
      grants(world).give({ person, challenge: code_challenge, client, scope }),
    );
    // Goes back unchanged, so the app can tell that the answer belongs to its own request.
    back.searchParams.set('state', state);
    return Response.redirect(back);
  });

  api.open('POST /google/token', async ({ world, request }) => {
    // The token endpoint gets form fields, not JSON, so the body is read and parsed here. A
    // missing field becomes an empty string and fails in redeem.
    const sent = new URLSearchParams(await request.text());
    const field = (name: string) => sent.get(name) ?? '';
    const client = `${field('client_id')} ${field('redirect_uri')}`;
    const { person, scope } = grants(world).redeem(field('code'), field('code_verifier'), client);
    const access_token = `google-${randomUUID()}`;
    // Remembered so that POST /auth/google can find whose token it is.
    googleTokens(world).set(access_token, person);
    return { access_token, token_type: 'Bearer', expires_in: 3600, scope };
  });

  api.open('POST /google/revoke', async ({ world, request }) => {
    const token = new URLSearchParams(await request.text()).get('token') ?? '';
    // delete tells whether the token was there, so revoking it twice gives a 400 the second time.
    if (!googleTokens(world).delete(token)) throw refuse(400, 'This token is not valid');
    return done;
  });

  // The app passes on whatever the provider answered.
  api.open('POST /auth/google', fields, ({ world, body, application }) => {
    const owner = googleTokens(world).get(String(body.access_token));
    if (!owner) throw refuse(401, 'Google does not know this sign-in');
    const { name, email, password } = owner;
    // An email that is known already leads to that person. Otherwise an account is made from the
    // details of the token's owner.
    const person = world.person(email) ?? addPerson(world, application, { name, email, password });
    return authReply(world, person, application);
  });
}

const magicTokens = part(() => new Map<string, Person>());

/** Sends somebody a link that signs them in, once. Gives the link. */
export function sendMagicLink(world: World, person: Person): string {
  const token = `${randomUUID()}/..+=`;
  magicTokens(world).set(token, person);
  // The token holds a slash, dots, a plus and an equals sign, so it must be encoded to arrive
  // whole.
  const url = `${deployment.servers.webApp}/magic-link?token=${encodeURIComponent(token)}`;
  const to = person.email ?? person.phone ?? person.name;
  world.send({ to, by: 'email', code: url, text: `Sign in with one tap: ${url}` });
  return url;
}

function magicLink(api: Api): void {
  api.open(
    'POST /auth/token/:token',
    ({ world, params, application }): AnswerTo<typeof authenticate_with_magic_link> => {
      const person = magicTokens(world).get(params.token);
      // A token that never existed gets the same answer as one that was used, as both are simply
      // not in the map.
      if (!person) throw refuse(401, 'This link has been used already');
      // Comes before the token is deleted. If checkApp throws, the link is not used up and can
      // still be opened.
      checkApp(person, application);
      magicTokens(world).delete(params.token);
      return { jwt: world.signIn(person, application).token, user: userRecord(person) };
    },
  );
}
