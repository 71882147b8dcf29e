import type { ComponentProps, ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from './theme';
import { useOwnTap } from './useOwnTap';

export interface PressProps extends Omit<ComponentProps<typeof Pressable>, 'style' | 'children'> {
  /** What it does is under way, and further presses do nothing. */
  isBusy?: boolean;
  /** A row over the whole width shows a press by its ground, and a wait at its end. */
  isRow?: boolean;
  /** Leads back, or only asks: a second tap on it does no harm, and who goes back twice means it. */
  isFree?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Whatever can be pressed and is no ready-made button: a card, a row, an icon with a word. Without
 * `onPress` it is plain content, unless a role makes it a control that is off.
 */
export function Press({
  isBusy = false,
  isRow = false,
  isFree,
  style,
  children,
  ...pressable
}: PressProps) {
  const isOff = isBusy || Boolean(pressable.disabled);
  const state = [
    pressable.accessibilityLabel,
    pressable['aria-checked'],
    pressable['aria-expanded'],
    pressable['aria-selected'],
  ].join();
  const onPress = useOwnTap(isOff, pressable.onPress, isFree, state);
  // Of a Pressable without use a screen reader says that it is disabled.
  if (!onPress && !isOff && !pressable.accessibilityRole) {
    return (
      <View accessible {...pressable} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole={pressable.onPress ? 'button' : undefined}
      aria-disabled={isOff}
      aria-busy={isBusy}
      {...pressable}
      onPress={onPress}
      disabled={isOff || !onPress}
      style={({ pressed }) => [
        style,
        pressed && (isRow ? styles.marked : styles.faint),
        isOff && styles.faint,
      ]}
    >
      {children}
      {isRow && isBusy && <ActivityIndicator color={COLORS.blueDark} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  faint: { opacity: 0.6 },
  marked: { backgroundColor: COLORS.lightGrey },
});
