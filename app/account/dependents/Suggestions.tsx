/*
 * Draws the addresses it is given as a menu, one pressable row each, and reports the pressed one
 * through `onChoose`. Filtering, opening and closing are left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';

interface Props {
  /**
   * Must be free of duplicates, since the address itself is the React key; `matching` sees to this
   * with a Set.
   */
  emails: string[];
  onChoose: (email: string) => void;
}

export const Suggestions = ({ emails, onChoose }: Props) => (
  <View accessibilityRole="menu" style={styles.menu}>
    {emails.map((email) => (
      <Press
        isRow
        key={email}
        accessibilityRole="menuitem"
        onPress={() => onChoose(email)}
        style={styles.row}
      >
        <DefaultText size={14} numberOfLines={1}>
          {email}
        </DefaultText>
      </Press>
    ))}
  </View>
);

const styles = StyleSheet.create({
  menu: {
    width: '70%',
    marginTop: SPACE.xs,
    borderRadius: RADIUS.sm,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.raised,
  },
  row: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: PALETTE.gray[200],
  },
});
