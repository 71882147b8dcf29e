import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { TOUCH } from './theme';

interface Props extends Omit<PressableProps, 'accessibilityLabel'> {
  /** What a screen reader says in place of the icon. */
  label: string;
}

/** An icon alone, with room for a finger: it closes a panel, opens a menu or a search. */
export const ToolButton = ({ label, style, ...button }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    {...button}
    style={(state) => [styles.area, typeof style === 'function' ? style(state) : style]}
  />
);

const styles = StyleSheet.create({
  area: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
