/*
 * Checks that the web addresses an edition's Android build claims lead to a screen that the
 * edition has. Each claimed host and path prefix becomes a test case of its own, which goes
 * through parseUrl and is compared with the signed-in and signed-out route names.
 */
import { signedOutRoutes } from '../../auth/routes';
import { parseUrl } from '../links/parseUrl';
import { routesOf } from './routes';

// The browser build has other hosts than phones.
jest.mock('../config/addresses', () => jest.requireActual('../config/addresses.ts'));

/** The settings of one edition, as its build reads them. */
function claimsOf(edition: string) {
  // Set before the config is loaded. isolateModules gives each call a fresh module registry, so
  // the second edition isn't answered with the first one's cached config.
  process.env.EDITION = edition;
  let claims: { host?: string; pathPrefix?: string }[] = [];
  jest.isolateModules(() => {
    const { default: config } =
      require('../../../app.config') as typeof import('../../../app.config');
    claims = config.android?.intentFilters?.flatMap(({ data = [] }) => data) ?? [];
  });
  return claims.map(({ host, pathPrefix = '' }) => [edition, `https://${host}${pathPrefix}`]);
}

test.each(['org.zevanor.quelmo.app', 'org.zevanor.partner.app'].flatMap(claimsOf))(
  '%s has a screen for %s',
  async (edition, address) => {
    const screens = [...routesOf(edition), ...signedOutRoutes].map(({ name }) => name);
    // Tried bare and with two further path segments; it is enough that one form opens something
    // other than Home.
    const targets = await Promise.all([address, `${address}/1/2`].map(parseUrl));
    const opened = targets.filter(
      ({ route }) => route !== 'Home' && screens.includes(route as never),
    );
    expect(opened).not.toEqual([]);
  },
);
