/*
 * Draws the title and the coloured dots with their labels in one row that wraps when it gets too
 * narrow. Labels serve as keys, so two entries must not share one.
 */
import { StyleSheet, View } from 'react-native';
import { Small } from '../text';
import { COLORS, SPACE } from '../theme';
import type { LegendEntry } from './settings';

/** The row above a chart: what it shows, and what its colours mean. */
export function Legends({ title, entries }: { title: string; entries: readonly LegendEntry[] }) {
  // Returning nothing also saves the row's bottom padding, which leaves the plot the full height.
  if (!title && entries.length === 0) return null;
  return (
    <View style={styles.row}>
      <Small poppins size={10} color={COLORS.textColorMid} numberOfLines={1} style={styles.title}>
        {title}
      </Small>
      {entries.map(({ label, color }) => (
        <View key={label} style={styles.entry}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Small poppins size={10} color={COLORS.textColorMid}>
            {label}
          </Small>
        </View>
      ))}
    </View>
  );
}

/**
 * The title takes the spare width even when empty, which pushes the entries to the right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md, paddingBottom: SPACE.sm },
  title: { flex: 1 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
