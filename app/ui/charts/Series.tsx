/*
 * Turns the data sets into SVG paths, as bars or as lines with optional markers. The points arrive
 * already cut to the view, and the scales turn them into places on the screen.
 */
import Svg, { Path } from 'react-native-svg';
import type { Frame, Scales } from './frame';
import { barPaths, barPlace, type ChartKind, linePath, markerPath } from './plot';
import type { DataSet } from './settings';

interface Props {
  kind: ChartKind;
  frame: Frame;
  scales: Scales;
  dataSets: readonly DataSet[];
}

/** The lines or the bars themselves. */
export const Series = ({ kind, frame, scales, dataSets }: Props) => (
  <Svg width={frame.width} height={frame.bottom + 8}>
    {kind === 'bar' ? <Bars {...{ scales, dataSets }} /> : <Lines {...{ scales, dataSets }} />}
  </Svg>
);

type ShapeProps = Pick<Props, 'scales' | 'dataSets'>;

/**
 * A set can yield several paths, one a colour, so the key needs both label and colour.
 */
const Bars = ({ scales, dataSets }: ShapeProps) =>
  dataSets.map(({ label, values, config }, index) => {
    // Sets at the same x share the bar width by index and count, so leaving one out would move the
    // others.
    const place = barPlace(index, dataSets.length, scales.barWidth);
    return barPaths(values, config, scales.x, scales.y, place).map(({ color, path }) => (
      <Path key={`${label} ${color}`} d={path} fill={color} />
    ));
  });

const Lines = ({ scales: { x, y, step }, dataSets }: ShapeProps) => (
  <>
    {dataSets.map(({ label, values, config }) => (
      <Path
        key={label}
        d={linePath(values, x, y, config.smooth)}
        fill="none"
        stroke={config.color}
        strokeWidth={config.lineWidth ?? 2}
        // A value between two gaps is a line without length, which a round end makes a dot.
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    ))}
    {/* Over all lines, so that none is crossed out. */}
    {dataSets.map(({ label, values, config: { marker, color } }) => {
      // Markers shrink as points move together: at a step of 8 a radius of 3 becomes 2.4, at a
      // step of 4 it becomes 1.2 and the markers are dropped. With a hole, a radius of 4 gives a
      // stroke of 2 on a path of radius 3, so the outer edge stays at 4.
      const radius = Math.min(marker?.radius ?? 0, step * 0.3);
      if (!marker || radius < 1.5) return null;
      const width = marker.hole ? radius * 0.5 : 0;
      return (
        <Path
          key={label}
          d={markerPath(values, x, y, radius - width / 2, marker.shape)}
          fill={marker.hole ?? color}
          stroke={color}
          strokeWidth={width}
        />
      );
    })}
  </>
);
