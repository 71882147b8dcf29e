import { readNumber, rounded } from '../../core/numbers';
import type { GlucoseReadings } from '../records';
import { convertToMg, convertToMmol } from '../units';

/** How a value in mmol/L is written. A number that was typed in mg/dl comes back as it was. */
export function shownGlucose(mmol: number, isUnitMmol: boolean): number {
  if (!isUnitMmol) return Math.trunc(rounded(convertToMg(mmol), 6));
  // What is longer than anybody types was converted.
  return rounded(mmol, 2) === mmol ? mmol : rounded(mmol, 1);
}

export const unitName = (isUnitMmol: boolean) => (isUnitMmol ? 'mmol/L' : 'mg/dl');

const HIGHEST = { 'mmol/L': 33.3, 'mg/dl': 600 };

export function rangeText(isUnitMmol: boolean): string {
  const unit = unitName(isUnitMmol);
  return `Please enter valid readings. Range: 0-${HIGHEST[unit]} ${unit}`;
}

/** One figure as it was typed, and in which unit. */
export interface Typed {
  text: string;
  isUnitMmol: boolean;
}
export type TypedReadings = { [Name in keyof GlucoseReadings]?: Typed };

const numberOf = ({ text }: Typed) => readNumber(text) ?? 0;

const inMmol = (typed: Typed): number =>
  typed.isUnitMmol ? numberOf(typed) : convertToMmol(numberOf(typed));

/** The text of its field while this unit is chosen. */
export function textIn(isUnitMmol: boolean, typed?: Typed): string {
  if (!typed?.text || typed.isUnitMmol === isUnitMmol) return typed?.text ?? '';
  return String(shownGlucose(inMmol(typed), isUnitMmol));
}

/** By what the field shows: 600 mg/dl is the highest also as 33.3 mmol/L. */
export const isTooHigh = (isUnitMmol: boolean, typed: Typed): boolean =>
  (readNumber(textIn(isUnitMmol, typed)) ?? 0) > HIGHEST[unitName(isUnitMmol)];

/** An empty field was not measured. */
const isPossible = (isUnitMmol: boolean, typed: Typed): boolean =>
  !typed.text || (numberOf(typed) > 0 && !isTooHigh(isUnitMmol, typed));

/** The field that keeps the form from being sent: any will do when all are empty. */
export function wrongField(typed: TypedReadings, isUnitMmol: boolean): keyof GlucoseReadings {
  const [wrong] = Object.entries(typed).find(([, one]) => !isPossible(isUnitMmol, one)) ?? [];
  return (wrong ?? 'before_meal') as keyof GlucoseReadings;
}

/**
 * What is to be stored. Hardly anybody measures all three at once: an empty field was not measured.
 * Nothing when all are empty, or one cannot be.
 */
export function readingsOf(typed: TypedReadings, isUnitMmol: boolean): GlucoseReadings | undefined {
  const filled = Object.entries(typed).filter(([, { text }]) => text);
  const isFine = filled.every(([, one]) => isPossible(isUnitMmol, one));
  if (!isFine || filled.length === 0) return undefined;
  return Object.fromEntries(filled.map(([name, one]) => [name, inMmol(one)]));
}
