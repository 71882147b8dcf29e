import AntDesign from '@expo/vector-icons/AntDesign';
import { memo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { getToday, isoDay, MONTHS, WEEKDAYS } from '../../core/dates/dates';
import { BoldText, DefaultText } from '../text';
import { RADIUS } from '../theme';
import { usePager } from '../usePager';

const WEEKS = 5;

export interface StripDay {
  date: number;
  day: string;
  month: string;
  /** For example "2024-03-05". */
  value: string;
  disabled: boolean;
}

/** Five weeks from the Sunday on or before the reference day; what is past cannot be chosen. */
export function stripWeeks(reference: Date, today = getToday()): StripDay[][] {
  const sunday = reference.getDate() - reference.getDay();
  return Array.from({ length: WEEKS }, (_, week) =>
    WEEKDAYS.map((day, weekday) => {
      const date = new Date(
        reference.getFullYear(),
        reference.getMonth(),
        sunday + 7 * week + weekday,
      );
      return {
        date: date.getDate(),
        day,
        month: MONTHS[date.getMonth()] as string,
        value: isoDay(date),
        disabled: date < today,
      };
    }),
  );
}

interface Props {
  /** The chosen day, for example "2024-03-05". */
  value: string;
  onChange: (value: string) => void;
  /** The strip begins with this day's week; today, unless the owner holds another. */
  referenceDay?: Date;
}

/** A strip of 35 days, a week at a time. */
export function DatePicker({ value, onChange, referenceDay }: Props) {
  // The days stay as they were when the strip came up, also past midnight.
  const [weeks] = useState(() => stripWeeks(referenceDay ?? getToday()));
  const { area, width, page, goTo, scroll } = usePager();
  return (
    <View style={styles.row}>
      <Caret
        name="caret-left"
        label="Previous week"
        disabled={page <= 0}
        onPress={() => goTo(page - 1)}
      />
      <ScrollView ref={area} {...scroll} style={styles.strip}>
        {weeks.map((days) => (
          <View key={days[0]?.value} style={[styles.week, { width }]}>
            {days.map((day) => (
              <Day key={day.value} day={day} selected={day.value === value} onChange={onChange} />
            ))}
          </View>
        ))}
      </ScrollView>
      <Caret
        name="caret-right"
        label="Next week"
        disabled={page >= WEEKS - 1}
        onPress={() => goTo(page + 1)}
      />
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
    hitSlop={{ left: 8, right: 8 }}
    style={styles.caret}
  >
    <AntDesign name={name} size={18} color={disabled ? COLORS.textColorLight : COLORS.blueDark} />
  </Pressable>
);

interface DayProps {
  day: StripDay;
  selected: boolean;
  onChange: Props['onChange'];
}

const Day = memo(function Day({ day, selected, onChange }: DayProps) {
  const { disabled } = day;
  const color = disabled ? PALETTE.zinc[400] : selected ? 'white' : PALETTE.zinc[800];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${day.day} ${day.date} ${day.month}`}
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onChange(day.value)}
      style={[styles.day, disabled ? styles.disabled : selected && styles.selected]}
    >
      <View style={styles.weekday}>
        <BoldText size={12} color={PALETTE.zinc[800]} maxFontSizeMultiplier={1.2}>
          {day.day}
        </BoldText>
      </View>
      <BoldText size={16} color={color} maxFontSizeMultiplier={1.4} style={styles.date}>
        {day.date}
      </BoldText>
      <DefaultText size={12} color={color} maxFontSizeMultiplier={1.2}>
        {day.month}
      </DefaultText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  caret: { width: 28, alignItems: 'center', justifyContent: 'center' },
  strip: {
    flex: 1,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  week: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', paddingBottom: 8, backgroundColor: 'white' },
  selected: { backgroundColor: COLORS.blueLight },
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
