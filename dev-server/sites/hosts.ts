// Every web site has a host of its own, as on the internet: a page must pass neither for the app nor for
// a page of another site. Browsers lead all names that end in "localhost" to this machine.

const OWN = /^([a-z]+)\.zevanor\.localhost$/;
const STRANGERS = ['outside', 'foundation', 'partner'];

/** "events" for "events.zevanor.localhost:8080"; nothing for the hosts of the app itself. */
export function siteOf(host = ''): string | undefined {
  const [name = ''] = host.split(':');
  return OWN.exec(name)?.[1] ?? STRANGERS.find((site) => name === `${site}.localhost`);
}

/** What every host serves. */
const SHARED = /^\/(cookies|static|sites\/assets\/static|favicon\.ico)/;

/** The path under which handlers know a request: "/x" of the events site is "/sites/events/x". */
export function pathOn(host: string | undefined, path: string): string {
  const site = siteOf(host);
  return site && !SHARED.test(path) ? `/sites/${site}${path}` : path;
}

/** The address of a site beside the one that was asked. */
export function siteAddress({ url }: Request, site: string, path = '/'): string {
  const domain = STRANGERS.includes(site) ? 'localhost' : 'zevanor.localhost';
  return new URL(path, `http://${site}.${domain}:${new URL(url).port}`).href;
}
