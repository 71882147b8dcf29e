import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Path, Rect, Svg } from 'react-native-svg';
import { imageOf } from '../../../core/platform/drawing';

export interface Pad {
  /** The drawing as an image data URL; nothing while there is none. */
  draw: () => Promise<string> | undefined;
  clear: () => void;
}

interface Props {
  ref: Ref<Pad>;
  height: number;
  /** A stroke begins. */
  onStart: () => void;
  /** A stroke has ended, and is on the pad. */
  onEnd: () => void;
}

const PEN = 3;

/** Black lines on white, under a finger or a mouse. */
export function SignaturePad({ ref, height, onStart, onEnd }: Props) {
  const svg = useRef<Svg>(null);
  const [width, setWidth] = useState(0);
  const [strokes, setStrokes] = useState<string[]>([]);
  const [ended, setEnded] = useState(0);
  // Where the pad lies on the screen, from the stroke's first touch.
  const corner = useRef({ x: 0, y: 0 });

  useImperativeHandle(ref, () => ({
    draw: () => (svg.current && strokes.length > 0 ? imageOf(svg.current) : undefined),
    clear: () => setStrokes([]),
  }));
  const tellEnd = useEffectEvent(onEnd);
  useEffect(() => {
    if (ended > 0) tellEnd();
  }, [ended]);

  /** Within the pad by half a pen's width, so that no line is cut at its edge. */
  const pointOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const within = (value: number, length: number) =>
      Math.round(Math.max(PEN, Math.min(length - PEN, value)) * 10) / 10;
    return `${within(pageX - corner.current.x, width)} ${within(pageY - corner.current.y, height)}`;
  };
  const begin = (event: GestureResponderEvent) => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent;
    corner.current = { x: pageX - locationX, y: pageY - locationY };
    const point = pointOf(event);
    // A touch alone makes a dot.
    setStrokes((now) => [...now, `M${point}L${point}`]);
    onStart();
    // Keeps a list around the pad from taking the finger over.
    return true;
  };
  const go = (event: GestureResponderEvent) => {
    // The palm of the hand is no pen.
    if (event.nativeEvent.touches.length > 1) return;
    const point = pointOf(event);
    setStrokes((now) => now.map((one, n) => (n === now.length - 1 ? `${one}L${point}` : one)));
  };
  const end = () => setEnded((now) => now + 1);

  return (
    <View
      accessibilityLabel="Signature pad"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={go}
      onResponderRelease={end}
      onResponderTerminate={end}
      style={[styles.pad, { height }]}
    >
      <View style={styles.drawing}>
        <Svg ref={svg} width={width} height={height}>
          <Rect width={width} height={height} fill="#ffffff" />
          {strokes.map((path, n) => (
            <Path
              // biome-ignore lint/suspicious/noArrayIndexKey: strokes are only added at the end
              key={n}
              d={path}
              stroke="#000000"
              strokeWidth={PEN}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pad: {
    backgroundColor: 'white',
    // A browser would scroll the page; phones do not know the name.
    ...({ touchAction: 'none', cursor: 'crosshair', userSelect: 'none' } as object),
  },
  drawing: { pointerEvents: 'none' },
});
