/*
 * Draws the search field with a sign at its right edge, a spinner while a search runs and a
 * magnifier otherwise. It keeps no state: the text comes in as `value` and goes out through
 * `onChange`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SearchField } from '../../ui/selects/SearchField';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';

interface Props {
  value: string;
  isSearching: boolean;
  onChange: (text: string) => void;
}

/** The search for a food, in the bar of its screen. */
export const SearchBox = ({ value, isSearching, onChange }: Props) => (
  <View style={styles.box}>
    <SearchField
      // Who comes here wants to type.
      autoFocus
      placeholder="Search for food"
      returnKeyType="search"
      value={value}
      onChangeText={onChange}
      style={styles.field}
    />
    <View style={styles.icon}>
      {isSearching ? (
        <ActivityIndicator accessibilityLabel="Searching" size={20} color={COLORS.blueDark} />
      ) : (
        <Ionicons name="search" size={20} color={PALETTE.gray[500]} />
      )}
    </View>
  </View>
);

/**
 * The icon lies over the field, so the field's right padding keeps typed text from running beneath
 * it, and `pointerEvents: 'none'` lets a touch there reach the field.
 */
const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  field: { paddingRight: 44 },
  icon: { position: 'absolute', right: SPACE.md, pointerEvents: 'none' },
});
