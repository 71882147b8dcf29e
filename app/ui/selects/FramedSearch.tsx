/*
 * Puts a search icon, a `SearchField` and optional tools into one frame. Input props pass through
 * to the field, where a caller may replace the return key but not the style, which is set last.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { PALETTE, RADIUS, SPACE } from '../theme';
import { SearchField } from './SearchField';

/**
 * The input's `style` is left out because the one given here is for the frame, which is a view.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  /** Tools at the end of the field, inside its frame. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The search over a list that the server searches. */
export const FramedSearch = ({ children, style, ...rest }: Props) => (
  <View style={[styles.frame, style]}>
    <Feather name="search" size={18} color={PALETTE.gray[500]} />
    <SearchField returnKeyType="search" {...rest} style={styles.field} />
    {children}
  </View>
);

/**
 * `minWidth: 0` lets the field shrink, so that the tools keep their room inside the frame.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  field: { flex: 1, minWidth: 0, paddingHorizontal: SPACE.sm, backgroundColor: 'transparent' },
});
