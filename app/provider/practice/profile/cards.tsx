/*
 * Lays out the cards that a profile is built from. Section puts its children in a Card under an
 * optional heading, and the fact and list cards are built on it, so a change there reaches both. A
 * style passed in comes after the section's own and wins where both set a property.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Card } from '../../../ui/Card';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';

/** A part of the profile. */
export const Section = ({ title, children, style }: ViewProps & { title?: string }) => (
  <Card style={[styles.section, style]}>
    {title && <CardTitle text={title} />}
    {children}
  </Card>
);

/**
 * The header role lets a screen reader announce the text as a heading.
 */
export const CardTitle = ({ text }: { text: string }) => (
  <BoldText size={16} color={COLORS.textColorDark} accessibilityRole="header">
    {text}
  </BoldText>
);

/** One fact in a line, after its sign. */
export const FactCard = ({ icon, children }: { icon: ReactElement; children: ReactNode }) => (
  <Section style={styles.fact}>
    <View style={styles.icon}>{icon}</View>
    <DefaultText size={14} color={COLORS.textColorMid} style={styles.text}>
      {children}
    </DefaultText>
  </Section>
);

/** Several words under a heading. Without any there is no card. */
export const ListCard = ({ title, items }: { title: string; items?: string[] }) =>
  items?.length ? (
    <Section title={title}>
      <DefaultText size={14} color={COLORS.textColorMid}>
        {items.join(', ')}
      </DefaultText>
    </Section>
  ) : null;

/**
 * The icon box has a fixed width, so the texts of stacked fact cards start at the same edge;
 * `text` takes the width left over and wraps inside the row.
 */
const styles = StyleSheet.create({
  section: { gap: SPACE.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  icon: { width: 24, alignItems: 'center' },
  text: { flex: 1 },
});
