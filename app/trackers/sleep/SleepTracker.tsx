/*
 * Shows the sleep of one day: a chart of totals, the goal, a form to add a sleep and the list of
 * those logged. Three queries, all asked for the shown day, feed it: `totals` the chart and the
 * last check, `sleeps` the list, `goal` the target. Adding a sleep works out its interval, moves
 * the shown day to the one it belongs to and then logs it. Goal and totals come in minutes and are
 * turned into hours for the chart.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TRACKER_IDS } from '../../core/store/records';
import { FormButton } from '../../ui/FormButton';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { getTrackerTotals, trackerKeys } from '../api';
import { formatTrackerData } from '../charts/formatTrackerData';
import { BarGraph } from '../charts/Graphs';
import { EditButton } from '../parts/buttons';
import { Card } from '../parts/Card';
import { DateLastCheck, SkeletonLoader } from '../parts/info';
import { TrackerScreen } from '../parts/TrackerScreen';
import type { SleepPeriod } from '../records';
import { sleepTips } from '../tips';
import { useShownDay } from '../useShownDay';
import { useTarget } from '../useTarget';
import { SleepRow } from './SleepRow';
import { dayOf, lengthText, normalizeSleepInterval, usualTimes } from './sleep';
import { sleepsOn } from './sleeps';
import { TimeField } from './TimeField';
import { useLogSleep } from './useLogSleep';

const { SLEEP } = TRACKER_IDS;

/**
 * The name matches the field `total` that the chart's records carry below.
 */
const bars = [{ name: 'total', color: COLORS.cyanBlue }];
const legends = [{ name: 'Sleep (Hours)', color: COLORS.cyanBlue, width: 16, height: 16 }];

/** The sleeps of a day, and how long the nights of the last weeks were. */
export function SleepTracker() {
  const navigation = useNavigation();
  const shownDay = useShownDay();
  // `day` is what the screen shows and the queries go by; `dayNow()` is asked at the moment of a
  // press.
  const { day, dayNow, setDate } = shownDay;
  // The form's times live only here and start from the usual ones whenever the screen is opened;
  // logging does not reset them.
  const [sleepTime, setSleepTime] = useState(usualTimes.sleep);
  const [wakeTime, setWakeTime] = useState(usualTimes.wake);

  // The day is part of the key, so each day has its own cached totals, and changing the day asks
  // for them if need be.
  const totals = useQuery({
    queryKey: trackerKeys.data(SLEEP, day),
    queryFn: () => getTrackerTotals(SLEEP, day),
  });
  const sleeps = useQuery(sleepsOn(day));
  const goal = useTarget(SLEEP, day);
  useFreshQuery(totals);
  useFreshQuery(sleeps);
  const queries = [sleeps, totals, goal];
  // A failed refresh does not count while older data is still there to show. If several are
  // missing, the first in the order of `queries` gives the error: the list, then the totals, then
  // the goal.
  const missing = queries.find(({ isError, data }) => isError && data === undefined);

  const { mutate, isLogging } = useLogSleep();
  const logSleep = () => {
    const interval = normalizeSleepInterval(dayNow(), sleepTime, wakeTime);
    // A string is the reason why the two times make no valid sleep. It is shown as it is, and
    // neither the day changes nor is anything logged.
    if (typeof interval === 'string') return showSnackbar(interval);
    if (sleeps.isPending) showSnackbar('Please wait, loading existing sleep logs.');
    // Before the time to get up, last night was yesterday's: the user sees it there.
    setDate(dayOf(interval));
    mutate(interval);
  };

  // Whole hours for the chart and the reminder: a goal of 450 minutes gives 7, while the target
  // line below shows the exact length. Without a goal it is 8, in step with the "8h 00m" there.
  const goalHours = goal.data ? Math.floor(goal.data / 60) : 8;
  // A total of 450 minutes becomes 7.5 hours, and a record without a total counts as 0. Before the
  // first answer `data` is undefined. Kept between renders, so picking a time in the form does not
  // build the points again.
  const points = useMemo(
    () =>
      formatTrackerData({
        data: totals.data?.records.map(({ date, total = 0 }) => ({ date, total: total / 60 })),
        date: day,
      }),
    [totals.data, day],
  );

  return (
    <TrackerScreen
      title="Sleep"
      darkMode
      shownDay={shownDay}
      tracker={SLEEP}
      reminder={{ trackerName: 'sleep', target: goalHours }}
      tips={sleepTips}
      picture={require('../../images/trackers/alarmClock.png')}
      isLoading={totals.isPending}
      chart={
        <BarGraph
          darkMode
          data={points}
          max={goalHours}
          graphTitle="Sleep Analysis"
          graphLegends={legends}
          bars={bars}
        />
      }
    >
      <Card darkMode style={styles.card}>
        <DateLastCheck
          darkMode
          date={totals.data?.last_updated}
          showSkeletonLoader={totals.isPending}
        />
        {totals.isPending || goal.isPending ? (
          <SkeletonLoader darkMode customStyles={styles.goalLoads} />
        ) : (
          <View style={styles.goal}>
            <BoldText size={18} color="white">
              {`Target: ${goal.data ? lengthText(goal.data) : '8h 00m'}`}
            </BoldText>
            <EditButton
              darkMode
              label="Change the goal"
              handleChange={() => navigation.navigate('SetupSleepTracker', { dateISO: dayNow() })}
            />
          </View>
        )}
        <View style={styles.night}>
          <View style={styles.times}>
            <TimeField label="Sleep Time" time={sleepTime} onPick={setSleepTime} />
            <TimeField label="Wake Time" time={wakeTime} onPick={setWakeTime} />
          </View>
          <Image
            source={require('../../images/trackers/sleepingMoon.png')}
            resizeMode="contain"
            style={styles.moon}
          />
        </View>
        <FormButton isOnDark label="Add Sleep" isBusy={isLogging} onPress={logSleep} />
      </Card>
      <Card darkMode style={styles.card}>
        {sleeps.isPending && <SkeletonLoader darkMode customStyles={styles.sleepLoads} />}
        {sleeps.data && <SleepList sleeps={sleeps.data} />}
        {missing && (
          <RetryLine
            isOnDark
            error={missing.error}
            retry={() => {
              // Asks all three again, not only the one whose error is shown, as others may have
              // failed with it.
              for (const query of queries) void query.refetch();
            }}
          />
        )}
      </Card>
    </TrackerScreen>
  );
}

/**
 * Rendered only once the sleeps have been read, so "No sleep data available" means an empty day,
 * not one still loading or failed.
 */
const SleepList = ({ sleeps }: { sleeps: SleepPeriod[] }) =>
  sleeps.length > 0 ? (
    <>
      <DefaultText size={15} color={COLORS.lightText}>
        Sleep Summary
      </DefaultText>
      {sleeps.map((sleep) => (
        <SleepRow key={sleep.id} {...sleep} />
      ))}
    </>
  ) : (
    <View style={styles.none}>
      <MaterialIcons name="alarm-off" size={60} color={COLORS.textColorLight} />
      <DefaultText size={15} color={COLORS.lightText}>
        No sleep data available
      </DefaultText>
    </View>
  );

/**
 * The negative margin of `goal` takes back part of the card's gap above and below that row.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  goal: { flexDirection: 'row', alignItems: 'center', marginVertical: -SPACE.sm },
  goalLoads: { width: 160, height: 28 },
  night: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  times: { gap: SPACE.md },
  moon: { width: 130, height: 130 },
  sleepLoads: { height: 90 },
  none: { alignItems: 'center', gap: SPACE.sm },
});
