import { useMemo } from 'react';
import { formatDate, utcDate } from '../../core/dates/dates';
import { Bar, Line } from '../../ui/charts/LineAndBar';
import { dataConfig, limitLine } from '../../ui/charts/settings';
import { PALETTE } from '../../ui/theme';
import type { GraphPoint } from './api';

interface Props {
  kind?: 'line' | 'bar';
  points: readonly GraphPoint[];
  min_score?: number;
  max_score?: number;
  /** Where the scale ends; without it, where the scores do. */
  high_score?: number;
  label?: string;
  /** What the scores are of, for screen readers: it stands above the chart. */
  description?: string;
  height: number;
}

/** Scores in the order in which they were made, with the limits between their bands. */
export function ScoreChart({ kind = 'line', points, label = '', description, ...props }: Props) {
  const { min_score, max_score, high_score, height } = props;
  const data = useMemo(
    () => ({
      dataSets: [
        {
          label,
          values: points.map(({ value }, x) => ({ x, y: value })),
          config: dataConfig[kind],
        },
      ],
    }),
    [points, label, kind],
  );
  const days = useMemo(
    () => points.map(({ created_at }) => formatDate(utcDate(created_at), 'Do MMM')),
    [points],
  );
  const limit = (value: number | undefined, lineColor: string) =>
    value == null
      ? []
      : [{ ...limitLine, limit: value, label: String(value), lineColor, lineWidth: 2 }];
  const Shown = kind === 'bar' ? Bar : Line;
  return (
    <Shown
      style={{ height }}
      data={data}
      xAxis={{ valueFormatter: days, textSize: 10 }}
      yAxis={{
        left: {
          textSize: 10,
          axisMaximum: high_score ?? undefined,
          limitLines: [
            ...limit(max_score, PALETTE.red[600]),
            ...limit(min_score, PALETTE.green[700]),
          ],
        },
      }}
      chartDescription={description ? { text: description, isSpoken: true } : undefined}
    />
  );
}
