import { rounded } from '../../core/numbers';
import type { Measure } from './api';

export const measures: { label: string; value: Measure }[] = [
  { label: 'Steps', value: 'steps' },
  { label: 'Calories', value: 'calories' },
];

/** For example "Steps 8214". */
export const figureOf = (row: Record<Measure, number>, measure: Measure): string =>
  `${measure === 'steps' ? 'Steps' : 'Calories'} ${rounded(row[measure], 2)}`;
