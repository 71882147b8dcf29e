import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { Spinner } from './loaders';
import { Backdrop } from './Overlay';
import { ToolButton } from './ToolButton';
import { DefaultText } from './text';
import { BACKDROP, FILL, PALETTE, RADIUS, SHADOW, SPACE, TOUCH } from './theme';
import { useGoBack } from './useGoBack';

/**
 * Lies over a screen while what was chosen there runs. Its user may leave meanwhile: on a bad connection
 * an answer takes minutes, and an iPhone has no back key.
 */
export function WaitingLayer({ text }: { text?: string }) {
  const goBack = useGoBack();
  return (
    <View style={styles.layer} accessibilityLiveRegion="polite">
      <Backdrop color={BACKDROP} label="Go back" onPress={goBack} />
      <View style={styles.box}>
        <Spinner size={50} />
        {text && <DefaultText size={15}>{text}</DefaultText>}
        <ToolButton label="Close" onPress={goBack} style={styles.close}>
          <Feather name="x" size={20} color={PALETTE.gray[500]} />
        </ToolButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...FILL, alignItems: 'center', justifyContent: 'center' },
  box: {
    minWidth: 180,
    alignItems: 'center',
    gap: SPACE.md,
    paddingTop: TOUCH,
    paddingBottom: SPACE.xl,
    paddingHorizontal: TOUCH,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  close: { position: 'absolute', top: 0, right: 0 },
});
