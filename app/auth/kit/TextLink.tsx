/*
 * Renders words that can be pressed, at least `TOUCH` high however small the text is, and fades
 * them while they are held down. The role is `button` unless the caller gives another, because the
 * given props are spread after it.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { BoldText } from '../../ui/text';
import { TOUCH } from '../../ui/theme';

interface Props extends Pick<PressableProps, 'accessibilityRole' | 'onPress'> {
  text: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Blue words that lead on, with room for a finger. */
export const TextLink = ({ text, size = 13, style, ...link }: Props) => (
  <Pressable
    accessibilityRole="button"
    {...link}
    style={({ pressed }) => [styles.area, pressed && styles.pressed, style]}
  >
    <BoldText size={size} color={PALETTE.blue[700]}>
      {text}
    </BoldText>
  </Pressable>
);

const styles = StyleSheet.create({
  area: { minHeight: TOUCH, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
