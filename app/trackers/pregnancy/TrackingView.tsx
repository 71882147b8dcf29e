/*
 * Shows a tracked pregnancy as figures, a tip and milestones, all derived from its first day and
 * the current day. The progress is reckoned once per render, and its week picks the tip while its
 * trimester picks the milestones. The current trimester's milestones appear twice: by themselves
 * near the top, and again in the list of all three, where each card is marked against the current
 * trimester. Nothing is stored here; the stop button only calls back to the parent.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { today } from '../../core/dates/day';
import { FormButton } from '../../ui/FormButton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { Card } from '../parts/Card';
import { getTipForWeek, trimesterMilestones } from './guide';
import {
  type PregnancyProgress,
  pregnancyProgress,
  type TrackedPregnancy,
  type Trimester,
} from './progress';

interface Props {
  /**
   * Only lmpDate matters to what is shown. The id may still be missing for one that was just
   * begun.
   */
  tracked: TrackedPregnancy;
  isBusy: boolean;
  onStop: () => void;
}

/** How far a pregnancy is, and what this time brings. */
export function TrackingView({ tracked, isBusy, onStop }: Props) {
  // Derived anew on each render and not kept in state, so week, day and trimester cannot drift
  // apart when the day changes.
  const progress = pregnancyProgress(tracked, useClock(today));
  // The guide has a row for each of the three trimesters, so one is found. The check further down
  // is there because find may return undefined by its type.
  const current = trimesterMilestones.find(({ trimester }) => trimester === progress.trimester);
  return (
    <>
      <Stats {...progress} />
      <View style={styles.heading}>
        <Ionicons name="bulb" size={22} color={PALETTE.amber[500]} />
        <Heading title="Tip of the Day" />
      </View>
      <Card>
        <DefaultText size={14}>{getTipForWeek(progress.week)}</DefaultText>
      </Card>
      {current && (
        <>
          <Heading title={current.title} />
          <Card style={styles.list}>
            {current.milestones.map((milestone) => (
              <View key={milestone} style={styles.row}>
                <View style={styles.dot} />
                <DefaultText size={14} style={styles.text}>
                  {milestone}
                </DefaultText>
              </View>
            ))}
          </Card>
        </>
      )}
      <Heading title="Pregnancy Milestones" />
      {trimesterMilestones.map((row) => (
        <MilestoneCard key={row.trimester} {...row} current={progress.trimester} />
      ))}
      <FormButton
        label="Stop Tracking"
        icon="square"
        tone="danger"
        isBusy={isBusy}
        onPress={onStop}
      />
    </>
  );
}

/**
 * The week counts full weeks and the day starts at 1: 104 days after the start read "Week 14 • Day
 * 7", and 105 read "Week 15 • Day 1". In the first seven days both week and month are 0, and the
 * month stops at 9 however long it lasts.
 */
const Stats = ({ week, day, month, trimester, daysSinceLMP, dueDate }: PregnancyProgress) => (
  <Card style={styles.stats}>
    <BoldText size={24} color={COLORS.blueDark} accessibilityRole="header" style={styles.centred}>
      {`Week ${week} • Day ${day}`}
    </BoldText>
    <View style={styles.figures}>
      <Figure label="MONTH" value={month} />
      <Figure label="TRIMESTER" value={trimester} />
      <Figure label="DAYS" value={daysSinceLMP} />
    </View>
    <View style={styles.divider} />
    <BoldText size={15} color={COLORS.blueDark} style={styles.centred}>
      {`Due Date: ${formatDate(dueDate, 'MMMM D, YYYY')}`}
    </BoldText>
  </Card>
);

/**
 * Made one accessible element, so that a screen reader says "MONTH: 4" in one go and not a label
 * and a loose number.
 */
const Figure = ({ label, value }: { label: string; value: number }) => (
  <View accessible accessibilityLabel={`${label}: ${value}`} style={styles.figure}>
    <Small poppins color={PALETTE.gray[500]}>
      {label}
    </Small>
    <BoldText size={18}>{value}</BoldText>
  </View>
);

const Heading = ({ title }: { title: string }) => (
  <BoldText size={17} accessibilityRole="header">
    {title}
  </BoldText>
);

interface MilestoneProps {
  trimester: Trimester;
  title: string;
  milestones: readonly string[];
  /**
   * The trimester that the pregnancy is in, whereas `trimester` is the one that this card
   * describes. It is passed after the spread row.
   */
  current: Trimester;
}

function MilestoneCard({ trimester, title, milestones, current }: MilestoneProps) {
  const isCurrent = trimester === current;
  // Works because trimesters are plain numbers in order of time. In the second one, card 1 has
  // begun and is over, card 2 has begun and is current, and card 3 has not begun.
  const hasBegun = trimester <= current;
  // Spoken with the title, as the badge and the colour of the ticks do not reach a screen reader.
  // isCurrent has to be asked first, because hasBegun is true for the current trimester as well.
  const state = isCurrent ? 'now' : hasBegun ? 'reached' : 'still to come';
  return (
    <Card style={styles.list}>
      <View style={[styles.badge, isCurrent && styles.currentBadge]}>
        <DefaultText
          size={13}
          color={isCurrent ? 'white' : PALETTE.gray[600]}
          accessibilityLabel={`${title}, ${state}`}
        >
          {title}
        </DefaultText>
      </View>
      {milestones.map((milestone) => (
        <View key={milestone} style={styles.row}>
          <Ionicons
            name="checkmark-circle"
            size={20}
            color={hasBegun ? PALETTE.green[500] : PALETTE.gray[300]}
          />
          <DefaultText size={14} style={styles.text}>
            {milestone}
          </DefaultText>
        </View>
      ))}
    </Card>
  );
}

/**
 * The page's scroll view sets the gap between the blocks. The negative margin of `heading` takes a
 * little of it back, which brings the tip closer to its title. The dot's top margin of 8 puts it
 * beside the first line of a milestone, also when the text wraps.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  stats: { gap: SPACE.md },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
  divider: { height: 1, backgroundColor: PALETTE.gray[200] },
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginBottom: -SPACE.xs },
  list: { gap: SPACE.sm },
  row: { flexDirection: 'row', gap: SPACE.sm },
  text: { flex: 1 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 8,
    marginHorizontal: SPACE.xs,
    borderRadius: 3,
    backgroundColor: COLORS.blueDark,
  },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.lightGrey,
  },
  currentBadge: { backgroundColor: COLORS.blueDark },
});
