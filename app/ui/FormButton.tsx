import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useKeptFree } from './keptFree';
import { Press } from './Press';
import { BoldText } from './text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE, TOUCH } from './theme';

interface Props {
  label: string;
  /** What it is done to: screen readers say it after the label, where rows have the same button. */
  about?: string;
  /** Stands in front of the words, in their colour. */
  icon?: ComponentProps<typeof Ionicons>['name'];
  /** The same behind the words. */
  endIcon?: ComponentProps<typeof Ionicons>['name'];
  /** What it does loses something. Without a tone it is the main action, in the one colour of all. */
  tone?: 'danger';
  /** Only its frame and words have the colour: for the lesser of two. */
  isOutlined?: boolean;
  /** As wide as its words, beside others or at the end of a row. */
  isSmall?: boolean;
  /** What lies behind it is dark: white stands out from it, and blue would not. */
  isOnDark?: boolean;
  /** What it sends is under way. */
  isBusy?: boolean;
  /** There is nothing to send yet. */
  disabled?: boolean;
  /** It leads back. */
  isFree?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Sends what a form holds: over the whole width where it is not small, with the wait shown in itself. */
export function FormButton({
  label,
  about,
  icon,
  endIcon,
  tone,
  isOutlined = false,
  isSmall = false,
  isOnDark = false,
  style,
  ...press
}: Props) {
  const color = tone === 'danger' ? PALETTE.red[600] : COLORS.blueDark;
  const isWhite = isOutlined || isOnDark;
  const ink = isWhite ? color : 'white';
  const free = useKeptFree(!isSmall);
  return (
    <Press
      {...press}
      ref={free}
      accessibilityLabel={about ? `${label}, ${about}` : label}
      style={[
        styles.button,
        isSmall && styles.small,
        { borderColor: color, backgroundColor: isWhite ? 'white' : color },
        style,
      ]}
    >
      <BoldText
        size={isSmall ? 13 : 15}
        color={ink}
        // Its words keep their room while it is busy, so that nothing moves.
        style={[styles.label, press.isBusy && styles.unseen]}
      >
        {icon && <Ionicons name={icon} size={16} />}
        {icon && '  '}
        {label}
        {endIcon && '  '}
        {endIcon && <Ionicons name={endIcon} size={16} />}
      </BoldText>
      {press.isBusy && <ActivityIndicator color={ink} style={FILL} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACE.sm,
    borderWidth: 1,
    borderRadius: RADIUS.md,
  },
  small: { minWidth: 72, minHeight: TOUCH, paddingHorizontal: SPACE.md },
  label: { textAlign: 'center' },
  // A browser reads and finds what is only transparent; phones do not know the other name.
  unseen: { opacity: 0, ...({ visibility: 'hidden' } as object) },
});
