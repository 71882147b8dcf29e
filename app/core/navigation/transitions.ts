import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack';
import { COLORS } from '../config/constants/colors';
import type { Route } from './route';

/** The card slides in from the right edge, and out to it. */
export const horizontalAnimation: StackCardStyleInterpolator = ({ current, layouts }) => ({
  cardStyle: {
    transform: [
      {
        translateX: current.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [layouts.screen.width, 0],
        }),
      },
    ],
  },
});

/** The card slides up from the bottom, and back down. */
export const verticalAnimation: StackCardStyleInterpolator = ({ current, layouts }) => ({
  cardStyle: {
    transform: [
      {
        translateY: current.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [layouts.screen.height, 0],
        }),
      },
    ],
  },
});

export const screenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyleInterpolator: horizontalAnimation,
  // By default all that opens over a modal page is swiped back as that one is.
  gestureDirection: 'horizontal',
  // Without "flex" pages of the browser build grow with their content.
  cardStyle: { flex: 1, backgroundColor: COLORS.screenBg },
};

const rising = {
  cardStyleInterpolator: verticalAnimation,
  gestureDirection: 'vertical',
} as const;
const transparent = { presentation: 'transparentModal', cardStyle: { flex: 1 } } as const;

export const presentations: Record<NonNullable<Route['as']>, StackNavigationOptions> = {
  modal: { presentation: 'modal', ...rising },
  sheet: { ...transparent, ...rising },
  popup: { ...transparent, animation: 'none' },
};
