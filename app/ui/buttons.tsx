/*
 * Two small pressable elements to stand in a row: one wraps an icon handed in by the caller, the
 * other a text. Both hand the press event on to `handleChange` and share one set of margins.
 */
import type { ReactElement } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { TextRegular } from './text';
import { COLORS, type TextColor } from './theme';

type OnPress = (event: GestureResponderEvent) => void;

export interface ButtonIconProps {
  icon: ReactElement;
  handleChange?: OnPress;
  /**
   * Stops presses, tells screen readers, and lowers the opacity to 0.4.
   */
  disabled?: boolean;
  /**
   * Applied last, so it can override the margins and even the opacity of the disabled state.
   */
  customStyles?: StyleProp<ViewStyle>;
  /** What a screen reader says in place of the icon. */
  accessibilityLabel?: string;
}

/** An icon within a row of texts or buttons. One in a bar or a corner is a `ToolButton`. */
export const ButtonIcon = ({
  icon,
  handleChange,
  disabled = false,
  customStyles,
  accessibilityLabel,
}: ButtonIconProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    aria-disabled={disabled}
    disabled={disabled}
    hitSlop={8}
    onPress={handleChange}
    style={[styles.inline, { opacity: disabled ? 0.4 : 1 }, customStyles]}
  >
    {icon}
  </TouchableOpacity>
);

export interface ButtonTextProps {
  text: string;
  handleChange?: OnPress;
  color?: TextColor;
  /**
   * Goes to the touchable, while the margins sit on the text inside: setting margins here adds to
   * those.
   */
  customStyles?: StyleProp<ViewStyle>;
}

export const ButtonText = ({
  text,
  handleChange,
  color = COLORS.blueDark,
  customStyles,
}: ButtonTextProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    hitSlop={10}
    onPress={handleChange}
    style={customStyles}
  >
    <TextRegular poppins color={color} style={styles.inline}>
      {text}
    </TextRegular>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  inline: { marginHorizontal: 8, marginVertical: 4 },
});
