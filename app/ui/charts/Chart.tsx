import { useMemo } from 'react';
import { COLORS } from '../theme';
import { Bar } from './LineAndBar';

interface Props {
  values: readonly number[];
  /** The text under each bar. */
  valueLabels: readonly string[];
  /** What the values are, for screen readers. */
  label?: string;
  /** As a share of the distance between two bars. */
  barWidth?: number;
}

/** Plain numbers as bars. */
export function Chart({ values, valueLabels, label = '', barWidth = 0.25 }: Props) {
  const data = useMemo(
    () => ({
      dataSets: [
        {
          label,
          values: values.map((y, x) => ({ x, y })),
          config: { color: COLORS.blueDark },
        },
      ],
    }),
    [values, label],
  );
  return (
    <Bar
      data={data}
      barWidth={barWidth}
      xAxis={{ valueFormatter: valueLabels, textColor: 'black' }}
      yAxis={{ left: { axisMinimum: 0, textColor: 'black' } }}
      pinchZoom={false}
      doubleTapToZoomEnabled={false}
    />
  );
}
