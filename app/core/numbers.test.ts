/*
 * Pins down which typed texts count as one number and which give undefined, and that rounding
 * removes floating-point residue.
 */
import { readNumber, rounded } from './numbers';

test.each<[string, number | undefined]>([
  ['5.6', 5.6],
  ['5,6', 5.6],
  [' 70 ', 70],
  ['5,', 5],
  [',5', 0.5],
  ['٥٫٦', 5.6],
  ['۷۰', 70],
  ['७०', 70],
  ['৭০', 70],
  ['', undefined],
  [',', undefined],
  ['1,500.5', undefined],
  ['1.2.3', undefined],
  ['10-14', undefined],
  ['12abc', undefined],
  ['-5', undefined],
])('%p is read as %p', (text, number) => {
  expect(readNumber(text)).toBe(number);
});

test('reckoning leaves no dust', () => {
  expect(rounded(64.1 - 1, 2)).toBe(63.1);
  // Every reading in mg/dl survives the way to mmol/L and back.
  for (let mg = 1; mg <= 600; mg++) {
    // Math.trunc would turn a result a hair under 70 into 69, so rounding has to come first.
    expect(Math.trunc(rounded((mg / 18.018) * 18.018, 6))).toBe(mg);
  }
});
