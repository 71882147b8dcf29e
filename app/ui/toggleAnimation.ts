import type { LayoutAnimation } from 'react-native';

/** For the next layout change: panels that appear grow, and those that go fade. */
export const toggleAnimation = {
  duration: 300,
  create: { type: 'easeInEaseOut', property: 'scaleXY', duration: 300 },
  delete: { type: 'easeInEaseOut', property: 'opacity', duration: 200 },
} satisfies Parameters<typeof LayoutAnimation.configureNext>[0];
