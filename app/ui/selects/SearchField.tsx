/*
 * Draws a search input in a frame, with a magnifier or a spinner at its start and the caller's
 * tools at its end. It holds no text of its own: value and onChangeText come among the other input
 * props and pass straight to the TextInput. Those props are spread after the defaults, so a caller
 * can replace the label or the return key, but not the input's style.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, HINT, PALETTE, RADIUS, SPACE, TOUCH, TYPED } from '../theme';

/**
 * The input's own style is taken out, since the name serves for the frame here.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  /** The server searches, and has not answered yet. */
  isSearching?: boolean;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
  /** Tools at the end of the field, inside its frame. */
  children?: ReactNode;
  /**
   * Comes last on the frame, so it wins over the dark variant too.
   */
  style?: StyleProp<ViewStyle>;
}

/** What a list is searched with. */
export const SearchField = ({ isSearching, isOnDark, children, style, ...field }: Props) => (
  <View style={[styles.frame, isOnDark && styles.onDark, style]}>
    {isSearching ? (
      <ActivityIndicator accessibilityLabel="Searching" size={18} color={COLORS.blueDark} />
    ) : (
      <Feather name="search" size={18} color={isOnDark ? 'white' : PALETTE.gray[500]} />
    )}
    <TextInput
      accessibilityLabel={field.placeholder}
      autoCorrect={false}
      placeholderTextColor={isOnDark ? COLORS.textWBlueBack : HINT}
      returnKeyType="search"
      {...field}
      style={[styles.field, isOnDark && styles.light]}
    />
    {children}
  </View>
);

/**
 * The frame's border takes 1 above and 1 below, so a field of TOUCH - 2 fills it to TOUCH exactly.
 */
const styles = StyleSheet.create({
  frame: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  onDark: { borderColor: 'transparent', backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: TOUCH - 2,
    paddingHorizontal: SPACE.sm,
    paddingVertical: SPACE.sm,
    ...TYPED,
    fontSize: 15,
  },
  light: { color: 'white' },
});
