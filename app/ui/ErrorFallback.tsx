import { memo } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PALETTE } from '../core/config/constants/colors';
import { sendEvent } from '../core/diagnostics/sendEvent';
import { Press } from './Press';
import { DefaultText } from './text';
import { RADIUS, SPACE, TOUCH } from './theme';

export interface ErrorFallbackProps {
  message?: string;
  /** The second button: its label and what it does. */
  action?: { label?: string; action: () => void };
  /** Offers to report this failure. */
  error?: unknown;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
}

/** In place of a screen whose data could not be loaded, or that failed. */
export const ErrorFallback = memo(({ message, action, error, isOnDark }: ErrorFallbackProps) => {
  const { width, height } = useWindowDimensions();
  const side = Math.min(width, height) * 0.7;
  return (
    <View style={styles.view}>
      <Image
        source={require('../images/error.png')}
        resizeMode="contain"
        // In landscape the buttons need some of its room.
        style={{ width: side, height: side, flexShrink: 1 }}
      />
      <DefaultText
        size={16}
        color={isOnDark ? 'white' : undefined}
        style={styles.message}
        accessibilityRole="alert"
      >
        {message || 'Darm!! Something bugged'}
      </DefaultText>
      {error ? (
        <Press
          onPress={() => sendEvent('USER-REPORTED', error)}
          style={[styles.button, styles.report]}
        >
          <DefaultText size={16} color="white">
            Send Report
          </DefaultText>
        </Press>
      ) : null}
      <Press
        onPress={() => action?.action()}
        style={[styles.button, isOnDark && { borderColor: 'white' }]}
      >
        <DefaultText size={16} color={isOnDark ? 'white' : PALETTE.red[600]}>
          {action?.label || 'Retry'}
        </DefaultText>
      </Press>
    </View>
  );
});

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.lg },
  message: { marginTop: SPACE.sm, marginBottom: SPACE.md, textAlign: 'center' },
  button: {
    minWidth: 160,
    minHeight: TOUCH,
    marginTop: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.red[600],
    borderRadius: RADIUS.sm,
  },
  report: { backgroundColor: PALETTE.red[600] },
});
