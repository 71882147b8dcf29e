/*
 * Draws one bar for each calendar day of a challenge, zoomed to the current day. The outer
 * component fetches the totals and picks between chart, loader and retry; the inner one gets
 * totals that are there. There dailyTotals turns the records into values and labels of equal
 * length, and the same index serves as x of a bar, place of its label and number of the present
 * day.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { Card } from '../../ui/Card';
import { Bar } from '../../ui/charts/LineAndBar';
import { dataConfig } from '../../ui/charts/settings';
import { Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import type { ChallengeTotals, UserChallenge } from '../records';
import { GraphLoader } from '../widgets/loaders';
import { PartFailed } from '../widgets/PartFailed';
import { dailyTotals, dayOfChallenge } from './progress';
import { useProgress } from './useProgress';

/** The user's total of each day, for challenges in which all days add up. */
export function ChallengeDailyChart({ challenge }: { challenge: UserChallenge }) {
  const { data, isFetching, refetch } = useProgress(challenge.id);
  // Data comes before the fetch state, so a chart once drawn stays while newer totals are fetched.
  if (data) return <Chart challenge={challenge} totals={data} />;
  if (isFetching) return <GraphLoader showLoader />;
  return (
    <Card>
      <PartFailed retry={() => void refetch()} style={styles.chart} />
    </Card>
  );
}

interface Props {
  challenge: UserChallenge;
  totals: ChallengeTotals;
}

function Chart({ challenge, totals }: Props) {
  const { start, end, tracker } = challenge;
  const { records, lastUpdated, totalValue, todayValue } = totals;
  // Counted from 0 like the bars: on 3 August a challenge begun on 1 August gives 2. It is
  // negative before the start and passes the last bar after the end.
  const today = useClock(() => dayOfChallenge(start));
  // The dates are compared as texts, the records by identity, so a new challenge object with the
  // same dates does not build the bars again.
  const { data, labels, isEmpty } = useMemo(() => {
    const { values, labels } = dailyTotals({ start, end }, records);
    const points = values.map((y, x) => ({ x, y }));
    // The end day has a bar of its own: from 1 to 8 August there are 8 points, x from 0 to 7. Days
    // without a record hold 0, so isEmpty means that no day has a value, and the left axis then
    // runs to 25 instead of having nothing to scale by.
    return {
      data: { dataSets: [{ label: tracker.name, values: points, config: dataConfig.bar }] },
      labels,
      isEmpty: !values.some(Boolean),
    };
  }, [start, end, records, tracker.name]);
  return (
    <Card style={styles.card}>
      <View style={styles.facts}>
        <Small poppins size={11} color={PALETTE.gray[600]}>
          {`Updated : ${formatDate(lastUpdated, 'MMM Do, YYYY') || 'N / A'}`}
        </Small>
        <Small poppins size={11} color={COLORS.textColorDark}>
          {`Total : ${totalValue} | Today : ${todayValue}`}
        </Small>
      </View>
      <Bar
        // A new day moves the view on.
        key={today}
        style={styles.chart}
        data={data}
        xAxis={{ valueFormatter: labels, granularity: 1, wordWrapEnabled: true }}
        yAxis={{ left: { axisMinimum: 0, axisMaximum: isEmpty ? 25 : undefined } }}
        zoom={{ scaleX: 3, xValue: today }}
        pinchZoom={false}
      />
      {labels.length > 3 && (
        <Small poppins size={11} color={PALETTE.gray[500]} style={styles.hint}>
          Drag the chart to see other days
        </Small>
      )}
      <View style={styles.span}>
        <Small poppins color={PALETTE.gray[600]}>
          {[start, end].map((moment) => formatDate(moment, 'Do MMM')).join(' - ')}
        </Small>
      </View>
    </Card>
  );
}

/**
 * The height of the chart also holds for the failure notice, so a change here moves both.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.sm, padding: SPACE.md },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  chart: { height: 200 },
  hint: { textAlign: 'center' },
  span: {
    alignSelf: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.lightGrey,
  },
});
