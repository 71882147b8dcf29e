import { StyleSheet, View } from 'react-native';
import { Spinner } from '../ui/loaders';
import { DefaultText } from '../ui/text';
import { BACKDROP, RADIUS, SHADOW, SPACE } from '../ui/theme';

/** Stands in a popup's place while what was chosen there runs. */
export const WaitingLayer = ({ text }: { text?: string }) => (
  <View style={styles.layer} accessibilityLiveRegion="polite">
    <View style={styles.box}>
      <Spinner size={50} />
      {text && <DefaultText size={15}>{text}</DefaultText>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: BACKDROP },
  box: {
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
