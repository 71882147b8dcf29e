import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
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

/** In place of meals that nobody knows yet, or that could not be read. */
export const UnknownMeals = ({ isLoading }: { isLoading: boolean }) =>
  isLoading ? (
    <Skeletons count={2} style={styles.waiting}>
      <Skeleton style={styles.meal} />
    </Skeletons>
  ) : (
    <Small poppins color="#666" style={styles.unknown}>
      --
    </Small>
  );

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xl },
  waiting: { gap: SPACE.lg, padding: SPACE.lg },
  meal: { height: 32 },
  unknown: { padding: SPACE.lg, textAlign: 'center' },
});
