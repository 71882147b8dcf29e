import { StyleSheet, useWindowDimensions } from 'react-native';
import { type AppTextProps, DefaultText } from '../text';

/** Two lines of it fit in a row that a finger can hit. */
const LINE = 1.35;

/**
 * The words of an option. Many differ at their end only, as time zones do, so they may take a second
 * line, unless large letters leave no room for it in a row of a given height.
 */
export function OptionText({
  size = 14,
  height = Number.POSITIVE_INFINITY,
  style,
  ...text
}: AppTextProps & { size?: number; height?: number }) {
  const { fontScale } = useWindowDimensions();
  const lineHeight = size * LINE;
  return (
    <DefaultText
      {...text}
      size={size}
      numberOfLines={height < 2 * lineHeight * fontScale ? 1 : 2}
      style={[styles.narrow, { lineHeight }, style]}
    />
  );
}

// Beside an arrow it gives way.
const styles = StyleSheet.create({ narrow: { flexShrink: 1, minWidth: 0 } });
