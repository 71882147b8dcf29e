/*
 * Draws a search field with its icon inside one shared border. The text belongs to the owner, and
 * PAUSE_MS is there for those who wait for a pause in typing before they act on it.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { SearchField } from '../../ui/selects/SearchField';
import { RADIUS, SPACE } from '../../ui/theme';

interface Props {
  text: string;
  /**
   * Called with the text as it changes, without any pause: waiting is up to the owner.
   */
  onChange: (text: string) => void;
}

export const SearchBox = ({ text, onChange }: Props) => (
  <View style={styles.box}>
    <Feather name="search" size={18} color={PALETTE.gray[500]} />
    <SearchField
      placeholder="Search here"
      value={text}
      onChangeText={onChange}
      returnKeyType="search"
      style={styles.field}
    />
  </View>
);

/** So long a pause ends a word. */
export const PAUSE_MS = 500;

const styles = StyleSheet.create({
  box: {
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
