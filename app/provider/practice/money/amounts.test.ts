/*
 * Pins down how amounts are shortened, subtracted and summed, with numbers and number texts mixed
 * as inputs.
 */
import { type Amount, dateParse, dueOf, readableNum, sumOf } from './amounts';

it.each<[Amount, string]>([
  [0, '0.0'],
  [250, '250.0'],
  [999.96, '1000.0'],
  [1000, '1k'],
  [1234, '1.23k'],
  [12500, '12.5k'],
  [100000, '100k'],
  // The server may send a number as text.
  ['250.50', '250.50'],
  ['1500', '1.5k'],
])('%p fits a card as %p', (amount, text) => expect(readableNum(amount)).toBe(text));

// The due amount is subtracted first and shortened afterwards: 3000 - 750 = 2250 gives "2.25k".
// Where more was paid than earned, 900 - 1500 = -600 is raised to 0.
it.each<[Amount, Amount, string]>([
  [1500, 500, '1k'],
  [3000, 750, '2.25k'],
  ['900', '1500', '0.0'],
  ['1500', '900', '600.0'],
  [500, 500, '0.0'],
])('of %p earned, with %p paid, %p is due', (earned, paid, due) =>
  expect(dueOf({ earned, paid })).toBe(due),
);

it.each<[(Amount | undefined)[], number]>([
  [['20.00', 30], 50],
  [[20, undefined, 30], 50],
  [[35.7, 35.7, 35.7], 107.1],
  [[], 0],
])('%j make %p', (amounts, sum) => expect(sumOf(amounts)).toBe(sum));

it('names a month with its year', () => {
  expect([dateParse(12, 2023), dateParse(1, 2024)]).toEqual(['Dec,23', 'Jan,24']);
});
