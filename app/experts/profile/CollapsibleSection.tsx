import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

/** A part of the profile, from edge to edge. */
export const Band = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.band, style]} />
);

interface Props {
  /** White, in the round badge before the title. */
  icon: ReactElement;
  title: string;
  children?: ReactNode;
}

export const CollapsibleSection = ({ icon, title, children }: Props) => (
  <Band>
    <View style={styles.head}>
      <View style={styles.badge}>{icon}</View>
      <BoldText size={18} accessibilityRole="header" style={styles.title}>
        {title}
      </BoldText>
    </View>
    {children}
  </Band>
);

interface EntriesProps {
  items: string[];
  icon: ReactElement;
}

/** Short texts in two columns, each after the same sign. */
export const Entries = ({ items, icon }: EntriesProps) => (
  <View style={styles.entries}>
    {items.map((item) => (
      <View key={item} style={styles.entry}>
        <View style={styles.sign}>{icon}</View>
        <DefaultText size={14} color={COLORS.textColorMid} style={styles.words}>
          {item}
        </DefaultText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  band: {
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.lg,
    backgroundColor: 'white',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  badge: {
    width: 25,
    height: 25,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueLight,
  },
  title: { flexShrink: 1 },
  entries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: SPACE.sm,
  },
  entry: { width: '48%', flexDirection: 'row', gap: SPACE.sm },
  sign: { width: 20, height: 21, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, lineHeight: 21 },
});
