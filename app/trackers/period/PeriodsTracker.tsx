/*
 * The page of the tracker: a tab for input, a tab for the calendar and a sheet for the notes of a
 * day. It runs the query for the recent periods and hands the same result to both tabs. A day
 * pressed in the calendar comes back here and opens the sheet, which lies beside the page and not
 * within a tab.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Day } from '../../core/dates/day';
import { FootBar } from '../../ui/FootBar';
import { Page } from '../../ui/Page';
import { DefaultText } from '../../ui/text';
import { COLORS, COLUMN, PALETTE, SPACE } from '../../ui/theme';
import { periodsQuery } from './api';
import { CalendarTab } from './CalendarTab';
import { InputTab } from './InputTab';
import { NotesSheet } from './NotesSheet';

/**
 * `as const` keeps the tabs and icon names as literal types. As plain strings they would fit
 * neither `setTab` nor the icon component.
 */
const TABS = [
  { tab: 'input', title: 'Input', icon: 'edit' },
  { tab: 'calendar', title: 'Calendar', icon: 'calendar' },
] as const;

export function PeriodsTracker() {
  const [tab, setTab] = useState<'input' | 'calendar'>('input');
  // Stays set when the sheet is closed, until another day is pressed; whether the sheet is open
  // depends on `areNotesOpen` alone.
  const [notesDay, setNotesDay] = useState<Day>();
  const [areNotesOpen, setNotesOpen] = useState(false);
  const periods = useQuery(periodsQuery);

  // React applies both updates in one render, so the sheet does not open with the day that was
  // pressed before.
  const handleDateClick = (day: Day) => {
    setNotesDay(day);
    setNotesOpen(true);
  };
  return (
    <>
      <Page isWide title="Periods Tracker">
        {/* Both stay, with what was picked, typed and turned to. */}
        <View style={tab === 'input' ? styles.shown : styles.away}>
          <InputTab query={periods} />
        </View>
        <View style={tab === 'calendar' ? styles.shown : styles.away}>
          <CalendarTab query={periods} onPressDay={handleDateClick} />
        </View>
        <FootBar>
          {TABS.map(({ tab: own, title, icon }) => {
            const isChosen = own === tab;
            const color = isChosen ? COLORS.blueDark : PALETTE.gray[500];
            return (
              <Pressable
                key={own}
                accessibilityRole="tab"
                accessibilityLabel={title}
                aria-selected={isChosen}
                onPress={() => setTab(own)}
                style={[styles.tab, isChosen && styles.chosen]}
              >
                <Feather name={icon} size={20} color={color} />
                <DefaultText size={12} color={color} maxFontSizeMultiplier={1.3}>
                  {title}
                </DefaultText>
              </Pressable>
            );
          })}
        </FootBar>
      </Page>
      <NotesSheet day={notesDay} isOpen={areNotesOpen} onClose={() => setNotesOpen(false)} />
    </>
  );
}

/**
 * `display: 'none'` hides a tab without unmounting it, which is what preserves its state. The
 * transparent border takes the same 2 points as the blue one, so nothing shifts when another tab
 * is chosen.
 */
const styles = StyleSheet.create({
  shown: { ...COLUMN, flex: 1 },
  away: { display: 'none' },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: SPACE.sm,
    borderTopWidth: 2,
    borderTopColor: 'transparent',
  },
  chosen: { borderTopColor: COLORS.blueDark },
});
