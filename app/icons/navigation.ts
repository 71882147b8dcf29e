/*
 * Draws the three icons of the bottom tabs on one grid of 24 with bands 2 wide, so that they look
 * equally heavy side by side.
 */
import { icon } from './icon';

export const HomeIcon = icon({
  grid: '0 0 24 24',
  size: 20,
  fill: 'tint',
  shapes: [
    {
      d: 'M4 10.6 11.35 4.2a1 1 0 0 1 1.3 0L20 10.6V19a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1ZM12 20v-5',
      line: 2,
    },
  ],
});

/**
 * The bare path takes the tint from the drawing's `fill`, whereas the outline gets the colour
 * through `line`.
 */
export const ChatIcon = icon({
  grid: '0 0 24 24',
  size: 20,
  fill: 'tint',
  shapes: [
    { d: 'M12 3a9 9 0 1 1-4.4 16.85L3 21l1.15-4.6A9 9 0 0 1 12 3Z', line: 2 },
    'M7.5 12.5h9a4.5 4.5 0 0 1-9 0Z',
  ],
});

export const ProfileIcon = icon({
  grid: '0 0 24 24',
  size: 20,
  fill: 'tint',
  shapes: [
    { circle: [12, 12, 9], line: 2 },
    { circle: [12, 10, 3], line: 2 },
    { d: 'M6.3 18.95a6.6 6.6 0 0 1 11.4 0', line: 2 },
  ],
});
