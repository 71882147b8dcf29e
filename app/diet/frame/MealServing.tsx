import { StyleSheet } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { Small } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import type { PlannedMeal } from '../records';

/** How much it is: "3 x 1 slice". */
export const MealServing = ({ quantity, serving }: Pick<PlannedMeal, 'quantity' | 'serving'>) => (
  <Small poppins color={PALETTE.gray[600]} style={styles.pill}>
    {quantity === 1 ? serving : `${quantity} x ${serving}`}
  </Small>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: SPACE.sm,
    paddingVertical: 2,
    borderRadius: RADIUS.md,
    overflow: 'hidden',
    backgroundColor: PALETTE.gray[200],
  },
});
