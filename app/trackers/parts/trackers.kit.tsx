/*
 * Puts the trackers' shared parts on one screen with made-up figures, in their usual, loading,
 * disabled, busy and empty states. The chosen day comes from `useShownDay` and moves the two
 * filled graphs, while a local switch turns the parts dark that have a dark look. Nothing is
 * fetched or stored, and the buttons that would lead elsewhere do nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, type Day, today } from '../../core/dates/day';
import { FormButton } from '../../ui/FormButton';
import { COLORS } from '../../ui/theme';
import { formatTrackerData } from '../charts/formatTrackerData';
import { BarGraph, LineGraph } from '../charts/Graphs';
import { defaultTip } from '../tips';
import { useShownDay } from '../useShownDay';
import { EditButton, ToggleButton } from './buttons';
import { Card } from './Card';
import { DatedScreen } from './DatedScreen';
import { EntryError, EntryField } from './EntryField';
import { DateLastCheck, ReminderTab, Tips } from './info';

/**
 * Stands in for the handlers that the parts require.
 */
const doNothing = () => {};
const picture = require('../../images/activities.png');

/**
 * Makes 35 days back from `day` and leaves out those where `ago % 6` is 4, that is 4, 10, 16, 22,
 * 28 and 34 days ago. The 29 that remain let the graphs show gaps. The date is set after the
 * values, so `valuesOf` cannot replace it.
 */
const weeks = (day: Day, valuesOf: (ago: number) => object) =>
  formatTrackerData({
    date: day,
    data: Array.from({ length: 35 }, (_, ago) => ago)
      .filter((ago) => ago % 6 !== 4)
      .map((ago) => ({ ...valuesOf(ago), date: addDays(day, -ago) })),
  });

/**
 * `total` is the key that the bars read from the made-up days, so it must match what is given to
 * `weeks` below.
 */
const hours = [{ name: 'total', color: COLORS.cyanBlue }];
const hoursLegend = [{ name: 'Sleep (Hours)', color: COLORS.cyanBlue, width: 16, height: 16 }];
const pressures = [
  { name: 'systolic', color: 'blue' },
  { name: 'diastolic', color: 'red' },
];
/**
 * Built from the lines themselves, so that names and colours cannot drift apart.
 */
const pressureLegends = pressures.map((one) => ({ ...one, width: 8, height: 8 }));

/** The parts of which the trackers' screens are made, light and dark. */
export function TrackerKit() {
  // The strip of `DatedScreen` sets this day, and the graphs are filled backwards from it.
  const shownDay = useShownDay();
  const { day } = shownDay;
  // The switch asks whether its first unit is chosen, hence `!darkMode` for 'light'.
  const [darkMode, setDark] = useState(false);
  // The figures come from remainders, so they vary by day yet are the same on each render. Sleep
  // runs from 5 to 9: today gives 5, yesterday 7, and two days ago 9, which is above the graph's
  // `max` of 8. Yesterday's pressure is 131 over 83. The card with the entry fields stays light,
  // as those fields take no `darkMode` here. The last graph gets no data and uses today, so it
  // does not follow the strip.
  return (
    <DatedScreen title="Trackers" shownDay={shownDay} darkMode={darkMode}>
      <Card darkMode={darkMode} style={styles.card}>
        <View style={styles.row}>
          <DateLastCheck darkMode={darkMode} date={day} />
          <EditButton label="Edit" darkMode={darkMode} handleChange={doNothing} />
        </View>
        <DateLastCheck darkMode={darkMode} showSkeletonLoader />
        <ToggleButton
          isActive={!darkMode}
          text1="light"
          text2="dark"
          toggleFunc={() => setDark(!darkMode)}
        />
        <FormButton label="Add Sleep" onPress={doNothing} />
        <FormButton label="Add Sleep" onPress={doNothing} disabled />
        <FormButton label="Add Sleep" onPress={doNothing} isBusy />
      </Card>
      <Card style={styles.card}>
        <EntryField label="Systolic" unit="mmHg" value="120" onChangeText={doNothing} />
        <EntryField wrong={0} label="Diastolic" unit="mmHg" value="12" onChangeText={doNothing} />
        <EntryError text="Diastolic pressure must be between 40-150 mmHg" />
      </Card>
      <ReminderTab darkMode={darkMode} handleChange={doNothing} />
      <ReminderTab darkMode={darkMode} handleChange={doNothing} isReminderEnabled />
      <Tips darkMode={darkMode} image={picture} text={defaultTip} />
      <Tips darkMode={darkMode} image={picture} text="" showSkeletonLoader />
      <BarGraph
        data={weeks(day, (ago) => ({ total: 5 + ((ago * 7) % 5) }))}
        max={8}
        graphTitle="Sleep Analysis"
        graphLegends={hoursLegend}
        bars={hours}
        darkMode={darkMode}
      />
      <LineGraph
        data={weeks(day, (ago) => ({
          systolic: 120 + ((ago * 11) % 17),
          diastolic: 78 + ((ago * 5) % 9),
        }))}
        max={180}
        graphTitle="Your Blood Pressure Journey"
        graphLegends={pressureLegends}
        lines={pressures}
        darkMode={darkMode}
      />
      <BarGraph
        data={formatTrackerData({ date: today() })}
        graphTitle="Nothing entered yet"
        graphLegends={hoursLegend}
        bars={hours}
        darkMode={darkMode}
      />
    </DatedScreen>
  );
}

/**
 * `row` puts the date and the pencil at opposite ends, as on a tracker's own card.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
