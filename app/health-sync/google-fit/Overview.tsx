/*
 * Shows the user's calories or steps for a week, a month or the company's event, with ranks, a
 * total and a chart. The chosen span and start day yield a window; the window, measure and span go
 * to useSeries, and its answer feeds the cards and the chart. The window's labels set how many
 * bars there are, whatever the answer holds. Today comes from a clock, so the current window moves
 * on while the screen stays open.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Day, today } from '../../core/dates/day';
import { plainValue } from '../../core/numbers';
import { Chart } from '../../ui/charts/Chart';
import { RetryLine } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Select } from '../../ui/selects/Select';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { useTask } from '../../ui/useTask';
import type { FitnessCorp, SeriesKind } from './api';
import { Card } from './Card';
import { SyncNote } from './SyncNote';
import { useSeries } from './useSeries';
import { eventWindow, firstDay, type Span, step, windowFrom } from './windows';

/**
 * These kinds are not interchangeable with the `Measure` of the leaderboards, where steps are
 * 'steps' and not 'step'.
 */
const measures: { label: string; value: SeriesKind }[] = [
  { label: 'Calories', value: 'cal' },
  { label: 'Steps', value: 'step' },
];
/**
 * The event is missing here because it depends on the company; the picker puts it in front when
 * there is one with a window.
 */
const periods: { label: string; value: Span }[] = [
  { label: 'Week', value: 'week' },
  { label: 'Month', value: 'month' },
];

/** The user's days as the server read them from Google Fit, with what they come to. */
export function Overview({ corp }: { corp?: FitnessCorp }) {
  const day = useClock(today);
  const event = eventWindow(corp, day);
  const [measure, setMeasure] = useState<SeriesKind>('step');
  // The initial value counts on the first render only. An event that becomes active later does not
  // switch the span by itself.
  const [span, setSpan] = useState<Span>(corp?.active && event ? 'event' : 'week');
  // Without one, the week or month is shown that holds today, whichever day that becomes.
  const [chosen, setChosen] = useState<Day>();
  const current = firstDay(span, day);
  // Stepping back a week and forward again lands on the current start. Dropping the choice then
  // lets the window follow the clock again instead of staying on that week. Setting state during
  // render is fine here, because the next render finds undefined and does not come back to this.
  if (chosen === current) setChosen(undefined);
  const start = chosen ?? current;
  // The event has its own window and ignores `start`; if it is gone while still selected,
  // windowFrom takes over.
  const shown = (span === 'event' && event) || windowFrom(span, start, day);

  const { query, resync } = useSeries(shown, measure, span);
  const { run, doing } = useTask();
  const { data, error, isFetching, refetch } = query;
  // One value per label, with 0 for a day the answer lacks: seven labels and three days give three
  // figures and four zeros. Without data the list is empty, and the total card shows a dash
  // instead of 0.
  const values = data ? shown.labels.map((_, i) => data.days[i] ?? 0) : [];
  const total = values.reduce((sum, value) => sum + value, 0);
  const unit = measure === 'cal' ? 'Calories' : 'Steps';

  const showSpan = (next: Span) => {
    // A start picked for one span need not be a valid start for another, so a change of span
    // returns to the current period.
    setChosen(undefined);
    setSpan(next);
  };
  // Steps from `start` and not from `chosen`, which is undefined in the current period. For an
  // event it returns false, which React draws as nothing, so the title stands alone.
  const stepper = (way: -1 | 1) =>
    span !== 'event' && (
      <ToolButton
        label={`${way === 1 ? 'Next' : 'Previous'} ${span}`}
        onPress={() => setChosen(step(span, start, way))}
      >
        <MaterialIcons
          name={way === 1 ? 'chevron-right' : 'chevron-left'}
          size={30}
          color={COLORS.blueDark}
        />
      </ToolButton>
    );

  // A rank of 0 or none appears as a dash. The retry line needs an error, no data and no fetch
  // under way, so a failed refresh leaves a loaded chart in place.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.row}>
        <View style={styles.fill}>
          <Select label="Measure" options={measures} value={measure} onChange={setMeasure} />
        </View>
        <View style={styles.span}>
          <Select
            label="Period"
            options={
              corp?.event && event ? [{ label: 'Event', value: 'event' }, ...periods] : periods
            }
            value={span}
            onChange={showSpan}
          />
        </View>
      </View>
      <View style={styles.row}>
        {corp && <Card value={data?.orgRank || '-'} caption="ORG Rank" />}
        <Card value={data?.globalRank || '-'} caption="Global Rank" />
        <Card value={data ? plainValue(total) : '-'} caption={`Total ${unit}`} />
      </View>
      <View style={styles.figures}>
        {isFetching && <BackDropLoader isPatient loadSize={50} style={styles.waiting} />}
        <SyncNote
          timestamp={data?.timestamp}
          isSyncing={Boolean(doing)}
          resync={() => run('Syncing', resync)}
        />
        <View style={styles.chart}>
          {data ? (
            <Chart
              label={unit}
              values={values}
              valueLabels={shown.labels}
              barWidth={span === 'week' ? 0.25 : 0.8}
            />
          ) : (
            error && !isFetching && <RetryLine error={error} retry={() => void refetch()} />
          )}
        </View>
        <View style={styles.steps}>
          {stepper(-1)}
          <BoldText size={14} style={styles.title}>
            {shown.title}
          </BoldText>
          {stepper(1)}
        </View>
      </View>
    </ScrollView>
  );
}

/**
 * `flexGrow` stretches the content to the height of the screen, and the chart takes what the other
 * parts leave. Where less than its 140 is left, the page scrolls instead of squeezing it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACE.md, padding: SPACE.lg, paddingBottom: 0 },
  row: { flexDirection: 'row', gap: SPACE.sm },
  fill: { flex: 1 },
  // Wider where its word needs it: on a small phone, or in large letters.
  span: { minWidth: '33%' },
  figures: { flex: 1 },
  // It lies beneath the rest, which can be used meanwhile.
  waiting: { borderRadius: RADIUS.md, backgroundColor: '#ffffff99' },
  chart: { flex: 1, minHeight: 140, justifyContent: 'center' },
  steps: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { minWidth: 150, textAlign: 'center' },
});
