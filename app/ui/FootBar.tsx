import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomStrip } from './Screen';

interface Props {
  color?: string;
  children: ReactNode;
}

/** Tabs at the foot of a screen. The bar's colour goes on behind the phone's own buttons. */
export function FootBar({ color = 'white', children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const strip = useContext(BottomStrip);
  return (
    <View
      accessibilityRole="tablist"
      // The tabs have some space of their own under them.
      style={[styles.bar, { backgroundColor: color, paddingBottom: Math.max(0, bottom - 8) }]}
    >
      <View style={[styles.strip, { height: strip, backgroundColor: color }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: 'auto',
    zIndex: 10,
    boxShadow: '0 -5px 11px rgba(0, 0, 0, 0.2)',
  },
  strip: { position: 'absolute', top: '100%', left: 0, right: 0 },
});
