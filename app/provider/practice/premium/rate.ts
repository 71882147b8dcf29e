import { readNumber } from '../../../core/numbers';
import type { PremiumPreferences } from './api';

/**
 * The amount that a text begins with. To some "1,500" and "1.500" are fifteen hundred, and to others
 * one and a half: neither is guessed at.
 */
function readRate(text: string): number | undefined {
  const isClear = text.includes(',') ? /^[^.,]*,\d\d?\s*$/.test(text) : !/\.\d{3}/.test(text);
  if (!isClear) return undefined;
  const plain = text.replace(',', '.');
  const rate = readNumber(plain) ?? Number.parseFloat(plain);
  return rate >= 0 ? rate : undefined;
}

type Change = { rate: number } | { refusal: string };

/**
 * What "Update" sends of a typed minimum rate, or why it sends nothing. After a failure nobody is sure
 * which one the server holds.
 */
export function rateChange(
  text: string,
  { minimum_rate = 0, fixed_rate }: PremiumPreferences,
  isUnsure = false,
): Change {
  const rate = readRate(text);
  if (rate === undefined) return { refusal: 'Please enter a valid minimum rate' };
  if (rate === minimum_rate && !isUnsure) return { refusal: 'No changes to update' };
  if (fixed_rate !== undefined && rate > fixed_rate) {
    return { refusal: 'Minimum rate cannot be greater than fixed rate' };
  }
  return { rate };
}
