/*
 * Checks that token and language come after the tool's own query, before the extra one and ahead
 * of the fragment, and that leading slashes shrink to one.
 */
import { platformSite } from '../../core/config/servers';
import { platformPage } from './platformPage';

test.each([
  ['therapy/trackers/care-tracker', '', '/therapy/trackers/care-tracker?token=T&lang=hi'],
  ['/heartbeat', '?from=home', '/heartbeat?token=T&lang=hi&from=home'],
  ['/heartbeat', 'from=home', '/heartbeat?token=T&lang=hi&from=home'],
  ['/quit/day?n=3#top', '', '/quit/day?n=3&token=T&lang=hi#top'],
  ['//evil.example/x', '', '/evil.example/x?token=T&lang=hi'],
])('the tool "%s" with "%s" is at %s', (slugPath, url, expected) => {
  expect(platformPage(slugPath, { token: 'T', language: 'hi', url })).toBe(platformSite + expected);
});
