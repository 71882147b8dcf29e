/*
 * Holds the places of charts and of the overview while their data loads. The overview's
 * placeholder contains the chart's, with the spinner on; elsewhere the caller decides about the
 * spinner.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { Bar } from '../../ui/charts/LineAndBar';
import { dataConfig } from '../../ui/charts/settings';
import { Spinner } from '../../ui/loaders';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { FILL, PALETTE, RADIUS, SPACE } from '../../ui/theme';

/**
 * Made once, outside the component, so that the chart gets the same objects at each render and has
 * no new data to take in.
 */
const NO_DATA = { dataSets: [{ label: 'data', values: [], config: dataConfig.bar }] };
/**
 * Without values there is nothing from which to derive a scale, so the axis gets fixed ends.
 */
const AXIS = { left: { axisMinimum: 0, axisMaximum: 25 } };

/** An empty chart in the place of one that loads. */
export const GraphLoader = memo(({ showLoader }: { showLoader: boolean }) => (
  <Card style={styles.box}>
    <Bar style={styles.chart} data={NO_DATA} yAxis={AXIS} chartDescription={{ text: 'Loading' }} />
    {showLoader && (
      <View style={styles.over}>
        <Spinner size={36} />
      </View>
    )}
  </Card>
));

/** In place of the overview while it loads. */
export const OverviewLoader = memo(() => (
  <Skeletons style={styles.overview}>
    <View style={styles.choices}>
      <Skeleton style={styles.choice} />
      <Skeleton style={styles.choice} />
    </View>
    <GraphLoader showLoader />
  </Skeletons>
));

/**
 * The spinner's layer comes after the chart and is spread over it, so the chart keeps its height
 * whether the spinner shows or not.
 */
const styles = StyleSheet.create({
  box: { padding: SPACE.md, borderWidth: 1, borderColor: PALETTE.gray[200] },
  chart: { height: 220 },
  over: { ...FILL, alignItems: 'center', justifyContent: 'center' },
  overview: { gap: SPACE.lg, padding: SPACE.lg },
  choices: { flexDirection: 'row', gap: SPACE.sm },
  choice: { width: 50, height: 25, borderRadius: RADIUS.sm },
});
