import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, StyleSheet, View } from 'react-native';
import { SHADES } from '../ui/theme';

interface Props {
  /** The address of the picture, when there is one. */
  uri?: string | null;
  /** Whose sign stands in until the picture is there, or for good. */
  of?: 'person' | 'group';
  size?: number;
  isOnline?: boolean;
}

/** The round picture of a person or a group. */
export function Avatar({ uri, of = 'person', size = 40, isOnline }: Props) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  const dot = Math.max(10, size / 4);
  return (
    <View style={[styles.box, round]}>
      <Ionicons
        name={of === 'group' ? 'people' : 'person'}
        size={size * 0.55}
        color="white"
        style={styles.sign}
      />
      {uri ? <Image source={{ uri }} style={[styles.picture, round]} /> : null}
      {isOnline ? (
        <View
          accessible
          accessibilityLabel="Online"
          style={[styles.dot, { width: dot, height: dot, borderRadius: dot / 2 }]}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#C7D2E0' },
  sign: { position: 'absolute' },
  picture: { position: 'absolute', backgroundColor: SHADES.line },
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: '#22C55E',
  },
});
