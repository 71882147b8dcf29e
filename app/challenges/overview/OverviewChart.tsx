/*
 * Draws one tracker's totals as bars by day or month and lets the user step to the windows before
 * and after. The parent holds the window: a chevron works out the new start and end and passes
 * them to setDates, the query key changes, and the new totals are read. While there is no data
 * yet, the card stays up with empty texts and bars under a spinner; if the read fails, a card with
 * a retry replaces it.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { inZone } from '../../core/dates/zones';
import { Card } from '../../ui/Card';
import { Bar } from '../../ui/charts/LineAndBar';
import { type ChartSettings, dataConfig } from '../../ui/charts/settings';
import { Spinner } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, FILL, PALETTE, SPACE } from '../../ui/theme';
import { challengeKeys, getTrackerTotals } from '../api';
import type { OverviewTracker, TrackerTotals } from '../records';
import { PartFailed } from '../widgets/PartFailed';
import {
  get_tracker_bar_data,
  handleBack,
  handleNext,
  hasBack,
  hasNext,
  type Period,
  type PeriodWindow,
  windowLabel,
} from './periods';

interface Props {
  period: Period;
  tracker: OverviewTracker;
  dates: PeriodWindow;
  setDates: (dates: PeriodWindow) => void;
  user_timezone: string;
}

/** A tracker's totals in a window of time, with the ways to the windows beside it. */
export function OverviewChart({ period, tracker, dates, setDates, user_timezone }: Props) {
  const { start, end } = dates;
  // Only the day in the user's zone goes into the key, so two moments of one day share a cached
  // answer. The zone matters for which day that is: 23:30 UTC on 1 March is already 2 March in
  // Tokyo.
  const day = (moment: string) => formatDate(inZone(user_timezone, moment), 'DD-MM-YYYY');
  const query = useQuery({
    queryKey: challengeKeys.totals(day(start), day(end), tracker.id, period, user_timezone),
    // A year is asked for by month, another period by day. The exact moments are sent, not the
    // days from the key.
    queryFn: () => getTrackerTotals(tracker.id, period === 'year' ? 'month' : 'day', start, end),
    // What changes it says so.
    staleTime: Number.POSITIVE_INFINITY,
  });
  const { data, isFetching, refetch } = query;

  // Also holds while the query is paused without a connection, as isFetching is false then. A
  // retry that starts fetching brings back the card with the spinner. Data from an earlier read
  // keeps the chart up even if a later read fails.
  if (!data && !isFetching) {
    return (
      <Card style={styles.failed}>
        <PartFailed retry={() => void refetch()} />
      </Card>
    );
  }
  const move = (to: typeof handleBack) => () => setDates(to(dates, period, user_timezone));
  return (
    <Card style={styles.card}>
      <Facts data={data} />
      <Bars {...{ tracker, period, start, end, user_timezone }} records={data?.records} />
      <View style={styles.window}>
        <Chevron
          way="left"
          isOn={data !== undefined && hasBack(dates, period, user_timezone)}
          onPress={move(handleBack)}
        />
        <BoldText size={14} style={styles.label} accessibilityLiveRegion="polite">
          {windowLabel(dates, period, user_timezone)}
        </BoldText>
        <Chevron way="right" isOn={hasNext(dates)} disabled={!data} onPress={move(handleNext)} />
      </View>
      {!data && (
        <View style={styles.over}>
          <Spinner size={36} />
        </View>
      )}
    </Card>
  );
}

/** The line keeps its place while the chart loads. */
function Facts({ data }: { data: TrackerTotals | undefined }) {
  const updated = formatDate(data?.last_updated, 'MMM Do, YYYY') || 'N / A';
  // The test is on data, not on the numbers, so totals of 0 are still written out.
  const totals = data && `Total : ${data.total_value} | Today : ${data.today_value}`;
  return (
    <View style={styles.facts}>
      <Small poppins size={11} color={PALETTE.gray[600]}>
        {data && `Updated : ${updated}`}
      </Small>
      <Small poppins size={11} color={COLORS.textColorDark}>
        {totals}
      </Small>
    </View>
  );
}

/**
 * The order must match that of the colours in config: dark for automatic first, light for manual
 * second.
 */
const legend: ChartSettings['legend'] = {
  enabled: true,
  entries: [
    { label: 'Automatic', color: COLORS.blueDark },
    { label: 'Manual', color: COLORS.blueLight },
  ],
};
const config = { ...dataConfig.bar, colors: [COLORS.blueDark, COLORS.blueLight] };

interface BarsProps extends PeriodWindow {
  tracker: OverviewTracker;
  period: Period;
  user_timezone: string;
  records: TrackerTotals['records'] | undefined;
}

function Bars({ tracker, period, start, end, user_timezone, records }: BarsProps) {
  // The type is 'day' for every period but the year, in line with the steps that the query asks
  // for. The result is undefined until there are records.
  const bars = useMemo(() => {
    const type = period === 'year' ? 'year' : 'day';
    return (
      records && get_tracker_bar_data({ start, end, tracker_data: records, type, user_timezone })
    );
  }, [records, period, start, end, user_timezone]);
  const data = useMemo(() => {
    const values = bars?.values.map(({ coordinates }) => coordinates) ?? [];
    return { dataSets: [{ label: tracker.name, values, config }] };
  }, [bars, tracker.name]);
  // True without records, and when every part of every bar is 0. The axis then ends at 25 to have
  // a scale; one bar with a y of [0, 300] is enough to leave the maximum to the chart.
  const isEmpty = !bars?.values.some(({ coordinates }) => coordinates.y.some(Boolean));
  return (
    <Bar
      style={styles.chart}
      data={data}
      xAxis={{
        valueFormatter: bars?.xformats,
        granularity: 1,
        wordWrapEnabled: true,
        labelCount: 5,
      }}
      yAxis={{ left: { axisMinimum: 0, axisMaximum: isEmpty ? 25 : undefined } }}
      legend={legend}
      pinchZoom={false}
    />
  );
}

interface ChevronProps {
  way: 'left' | 'right';
  /**
   * Sets the colour as well as whether it can be pressed. While loading, the right chevron is held
   * by disabled and keeps its colour, but the left one turns grey.
   */
  isOn: boolean;
  /** Cannot be pressed, whatever it looks like. */
  disabled?: boolean;
  onPress: () => void;
}
const Chevron = ({ way, isOn, disabled = false, onPress }: ChevronProps) => (
  <ToolButton
    label={way === 'left' ? 'Back in time' : 'Forward in time'}
    disabled={disabled || !isOn}
    onPress={onPress}
  >
    <Feather
      name={`chevron-${way}`}
      size={24}
      color={isOn ? COLORS.textColorDark : PALETTE.gray[300]}
    />
  </ToolButton>
);

const styles = StyleSheet.create({
  card: { padding: SPACE.md },
  failed: { minHeight: 330 },
  facts: {
    minHeight: 18,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
    marginBottom: SPACE.sm,
  },
  chart: { height: 230 },
  window: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: { minWidth: 150, textAlign: 'center' },
  over: { ...FILL, alignItems: 'center', justifyContent: 'center' },
});
