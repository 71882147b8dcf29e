import { StyleSheet, useWindowDimensions } from 'react-native';
import { isProviderEdition } from '../../../core/config/editions';
import { SPACE, TOUCH } from '../../../ui/theme';

/** The head of the entries and their rows stand under each other. */
export const columns = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  date: { marginLeft: SPACE.md },
  // A long word breaks, and does not push the date together.
  name: { flex: 1, minWidth: 0 },
  /** As wide as its buttons: clients share and delete, experts read the answers. */
  actions: { width: (isProviderEdition ? 2 : 3) * TOUCH },
});

/** How much the letters of the dates grow at most, or no room is left for the names. */
export const GROWTH = 1.3;

/** "22nd May 26" keeps to one line. */
export const useDateColumn = () => [
  columns.date,
  { width: 82 * Math.min(GROWTH, useWindowDimensions().fontScale) },
];
