/*
 * Runs rateChange over a table of typed texts and stored preferences and compares the whole
 * result, accepted rate or refusal.
 */
import type { PremiumPreferences } from './api';
import { rateChange } from './rate';

const INVALID = 'Please enter a valid minimum rate';
const SAME = 'No changes to update';
const TOO_HIGH = 'Minimum rate cannot be greater than fixed rate';
const usual = { minimum_rate: 20, fixed_rate: 50 };

// A number in the last column is the rate expected, a string the refusal. '5' against a fixed rate
// of 0 is too high, because zero is a limit there and only an undefined one sets none.
it.each<[string, Partial<PremiumPreferences>, number | string]>([
  ['50', usual, 50],
  ['60', usual, TOO_HIGH],
  ['20.0', usual, SAME],
  ['0', {}, SAME],
  ['900', {}, 900],
  ['5', { fixed_rate: 0 }, TOO_HIGH],
  [' 12abc', usual, 12],
  ['', usual, INVALID],
  ['-5', usual, INVALID],
  ['abc', usual, INVALID],
  // Half of the world has a comma before the cents, and the other half one behind the thousands.
  ['12,50', usual, 12.5],
  ['12,5', usual, 12.5],
  ['1,500', {}, INVALID],
  ['1.500', {}, INVALID],
  ['1.500,25', {}, INVALID],
  ['12,', usual, INVALID],
])('%j over %j gives %p', (text, preferences, expected) => {
  const change = rateChange(text, { get_clients_from_quelmo: true, ...preferences });
  expect(change).toEqual(typeof expected === 'number' ? { rate: expected } : { refusal: expected });
});
