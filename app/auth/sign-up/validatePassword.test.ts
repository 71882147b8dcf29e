/*
 * Pins which message comes first in each edition: "Abcdef1" has seven characters and is too short
 * in both, while "abcdefgh" has eight and fails only the flagship's number rule.
 */
import { validatePassword } from './validatePassword';

const texts = {
  passwordTooShort: 'short',
  passwordNumberError: 'number',
  passwordCaseError: 'case',
};

test.each([
  ['Abcdef1', 'short', 'short'],
  ['abcdefgh', 'number', ''],
  ['abcdefg1', 'case', ''],
  ['ABCDEFG1', 'case', ''],
  ['Abcdefg1', '', ''],
  ['   Abc 1', '', ''],
])('"%s" is told "%s" in the flagship edition, "%s" elsewhere', (password, flagship, elsewhere) => {
  expect(validatePassword(password, texts, true).message).toBe(flagship);
  expect(validatePassword(password, texts, false).message).toBe(elsewhere);
});
