/*
 * Draws the signs that something is loading, from a bare spinner to a layer over a whole parent.
 * The plainer ones share `Spinner` for its colour and its label for screen readers, while `Loader`
 * draws a ring of its own and brings that label itself. Movement is either the platform's or
 * declared as a style for an animated view, so no component here keeps state or sets a timer. A
 * loader runs from its mounting until its parent takes it away.
 */
import { memo } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  Image,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { appearing, turning } from './motion';
import { DefaultText } from './text';
import { COLORS, FILL, PALETTE, RADIUS, SHADOW, SPACE } from './theme';

/**
 * Callers may set size and style alone, so that colour and label stay alike wherever a spinner is
 * used.
 */
type SpinnerLook = Pick<ActivityIndicatorProps, 'size' | 'style'> & {
  /** What lies behind it is dark. */
  isOnDark?: boolean;
};

/**
 * `isOnDark` is taken out before the spread because the native indicator has no such prop. Colour
 * and label follow the spread, so nothing in it can replace them.
 */
export const Spinner = ({ isOnDark, ...look }: SpinnerLook) => (
  <ActivityIndicator
    {...look}
    color={isOnDark ? 'white' : COLORS.blueDark}
    accessibilityLabel="Loading"
  />
);

/** A whole screen that waits. */
export const LoadingFullScreen = memo(({ text, color }: { text?: string; color?: string }) => (
  <View style={[styles.fullScreen, color !== undefined && { backgroundColor: color }]}>
    <Spinner size={50} />
    {text ? <DefaultText style={styles.text}>{text}</DefaultText> : null}
  </View>
));

/** At the end of a paged list, while its next page loads. */
export const FooterLoader = ({ loadSize = 50 }: { loadSize?: number }) => (
  <View style={styles.footer}>
    <Spinner size={loadSize} />
  </View>
);

/** Lies over its parent and keeps touches from it. */
export const BackDropLoader = ({
  style,
  loadSize = 35,
  isPatient = false,
  text,
}: {
  /**
   * Comes after the default look and can change its tint or corners, but before the animation of
   * `isPatient`.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Counts for the bare spinner alone; with a text the spinner is 50.
   */
  loadSize?: number;
  /** Stays unseen for a moment, so that a quick answer does not make what lies beneath flicker. */
  isPatient?: boolean;
  /** What goes on. */
  text?: string;
}) => (
  <Animated.View style={[styles.backDrop, style, isPatient && patient]}>
    {text ? (
      <View style={styles.box}>
        <Spinner size={50} />
        <DefaultText size={15} style={styles.centred}>
          {text}
        </DefaultText>
      </View>
    ) : (
      <Spinner size={loadSize} />
    )}
  </Animated.View>
);
/**
 * The `from` state holds through the delay because of the `backwards` fill: the layer is there at
 * once with an opacity of 0.02, starts to fade in after 400 ms and is full at 520 ms. Without that
 * fill it would show fully during the delay and then blink. The spread comes first, since
 * `appearing` has an `animationName` of its own that starts from 0.
 */
const patient = {
  ...appearing,
  // What is wholly invisible keeps no touch away on an iPhone.
  animationName: { from: { opacity: 0.02 }, to: { opacity: 1 } },
  animationDelay: 400,
  animationFillMode: 'backwards',
} as const;

/** The blocking loader with the app's logo. */
export function Loader({
  size = 96,
  strokeWidth = 2,
  color = PALETTE.sky[400],
}: {
  /**
   * The outer width of the ring. The white disc behind it is fixed at 100, so the default 96
   * leaves a rim of 2 on either side.
   */
  size?: number;
  strokeWidth?: number;
  color?: string;
}) {
  // Half of a stroke falls outside its path. With 96 and 2 the radius is 47, the outer edge lies
  // at 48, and the drawing is not cut off at its border.
  const radius = (size - strokeWidth) / 2;
  // The way round the circle, about 295 for a radius of 47. As the single dash length it is also
  // the length of the gap; shifted by a quarter, some 74, the dash colours 221 and leaves the
  // white ring to show in the last quarter.
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  // Just the ring stands inside the turning view. The logo is laid over it as a sibling and so
  // keeps still.
  return (
    <View
      style={styles.loader}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
    >
      <View style={styles.disc}>
        <Animated.View style={[{ width: size, height: size }, turning]}>
          <Svg width={size} height={size}>
            <Circle {...ring} stroke="white" />
            <Circle
              {...ring}
              stroke={color}
              strokeLinecap="round"
              strokeDasharray={length}
              strokeDashoffset={length / 4}
            />
          </Svg>
        </Animated.View>
        <View style={[FILL, styles.centre]}>
          <Image
            source={require('../images/brand/app-logo.png')}
            resizeMode="contain"
            style={styles.logo}
          />
        </View>
      </View>
    </View>
  );
}

/** One of the dots of the "is typing" sign. */
export const Dot = ({
  delay = 0,
  color,
  size = 8,
}: {
  /**
   * Milliseconds before the first swing; later swings follow without a pause, so dots that started
   * apart stay apart.
   */
  delay?: number;
  color?: string;
  size?: number;
}) => (
  <Animated.View
    style={[
      styles.dot,
      { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
      {
        animationName: {
          from: { opacity: 0.3, transform: [{ scale: 0.3 }] },
          to: { opacity: 1, transform: [{ scale: 1 }] },
        },
        animationDuration: 600,
        animationDelay: delay,
        animationTimingFunction: 'ease-in-out',
        animationIterationCount: 'infinite',
        animationDirection: 'alternate',
        // Small and faint while it waits for its turn.
        animationFillMode: 'backwards',
      },
    ]}
  />
);

/**
 * `box` is kept between 180 and 80 % of the layer, so a short text does not make it narrow and a
 * long one wraps.
 */
const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  fullScreen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: SPACE.md, paddingHorizontal: SPACE.xl, textAlign: 'center' },
  footer: { marginVertical: 10 },
  backDrop: {
    ...FILL,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: '#2523232b',
  },
  box: {
    minWidth: 180,
    maxWidth: '80%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  centred: { textAlign: 'center' },
  loader: {
    ...FILL,
    zIndex: 150,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  disc: {
    width: 100,
    height: 100,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)',
  },
  logo: { width: 48, height: 48 },
  dot: { marginHorizontal: 5 },
});
