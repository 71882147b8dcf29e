import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { DefaultText } from '../text';

/** Larger texts than this would push each other out of the chart. */
export const LARGEST_SCALE = 1.5;

/** About how wide a text is in the app's face: enough to keep texts apart. */
export const textWidth = (text: string, size: number) => text.length * size * 0.64;

interface Props {
  children?: string;
  size: number;
  color: string;
  fontFamily?: string;
  lines?: number;
  style?: StyleProp<TextStyle>;
}

/** A text somewhere on a chart: an ordinary one, so that it reads like any other. */
export const ChartText = ({ children, size, color, fontFamily, lines = 1, style }: Props) => (
  <DefaultText
    size={size}
    color={color}
    numberOfLines={lines}
    maxFontSizeMultiplier={LARGEST_SCALE}
    style={[styles.text, { lineHeight: size * 1.5 }, fontFamily ? { fontFamily } : null, style]}
  >
    {children}
  </DefaultText>
);

const styles = StyleSheet.create({
  text: { position: 'absolute', textAlign: 'center', pointerEvents: 'none' },
});
