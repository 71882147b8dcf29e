/*
 * Checks that `path` keeps each value one encoded segment or throws, and that `query` skips
 * undefined and encodes the rest.
 */
import { path, query } from './path';

test('a value stays one segment whatever it holds', () => {
  expect(path`/chat/${7}/invite/${'a/../b?c'}`).toBe('/chat/7/invite/a%2F..%2Fb%3Fc');
  for (const value of ['', '.', '..']) expect(() => path`/auth/token/${value}`).toThrow();
});

test('an absent value is left out of a query', () => {
  expect(query({ page: 2, text: 'a b&c', tag: undefined })).toBe('?page=2&text=a+b%26c');
});
