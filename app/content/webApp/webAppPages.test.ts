/*
 * Checks which addresses count as sign-in pages, and which path within the web app is read from
 * one.
 */
import { ownWebApp } from '../../core/config/servers';
import { isSignInPage, redirectPath } from './webAppPages';

test.each([
  ['/login', true],
  ['/register?from=app', true],
  ['/login/auth-redirect?redirect=%2Fplans', false],
  ['/plans/all?from=login', false],
])('%s asks who the user is: %s', (path, expected) => {
  expect(isSignInPage(ownWebApp + path)).toBe(expected);
  // A bank's sign-in belongs to the payment.
  expect(isSignInPage(`https://bank.example${path}`)).toBe(false);
});

test.each([
  [encodeURIComponent(`${ownWebApp}/billing?tab=bank-tax#top`), '/billing?tab=bank-tax#top'],
  ['%2Finsights', '/insights'],
  ['%2F%2Fevil.example%2Fx', '/evil.example/x'],
  ['%2F%5Cevil.example', '/evil.example'],
  ['%', '/support'],
  ['insights', '/support'],
  ['', '/support'],
])('a sign-in for %s leads to %s', (callbackUrl, expected) => {
  // Parameters on both sides show that the match ends at the next `&`. A lone `%` cannot be
  // decoded and gives the fallback, as does a path without a leading slash.
  const url = `${ownWebApp}/login?a=1&callbackUrl=${callbackUrl}&b=2`;
  expect(redirectPath(url, '/support')).toBe(expected);
});
