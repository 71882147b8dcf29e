import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { lookOf } from './look';

interface Props {
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One of the rounded boxes of which a tracker's screen is made. */
export const Card = ({ darkMode, style, children }: Props) => (
  <View style={[styles.card, { backgroundColor: lookOf(darkMode).card }, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: { padding: SPACE.lg, borderRadius: RADIUS.md, ...SHADOW.card },
});
