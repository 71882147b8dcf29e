import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingFullScreen } from '../../ui/loaders';
import { ScrollableScreen } from '../../ui/Screen';
import { FILL, SPACE } from '../../ui/theme';
import { SKY } from './look';

interface Props {
  children?: ReactNode;
  /** Covers the form, so that nothing can be changed or sent meanwhile. */
  loading?: boolean;
  loadingText?: string;
}

/** The frame of the sign-in screens. Its content scrolls, and the keyboard never covers the field. */
export function AuthContainer({ children, loading = false, loadingText = 'Processing...' }: Props) {
  return (
    <View style={styles.fill}>
      <View style={styles.fill} aria-hidden={loading}>
        <ScrollableScreen style={styles.screen}>
          <View style={styles.column}>{children}</View>
        </ScrollableScreen>
      </View>
      {loading && (
        <View style={styles.overlay} accessibilityLiveRegion="polite">
          <LoadingFullScreen text={loadingText} color="transparent" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { backgroundColor: SKY },
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: SPACE.xl,
  },
  overlay: { ...FILL, backgroundColor: 'rgba(255, 255, 255, 0.9)' },
});
