import { latinDigits } from './numbers';

/** The inches of a height such as 5'7, whichever apostrophe the keyboard has; 0 for any other text. */
export function fromStringFeetAndInches(text: string): number {
  const [, feet, inches] = /(\d+)['’‘′](\d+)/.exec(latinDigits(text)) ?? [];
  return Number(feet ?? 0) * 12 + Number(inches ?? 0);
}

export const inchesToStringFeetAndInches = (inches: number) =>
  `${Math.trunc(inches / 12)}'${inches % 12}`;
