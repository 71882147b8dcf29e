/*
 * Checks how typed body values are read, stored whole and written back, and which texts are
 * refused.
 */
import { HEIGHT, type Mode, readText, textOf, WEIGHT } from './units';

/**
 * Relies on the order in `WEIGHT` and `HEIGHT`, with the stored unit first.
 */
const [kilograms, pounds] = WEIGHT as [Mode, Mode];
const [centimetres, feet] = HEIGHT as [Mode, Mode];
/**
 * Limits are in the stored unit: 150 kg are 333.075 pounds, so 333 passes and 334 does not.
 */
const BODY = { min: 0, max: 150 };
/**
 * 300 cm are about 118.1 inches, so 9'11, which is 119, is too much.
 */
const TALL = { min: 0, max: 300 };

test.each([
  // typed, in, stored, shown after the box was left
  ['7.5', kilograms, BODY, 7, '7'],
  ['64,9', kilograms, BODY, 64, '64'],
  ['', kilograms, BODY, 0, '0'],
  ['150', pounds, BODY, 67, '148'],
  ['333', pounds, BODY, 149, '330'],
  ['170', centimetres, TALL, 170, '170'],
  ["5'7", feet, TALL, 170, "5'6"],
  ['5’10', feet, TALL, 177, "5'9"],
  ["4'2", feet, TALL, 127, "4'2"],
  // The inches are still to come.
  ["5'", feet, TALL, 0, "0'0"],
  ['5', feet, TALL, 0, "0'0"],
])('%s is stored whole and comes back in its unit', (text, mode, range, stored, shown) => {
  const read = readText(text, mode, range);
  // Cuts the fraction as `InputCategory` does before storing: 5'7 is 170.18 cm, stored as 170,
  // which comes back as 5'6.
  const value = 'value' in read ? Math.trunc(read.value) : undefined;
  expect(value).toBe(stored);
  expect(textOf(stored, mode)).toBe(shown);
});

test.each([
  ['151', kilograms, BODY, true, false],
  ['334', pounds, BODY, true, false],
  ['301', centimetres, TALL, true, false],
  ['170', feet, TALL, true, false],
  ["9'11", feet, TALL, true, true],
  ['sixty', kilograms, BODY, false, false],
])('%s is refused', (text, mode, range, isTooMuch, resets) => {
  expect(readText(text, mode, range)).toEqual({ refused: true, isTooMuch, resets });
});
