import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Small } from '../text';
import { COLORS } from '../theme';

interface Props {
  children?: ReactNode;
  /** The field is in use. */
  active?: boolean;
  /** Makes the label part of a low field's touch area. */
  onPress?: () => void;
}

/** The caption above a form field. */
export function FieldLabel({ children, active = false, onPress }: Props) {
  if (!children) return null;
  return (
    <View
      // A field whose label can be pressed has it as its name, too, and nobody wants to hear it twice.
      aria-hidden={onPress !== undefined}
      style={styles.row}
    >
      <Small
        poppins
        color={active ? COLORS.blueDark : undefined}
        onPress={onPress}
        style={styles.text}
      >
        {children}
      </Small>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, text: { flex: 1 } });
