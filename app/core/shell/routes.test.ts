/*
 * Checks the route tables: names that do not repeat, the home in front, and screens that load.
 */
import { appIds } from '../config/editions';
import { routesOf } from './routes';

test.each([...Object.keys(appIds), 'org.zevanor.couple'])(
  '%s has each of its screens once',
  (edition) => {
    const names = routesOf(edition).map(({ name }) => name);
    expect(new Set(names).size).toBe(names.length);
    expect(names[0]).toBe('Home');
  },
);

test('every screen that is registered exists', () => {
  const routes = ['org.zevanor.quelmo.app', 'org.zevanor.partner.app'].flatMap(routesOf);
  // Calling `screen` runs its `require`; a wrong export name gives undefined instead of a
  // function.
  const missing = routes.filter(({ screen }) => screen && typeof screen() !== 'function');
  expect(missing.map(({ name }) => name)).toEqual([]);
});
