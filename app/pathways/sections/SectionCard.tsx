/*
 * Gives the blocks of the pathway screens a common head and a common look. SectionCard joins the
 * two; ActivitiesCard takes SectionHead and sectionCard separately, to put them on a Fold.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface HeadProps {
  title: string;
  text: string;
  icon?: { name: keyof typeof MaterialIcons.glyphMap; color: string };
  /** A button of its own. */
  aside?: ReactNode;
}

export const SectionHead = ({ title, text, icon, aside }: HeadProps) => (
  <View style={styles.head}>
    {icon && <MaterialIcons name={icon.name} size={36} color={icon.color} />}
    <View style={styles.fill}>
      <BoldText size={16} color={COLORS.textColorDark} accessibilityRole="header">
        {title}
      </BoldText>
      <DefaultText size={12} color={PALETTE.gray[500]}>
        {text}
      </DefaultText>
    </View>
    {aside}
  </View>
);

/** One of the blocks that a pathway screen is made of. */
export const SectionCard = ({ children, ...head }: HeadProps & { children?: ReactNode }) => (
  <View style={styles.card}>
    <SectionHead {...head} />
    {children}
  </View>
);

/**
 * A plain object, so that other styles can spread it and override a part. It must stand above
 * styles, which reads it while the module loads.
 */
export const sectionCard = {
  gap: SPACE.md,
  padding: SPACE.lg,
  borderRadius: RADIUS.lg,
  backgroundColor: 'white',
  ...SHADOW.card,
} as const;

/**
 * fill takes the width that icon and aside leave over, which keeps aside at the right edge.
 */
const styles = StyleSheet.create({
  card: sectionCard,
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  fill: { flex: 1 },
});
