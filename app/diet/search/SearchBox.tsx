import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '../../ui/selects/SearchField';
import { SPACE } from '../../ui/theme';

interface Props {
  value: string;
  onChange: (text: string) => void;
}

const FAINT = '#0006';

/** The search for a food, in the bar of its screen. */
export const SearchBox = ({ value, onChange }: Props) => (
  <View style={styles.box}>
    <SearchField
      // Who comes here wants to type.
      autoFocus
      placeholder="Search for food"
      placeholderTextColor={FAINT}
      returnKeyType="search"
      value={value}
      onChangeText={onChange}
      style={styles.field}
    />
    <Ionicons name="search" size={20} color={FAINT} style={styles.icon} />
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  field: { paddingRight: 44 },
  icon: { position: 'absolute', right: SPACE.md, pointerEvents: 'none' },
});
