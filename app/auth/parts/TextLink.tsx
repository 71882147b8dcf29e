/*
 * Makes a short text pressable and uses the same text as its accessibility label. Besides text,
 * size and style, a caller can set only the role and the press handler.
 */
import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { PALETTE, TOUCH } from '../../ui/theme';

interface Props extends Pick<PressableProps, 'accessibilityRole' | 'onPress'> {
  text: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Blue words that lead on, with room for a finger. */
export const TextLink = ({ text, size = 13, style, ...link }: Props) => (
  <Press accessibilityLabel={text} {...link} style={[styles.area, style]}>
    <BoldText size={size} color={PALETTE.blue[700]}>
      {text}
    </BoldText>
  </Press>
);

/**
 * The minimum height enlarges the area that reacts to a press, not the words, which stay centred
 * in it.
 */
const styles = StyleSheet.create({
  area: { minHeight: TOUCH, justifyContent: 'center' },
});
