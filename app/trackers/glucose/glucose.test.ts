import { convertToMmol } from '../units';
import { inMmol, isValid, shownGlucose, type Typed, textIn } from './glucose';

test('each number typed in mg/dl is shown again', () => {
  const typed = Array.from({ length: 600 }, (_, index) => index + 1);
  expect(typed.map((mg) => shownGlucose(convertToMmol(mg), false))).toEqual(typed);
});

test.each([
  [5.5, 5.5, 99],
  [5.55, 5.55, 99],
  [convertToMmol(123), 6.8, 123],
])('%f mmol/L is written as %f mmol/L or %i mg/dl', (stored, mmol, mg) => {
  expect([shownGlucose(stored, true), shownGlucose(stored, false)]).toEqual([mmol, mg]);
});

const mmol = (text: string): Typed => ({ text, isUnitMmol: true });
const mg = (text: string): Typed => ({ text, isUnitMmol: false });

test.each([
  [mmol('12.6'), '12.6', '227', 12.6, true],
  [mmol('5,6'), '5,6', '100', 5.6, true],
  [mmol('33.3'), '33.3', '599', 33.3, true],
  [mmol('33.4'), '33.4', '601', 33.4, false],
  [mg('100'), '5.6', '100', 100 / 18.018, true],
  [mg('600'), '33.3', '600', 600 / 18.018, true],
  [mg('601'), '33.4', '601', 601 / 18.018, false],
  [mmol('0'), '0', '0', 0, false],
  [mmol(''), '', '', 0, false],
])('%j reads %s or %s and is sent as %f', (typed, inOne, inOther, sent, isFine) => {
  expect([textIn(true, typed), textIn(false, typed), inMmol(typed)]).toEqual([
    inOne,
    inOther,
    sent,
  ]);
  expect([isValid(true, typed), isValid(false, typed)]).toEqual([isFine, isFine]);
});
