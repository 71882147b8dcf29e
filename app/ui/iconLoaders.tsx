/*
 * Draws the loading sign for meal screens: a still icon in a frame of fixed size, with a dot
 * carried round it by a turning layer. Both exported screens wrap the same grey meal icon and
 * differ only in how they lie on the page. A screen reader meets the frame as one progress bar
 * named "Loading".
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { turning } from './motion';
import { COLORS, FILL } from './theme';

export interface IconLoadingProps {
  materialIconClassName: ComponentProps<typeof MaterialIcons>['name'];
  size?: number;
  color?: string;
}

/** A picture with a dot that circles it. */
export const IconLoading = ({ materialIconClassName, size, color }: IconLoadingProps) => (
  <View
    style={styles.frame}
    accessible
    accessibilityRole="progressbar"
    accessibilityLabel="Loading"
  >
    <Animated.View style={[styles.orbit, turning]}>
      <View style={styles.dot} />
    </Animated.View>
    <MaterialIcons name={materialIconClassName} size={size} color={color} />
  </View>
);

const Meal = () => <IconLoading materialIconClassName="fastfood" color="#666" size={50} />;

/** Lies over a meal screen that loads. */
export const LoadingIconScreen = () => (
  <View style={styles.screen}>
    <Meal />
  </View>
);

/** For a meal screen that has nothing to show yet. */
export const IconLoadingCenterView = () => (
  <View style={styles.centerView}>
    <Meal />
  </View>
);

/**
 * Without `as const` the two values would widen to plain strings, which the style types do not
 * accept.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The dot sits at the top centre of the orbit, so turning the orbit leads it round the icon;
 * turning the dot itself would leave it in place.
 */
const styles = StyleSheet.create({
  frame: { width: 100, height: 100, alignSelf: 'center', ...centred },
  orbit: { ...FILL, borderRadius: 50, alignItems: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.blueDark },
  screen: {
    ...FILL,
    zIndex: 10,
    opacity: 0.5,
    backgroundColor: '#999',
    ...centred,
  },
  centerView: { width: '100%', height: '90%', ...centred },
});
