import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FILL, RADIUS, SHADOW } from '../../ui/theme';
import type { CallState } from './Call';
import { BAR_HEIGHT } from './Controls';
import { MOST_SHOWN } from './others';
import { Picture } from './Picture';

/** The others share the screen, with the user in a corner. Who is alone has it whole. */
export function Pictures({ call }: { call: CallState }) {
  const { others, stay, audio, video } = call;
  const { width, height } = useWindowDimensions();
  const { bottom, right } = useSafeAreaInsets();
  const own = { uid: 0, stay, audio, video };
  if (others.length === 0 || others.length > MOST_SHOWN) return <Picture {...own} style={FILL} />;
  const corner = {
    width: width * 0.2,
    height: height * 0.2,
    right: 20 + right,
    bottom: 100 + bottom,
  };
  return (
    <>
      <View
        style={[
          styles.others,
          // Strips over the whole width of a phone on its side would show no face.
          width > height && styles.aside,
          // One may go on beneath the bar; of several it would hide the last.
          others.length > 1 && { marginBottom: BAR_HEIGHT + bottom },
        ]}
      >
        {others.map((one) => (
          <Picture key={one.uid} {...one} stay={stay} style={styles.share} />
        ))}
      </View>
      <Picture {...own} isSmall style={[styles.corner, corner]} />
    </>
  );
}

const styles = StyleSheet.create({
  others: { flex: 1 },
  aside: { flexDirection: 'row' },
  share: { flex: 1 },
  corner: {
    position: 'absolute',
    borderRadius: RADIUS.md,
    backgroundColor: 'black',
    // Tells it from a picture of the same colours.
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    ...SHADOW.raised,
  },
});
