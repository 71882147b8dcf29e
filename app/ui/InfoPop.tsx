import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { Menu } from './Menu';
import { Press } from './Press';
import { DefaultText } from './text';
import { PALETTE, SPACE, type TextColor, touchSlop } from './theme';

interface Props {
  /** The explanation, as long as it needs to be. */
  text: string;
  /** What a screen reader says of the sign. */
  label: string;
  size?: number;
  color?: TextColor;
  /** Words before the sign that open it as well. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const LINE = 20;
const LINES = 8;

/** A tooltip: a small "i" that explains what it stands beside. */
export function InfoPop({
  text,
  label,
  size = 16,
  color = PALETTE.gray[500],
  children,
  style,
}: Props) {
  const { width, fontScale } = useWindowDimensions();
  return (
    <Menu
      // What is longer scrolls.
      maxHeight={LINES * LINE * fontScale + 2 * SPACE.md}
      style={{ maxWidth: Math.min(width * 0.8, 400) }}
      triggerStyle={style}
      trigger={({ open, isOpen }) => (
        <Press
          accessibilityLabel={label}
          aria-expanded={isOpen}
          hitSlop={touchSlop(size)}
          onPress={open}
          style={styles.sign}
        >
          {children}
          <Feather name="info" size={size} color={color} />
        </Press>
      )}
    >
      <DefaultText size={14} style={styles.text}>
        {text}
      </DefaultText>
    </Menu>
  );
}

const styles = StyleSheet.create({
  sign: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  text: { padding: SPACE.md, lineHeight: LINE },
});
