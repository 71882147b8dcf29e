import Feather from '@expo/vector-icons/Feather';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '../ui/Press';
import { BoldText } from '../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE, TOUCH } from '../ui/theme';
import type { IconName } from './cards';

interface Props {
  label: string;
  icon?: IconName;
  /** Filled, for what the user most likely wants here. */
  isMain?: boolean;
  /** What it does loses something. */
  tone?: 'danger';
  /** What it does is under way. */
  isBusy?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button with a sign, as wide as its words. */
export function ActionButton({ label, icon, isMain = false, tone, style, ...press }: Props) {
  const color = tone === 'danger' ? PALETTE.red[600] : COLORS.blueDark;
  const ink = isMain ? 'white' : color;
  // Its words keep their room, so that nothing moves.
  const shown = press.isBusy ? 'transparent' : ink;
  return (
    <Press
      {...press}
      accessibilityLabel={label}
      style={[styles.button, { borderColor: color }, isMain && { backgroundColor: color }, style]}
    >
      {icon && <Feather name={icon} size={16} color={shown} />}
      <BoldText size={13} color={shown} style={styles.label}>
        {label}
      </BoldText>
      {press.isBusy && <ActivityIndicator color={ink} style={FILL} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 72,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderRadius: RADIUS.md,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
