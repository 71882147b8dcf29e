/*
 * Runs the store against localStorage, with entries planted by hand beside its own writes, and
 * checks that reading, listing and clearing keep to keys under the application id's prefix.
 */
import { storage } from './storage';

test('keeps values, counts unreadable ones as none and leaves other editions alone', async () => {
  localStorage.setItem('org.zevanor.yoga/language', '"hi"');
  // Lies under the app's own prefix, so `get` and `all` do find it and drop it only because its
  // text does not parse.
  localStorage.setItem('org.zevanor.quelmo.app/language', '{broken');
  await storage.set('visit_count', 3);

  expect(await storage.get('language')).toBeNull();
  expect(await storage.get('never written')).toBeNull();
  expect(await storage.all()).toEqual({ visit_count: 3 });

  await storage.clear();
  expect(await storage.all()).toEqual({});
  expect(localStorage.getItem('org.zevanor.yoga/language')).toBe('"hi"');
});
