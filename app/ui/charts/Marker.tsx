/*
 * Draws the bubble over a tapped x with the value of each data set that has one there. Its size is
 * estimated from the texts before layout, so that it can be placed at once: above the highest
 * point, or else beside it.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../text';
import { COLORS, RADIUS, SHADOW } from '../theme';
import { LARGEST_SCALE, textWidth } from './ChartText';
import type { Frame, Scales } from './frame';
import { totalOf } from './plot';
import type { DataSet } from './settings';

interface Props {
  /** The marked x. */
  at: number;
  title: string;
  dataSets: readonly DataSet[];
  valueFormatter: (value: number) => string;
  frame: Frame;
  scales: Scales;
  /** From the middle of the point to its edge. */
  reach: number;
}

const SIZE = 11;

/** Tells the values of a tapped point. */
export function Marker({ at, title, dataSets, valueFormatter, frame, scales, reach }: Props) {
  // Matches x exactly, so `at` must be an x from the data. A set with a gap there is left out.
  const found = dataSets.flatMap(({ label, values }) => {
    const value = totalOf(values.find(({ x }) => x === at)?.y ?? null);
    return value === null ? [] : [{ label, value }];
  });
  // A lone value needs no label; with two sets a line reads like "Systolic 120".
  const texts = found.map(({ label, value }) =>
    found.length > 1 && label ? `${label} ${valueFormatter(value)}` : valueFormatter(value),
  );
  const longest = Math.max(...[title, ...texts].map((text) => textWidth(text, SIZE * frame.scale)));
  const width = longest + 20;
  // At scale 1 a title and two values give 3 * 11 * 1.5 + 10 = 59.5.
  const height = (texts.length + (title ? 1 : 0)) * SIZE * frame.scale * 1.5 + 10;
  // Screen y grows downwards, so the smallest is the highest point.
  const highest = Math.min(...found.map(({ value }) => scales.y(value)));
  const above = highest - height - 10;
  const center = scales.x(at);
  // Where there is no room above the point, the bubble stands beside it.
  const beside = center < frame.width / 2 ? center + reach : center - width - reach;
  // With `highest` at 50 and a height of 59.5, `above` is -19.5, so the bubble goes beside.
  const left = above >= 0 ? center - width / 2 : beside;
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.bubble,
        { width, top: Math.max(0, above), left: Math.max(0, Math.min(frame.width - width, left)) },
      ]}
    >
      {title ? (
        <DefaultText {...text} color={COLORS.lightText}>
          {title}
        </DefaultText>
      ) : null}
      {texts.map((line) => (
        <BoldText key={line} {...text} color="white">
          {line}
        </BoldText>
      ))}
    </View>
  );
}

/**
 * Size and line height must match what `width` and `height` are reckoned with above.
 */
const text = {
  size: SIZE,
  numberOfLines: 1,
  maxFontSizeMultiplier: LARGEST_SCALE,
  style: { lineHeight: SIZE * 1.5 },
};

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    alignItems: 'center',
    paddingVertical: 5,
    borderRadius: RADIUS.sm,
    backgroundColor: COLORS.textColorMid,
    pointerEvents: 'none',
    ...SHADOW.raised,
  },
});
