import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomStrip } from './Screen';
import { COLUMN, SPACE } from './theme';

/** Its height with one button: the `bottomOffset` of a form above keeps the written line clear of it. */
export const FOOT = 48 + 2 * SPACE.md;

/** The foot of a form, in sight above the keyboard while somebody types. */
export function KeyboardFoot({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const { bottom } = useSafeAreaInsets();
  const strip = useContext(BottomStrip);
  return (
    <KeyboardStickyView offset={{ opened: bottom + strip }}>
      <View style={[styles.foot, { paddingBottom: SPACE.md + bottom }, style]}>{children}</View>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  foot: { ...COLUMN, paddingHorizontal: SPACE.lg, paddingTop: SPACE.md },
});
