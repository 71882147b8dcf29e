/*
 * Draws a tracker's points as lines or bars, one page of seven at a time. All points are handed to
 * the chart once, and paging only moves its viewport and the range text in the bar above. The
 * points are expected to be the `CHART_DAYS` that `formatTrackerData` makes, oldest first, as the
 * page arithmetic counts from that number and not from the length of the data.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bar, Line } from '../../ui/charts/LineAndBar';
import type { SeriesConfig } from '../../ui/charts/settings';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { CHART_DAYS } from '../days';
import type { ChartPeriod, TrackerChartPoint } from './formatTrackerData';
import { type GraphLegend, GraphLegends } from './GraphLegends';
import { GraphNavbar } from './GraphNavbar';
import { rangeText, tickText } from './rangeText';

export interface GraphProps {
  /** What `formatTrackerData` gives. */
  data: readonly TrackerChartPoint[];
  /** The top of the y axis, which is higher only where a value lies beyond. */
  max?: number;
  graphTitle: string;
  /** One for each series, in their order. */
  graphLegends: readonly GraphLegend[];
  darkMode?: boolean;
  bgColor?: string;
  period?: ChartPeriod;
}

/** One value key of the points. */
export interface GraphSeries {
  /**
   * The key under which each point holds this series' value; a point without it gets a gap.
   */
  name: string;
  color: string;
}

interface Props extends GraphProps {
  kind: 'line' | 'bar';
  series: readonly GraphSeries[];
  /**
   * No colour here, because each series brings its own.
   */
  look?: Omit<SeriesConfig, 'color'>;
}

/** How many points show at a time. */
const PAGE = 7;
/**
 * The highest page number, as pages count from 0: 35 / 7 - 1 = 4. It is whole only while the days
 * are a multiple of the page.
 */
const LAST_PAGE = CHART_DAYS / PAGE - 1;

/** The card with a tracker's chart: a week at a time, the newest first. */
export function GraphLayout({
  kind,
  series,
  look,
  data,
  max,
  graphTitle,
  graphLegends,
  darkMode = false,
  bgColor = 'white',
  period = 'week',
}: Props) {
  /** Counted backwards from the newest. */
  const [page, setPage] = useState(0);
  // The index just after the last point shown: 35 on page 0, which shows points 28 to 34, and 7 on
  // page 4, which shows 0 to 6.
  const end = CHART_DAYS - page * PAGE;
  const labelAt = (index: number) => data[index]?.date ?? '';

  const chart = useMemo(() => {
    // Legends are matched to series by position. A missing value stays null instead of becoming 0,
    // so that no entry and an entry of 0 remain different.
    const dataSets = series.map(({ name, color }, index) => ({
      label: graphLegends[index]?.name ?? name,
      values: data.map((point, x) => ({ x, y: (point[name] ?? null) as number | null })),
      config: { ...look, color, highlight: true },
    }));
    // Only for the height of the axis does a gap count as 0. If all values are 0 or missing, the
    // axis ends at `max`, or at 10 without one.
    const values = dataSets.flatMap((set) => set.values.map(({ y }) => y ?? 0));
    return { dataSets, highest: Math.max(...values) };
  }, [series, data, graphLegends, look]);
  const ticks = useMemo(() => data.map(({ date }) => tickText(date, period)), [data, period]);

  const Chart = kind === 'bar' ? Bar : Line;
  // The viewport reaches half a step beyond the outer points, from 27.5 to 34.5 on page 0, which
  // leaves room for a bar of width 0.5 at either edge. A handler left undefined at the first or
  // last page disables its arrow.
  return (
    <View style={[styles.card, { backgroundColor: darkMode ? COLORS.navyBlue : bgColor }]}>
      <GraphNavbar
        title={graphTitle}
        range={rangeText(labelAt(end - PAGE), labelAt(end - 1), period)}
        darkMode={darkMode}
        handleLeft={page < LAST_PAGE ? () => setPage(page + 1) : undefined}
        handleRight={page > 0 ? () => setPage(page - 1) : undefined}
      />
      <Chart
        data={chart}
        viewport={[end - PAGE - 0.5, end - 0.5]}
        barWidth={0.5}
        xAxis={{
          valueFormatter: ticks,
          textSize: 12,
          textColor: darkMode ? COLORS.lightText : 'black',
        }}
        yAxis={{
          left: {
            axisMinimum: 0,
            axisMaximum: Math.max(max ?? 10, chart.highest),
            textSize: 12,
            textColor: darkMode ? COLORS.grayText : 'black',
            ...(darkMode && { gridColor: '#2A568C' }),
          },
        }}
        style={styles.chart}
      />
      <GraphLegends data={graphLegends} darkMode={darkMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: 320, borderRadius: RADIUS.lg, overflow: 'hidden', ...SHADOW.card },
  chart: { flex: 1, marginHorizontal: SPACE.md },
});
