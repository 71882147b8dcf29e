import { StyleSheet, View } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';

interface Props {
  /** The place of the chosen one. */
  isOn: number;
  modes: string[];
  changeMode: (index: number) => void;
}

/** Chooses the unit of a value. */
export const UnitToggle = ({ isOn, modes, changeMode }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {modes.map((name, index) => (
      <Press
        key={name}
        accessibilityRole="radio"
        aria-checked={index === isOn}
        onPress={() => changeMode(index)}
        style={[styles.mode, index === isOn && styles.chosen]}
      >
        <DefaultText
          size={13}
          color={index === isOn ? COLORS.textColorDark : COLORS.textColorLight}
          style={styles.name}
        >
          {name}
        </DefaultText>
      </Press>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.lightGrey,
  },
  mode: {
    minHeight: TOUCH - 2 * SPACE.xs,
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.pill,
  },
  chosen: { backgroundColor: 'white', ...SHADOW.card },
  name: { textAlign: 'center' },
});
