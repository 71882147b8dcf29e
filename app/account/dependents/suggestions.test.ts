/*
 * Checks `matching`: an empty text keeps all addresses, case is ignored, and a trailing space is
 * not trimmed away.
 */
import { matching } from './useSuggestions';

const known = ['Elsa@family.example', 'per@example.com'].map((email, id) => ({ id, email }));

test.each([
  ['', ['Elsa@family.example', 'per@example.com']],
  ['ELSA', ['Elsa@family.example']],
  ['family.', ['Elsa@family.example']],
  ['per@example.com ', []],
])('for "%s" it suggests %j', (typed, emails) => {
  expect(matching(known, typed)).toEqual(emails);
});
