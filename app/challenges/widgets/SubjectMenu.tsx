/*
 * Offers a round picture with a small list badge that opens a menu of actions, and a hook that
 * tells whether an end date has passed. The hook compares through useClock, so its answer can
 * change while a screen stays open. An end that cannot be read as a date counts as not over, since
 * a comparison with NaN is false.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { getToday } from '../../core/dates/dates';
import { Menu, MenuOption } from '../../ui/Menu';
import { Press } from '../../ui/Press';
import { RoundPicture } from '../../ui/RoundPicture';
import { COLORS, touchSlop } from '../../ui/theme';
import { useClock } from '../../ui/useClock';

/** On its last day a challenge still goes on. */
export const useIsOver = (end: string) => useClock(() => Date.parse(end) <= getToday().getTime());

interface Props {
  img: string;
  /**
   * The label is also the key in the menu, so no two options may share one.
   */
  options: { label: string; onSelect: () => void }[];
}

/** The picture of a challenge or a team, which opens what its members can do. */
export const SubjectMenu = ({ img, options }: Props) => (
  <Menu
    trigger={({ open, isOpen }) => (
      <Press
        accessibilityLabel="More"
        aria-expanded={isOpen}
        hitSlop={touchSlop(40)}
        onPress={open}
      >
        <RoundPicture uri={img} size={40} />
        <View style={styles.badge}>
          <Ionicons name="list" size={12} color="white" />
        </View>
      </Press>
    )}
  >
    {options.map(({ label, onSelect }) => (
      <MenuOption key={label} onSelect={onSelect}>
        {label}
      </MenuOption>
    ))}
  </Menu>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    padding: 2,
    borderRadius: 10,
    backgroundColor: COLORS.blueDark,
  },
});
