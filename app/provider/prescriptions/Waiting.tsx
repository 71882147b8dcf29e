import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../ui/loaders';

/** In the middle of a screen that has nothing to show yet. */
export const Waiting = () => (
  <View style={styles.middle}>
    <Spinner size={40} />
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
