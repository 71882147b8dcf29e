/*
 * Offers the measures as labelled choices and writes a row's figure with the name of its measure
 * in front.
 */
import { plainValue } from '../../core/numbers';
import type { Measure } from './api';

export const measures: { label: string; value: Measure }[] = [
  { label: 'Steps', value: 'steps' },
  { label: 'Calories', value: 'calories' },
];

/** For example "Steps 8,214". */
export const figureOf = (row: Record<Measure, number>, measure: Measure): string =>
  `${measure === 'steps' ? 'Steps' : 'Calories'} ${plainValue(row[measure])}`;
