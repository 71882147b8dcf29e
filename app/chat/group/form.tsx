import { ActivityIndicator, StyleSheet } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { ButtonSolid } from '../../ui/buttons';
import { SPACE, TOUCH } from '../../ui/theme';

/** The look of the small forms that lie over a group's profile. */
export const form = StyleSheet.create({
  box: { padding: SPACE.xl, gap: SPACE.md },
  field: { minHeight: 36, fontSize: 15 },
});

/** Sends such a form. Without `onPress` there is nothing to send yet. */
export const FormButton = (props: { label: string; isBusy: boolean; onPress?: () => void }) =>
  props.isBusy ? (
    <ActivityIndicator
      size="large"
      color={COLORS.blueDark}
      accessibilityLabel="Sending"
      style={styles.busy}
    />
  ) : (
    <ButtonSolid
      label={props.label}
      color={props.onPress ? COLORS.blueDark : COLORS.grey}
      containerStyle={styles.button}
      onPress={props.onPress}
    />
  );

const styles = StyleSheet.create({
  busy: { height: TOUCH, marginTop: SPACE.sm },
  button: { width: '100%', height: TOUCH, margin: 0, marginTop: SPACE.sm },
});
