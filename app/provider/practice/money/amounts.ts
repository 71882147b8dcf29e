import { MONTHS } from '../../../core/dates/dates';
import { rounded } from '../../../core/numbers';

/** Dollars, as a number or as its text. */
export type Amount = number | string;

/** To the cent: three times 35.7 makes 107.1, not 107.10000000000001. */
export const sumOf = (amounts: (Amount | undefined)[]): number =>
  rounded(
    amounts.reduce<number>((sum, amount = 0) => sum + Number(amount), 0),
    2,
  );

/** Short enough for a small card: "250.0", "1.23k". */
export function readableNum(amount: Amount): string {
  const value = Number(amount);
  if (value >= 1000) return `${Number((value / 1000).toFixed(2))}k`;
  return typeof amount === 'string' ? amount : value.toFixed(1);
}

/** What has been earned and is not paid out yet. */
export const dueOf = ({ earned, paid }: { earned: Amount; paid: Amount }): string =>
  // As texts, "900" would be more than "1500".
  readableNum(Math.max(0, rounded(Number(earned) - Number(paid), 2)));

/** "Dec,23"; months count from 1. */
export const dateParse = (month: number, year: number): string =>
  `${MONTHS[month - 1]},${String(year).slice(2)}`;
