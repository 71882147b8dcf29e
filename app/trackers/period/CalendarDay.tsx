/*
 * Draws one square of the month grid: a pressable day with its number and, when the day has a
 * phase, a small icon, or an empty view for a blank. `type` decides whether the day is today, and
 * `phase` gives the ground, the icon and the spoken label. The look of today wins over the ground
 * of the phase, which is then left to the icon and the label.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import { BoldText, DefaultText } from '../../ui/text';
import { RADIUS } from '../../ui/theme';
import type { CalendarCell } from './monthGrid';
import { groundOf, PHASES, TODAY } from './phaseLook';

interface Props extends CalendarCell {
  onPress: (day: Day) => void;
}

/** A day of the month, or the blank before its first one. */
export function CalendarDay({ date, type, phase, onPress }: Props) {
  // The blank keeps the size of a cell, so that the first day falls under its own weekday.
  if (!date) return <View style={styles.cell} />;
  const isToday = type === 'today';
  // Undefined for a day without a phase, which then gets black ink and no ground.
  const look = phase && groundOf(phase);
  const ink = isToday || !look ? 'black' : look.ink;
  // White is easier to read on a colour when it is bold.
  const Digits = ink === 'white' ? BoldText : DefaultText;
  // Entries that are false or undefined are filtered out of the label, so a plain day is read out
  // as its date alone.
  const words = [isToday && 'today', phase && PHASES[phase].label.toLowerCase()];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[formatDate(date, 'D MMMM'), ...words].filter(Boolean).join(', ')}
      accessibilityHint="Shows the notes of this day"
      onPress={() => onPress(date)}
      style={styles.cell}
    >
      {({ pressed }) => (
        <View style={[styles.day, isToday ? TODAY : look?.ground, pressed && styles.pressed]}>
          <Digits size={14} color={ink} maxFontSizeMultiplier={1.2} style={styles.number}>
            {Number(date.slice(8))}
          </Digits>
          {phase && (
            <MaterialIcons
              name={PHASES[phase].icon}
              size={10}
              color={isToday ? PHASES[phase].color : ink}
            />
          )}
        </View>
      )}
    </Pressable>
  );
}

/**
 * A cell takes a seventh of the row, as the weekday headings of the calendar do; the two widths
 * must change together.
 */
const styles = StyleSheet.create({
  cell: { width: `${100 / 7}%`, aspectRatio: 1, padding: 2 },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.md },
  pressed: { opacity: 0.6 },
  number: { lineHeight: 18 },
});
