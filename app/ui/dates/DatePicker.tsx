/*
 * Lets one day be chosen out of five consecutive weeks, laid out as pages of seven cells. The
 * weeks are worked out once, on mount, and stay fixed. The chosen day belongs to the owner: a
 * tapped cell hands its day to `onChange`, and it is marked only when that day comes back as
 * `value`. Which page is in view comes from `usePager`; the carets read and move it without
 * touching the choice.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import { memo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { formatDate, WEEKDAYS } from '../../core/dates/dates';
import { addDays, type Day, today, weekdayOf } from '../../core/dates/day';
import { BoldText, DefaultText } from '../text';
import { COLORS, PALETTE, RADIUS } from '../theme';
import { usePager } from '../usePager';

/** Five weeks from the Sunday on or before the day. */
export function stripWeeks(day: Day): Day[][] {
  // `weekdayOf` counts from 0 for Sunday, so Saturday 2024-02-24 goes back 6 days to 2024-02-18,
  // and a Sunday stays where it is.
  const sunday = addDays(day, -weekdayOf(day));
  // `WEEKDAYS` serves only for its seven places. The offsets run from 0 to 7 * 4 + 6 = 34, so a
  // strip from 18 February 2024 ends on 23 March.
  return [0, 1, 2, 3, 4].map((week) =>
    WEEKDAYS.map((_, weekday) => addDays(sunday, 7 * week + weekday)),
  );
}

interface Props {
  /** The chosen day. */
  value?: Day;
  /**
   * Also called when the day already chosen is tapped again.
   */
  onChange: (day: Day) => void;
  /** The strip begins with this day's week; today, unless the owner holds another. */
  referenceDay?: Day;
}

/** A strip of 35 days, a week at a time. What is past cannot be chosen. */
export function DatePicker({ value, onChange, referenceDay }: Props) {
  // The days stay as they were when the strip came up, also past midnight.
  const [now] = useState(today);
  // Computed on the first render only: a later change of `referenceDay` does not move the strip
  // unless the component is mounted anew.
  const [weeks] = useState(() => stripWeeks(referenceDay ?? now));
  // Each week is given `width`, so that one page holds one week. Pages count from 0, and with five
  // weeks the right caret closes at page 4.
  const { area, width, page, goTo, scroll } = usePager();
  return (
    <View>
      <View style={styles.row}>
        <Caret
          name="caret-left"
          label="Previous week"
          disabled={page <= 0}
          onPress={() => goTo(page - 1)}
        />
        <ScrollView ref={area} {...scroll} style={styles.strip}>
          {weeks.map((days) => (
            <View key={days[0]} style={[styles.week, { width }]}>
              {days.map((day) => (
                <DayCell
                  key={day}
                  day={day}
                  disabled={day < now}
                  selected={day === value}
                  onChange={onChange}
                />
              ))}
            </View>
          ))}
        </ScrollView>
        <Caret
          name="caret-right"
          label="Next week"
          disabled={page >= weeks.length - 1}
          onPress={() => goTo(page + 1)}
        />
      </View>
      {/* What stands beneath is about this day, also while another week is looked at. */}
      {value && (
        <DefaultText size={13} color={PALETTE.gray[600]} style={styles.chosen}>
          {formatDate(value, 'dddd D MMMM')}
        </DefaultText>
      )}
    </View>
  );
}

interface CaretProps {
  name: 'caret-left' | 'caret-right';
  label: string;
  disabled: boolean;
  onPress: () => void;
}

const Caret = ({ name, label, disabled, onPress }: CaretProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    hitSlop={{ left: 4, right: 4 }}
    style={styles.caret}
  >
    <AntDesign name={name} size={26} color={disabled ? COLORS.textColorLight : COLORS.blueDark} />
  </Pressable>
);

interface DayProps {
  day: Day;
  /**
   * True for days before the one on which the strip was mounted. Days are text with the year
   * first, so `<` follows the calendar: with 2024-02-26 as now, 2024-02-25 is closed and the 26th
   * itself is open.
   */
  disabled: boolean;
  selected: boolean;
  onChange: Props['onChange'];
}

/**
 * A new choice changes `selected` in at most two cells, and `memo` spares the others a render.
 * That holds only while the owner passes the same `onChange` function; a new one at each render
 * draws all 35 again.
 */
const DayCell = memo(function DayCell({ day, disabled, selected, onChange }: DayProps) {
  // Disabled goes before selected, here and in the ground below: a `value` in the past keeps the
  // grey look, though it is still announced as selected.
  const color = disabled ? PALETTE.zinc[400] : selected ? 'white' : PALETTE.zinc[800];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={formatDate(day, 'ddd D MMM')}
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onChange(day)}
      style={[styles.day, disabled ? styles.disabled : selected && styles.selected]}
    >
      <View style={styles.weekday}>
        <BoldText size={12} color={PALETTE.zinc[800]} maxFontSizeMultiplier={1.2}>
          {formatDate(day, 'ddd')}
        </BoldText>
      </View>
      <BoldText size={16} color={color} maxFontSizeMultiplier={1.4} style={styles.date}>
        {formatDate(day, 'D')}
      </BoldText>
      <DefaultText size={12} color={color} maxFontSizeMultiplier={1.2}>
        {formatDate(day, 'MMM')}
      </DefaultText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  caret: { width: 36, alignItems: 'center', justifyContent: 'center' },
  chosen: { marginTop: 6, textAlign: 'center' },
  strip: {
    flex: 1,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  week: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', paddingBottom: 8, backgroundColor: 'white' },
  selected: { backgroundColor: COLORS.blueDark },
  disabled: { backgroundColor: PALETTE.zinc[50] },
  weekday: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingVertical: 4,
    backgroundColor: PALETTE.zinc[200],
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.zinc[300],
  },
  date: { marginTop: 6 },
});
