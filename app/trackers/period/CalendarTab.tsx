/*
 * Shows one month as a grid of days with a legend, and lets the user turn to other months. The
 * month on screen decides whether older periods are asked for; these and the recent ones from the
 * parent go into `monthGrid`, whose cells are then drawn one by one. A pressed day is handed up to
 * the parent. Below the card, a spinner or a retry line stands for a query that has no data yet.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatDate, WEEKDAYS } from '../../core/dates/dates';
import { type Day, today } from '../../core/dates/day';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { Card } from '../parts/Card';
import { olderPeriodsQuery } from './api';
import { CalendarDay } from './CalendarDay';
import { firstDay, type Month, monthGrid, monthOf, turnMonth } from './monthGrid';
import type { PeriodSpan, Phase } from './periods';
import { groundOf, PHASES, TODAY } from './phaseLook';

interface Props {
  query: UseQueryResult<PeriodSpan[]>;
  onPressDay: (day: Day) => void;
}

/** A month with the recorded periods, and with what the newest one lets expect. */
export function CalendarTab({ query, onPressDay }: Props) {
  const now = useClock(today);
  /** A month other than the current one, which is followed into the next. */
  const [turned, setTurned] = useState<Month>();
  // Derived on each render, so a calendar nobody has turned moves on with the clock, while a month
  // that was turned to stays.
  const month = turned ?? monthOf(now);
  const navigateMonth = (direction: 'prev' | 'next') => {
    const next = turnMonth(month, direction === 'prev' ? -1 : 1);
    // Coming back to the current month clears the state instead of storing it. A stored "2024-05"
    // would stay on screen when June begins.
    setTurned(next === monthOf(now) ? undefined : next);
  };

  // Disabled for a month that the recent periods cover, and the grid is then built from
  // `query.data` alone.
  const older = useQuery(olderPeriodsQuery(month));
  useFreshQuery(older);
  // The month can be drawn before either list is there, with an empty one in place of the recent
  // periods. It is computed again when a list arrives, the month is turned or the day changes.
  const cells = useMemo(
    () => monthGrid(month, now, query.data ?? [], older.data),
    [month, now, query.data, older.data],
  );
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <View style={styles.bar}>
          <ToolButton label="Previous month" onPress={() => navigateMonth('prev')}>
            <Ionicons name="chevron-back" size={22} color="black" />
          </ToolButton>
          <BoldText size={18} accessibilityRole="header" accessibilityLiveRegion="polite">
            {formatDate(firstDay(month), 'MMMM YYYY')}
          </BoldText>
          <ToolButton label="Next month" onPress={() => navigateMonth('next')}>
            <Ionicons name="chevron-forward" size={22} color="black" />
          </ToolButton>
        </View>
        <View style={styles.grid}>
          {WEEKDAYS.map((weekday) => (
            <Small
              key={weekday}
              poppins
              color={PALETTE.gray[500]}
              maxFontSizeMultiplier={1.2}
              style={styles.weekday}
            >
              {weekday}
            </Small>
          ))}
          {cells.map((cell, i) => (
            <CalendarDay key={cell.date ?? `blank ${i}`} {...cell} onPress={onPressDay} />
          ))}
        </View>
        <Legend />
      </Card>
      <Missing queries={[query, older]} />
    </ScrollView>
  );
}

/** Days without a mark must not look like days without a period while nothing is known. */
function Missing({
  queries,
}: {
  /**
   * The type of the data stays unknown, since only its presence matters here.
   */
  queries: Pick<UseQueryResult, 'data' | 'error' | 'isFetching' | 'refetch'>[];
}) {
  // A disabled query has no data either, but it neither fetches nor has an error, so it does not
  // count as missing. An empty list is truthy and counts as data: a month without periods shows no
  // spinner. If both queries are missing, the first in the list is the one shown.
  const missing = queries.find(({ data, isFetching, error }) => !data && (isFetching || error));
  if (!missing) return null;
  // Asked before the error, so that a retry shows the spinner and not the line that started it.
  if (missing.isFetching) return <Spinner />;
  return <RetryLine error={missing.error} retry={() => void missing.refetch()} />;
}

/**
 * Takes its entries from `PHASES`, so a phase that is added there appears here as well. Icons and
 * grounds have the same source as those of the days, which keeps the legend and the grid alike.
 */
const Legend = () => (
  <View style={styles.legend}>
    <View style={styles.entry}>
      <View style={[styles.swatch, TODAY]} />
      <Small poppins>Today</Small>
    </View>
    {(Object.keys(PHASES) as Phase[]).map((phase) => {
      const { label, icon } = PHASES[phase];
      const { ink, ground } = groundOf(phase);
      return (
        <View key={phase} style={styles.entry}>
          <View style={[styles.swatch, ground]}>
            <MaterialIcons name={icon} size={10} color={ink} />
          </View>
          <Small poppins>{label}</Small>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACE.lg, padding: SPACE.lg },
  card: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: SPACE.sm },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, textAlign: 'center', marginBottom: SPACE.xs },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: SPACE.lg,
    rowGap: SPACE.xs,
    padding: SPACE.sm,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  swatch: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.sm,
  },
});
