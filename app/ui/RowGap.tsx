import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE } from './theme';

/** For a list to put between its rows. It draws those of all its rows anew for each that comes into sight. */
export const RowGap = memo(() => <View style={styles.gap} />);

const styles = StyleSheet.create({ gap: { height: SPACE.md } });
