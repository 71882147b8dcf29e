/*
 * Draws a full circle as the track and over it a second one, of which a dash shows just the share.
 * An SVG circle starts at three o'clock, so the whole drawing is turned back by a quarter; the
 * children lie in a layer outside it and stay upright.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { FILL } from './theme';

interface Props {
  /** The part that is filled, from 0 to 1. */
  share: number;
  size: number;
  strokeWidth: number;
  color: string;
  trackColor: string;
  /** In the middle. */
  children?: ReactNode;
}

/** A ring that fills from the top. */
export function Ring({ share, size, strokeWidth, color, trackColor, children }: Props) {
  // Half the stroke lies outside the radius: size 100 with stroke 10 gives 45, and the outer edge
  // meets the box at 50.
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  // The offset hides the rest of the dash: a share of 0.25 shifts it by 0.75 of the length. Values
  // beyond 0 to 1 are clamped to the ends.
  const filled = Math.max(0, Math.min(1, share));
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={styles.turned}>
        <Circle {...ring} stroke={trackColor} />
        {/* Its round ends would show even without a length. */}
        {filled > 0 && (
          <Circle
            {...ring}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            strokeDashoffset={length * (1 - filled)}
          />
        )}
      </Svg>
      <View style={[FILL, styles.middle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  turned: { transform: [{ rotate: '-90deg' }] },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
