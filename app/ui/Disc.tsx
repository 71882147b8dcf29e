/*
 * Draws an icon on a coloured circle, alone or as a button with a label beneath. The button builds
 * on the plain disc, and swaps the icon for a spinner while busy.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from './Press';
import { Small } from './text';
import { COLORS, SPACE } from './theme';

interface DiscProps {
  /**
   * Width and height alike; half of it is the corner radius, which makes the box a circle.
   */
  size?: number;
  color?: string;
  /**
   * Applied last, so it can override the size and the colour.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A coloured disc round an icon. */
export const Disc = ({ size = 40, color = COLORS.blueLight, style, children }: DiscProps) => (
  <View
    style={[
      styles.disc,
      { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
      style,
    ]}
  >
    {children}
  </View>
);

interface DiscButtonProps {
  /**
   * Drawn at 0.46 of the disc's width: about 22 points on the default 48.
   */
  icon: keyof typeof Ionicons.glyphMap;
  /** Stands beneath the disc. */
  label: string;
  color: string;
  /** The disc's width. */
  size?: number;
  /**
   * Also handed to the press wrapper, while the label stays in place.
   */
  isBusy?: boolean;
  onPress: () => void;
}

/** One of a few things to choose from, side by side. */
export const DiscButton = ({ icon, label, color, size = 48, isBusy, onPress }: DiscButtonProps) => (
  <Press accessibilityLabel={label} isBusy={isBusy} onPress={onPress} style={styles.button}>
    <Disc size={size} color={color}>
      {isBusy ? (
        <ActivityIndicator color="white" />
      ) : (
        <Ionicons name={icon} size={size * 0.46} color="white" />
      )}
    </Disc>
    <Small poppins size={11} color={COLORS.textColorMid}>
      {label}
    </Small>
  </Press>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  button: { minWidth: 64, alignItems: 'center', gap: SPACE.xs },
});
