/*
 * Lays out a heading and a white body as one card. The coloured band is the card's own background,
 * left visible above the body, so there is no separate view for it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  heading: string;
  /**
   * Fills the whole card; the white body then covers everything below the heading.
   */
  backgroundColor?: string;
  textColor?: string;
  headingSize?: number;
  /** The least height of the body, which grows with large letters. */
  height?: number;
  children: ReactNode;
}

/** A card under a coloured band. */
export const MealCard = ({
  heading,
  backgroundColor = COLORS.blueDark,
  textColor = 'white',
  headingSize = 12,
  height,
  children,
}: Props) => (
  <View style={[styles.card, { backgroundColor }]}>
    <BoldText size={headingSize} color={textColor} style={styles.heading}>
      {heading}
    </BoldText>
    <View style={[styles.body, { minHeight: height }]}>{children}</View>
  </View>
);

/**
 * Card and body share one radius, so that their lower corners coincide and no band colour shows
 * there.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: SPACE.lg, borderRadius: RADIUS.lg, ...SHADOW.card },
  heading: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
});
