import { StyleSheet } from 'react-native';
import { Press, type PressProps } from './Press';
import { TOUCH } from './theme';

interface Props extends Omit<PressProps, 'accessibilityLabel'> {
  /** What a screen reader says in place of the icon. */
  label: string;
}

/** An icon alone, given as its child, with room for a finger: it closes a panel, opens a menu or a search. */
export const ToolButton = ({ label, style, ...button }: Props) => (
  <Press accessibilityLabel={label} {...button} style={[styles.area, style]} />
);

const styles = StyleSheet.create({
  area: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
