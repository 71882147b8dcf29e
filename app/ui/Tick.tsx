import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from './Press';
import { DefaultText } from './text';
import { COLORS, PALETTE, SPACE, TOUCH } from './theme';

interface Props {
  label: string;
  /** Follows the words: a sign in a colour of its own. */
  mark?: ReactNode;
  isTicked: boolean;
  onPress: () => void;
  /** One of several boxes, of which only one is ticked. */
  isRadio?: boolean;
}

/** A checkbox or radio button, with its words beside it. */
export const Tick = ({ label, mark, isTicked, onPress, isRadio = false }: Props) => (
  <Press
    accessibilityRole={isRadio ? 'radio' : 'checkbox'}
    aria-checked={isTicked}
    onPress={onPress}
    style={styles.row}
  >
    <MaterialIcons
      name={isTicked ? 'check-box' : 'check-box-outline-blank'}
      size={24}
      color={isTicked ? COLORS.blueDark : PALETTE.gray[500]}
    />
    <DefaultText size={14} style={styles.words}>
      {label}
      {mark}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  words: { flexShrink: 1 },
});
