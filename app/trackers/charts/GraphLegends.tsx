/*
 * Draws a row of colour swatches with their names, aligned to the right and wrapping when there
 * are too many for one line.
 */
import { StyleSheet, View } from 'react-native';
import { Small } from '../../ui/text';
import { SPACE } from '../../ui/theme';

export interface GraphLegend {
  /**
   * Also the React key of the entry, so names must differ within one chart.
   */
  name: string;
  color: string;
  width: number;
  /**
   * When left out it is 2, which gives a thin stroke instead of a block.
   */
  height?: number;
}

/** What the colours of a chart mean. */
export const GraphLegends = ({
  data,
  darkMode = false,
}: {
  data: readonly GraphLegend[];
  darkMode?: boolean;
}) => (
  <View style={styles.row}>
    {data.map(({ name, color, width, height = 2 }) => (
      <View key={name} style={styles.entry}>
        <View style={{ width, height, backgroundColor: color }} />
        <Small poppins color={darkMode ? '#B2B2B2' : 'black'}>
          {name}
        </Small>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
