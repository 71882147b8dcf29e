import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomStrip, Ground } from './Screen';
import { COLUMN, SPACE } from './theme';

/** Its height with one button: the `bottomOffset` of a form above keeps the written line clear of it. */
export const FOOT = 48 + 2 * SPACE.md;

/** The foot of a form, in sight above the keyboard while somebody types. The fields scroll away beneath it. */
export function KeyboardFoot({ children }: { children: ReactNode }) {
  const backgroundColor = useContext(Ground);
  const { bottom } = useSafeAreaInsets();
  const strip = useContext(BottomStrip);
  return (
    <KeyboardStickyView offset={{ opened: bottom + strip }}>
      <View style={{ backgroundColor, paddingBottom: SPACE.md + bottom }}>
        <View style={styles.foot}>{children}</View>
      </View>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  foot: { ...COLUMN, gap: SPACE.sm, paddingHorizontal: SPACE.lg, paddingTop: SPACE.md },
});
