/*
 * Draws a coloured button whose label gives way to a spinner while its work runs. The caller holds
 * both flags and passes them in; the button keeps no state.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { BoldText } from './text';
import { RADIUS, SPACE } from './theme';

interface Props {
  label: string;
  color: string;
  /**
   * Changes the look and sets `aria-busy`, but does not stop presses: that takes `disabled`.
   */
  isRunning: boolean;
  /**
   * Fades the button to half, unless `isRunning` is set too: a running button keeps its full
   * colour.
   */
  disabled: boolean;
  onPress: () => void;
}

/** A button over the whole width, which shows in itself that its work runs. */
export const WideButton = ({ label, color, isRunning, disabled, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-disabled={disabled}
    aria-busy={isRunning}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.button,
      { backgroundColor: color },
      (pressed || (disabled && !isRunning)) && styles.faint,
    ]}
  >
    {isRunning ? (
      <ActivityIndicator color="white" />
    ) : (
      <BoldText size={15} color="white">
        {label}
      </BoldText>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  faint: { opacity: 0.5 },
});
