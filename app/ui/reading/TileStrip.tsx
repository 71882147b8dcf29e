import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SPACE } from '../theme';

/** Tiles side by side, as many as there are. */
export const TileStrip = ({ gap, children }: { gap: number; children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={[styles.strip, { gap }]}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  // With room for the tiles' shadows, which would be cut off.
  strip: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
});
