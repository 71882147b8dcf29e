import Svg, { Path, type SvgProps } from 'react-native-svg';
import { icon } from './icon';

/** What a caller gives beside the size goes to the root as it is, and wins over the size. */
export function GoogleIconSVG({ size = 48, ...root }: SvgProps & { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" {...root}>
      <Path fill="#FFC107" d="M43.6 20H24v8h11.3A12 12 0 1 1 32 15l5.6-5.6A20 20 0 1 0 43.6 20Z" />
      <Path fill="#FF3D00" d="M6.3 14.7l6.6 4.8A12 12 0 0 1 32 15l5.6-5.6A20 20 0 0 0 6.3 14.7Z" />
      <Path fill="#4CAF50" d="M6.2 33.1A20 20 0 0 0 37.4 38.8L31.2 33.6A12 12 0 0 1 12.7 28.1Z" />
      <Path
        fill="#1976D2"
        d="M43.6 20H24v8h11.3A12 12 0 0 1 31.2 33.6L37.4 38.8A20 20 0 0 0 43.6 20Z"
      />
    </Svg>
  );
}

/** Follows the published mark: a heart in Google's colours. */
export const GoogleFit = icon({
  grid: '0 0 48 48',
  size: 22,
  shapes: [
    { d: 'M24 40L38 26', fill: '#34A853', line: 7 },
    { d: 'M24 40L10 26', fill: '#FBBC04', line: 7 },
    { d: 'M38 26A8.5 8.5 0 0 0 26 14L24 16', fill: '#4285F4', line: 7 },
    { d: 'M10 26A8.5 8.5 0 0 1 22 14L31 23', fill: '#EA4335', line: 7 },
  ],
});
