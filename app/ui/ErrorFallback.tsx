import { memo } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { sendEvent } from '../core/diagnostics/sendEvent';
import { ButtonText } from './buttons';
import { FormButton } from './FormButton';
import { DefaultText } from './text';
import { SPACE } from './theme';

export interface ErrorFallbackProps {
  message?: string;
  /** The way on: its label and what it does. */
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
      <FormButton
        label={action?.label || 'Retry'}
        isOnDark={isOnDark}
        onPress={() => action?.action()}
        style={styles.button}
      />
      {error ? (
        <ButtonText
          text="Send Report"
          color={isOnDark ? 'white' : undefined}
          handleChange={() => sendEvent('USER-REPORTED', error)}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    padding: SPACE.lg,
  },
  message: { textAlign: 'center' },
  button: { minWidth: 160 },
});
