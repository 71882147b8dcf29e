import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Circle, Path, type PathProps, Rect } from 'react-native-svg';

export interface IconParams {
  color?: string;
  /** Side of the box. Without it a width and height in the style win, then the icon's own size. */
  size?: number;
  /** Phones ignore padding on a drawing: a frame with inner space is a `View` around the icon. */
  style?: StyleProp<ViewStyle>;
}

/** As a paint, the word `tint` stands for the colour that the caller gives. */
type Paint = Pick<
  PathProps,
  | 'fill'
  | 'fillRule'
  | 'stroke'
  | 'strokeWidth'
  | 'strokeLinecap'
  | 'strokeLinejoin'
  | 'strokeMiterlimit'
  | 'opacity'
> & {
  /**
   * Width of a band drawn along the shape in place of its fill, with round ends and corners. Like a
   * fill, and unlike a stroke, it is black when there is no colour.
   */
  line?: number;
};

/** A bare text is a path. A shape inherits the paint that it does not set from the drawing. */
type Shape =
  | string
  | (Paint & { d: string })
  | (Paint & { circle: [x: number, y: number, radius: number] })
  | (Paint & { rect: [x: number, y: number, width: number, height: number, radius?: number] });

type Drawing = Paint & {
  /** The view box: left, top, width and height. */
  grid: string;
  /** Side of the box when the caller gives none. */
  size: number;
  /** Height of the box as a part of its width. */
  ratio?: number;
  /** The tint when the caller gives none. */
  color?: string;
  shapes: Shape[];
};

/** Makes a component of a drawing, which stays plain data until the component is drawn. */
export const icon = (drawing: Drawing) => (params: IconParams) => draw(drawing, params);

function draw(drawing: Drawing, { color = drawing.color, size, style }: IconParams) {
  const { grid, size: usual, ratio = 1, color: _, shapes, ...root } = drawing;
  const given = StyleSheet.flatten(style);
  const box = {
    width: size ?? given?.width ?? usual,
    height: size === undefined ? (given?.height ?? usual * ratio) : size * ratio,
  } as { width: number; height: number };
  return (
    <Svg viewBox={grid} {...box} {...tinted(root, color)} style={given && [given, box]}>
      {shapes.map((shape, index) => {
        const key = String(index);
        if (typeof shape === 'string') return <Path key={key} d={shape} />;
        if ('d' in shape) {
          const { d, ...paint } = shape;
          return <Path key={key} d={d} {...tinted(paint, color)} />;
        }
        if ('circle' in shape) {
          const { circle, ...paint } = shape;
          const [cx, cy, r] = circle;
          return <Circle key={key} cx={cx} cy={cy} r={r} {...tinted(paint, color)} />;
        }
        const { rect, ...paint } = shape;
        const [x, y, width, height, rx] = rect;
        const place = { x, y, width, height, rx };
        return <Rect key={key} {...place} {...tinted(paint, color)} />;
      })}
    </Svg>
  );
}

function tinted({ line, ...paint }: Paint, color: string | undefined): Paint {
  if (line) {
    return {
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      ...paint,
      fill: 'none',
      stroke: paint.fill ?? color ?? 'black',
      strokeWidth: line,
    };
  }
  // Without a colour the paint is left out, not set to nothing, so that it is inherited.
  for (const side of ['fill', 'stroke'] as const) {
    if (paint[side] !== 'tint') continue;
    if (color) paint[side] = color;
    else delete paint[side];
  }
  return paint;
}
