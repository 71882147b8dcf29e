import { StyleSheet, View } from 'react-native';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { RADIUS, SPACE } from '../../ui/theme';

/**
 * Five widths against two sides: row 5 has the width of row 0 but lies on the right, so the
 * pattern repeats only after ten rows.
 */
const WIDTHS = ['62%', '48%', '70%', '36%', '58%'] as const;

/** Where messages are about to appear, those of both sides in turn. */
export const SupportSkeleton = () => (
  <Skeletons style={styles.list}>
    {Array.from({ length: 15 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change
      <View key={index} style={[styles.row, index % 2 === 1 && styles.own]}>
        {index % 2 === 0 ? <Skeleton style={styles.picture} /> : null}
        <Skeleton style={[styles.bubble, { width: WIDTHS[index % WIDTHS.length] }]} />
      </View>
    ))}
  </Skeletons>
);

const styles = StyleSheet.create({
  list: { gap: SPACE.md, padding: SPACE.md },
  row: { flexDirection: 'row', gap: SPACE.sm },
  own: { justifyContent: 'flex-end' },
  picture: { width: 35, height: 35, borderRadius: RADIUS.pill, backgroundColor: 'white' },
  bubble: { height: 48, borderRadius: RADIUS.lg, backgroundColor: 'white' },
});
