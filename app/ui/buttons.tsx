import type { ReactElement } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '../core/config/constants/colors';
import { Small, TextRegular } from './text';
import { touchSlop } from './theme';

type OnPress = (event: GestureResponderEvent) => void;

export interface ButtonProps {
  onPress?: OnPress;
  label: string;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  color?: string;
}

/** `isSmall` labels follow the font scale of the phone, the others keep their size. */
const labelled =
  (isSolid: boolean, isSmall: boolean) =>
  ({ onPress, label, containerStyle, labelStyle, color = COLORS.blueLight }: ButtonProps) => {
    const text = [styles.label, { color: isSolid ? 'white' : color }, labelStyle];
    return (
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={touchSlop(100, 32)}
        onPress={onPress}
        style={[
          styles.box,
          { borderColor: color, backgroundColor: isSolid ? color : 'transparent' },
          containerStyle,
        ]}
      >
        {isSmall ? (
          // The box keeps its width, and larger words would break off.
          <Small maxFontSizeMultiplier={1.5} style={text}>
            {label}
          </Small>
        ) : (
          <Text allowFontScaling={false} style={text}>
            {label}
          </Text>
        )}
      </TouchableOpacity>
    );
  };

export const ButtonSolid = labelled(true, false);
export const ButtonSolidSm = labelled(true, true);
export const ButtonTransparent = labelled(false, false);
export const ButtonTransparentSm = labelled(false, true);

export interface ButtonIconProps {
  icon: ReactElement;
  handleChange?: OnPress;
  disabled?: boolean;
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
  color?: string;
  customStyles?: StyleProp<ViewStyle>;
}

export const ButtonText = ({ text, handleChange, color, customStyles }: ButtonTextProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    hitSlop={10}
    onPress={handleChange}
    style={customStyles}
  >
    <TextRegular color={color} style={styles.inline}>
      {text}
    </TextRegular>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  box: {
    width: 100,
    minHeight: 32,
    // Two of them stay within a dialog on the smallest phones.
    flexShrink: 1,
    margin: 5,
    padding: 5,
    borderWidth: 1,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontFamily: 'Poppins-Regular', fontSize: 13, textAlign: 'center' },
  inline: { marginHorizontal: 8, marginVertical: 4 },
});
