/*
 * Lets the user pick a regular sleep and wake time, shows the length of night they make, and saves
 * it as the sleep target. The two picked times are the only state; length and verdict are worked
 * out from them at each render, so what is shown and what is saved agree. Saving anchors the wake
 * time to a day and counts the length back from it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MINUTE } from '../../core/dates/dates';
import { readAgain } from '../../core/http/readAgain';
import { useParams } from '../../core/navigation/useParams';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { addTrackerTarget, trackerKeys } from '../api';
import { Card } from '../parts/Card';
import { EntryScreen } from '../parts/EntryScreen';
import { useShownDay } from '../useShownDay';
import { isRecommended, lengthText, nightMinutes, timeOn, usualTimes } from './sleep';
import { TimeField } from './TimeField';

const { SLEEP } = TRACKER_IDS;

/** How long a night shall be, by its regular times. */
export function SetupSleepGoal() {
  const { dateISO } = useParams<'SetupSleepTracker'>();
  const { dayNow } = useShownDay(dateISO);
  const leave = useLeave();
  const [sleepTime, setSleepTime] = useState(usualTimes.sleep);
  const [wakeTime, setWakeTime] = useState(usualTimes.wake);
  // Goes by the clock times alone, without a date, so the goal is the same on whatever day it is
  // set.
  const minutes = nightMinutes(sleepTime, wakeTime);
  const isFine = isRecommended(minutes);
  const { mutate, isPending } = useChange({
    mutationFn() {
      // Asked for when saving, not when rendering, as the screen may have stayed open for long.
      const day = dayNow();
      // With 480 minutes and a wake time of 07:00, the start is 480 × 60,000 = 28,800,000 ms
      // earlier, 23:00 the evening before. In a night when the clocks change, the start shifts by
      // the hour instead of the length.
      const end = timeOn(day, wakeTime).getTime();
      return addTrackerTarget({
        trackerId: SLEEP,
        // The server reckons the length from the two, which the clocks must not change.
        targetStart: new Date(end - minutes * MINUTE).toISOString(),
        targetEnd: new Date(end).toISOString(),
        day,
      });
    },
    // The reading is started but not awaited, so the screen closes at once.
    onSuccess() {
      void readAgain(trackerKeys.allData(SLEEP), trackerKeys.allTargets);
      leave();
    },
    // The screen stays open with both times as picked, ready for another try.
    onError: () => showFailure('Failed to set up sleep goal. Please try again.'),
  });
  return (
    <EntryScreen
      darkMode
      title="Setup your Sleep Tracker"
      submitText="Save"
      isBusy={isPending}
      onSubmit={() => mutate()}
    >
      <Card darkMode style={styles.card}>
        <BoldText size={36} color="white" style={styles.centred}>
          {lengthText(minutes)}
        </BoldText>
        <DefaultText size={16} color={COLORS.lightText} style={styles.centred}>
          {'Sleep Goal - '}
          <BoldText size={16} color={isFine ? PALETTE.green[400] : PALETTE.amber[400]}>
            {isFine ? 'Recommended' : 'Not Recommended'}
          </BoldText>
        </DefaultText>
        <DefaultText size={14} color={COLORS.lightText} style={styles.centred}>
          7-9 hours is the recommended amount of sleep for all adults from age 18-64, according to
          the National Sleep Foundation.
        </DefaultText>
      </Card>
      <Card darkMode style={styles.times}>
        <TimeField sign="🌙" label="Regular sleep time" time={sleepTime} onPick={setSleepTime} />
        <TimeField sign="🌥️" label="Regular wake time" time={wakeTime} onPick={setWakeTime} />
      </Card>
    </EntryScreen>
  );
}

/**
 * With `wrap`, the two time fields go below each other where the width is too small.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  centred: { textAlign: 'center' },
  times: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    gap: SPACE.lg,
  },
});
