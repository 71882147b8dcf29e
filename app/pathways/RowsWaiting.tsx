/*
 * Draws five rounded placeholders, each 76 high, in a padded column, so that the page keeps
 * roughly its shape until the cards arrive.
 */
import { StyleSheet } from 'react-native';
import { Skeleton, Skeletons } from '../ui/Skeleton';
import { RADIUS, SPACE } from '../ui/theme';

/** In the place of cards that load. */
export const RowsWaiting = () => (
  <Skeletons count={5} style={styles.rows}>
    <Skeleton style={styles.row} />
  </Skeletons>
);

const styles = StyleSheet.create({
  rows: { gap: SPACE.md, padding: SPACE.lg, paddingTop: SPACE.sm },
  row: { height: 76, borderRadius: RADIUS.lg },
});
