/*
 * Puts a chart into words for screen readers. Each series becomes one phrase, either its values
 * with their labels or, when there are many, just their number and span, and the phrases are
 * joined into one text.
 */
import { plainValue } from '../../core/numbers';
import { type Range, totalOf } from './plot';
import type { ChartSettings, DataSet, XAxis } from './settings';

type Labels = XAxis['valueFormatter'];

/**
 * A list is indexed by x itself, so a fraction or an x past its end gives an empty string.
 */
export const labelOf = (labels: Labels, x: number): string =>
  (typeof labels === 'function' ? labels(x) : labels?.[x]) ?? '';

interface Context {
  description: string;
  labels: Labels;
  viewport?: Range;
  valueFormatter?: ChartSettings['valueFormatter'];
}

/** More than this nobody wants read out. */
const MOST_VALUES = 14;

/** What a screen reader says in place of the drawing. */
export function summarize(
  dataSets: readonly DataSet[],
  { description, labels, viewport, valueFormatter = plainValue }: Context,
): string {
  const [from, to] = viewport ?? [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];
  const series = dataSets.map(({ label, values }) => {
    const found: { x: number; value: number }[] = [];
    for (const { x, y } of values) {
      const value = totalOf(y);
      // Zero is kept and only gaps drop out; both edges of the viewport count as inside.
      if (value !== null && x >= from && x <= to) found.push({ x, value });
    }
    const name = label ? `${label}: ` : '';
    if (found.length === 0) return `${name}no values`;
    if (found.length <= MOST_VALUES) {
      const parts = found.map(({ x, value }) =>
        `${labelOf(labels, x)} ${valueFormatter(value)}`.trim(),
      );
      return name + parts.join(', ');
    }
    const amounts = found.map(({ value }) => value);
    // Reducing without a start value would throw on an empty list, which the return for no values
    // rules out.
    const least = amounts.reduce((a, b) => Math.min(a, b));
    const most = amounts.reduce((a, b) => Math.max(a, b));
    return `${name}${found.length} values from ${valueFormatter(least)} to ${valueFormatter(most)}`;
  });
  // An empty description is dropped, so no stray full stop is left.
  return ['Chart', description, ...series].filter(Boolean).join('. ');
}
