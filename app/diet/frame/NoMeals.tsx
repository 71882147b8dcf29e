import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { Small } from '../../ui/text';
import { SPACE } from '../../ui/theme';

/** In place of a day's or a type's meals. */
export const NoMeals = () => (
  <View style={styles.box}>
    <MaterialIcons name="no-food" size={50} color="#666" />
    <Small poppins color="#666">
      NO MEALS ADDED
    </Small>
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xl },
});
