/*
 * Draws a bar with a back button, a title and room for something at its end. Its colours come from
 * `lookOf`, so the bar matches the tracker's screen in light and in dark. Going back is left to
 * `useGoBack`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { lookOf } from './look';

/**
 * `children` follow the title directly in the row, so they bring their own size and spacing.
 */
interface Props {
  title?: string;
  darkMode?: boolean;
  /** At the end of the bar. */
  children?: ReactNode;
}

/** The bar of the trackers' screens: the way back, and the title. */
export function TrackerHeader({ title = '', darkMode, children }: Props) {
  const goBack = useGoBack();
  const look = lookOf(darkMode);
  return (
    <View style={[styles.bar, { backgroundColor: look.screen }]}>
      <ToolButton label="Back" onPress={goBack}>
        <Ionicons name="chevron-back" size={24} color={look.text} />
      </ToolButton>
      <BoldText size={20} color={look.text} accessibilityRole="header" style={styles.title}>
        {title}
      </BoldText>
      {children}
    </View>
  );
}

/**
 * The title takes all the width that is left. That pushes `children` to the end of the bar, even
 * when the title is empty.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: SPACE.xs,
    paddingRight: SPACE.lg,
  },
  title: { flex: 1 },
});
