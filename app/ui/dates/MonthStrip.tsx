/*
 * Shows one month as a row of day cells between two buttons that turn to the month before or
 * after. The month is the one in `turned`, set by the buttons, or else that of the clock; the
 * chosen day is the owner's. A turn changes the key of the scroll view, which is then mounted
 * anew, and its layout and content-size events call `findPlace`. That reads the width and the
 * direction of the last turn from refs to decide where to scroll.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useMemo, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { type Day, today } from '../../core/dates/day';
import {
  type DayRecord,
  firstInView,
  monthArray,
  recordDay,
  turnMonth,
} from '../../core/dates/monthStrip';
import { Press } from '../Press';
import { TextRegular, Tiny } from '../text';
import { COLORS, PALETTE } from '../theme';
import { useClock } from '../useClock';

interface Props {
  /** The one that the user has chosen, if any. */
  day?: Day;
  onChoose: (day: Day, record: DayRecord) => void;
  darkMode?: boolean;
}

/**
 * The cell style and the scroll offsets share this width, so that the cell at index 10 begins at
 * 480. Change it here only, or the strip scrolls to the wrong day.
 */
const CELL = 48;

/** A strip with the days of a month, from which one until today is chosen. */
export function MonthStrip({ day: chosen, onChoose, darkMode = false }: Props) {
  const now = useClock(today);
  /** A month other than the current one, which is followed into the next. */
  const [turned, setTurned] = useState<Pick<DayRecord, 'month' | 'year'>>();
  // Months count from 0: a `now` of 2024-03-05 gives year 2024 and month 2.
  const current = { year: Number(now.slice(0, 4)), month: Number(now.slice(5, 7)) - 1 };
  const { year, month } = turned ?? current;
  // Depends on the two numbers, since `current` is a new object at each render and would defeat
  // the memo.
  const days = useMemo(() => monthArray({ year, month }), [year, month]);
  const isCurrent = year === current.year && month === current.month;

  const list = useRef<ScrollViewInstance>(null);
  // Stays 0 until the first layout. It is held outside the keyed scroll view, so after a turn the
  // earlier width serves until the new layout reports its own.
  const width = useRef(0);
  // The step of the last turn: after -1 a month opens at its end, after 1 at its beginning.
  const cameFrom = useRef<1 | -1>(-1);
  const turn = (step: 1 | -1) => {
    cameFrom.current = step;
    const next = turnMonth({ year, month }, step, now);
    // Back in the current month `turned` is cleared, so that the strip follows the clock again
    // instead of being pinned to this month.
    const isNow = next.year === current.year && next.month === current.month;
    setTurned(isNow ? undefined : next);
  };
  // May run more than once for a month, as both the frame and the content report their size. Each
  // run works the place out from the start, so a repeated one aims at the same spot.
  const findPlace = () => {
    // The strip is away, or about to be measured.
    if (!width.current) return;
    // In cells, possibly with a fraction: a width of 360 gives 7.5.
    const room = width.current / CELL;
    // Is -1 when no day is chosen or the chosen one lies in another month.
    const place = days.findIndex((record) => recordDay(record) === chosen);
    // `day` is here an offset in cells, not a calendar day, and may be a fraction.
    const scrollTo = (day: number, animated = false) =>
      list.current?.scrollTo({ x: day * CELL, animated });
    // The current month goes by today, even if another of its days is chosen. Elsewhere the chosen
    // day is centred: index 14 with room for 7.5 cells gives 14 + 0.5 - 3.75 = 10.75 cells, or
    // 516, while index 2 would give -1.25 and is held at 0.
    if (isCurrent) scrollTo(firstInView(room, now), true);
    else if (place >= 0) scrollTo(Math.max(0, place + 0.5 - room / 2));
    // Yesterday may be the last day of the month before.
    else scrollTo(cameFrom.current === -1 ? days.length : 0);
  };
  const colors = darkMode ? dark : light;
  return (
    <View style={[styles.row, { backgroundColor: colors.ground }]}>
      <Turn name="chevron-back-outline" label="Prev" color={colors.text} onPress={() => turn(-1)} />
      <ScrollView
        // Each month is laid out anew, and so finds its place.
        key={`${year} ${month}`}
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => {
          // Stored before the place is sought, because `findPlace` returns at once while the width
          // is 0.
          width.current = nativeEvent.layout.width;
          findPlace();
        }}
        onContentSizeChange={findPlace}
        style={styles.list}
      >
        {days.map((record) => {
          const day = recordDay(record);
          // Both are text with the year first, so the comparison follows the calendar. Today
          // itself stays open.
          const isLater = day > now;
          // Chosen goes before today, so today has the chosen colours once it is picked; its label
          // still says that it is today.
          const [background, color] =
            day === chosen
              ? colors.chosen
              : day === now
                ? colors.today
                : [colors.ground, isLater ? colors.later : colors.text];
          return (
            <Pressable
              key={record.id}
              accessibilityRole="button"
              accessibilityLabel={formatDate(day, 'D MMMM') + (day === now ? ', today' : '')}
              aria-selected={day === chosen}
              disabled={isLater}
              onPress={() => onChoose(day, record)}
              style={[styles.cell, { backgroundColor: background }]}
            >
              <Tiny poppins color={color} maxFontSizeMultiplier={1.2}>
                {record.day}
              </Tiny>
              <TextRegular poppins color={color} maxFontSizeMultiplier={1.4}>
                {record.date}
              </TextRegular>
              <Tiny poppins color={color} maxFontSizeMultiplier={1.2}>
                {formatDate(day, 'MMM').toUpperCase()}
              </Tiny>
            </Pressable>
          );
        })}
      </ScrollView>
      <Turn
        name="chevron-forward-outline"
        label="Next"
        color={colors.text}
        onPress={() => turn(1)}
      />
    </View>
  );
}

interface TurnProps {
  name: 'chevron-back-outline' | 'chevron-forward-outline';
  label: string;
  color: string;
  onPress: () => void;
}

const Turn = ({ name, label, color, onPress }: TurnProps) => (
  <Press accessibilityLabel={`${label} month`} onPress={onPress} style={styles.turn}>
    <Ionicons name={name} size={20} color={color} />
    <Tiny poppins color={color} maxFontSizeMultiplier={1.2}>
      {label}
    </Tiny>
  </Press>
);

// Grounds with the colour of what stands on them.
const light = {
  ground: 'white',
  text: '#111',
  later: PALETTE.gray[300],
  chosen: [PALETTE.slate[300], PALETTE.violet[900]],
  today: ['#f0fdd8', PALETTE.violet[900]],
};
const dark = {
  ground: '#01224A',
  text: COLORS.lightText,
  later: PALETTE.slate[500],
  chosen: [COLORS.blueDark, 'white'],
  today: [COLORS.navyBlue, COLORS.skyBlue],
};

const styles = StyleSheet.create({
  row: { height: 70, flexDirection: 'row' },
  list: { flex: 1 },
  cell: { width: CELL, alignItems: 'center', justifyContent: 'center' },
  turn: { width: 52, alignItems: 'center', justifyContent: 'center' },
});
