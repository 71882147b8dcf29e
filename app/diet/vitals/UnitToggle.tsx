/*
 * Shows unit names side by side as a group of radio buttons and reports the place of the pressed
 * one. The parent holds the choice and passes it back as `isOn`.
 */
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE, TOUCH, touchSlop } from '../../ui/theme';

interface Props {
  /** The place of the chosen one. */
  isOn: number;
  /**
   * The names double as React keys, so no two may be the same.
   */
  modes: string[];
  /**
   * Called for the chosen one as well, so a press on it must do no harm.
   */
  changeMode: (index: number) => void;
}

/** The row's own border belongs to what is pressed. */
const HEIGHT = TOUCH - 2 * SPACE.xs;

/** Chooses the unit of a value. */
export const UnitToggle = ({ isOn, modes, changeMode }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {modes.map((name, index) => (
      <Press
        key={name}
        accessibilityRole="radio"
        aria-checked={index === isOn}
        hitSlop={touchSlop(TOUCH, HEIGHT)}
        onPress={() => changeMode(index)}
        style={[styles.mode, index === isOn && styles.chosen]}
      >
        <DefaultText
          size={13}
          color={index === isOn ? COLORS.textColorDark : PALETTE.gray[600]}
          style={styles.name}
        >
          {name}
        </DefaultText>
      </Press>
    ))}
  </View>
);

/**
 * The row's padding above and below plus `HEIGHT` adds up to exactly `TOUCH`. Change the padding
 * and `HEIGHT` has to change with it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.lightGrey,
  },
  mode: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.pill,
  },
  chosen: { backgroundColor: 'white', ...SHADOW.card },
  name: { textAlign: 'center' },
});
