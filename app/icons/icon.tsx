import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Circle, G, Path, type PathProps, Rect } from 'react-native-svg';

export type IconParams = {
  color?: string;
  /** Side of the box. Without it a width and height in the style win, then the icon's own size. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** As a paint, the word `tint` stands for the colour that the caller gives. */
type Paint = Pick<
  PathProps,
  | 'fill'
  | 'stroke'
  | 'strokeWidth'
  | 'strokeLinecap'
  | 'strokeLinejoin'
  | 'strokeMiterlimit'
  | 'fillRule'
  | 'opacity'
  | 'transform'
> & {
  /**
   * Width of a band drawn along the shape in place of its fill, with round ends and corners. Like a
   * fill, and unlike a stroke, it is black when there is no colour.
   */
  line?: number;
};

/** A bare text is a path. What a shape does not set it inherits from its group or the root. */
export type Shape =
  | string
  | (Paint & { d: string })
  | (Paint & { circle: readonly [x: number, y: number, radius: number] })
  | (Paint & { rect: readonly [x: number, y: number, w: number, h: number, radius?: number] })
  | (Paint & { group: readonly Shape[] });

type Drawing = Paint & {
  /** The view box: left, top, width and height. */
  grid: string;
  /** Side of the box when the caller gives none. */
  size: number;
  /** Height of the box as a part of its width. */
  ratio?: number;
  /** The tint when the caller gives none. */
  color?: string;
  shapes: readonly Shape[];
};

function paintWith(color: string | undefined, { line, ...paint }: Paint): Paint {
  if (line) {
    return {
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      ...paint,
      fill: 'none',
      stroke: paint.fill && paint.fill !== 'tint' ? paint.fill : (color ?? '#000'),
      strokeWidth: line,
    };
  }
  // Without a colour the paint is left out, not set to nothing, so that it is inherited.
  if (paint.fill === 'tint') {
    if (color) paint.fill = color;
    else delete paint.fill;
  }
  if (paint.stroke === 'tint') {
    if (color) paint.stroke = color;
    else delete paint.stroke;
  }
  return paint;
}

function draw(shapes: readonly Shape[], color: string | undefined): ReactNode[] {
  return shapes.map((shape, index) => {
    const key = String(index);
    if (typeof shape === 'string') return <Path key={key} d={shape} />;
    if ('d' in shape) {
      const { d, ...paint } = shape;
      return <Path key={key} d={d} {...paintWith(color, paint)} />;
    }
    if ('circle' in shape) {
      const { circle, ...paint } = shape;
      const [cx, cy, r] = circle;
      return <Circle key={key} cx={cx} cy={cy} r={r} {...paintWith(color, paint)} />;
    }
    if ('rect' in shape) {
      const { rect, ...paint } = shape;
      const [x, y, width, height, rx] = rect;
      const place = { x, y, width, height, rx };
      return <Rect key={key} {...place} {...paintWith(color, paint)} />;
    }
    const { group, ...paint } = shape;
    return (
      <G key={key} {...paintWith(color, paint)}>
        {draw(group, color)}
      </G>
    );
  });
}

function picture(drawing: Drawing, { color = drawing.color, size, style }: IconParams) {
  const { grid, size: usual, ratio = 1, color: _, shapes, ...root } = drawing;
  const given = StyleSheet.flatten(style);
  const box = {
    width: size ?? given?.width ?? usual,
    height: size === undefined ? (given?.height ?? usual * ratio) : size * ratio,
  } as { width: number; height: number };
  return (
    <Svg viewBox={grid} {...box} {...paintWith(color, root)} style={given && [given, box]}>
      {draw(shapes, color)}
    </Svg>
  );
}

/** Makes a component of a drawing, which stays plain data until the component is drawn. */
export function icon(drawing: Drawing) {
  return (params: IconParams) => picture(drawing, params);
}
