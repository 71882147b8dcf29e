import type { Server } from './addresses';

// The browser build is served by the local server, which plays all others as well. Sites have hosts of
// their own, so that a page passes neither for the app nor for a page of another site.
const { origin, port } = window.location;
export const contentDomain = 'zevanor.localhost';

const atHome: Partial<Record<Server, string>> = {
  api: origin,
  assets: `${origin}/sites/assets`,
  contentPictures: `${origin}/sites/pictures`,
  supportPortal: `${origin}/sites/portal`,
  webApi: `${origin}/sites/webapi`,
};

/** Not the makers' own: what holds for all hosts below `contentDomain` must not hold for them. */
const strangers: Server[] = ['foundation', 'partner'];

export function addressOf(server: Server): string {
  const name = server.replace(/^staging(.)/, (_, first) => first.toLowerCase()) as Server;
  const host = name === 'webApp' ? 'app' : name.toLowerCase();
  const domain = strangers.includes(name) ? 'localhost' : contentDomain;
  return atHome[name] ?? `http://${host}.${domain}${port && `:${port}`}`;
}

export const introVideo = `${origin}/static/films/welcome.webm`;
export const googleIssuer = `${origin}/google`;

// The app watches the window of the sign-on, which a page of another host would not let it.
export const signOnReturn = `${origin}/sites/app/saml/sso`;
