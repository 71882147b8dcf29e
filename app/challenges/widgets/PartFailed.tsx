/*
 * Shows a failure text and a Retry button, centred in the room that the failed part would have
 * taken. It does not read anything itself: retry is the caller's.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { BoldText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';

interface Props {
  /**
   * Only a missing text gets the general wording; an empty one is shown as it is.
   */
  text?: string;
  retry: () => void;
  style?: StyleProp<ViewStyle>;
}

/** In place of one part of a screen, whose other parts are there. */
export const PartFailed = ({ text = 'Something went wrong', retry, style }: Props) => (
  <View style={[styles.box, style]}>
    <BoldText size={14} color={PALETTE.red[600]} accessibilityRole="alert" style={styles.text}>
      {text}
    </BoldText>
    <FormButton isOutlined label="Retry" onPress={retry} style={styles.retry} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
  },
  text: { textAlign: 'center' },
  retry: { minWidth: 140 },
});
