/*
 * Shows one logged sleep with its length, start and end, and a button that deletes it. The row
 * holds no list of its own: after a deletion, whether it worked or not, `showSleeps` is called.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { formatDate, MINUTE } from '../../core/dates/dates';
import { takeAway } from '../../core/http/takeAway';
import { TRACKER_IDS } from '../../core/store/records';
import { Spinner } from '../../ui/loaders';
import { showFailure } from '../../ui/snackbar';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { deleteTrackerEntry } from '../api';
import type { SleepPeriod } from '../records';
import { lengthText } from './sleep';
import { showSleeps } from './sleeps';

const { SLEEP } = TRACKER_IDS;

/**
 * Created once and shared by all rows, as it depends on nothing in them.
 */
export const deleteIcon = <MaterialIcons name="delete" size={20} color={COLORS.lightText} />;

/** One sleep of the day. */
export function SleepRow({ id, start, end }: SleepPeriod) {
  // While the deletion runs, `isPending` makes the button busy and puts a spinner in place of the
  // icon.
  const { mutate, isPending } = useChange({
    mutationFn: () => takeAway(() => deleteTrackerEntry(SLEEP, id)),
    onError: () => showFailure('Failed to delete sleep data. Please try again.'),
    onSettled: showSleeps,
  });
  const [from, to] = [new Date(start), new Date(end)];
  // Counts the time that really passed: 23:00 to 06:30 is 27,000,000 ms, or 450 minutes. In a
  // night when the clocks change, this differs by an hour from what the two times shown suggest.
  const length = lengthText((to.getTime() - from.getTime()) / MINUTE);
  return (
    <View style={styles.row}>
      <View style={styles.top}>
        <BoldText size={18} color="white">
          {length}
        </BoldText>
        <ToolButton
          label={`Delete the sleep of ${length}`}
          isBusy={isPending}
          onPress={() => mutate()}
          style={styles.remove}
        >
          {isPending ? <Spinner isOnDark /> : deleteIcon}
        </ToolButton>
      </View>
      <View style={styles.times}>
        <Moment label="Sleep Time" at={from} />
        <Moment label="Wake up Time" at={to} />
      </View>
    </View>
  );
}

/**
 * The day stands beside the time because a sleep often starts on one date and ends on the next.
 */
const Moment = ({ label, at }: { label: string; at: Date }) => (
  <View style={styles.moment}>
    <Small poppins color={COLORS.lightText}>
      {label}
    </Small>
    <BoldText size={14} color={COLORS.lightText}>
      {formatDate(at, 'hh:mm A, D MMM')}
    </BoldText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    gap: SPACE.xs,
    paddingTop: SPACE.sm,
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, 0.15)',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // Its sign stands at the edge of the card.
  remove: { marginRight: -SPACE.md },
  times: { flexDirection: 'row', gap: SPACE.md },
  moment: { flex: 1 },
});
