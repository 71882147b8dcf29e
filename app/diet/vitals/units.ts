import { fromStringFeetAndInches, inchesToStringFeetAndInches } from '../../core/heights';
import { readNumber, rounded } from '../../core/numbers';

/** A unit in which a body value can be given. What is stored is in kilograms, centimetres or years. */
export interface Mode {
  name: string;
  unit: string;
  /** So many of them are one of the stored unit. */
  conversion: number;
  /** How it is written, where that is no plain number. */
  write?: (value: number) => string;
  read?: (text: string) => number;
}

export interface Range {
  min: number;
  max: number;
}

/** A value as it stands in the box. */
export const textOf = (value: number, { conversion, write = String }: Mode): string =>
  write(Math.trunc(rounded(value * conversion, 6)));

export type Reading =
  /** The value so far, 0 while there is none yet. */
  | { value: number }
  /** Nothing that can be typed here, or no such value: `isTooMuch` when it is out of range. */
  | { refused: true; isTooMuch: boolean; resets: boolean };

/** What a text means while it is being typed, in the stored unit. */
export function readText(text: string, mode: Mode, { min, max }: Range): Reading {
  const isOutside = (typed: number) => typed < min || typed > max * mode.conversion;
  const typed = text.trim() ? readNumber(text) : 0;
  if (typed !== undefined && isOutside(typed)) {
    return { refused: true, isTooMuch: true, resets: false };
  }
  if (mode.read) {
    const inner = mode.read(text);
    if (isOutside(inner)) return { refused: true, isTooMuch: true, resets: true };
    return { value: inner / mode.conversion };
  }
  if (typed === undefined) return { refused: true, isTooMuch: false, resets: false };
  return { value: Number(typed.toFixed(2)) / mode.conversion };
}

export const WEIGHT: Mode[] = [
  { name: 'Kilogram', unit: 'Kg', conversion: 1 },
  { name: 'Pound', unit: 'Lbs', conversion: 2.2205 },
];
export const HEIGHT: Mode[] = [
  { name: 'Centimeter', unit: 'Cm', conversion: 1 },
  {
    name: 'Feet & Inches',
    unit: 'Ft. In',
    conversion: 1 / 2.54,
    write: inchesToStringFeetAndInches,
    read: fromStringFeetAndInches,
  },
];
export const AGE: Mode[] = [{ name: 'Years', unit: 'Yrs', conversion: 1 }];
