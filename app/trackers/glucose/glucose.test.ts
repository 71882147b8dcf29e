/*
 * Pins down how glucose figures survive the change between mmol/L and mg/dl, for stored values and
 * for typed text. The form cases run one typed field through `textIn` for both units and then
 * through `readingsOf`.
 */
import { convertToMmol } from '../units';
import { readingsOf, shownGlucose, type Typed, textIn } from './glucose';

// Covers the whole range up to the highest mg/dl. Converting there and back can end a hair below
// the whole number, which cutting off the decimals alone would turn into one less.
test('each number typed in mg/dl is shown again', () => {
  const typed = Array.from({ length: 600 }, (_, index) => index + 1);
  expect(typed.map((mg) => shownGlucose(convertToMmol(mg), false))).toEqual(typed);
});

// 5.55 mmol/L is 99.9999 mg/dl and is cut to 99, not rounded up to 100.
test.each([
  [5.5, 5.5, 99],
  [5.55, 5.55, 99],
  [convertToMmol(123), 6.8, 123],
])('%f mmol/L is written as %f mmol/L or %i mg/dl', (stored, mmol, mg) => {
  expect([shownGlucose(stored, true), shownGlucose(stored, false)]).toEqual([mmol, mg]);
});

const mmol = (text: string): Typed => ({ text, isUnitMmol: true });
const mg = (text: string): Typed => ({ text, isUnitMmol: false });

// The limit is checked on the shown text. 33.4 mmol/L shows as 601 mg/dl and is refused in both
// units; 600 mg/dl shows as 33.3 and passes in both.
test.each([
  [mmol('12.6'), '12.6', '227', 12.6],
  [mmol('5,6'), '5,6', '100', 5.6],
  [mmol('33.3'), '33.3', '599', 33.3],
  [mmol('33.4'), '33.4', '601', undefined],
  [mg('100'), '5.6', '100', 100 / 18.018],
  [mg('600'), '33.3', '600', 600 / 18.018],
  [mg('601'), '33.4', '601', undefined],
  [mmol('0'), '0', '0', undefined],
  [mmol(''), '', '', undefined],
])('%j reads %s or %s and is sent as %f', (fasting, inOne, inOther, sent) => {
  expect([textIn(true, fasting), textIn(false, fasting)]).toEqual([inOne, inOther]);
  // What was not measured must not get a figure, and nothing wrong leaves with what is right.
  for (const isUnitMmol of [true, false]) {
    // Where nothing may be sent, `sent` is undefined and so is the whole result, not an object
    // with an empty field.
    const expected = sent && { fasting: sent };
    expect(readingsOf({ fasting, after_meal: mmol('') }, isUnitMmol)).toEqual(expected);
  }
});
