/*
 * Draws a round picture in two layers over a grey disc: first a white sign for the kind of party,
 * then the image, which covers the sign once it has loaded. An image that never arrives therefore
 * leaves the sign in view. The online dot is drawn last, on top of both.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, StyleSheet, View } from 'react-native';
import { defaultUserImg } from '../core/config/servers';
import { PALETTE } from '../ui/theme';
import { assistantImg, defaultGroupImg, supportImg } from './pictures';

/** Whom a picture shows: the sign that stands until it is there, and the picture of those without one. */
const KINDS = {
  person: { sign: 'person', usual: defaultUserImg },
  group: { sign: 'people', usual: defaultGroupImg },
  support: { sign: 'headset', usual: supportImg },
  assistant: { sign: 'sparkles', usual: assistantImg },
} as const;

interface Props {
  /**
   * Missing, null and empty all lead to the usual picture of the kind.
   */
  uri?: string | null;
  of?: keyof typeof KINDS;
  size?: number;
  isOnline?: boolean;
}

/** A round picture. */
export function Avatar({ uri, of = 'person', size = 40, isOnline }: Props) {
  const { sign, usual } = KINDS[of];
  const round = { width: size, height: size, borderRadius: size / 2 };
  // A quarter of the picture, but never under 10: a size of 80 gives 20, while 24 gives 10 and not
  // 6.
  const dot = Math.max(10, size / 4);
  return (
    <View style={[styles.box, round]}>
      <Ionicons name={sign} size={size * 0.5} color="white" style={styles.layer} />
      <Image source={{ uri: uri || usual }} style={[styles.layer, round]} />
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
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: PALETTE.slate[300] },
  layer: { position: 'absolute' },
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: PALETTE.green[500],
  },
});
