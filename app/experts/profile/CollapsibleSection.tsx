/*
 * Gives the parts of the profile their common look. Band paints the full width and pads its
 * content into the column, CollapsibleSection puts a heading with a badge on top of a Band, and
 * Entries lays out a list to go inside. Nothing here keeps state: a section shows its children
 * whenever it is rendered.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, COLUMN, SPACE } from '../../ui/theme';

/** A part of the profile. Its ground goes from edge to edge, its content keeps to the column. */
export function Band({ style, ...view }: ViewProps) {
  // Half of the width beyond the column goes to either side: a column of 600 in a window of 1000
  // gives 200. In a window narrower than the column the difference is negative and becomes 0.
  const beside = Math.max(0, (useWindowDimensions().width - COLUMN.maxWidth) / 2);
  // The caller's style comes last and so can override the padding and gap of the band.
  return <View {...view} style={[styles.band, { paddingHorizontal: beside + SPACE.lg }, style]} />;
}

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
  /**
   * The texts serve as React keys, so a list must not hold the same one twice.
   */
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

/**
 * Two entries of 48% fit in a row and leave 4% between them. The sign is as high as one line of
 * text, 21, which keeps it beside the first line when the words wrap.
 */
const styles = StyleSheet.create({
  band: {
    gap: SPACE.md,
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
