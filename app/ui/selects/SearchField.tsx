import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { COLORS, HINT, RADIUS, SPACE, TOUCH, TYPED } from '../theme';

/** The search field over a list of choices. */
export const SearchField = ({ style, ...rest }: TextInputProps) => (
  <TextInput
    accessibilityLabel={rest.placeholder}
    autoCorrect={false}
    placeholderTextColor={HINT}
    {...rest}
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    minHeight: TOUCH,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
    ...TYPED,
    fontSize: 15,
    backgroundColor: COLORS.lightGrey,
  },
});
