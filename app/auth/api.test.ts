import { magicLinkPath } from './api';

test.each([
  ['abc', '/auth/token/abc'],
  ['a%2Fb', '/auth/token/a%2Fb'],
  ['a/../../user', '/auth/token/a%2F..%2F..%2Fuser'],
  ['100%', '/auth/token/100%25'],
])('the link token %s is one segment', (token, path) => {
  expect(magicLinkPath(token)).toBe(path);
});

test.each(['', '.', '..', '%2E%2E'])('the link token "%s" leads nowhere', (token) => {
  expect(() => magicLinkPath(token)).toThrow('Something went wrong');
});
