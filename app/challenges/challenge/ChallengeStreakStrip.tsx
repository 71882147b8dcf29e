/*
 * Shows a challenge as a row of marks, one for each 24 hours from its start, with the longest
 * streak above. The records of useProgress become day values through streakDays, and the same
 * values and target decide the streak, the green marks and the spoken label. Once the row has been
 * laid out, it is scrolled near the present day.
 */
import { useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { Spinner } from '../../ui/loaders';
import { BoldText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { UserChallenge } from '../records';
import { PartFailed } from '../widgets/PartFailed';
import { dayOfChallenge, maxStreak, streakDays } from './progress';
import { useProgress } from './useProgress';

/**
 * One shared array, since a new one on each render would make useMemo count the days again while
 * there is no data.
 */
const NONE: never[] = [];

/** A mark with the gap after it. */
const MARK = 10;
const DAYS_BEFORE = 20;

/** A mark for each day, green where the target was reached. */
export function ChallengeStreakStrip({ challenge }: { challenge: UserChallenge }) {
  // Without a target no value is high enough: no mark turns green and the streak is 0.
  const { id, start, end, target = Number.POSITIVE_INFINITY } = challenge;
  const strip = useRef<ScrollViewInstance>(null);
  const { data, isFetching, refetch } = useProgress(id);
  const records = data?.records ?? NONE;
  // Stands before the early return, because hooks have to run in the same order on each render.
  const days = useMemo(() => streakDays({ start, end }, records), [start, end, records]);
  if (!data) {
    return (
      <Card style={styles.card}>
        {isFetching ? <Spinner size={30} /> : <PartFailed retry={() => void refetch()} />}
      </Card>
    );
  }
  // Of a long challenge the present days show first.
  const showToday = () => {
    // On day 50 this gives (50 - 20) * 10 = 300, so 30 marks lie to the left of the view. Up to
    // day 20 it stays at 0.
    const x = Math.max(0, (dayOfChallenge(start) - DAYS_BEFORE) * MARK);
    strip.current?.scrollTo({ x, animated: false });
  };
  const reached = days.filter((value) => value >= target).length;
  return (
    <Card style={styles.card}>
      <BoldText size={15}>{`Max streak : ${maxStreak(days, target)}`}</BoldText>
      <ScrollView
        ref={strip}
        horizontal
        onContentSizeChange={showToday}
        showsHorizontalScrollIndicator={false}
        accessible
        accessibilityLabel={`Target reached on ${reached} of ${days.length} days`}
        contentContainerStyle={styles.strip}
      >
        {days.map((value, day) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place
            key={day}
            style={[styles.mark, value >= target && styles.reached]}
          />
        ))}
      </ScrollView>
    </Card>
  );
}

/**
 * Width and gap are each half of MARK. Together they must make up MARK, or the scroll offset no
 * longer matches the marks.
 */
const styles = StyleSheet.create({
  card: { minHeight: 112, justifyContent: 'center', gap: SPACE.md },
  strip: { gap: MARK / 2 },
  mark: { width: MARK / 2, height: 50, borderRadius: 2, backgroundColor: PALETTE.gray[300] },
  reached: { backgroundColor: PALETTE.green[500] },
});
