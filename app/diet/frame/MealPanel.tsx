/*
 * Draws a white card with a line explaining the star, followed by the children. The line is there
 * whether or not a meal has a star.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Small } from '../../ui/text';
import { PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  /** Who has added the meals with a star. */
  legend: string;
  children: ReactNode;
}

/** Holds a day's meals under what their stars mean. */
export const MealPanel = ({ legend, children }: Props) => (
  <View style={styles.panel}>
    <View style={styles.legend}>
      <Ionicons name="star" size={14} color={PALETTE.amber[400]} />
      <Small poppins color={PALETTE.gray[600]}>
        {`- ${legend}`}
      </Small>
    </View>
    {children}
  </View>
);

/**
 * The legend's star has the size and colour of the stars in MealList's rows; change them together
 * so that readers still connect the two.
 */
const styles = StyleSheet.create({
  panel: {
    gap: SPACE.md,
    marginHorizontal: SPACE.lg,
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  legend: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
