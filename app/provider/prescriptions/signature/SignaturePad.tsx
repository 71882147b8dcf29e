import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, type TouchData, usePanGesture } from 'react-native-gesture-handler';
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

interface Stroke {
  path: string;
  /** Of the pad that it was drawn on, which is another one once the phone has been turned. */
  width: number;
  height: number;
}

const PEN = 3;
/** A thumb that only holds the phone moves no further. */
const REST = 10;

/** Black lines on white, under a finger or a mouse. */
export function SignaturePad({ ref, height, onStart, onEnd }: Props) {
  const svg = useRef<Svg>(null);
  const [width, setWidth] = useState(0);
  const [strokes, setStrokes] = useState<Stroke[]>([]);
  const [ended, setEnded] = useState(0);
  /** The finger that draws, and where it began. */
  const pen = useRef<TouchData & { isDrawing: boolean }>(undefined);

  useImperativeHandle(ref, () => ({
    draw: () => (svg.current && strokes.length > 0 ? imageOf(svg.current) : undefined),
    clear: () => setStrokes([]),
  }));
  const tellEnd = useEffectEvent(onEnd);
  useEffect(() => {
    if (ended > 0) tellEnd();
  }, [ended]);

  /** Within the pad by half a pen's width, so that no line is cut at its edge. */
  const pointOf = ({ x, y }: TouchData) => {
    const within = (value: number, length: number) =>
      Math.round(Math.max(PEN, Math.min(length - PEN, value)) * 10) / 10;
    return `${within(x, width)} ${within(y, height)}`;
  };
  const begin = (touch: TouchData) => {
    const resting = pen.current;
    // The palm of the hand is no pen.
    if (resting?.isDrawing) return;
    pen.current = { ...touch, isDrawing: false };
    const point = pointOf(touch);
    // A touch alone makes a dot, unless another finger takes the pad over from it.
    const dot = { path: `M${point}L${point}`, width, height };
    setStrokes((now) => [...(resting ? now.slice(0, -1) : now), dot]);
    onStart();
  };
  const go = (touch: TouchData) => {
    if (touch.id !== pen.current?.id) return;
    const { x, y, isDrawing } = pen.current;
    pen.current.isDrawing = isDrawing || Math.hypot(touch.x - x, touch.y - y) > REST;
    const point = pointOf(touch);
    setStrokes((now) =>
      now.map((one, n) => (n === now.length - 1 ? { ...one, path: `${one.path}L${point}` } : one)),
    );
  };
  const end = (touch: TouchData) => {
    if (touch.id !== pen.current?.id) return;
    pen.current = undefined;
    setEnded((now) => now + 1);
  };
  // React Native gives all fingers to the view that the first one has touched, at least on Android.
  const drawing = usePanGesture({
    disableReanimated: true,
    // Before a list around the pad takes the finger over.
    minDistance: 0,
    onTouchesDown: ({ changedTouches }) => changedTouches.forEach(begin),
    onTouchesMove: ({ changedTouches }) => changedTouches.forEach(go),
    onTouchesUp: ({ changedTouches }) => changedTouches.forEach(end),
    onTouchesCancel: ({ changedTouches }) => changedTouches.forEach(end),
  });

  return (
    <GestureDetector gesture={drawing}>
      <View
        collapsable={false}
        accessibilityLabel="Signature pad"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.pad, { height }]}
      >
        <View style={styles.drawing}>
          <Svg ref={svg} width={width} height={height}>
            <Rect width={width} height={height} fill="#ffffff" />
            {strokes.map((stroke, n) => (
              <Path
                // biome-ignore lint/suspicious/noArrayIndexKey: strokes are only added at the end
                key={n}
                d={stroke.path}
                transform={`scale(${Math.min(width / stroke.width, height / stroke.height)})`}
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
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // Phones do not know the name.
  pad: { backgroundColor: 'white', ...({ cursor: 'crosshair' } as object) },
  drawing: { pointerEvents: 'none' },
});
