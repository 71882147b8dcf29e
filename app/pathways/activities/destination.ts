import { contentDomain, platformSite, webApps } from '../../core/config/servers';
import type { Activity } from '../records';

/** Where an activity leads: a screen of the app, or an address outside it. */
export type Destination =
  { screen: string; params?: object | null } | { address: string; screen?: undefined };

function parse(address: string | null | undefined): URL | undefined {
  try {
    return new URL(address ?? '');
  } catch {
    return undefined;
  }
}

/**
 * A card in a list. The makers' own pages open in the app whatever else the activity says, since the
 * user is signed in to them here. Nothing when it names neither a screen nor a whole address.
 */
export function destinationOf({
  screen,
  params,
  url,
  navigate_type,
}: Activity): Destination | undefined {
  if (screen) return { screen, params };
  const address = parse(url);
  if (!url || !address) return undefined;
  const { hostname, pathname, search, hash, protocol } = address;
  const isOf = (site: string) => parse(site)?.hostname === hostname;
  if (webApps.some(isOf)) {
    return { screen: 'WebApp', params: { path: pathname + search } };
  }
  if (isOf(platformSite)) {
    return { screen: 'ExternalApp', params: { slugPath: pathname + search + hash } };
  }
  if (hostname.endsWith(`.${contentDomain}`)) return { screen: 'WebView', params: { url } };
  const isPage = /^https?:$/.test(protocol);
  if (navigate_type === 'EXTERNAL' || !isPage) return { address: url };
  return { screen: 'WebViewHeader', params: { url } };
}

/** A featured activity, or one in the history: only what is marked as external opens by its address. */
export function plainDestinationOf({
  screen,
  params,
  url,
  navigate_type,
}: Activity): Destination | undefined {
  if (navigate_type === 'EXTERNAL' && url) return { address: url };
  return screen ? { screen, params } : undefined;
}
