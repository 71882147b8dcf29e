/*
 * Pins how heights are read and written: 5'7 is 5 * 12 + 7 = 67, and a text without both numbers
 * gives 0.
 */
import { fromStringFeetAndInches, inchesToStringFeetAndInches } from './heights';

test.each([
  ["5'7", 67],
  ["5'7''", 67],
  // What an iPhone's keyboard types.
  ['5’7', 67],
  ['٥’٧', 67],
  ["5'", 0],
  ['', 0],
])('%s is %i inches', (text, inches) => {
  expect(fromStringFeetAndInches(text)).toBe(inches);
});

test('a height is read as it is written', () => {
  expect(inchesToStringFeetAndInches(60)).toBe("5'0");
  expect(fromStringFeetAndInches(inchesToStringFeetAndInches(71))).toBe(71);
});
