/*
 * Keeps the start light: the mocked library throws when anything requires it, so neither `App` nor
 * a home may load it.
 */
import { routesOf } from './routes';

jest.mock('temporal-polyfill', () => {
  throw new Error('Time zones belong to screens that are opened later.');
});

test.each(['org.zevanor.quelmo.app', 'org.zevanor.partner.app'])(
  '%s starts and shows its home without the time-zone library',
  (edition) => {
    expect(require('./App').App).toBeInstanceOf(Function);
    expect(() => routesOf(edition)[0]?.screen?.()).not.toThrow();
  },
);
