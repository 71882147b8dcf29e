/*
 * Checks that the paths which the Android config claims for the app lead to a screen other than
 * Home.
 */
import config from '../../../app.config';
import { parseUrl } from './parseUrl';

// The browser build has other hosts than phones.
jest.mock('../config/addresses', () => jest.requireActual('../config/addresses.ts'));

const claims = config.android?.intentFilters?.flatMap(({ data = [] }) => data) ?? [];

test.each(claims)('$host$pathPrefix opens the app, and in it a screen', async (claim) => {
  const address = `https://${claim.host}${claim.pathPrefix ?? ''}`;
  const targets = await Promise.all([address, `${address}/1/2`].map(parseUrl));
  // One of the two addresses is enough: a prefix may mean a screen only with more segments after
  // it.
  expect(targets.filter(({ route }) => route !== 'Home')).not.toEqual([]);
});
