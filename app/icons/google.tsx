import Svg, { Path, type SvgProps } from 'react-native-svg';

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
