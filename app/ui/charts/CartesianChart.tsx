/*
 * Puts a chart together: a row of legends on top and the plot in the space that remains. It fills
 * in the default settings, measures that space, and then mounts the plot with both. To a screen
 * reader the whole is one image, described by a summary of the data.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Legends } from './Legends';
import { Plot } from './Plot';
import type { ChartKind } from './plot';
import { type ChartSettings, withDefaults } from './settings';
import { summarize } from './summary';

/**
 * Draws series of lines or bars. Shapes are one path a colour and labels stand only where they fit,
 * so that a chart of a thousand points costs little more than one of ten.
 */
export function CartesianChart({ kind, ...settings }: ChartSettings & { kind: ChartKind }) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { legend, ...axes } = withDefaults(settings);
  const { data, chartDescription, viewport, valueFormatter } = settings;
  const description = chartDescription?.text ?? '';
  const labels = settings.xAxis?.valueFormatter;
  // Keyed by single fields, as `settings` is a new object on every render. A formatter written
  // inline by the screen still causes a new summary each time.
  const summary = useMemo(
    () => summarize(data.dataSets, { description, labels, viewport, valueFormatter }),
    [data.dataSets, description, labels, viewport, valueFormatter],
  );
  // Without entries of its own the legend takes one per data set, under `config.color`.
  const entries =
    legend.entries ?? data.dataSets.map(({ label, config }) => ({ label, color: config.color }));
  // A chart without a height of its own fills its parent.
  const hasHeight = StyleSheet.flatten(settings.style)?.height !== undefined;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={summary}
      style={[!hasHeight && styles.fill, settings.style]}
    >
      <Legends
        title={chartDescription?.isSpoken ? '' : description}
        entries={legend.enabled ? entries : []}
      />
      <View
        style={styles.fill}
        onLayout={({ nativeEvent }) => {
          const { width, height } = nativeEvent.layout;
          setSize({ width, height });
        }}
      >
        {size.width > 0 && size.height > 0 && (
          <Plot {...settings} {...axes} kind={kind} size={size} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
