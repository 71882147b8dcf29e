import Feather from '@expo/vector-icons/Feather';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { COLORS, type TextColor } from '../core/config/constants/colors';
import { Press } from '../ui/Press';
import { BoldText } from '../ui/text';
import { FILL, RADIUS, SPACE, TOUCH } from '../ui/theme';
import type { IconName } from './cards';

interface Props {
  label: string;
  icon?: IconName;
  /** Filled, for what the user most likely wants here. */
  isMain?: boolean;
  color?: TextColor;
  /** What it does is under way. */
  isBusy?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button with a sign, as wide as its words. */
export function ActionButton({
  label,
  icon,
  isMain = false,
  color = COLORS.blueDark,
  style,
  ...press
}: Props) {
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
    borderRadius: RADIUS.pill,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
