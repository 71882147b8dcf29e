import { StyleSheet } from 'react-native';
import { Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';

interface Props {
  /** As it is to be read, where that is no plain number. */
  quantity: number | string;
  serving: string;
}

/** How much it is: "3 x 1 slice", or as much of that as is known. */
export const MealServing = ({ quantity, serving }: Props) => (
  <Small poppins color={PALETTE.gray[600]} style={styles.pill}>
    {[quantity !== 1 && quantity, serving].filter(Boolean).join(' x ')}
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
