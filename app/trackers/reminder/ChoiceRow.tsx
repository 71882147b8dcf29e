/*
 * Draws one kind of reminder as a radio button with its value next to it. A time of day gets a
 * picker in the row itself, while the other kinds show their value as text that asks the caller
 * for a dialog when pressed. The row holds no state: presses and times go up through the
 * callbacks, and the new choice comes back as props.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { DateTimePicker } from '../../ui/dates/DateTimePicker';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { type Choice, kinds } from './choice';

interface Props {
  choice: Choice;
  isSelected: boolean;
  /**
   * Called for a selected row too; the caller decides whether that clears the selection.
   */
  onPress: () => void;
  /** The user wants another value. */
  onAsk: () => void;
  /**
   * Comes from the daily row alone, whose picker replaces the button behind onAsk.
   */
  onTime: (time: Date) => void;
}

/** A kind of reminder, with the value that can be changed once it is selected. */
export function ChoiceRow({ choice, isSelected, onPress, onAsk, onTime }: Props) {
  // Hourly and times have a unit, weekly has none: 3 becomes "3 Times", while Monday stands alone.
  const { text, unit } = kinds[choice.type];
  const color = isSelected ? COLORS.blueDark : PALETTE.gray[500];
  return (
    <View style={styles.row}>
      <Press
        accessibilityRole="radio"
        aria-checked={isSelected}
        onPress={onPress}
        style={styles.kind}
      >
        <Ionicons
          name={isSelected ? 'radio-button-on' : 'radio-button-off'}
          size={22}
          color={color}
        />
        <DefaultText size={15} style={styles.text}>
          {text}
        </DefaultText>
      </Press>
      {choice.type === 'daily' ? (
        <DateTimePicker
          disabled={!isSelected}
          textColor={color}
          borderColor={color}
          pickerProps={{
            mode: 'time',
            value: choice.value,
            // A change that brings no time is dropped, so onTime gets a real Date.
            onChange: (_, time) => time && onTime(time),
          }}
        />
      ) : (
        <Press
          // Plain content while it is off: by what it would be, people choose.
          onPress={isSelected ? onAsk : undefined}
          style={[styles.value, { borderColor: color }]}
        >
          <DefaultText size={15} color={color}>
            {[choice.value, unit].filter(Boolean).join(' ')}
          </DefaultText>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
  },
  kind: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
  },
  text: { flexShrink: 1 },
  value: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderRadius: RADIUS.md,
  },
});
