/*
 * Shows the reminder that the server holds for a tracker, lets the user change its kind and value,
 * and sends the result. The stored choice, the kind picked here and the values changed here are
 * kept apart and merged on each render, so a late answer does not overwrite an edit. The rows and
 * the modal report into that local state. Submitting hands the merged choice, or null for none, to
 * the server and to the phone's own ringing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { RetryLine } from '../../ui/Loaded';
import { Skeletons } from '../../ui/Skeleton';
import { showFailure } from '../../ui/snackbar';
import { SwitchRow } from '../../ui/Toggle';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { setTrackerReminder, type Tracker, trackerKeys, updateTrackerReminder } from '../api';
import { Card } from '../parts/Card';
import { EntryScreen } from '../parts/EntryScreen';
import { SkeletonLoader } from '../parts/info';
import type { ReminderType } from '../records';
import { useFailure } from '../useFailure';
import { ChoiceRow } from './ChoiceRow';
import { type Choice, type ChoiceValues, KINDS, storedChoice } from './choice';
import { ring } from './ringing';
import { SetReminderModal } from './SetReminderModal';
import { reasonFor, reminderTexts } from './texts';
import { useReminder } from './useReminder';

/**
 * What each kind starts with when neither the server nor the user has given it a value.
 */
const usual = (): ChoiceValues => ({ hourly: 1, times: 3, daily: new Date(), weekly: 'Monday' });

/** Sets the one reminder that a tracker has, or turns it off. */
export function ReminderScreen() {
  const { trackerName, trackerId, target } = useParams<'ReminderScreen'>();
  const tracker = trackerId as Tracker;
  const { heading } = reminderTexts[trackerName];
  const action = heading.toLowerCase();
  const leave = useLeave();

  const query = useReminder(trackerName);
  const failure = useFailure(query, trackerName);
  // A failure ends the waiting, so the form can still be filled in and sent when the stored
  // reminder could not be loaded.
  const isWaiting = query.isPending && !failure;
  // Undefined before an answer, and also when the reminder is off or its value is not one that can
  // be offered.
  const stored = query.data && storedChoice(query.data);
  // What the server holds fills only what the user has not touched.
  const [picked, setPicked] = useState<ReminderType | null>();
  // Keeps an edit for each kind, so switching to another kind and back does not lose it.
  const [changed, setChanged] = useState<Partial<ChoiceValues>>({});
  // The function itself is passed, so it supplies the state once and the daily time does not move
  // on with each render.
  const [start] = useState(usual);
  // Three states: undefined is untouched and follows the server, null is turned off by the user,
  // anything else is the user's pick. A plain ?? on picked would turn a stored reminder back on
  // right after it was switched off.
  const selected = picked === undefined ? (stored?.type ?? null) : picked;
  // Later spreads win. With a stored hourly 5 and an edit of times to 4, hourly is 5, times is 4
  // and weekly stays Monday.
  const values = { ...start, ...(stored && { [stored.type]: stored.value }), ...changed };
  // Part of the modal's key: opening or closing mounts it anew, so a cancelled pick is forgotten
  // and the next one starts from the current value.
  const [isAsking, setAsking] = useState(false);

  const { mutate, isPending } = useChange({
    mutationFn(choice: Choice | null) {
      // A time of day travels as an instant. For null both type and value are undefined, which is
      // how a reminder is turned off.
      const value = choice?.type === 'daily' ? choice.value.toISOString() : choice?.value;
      // Goes by the value on record, not by whether the reminder is on: one that is off but still
      // has a value is updated.
      const save = query.data?.value ? updateTrackerReminder : setTrackerReminder;
      const saved = save({ tracker_id: tracker, type: choice?.type, value });
      // The phone does not wait for the server.
      void ring(trackerName, choice, saved);
      return saved;
    },
    onSuccess: () => leave(),
    onError: () => showFailure('Failed to set reminder. Please try again.'),
    // Also after a failure: without an answer nobody knows what the server holds.
    onSettled: () =>
      void queryClient.invalidateQueries({ queryKey: trackerKeys.reminder(tracker) }),
  });

  return (
    <>
      <EntryScreen
        title={`${heading} Reminder`}
        submitText={`${stored ? 'Update' : 'Set'} Reminder`}
        isBusy={isPending || isWaiting}
        onSubmit={() => mutate(selected && ({ type: selected, value: values[selected] } as Choice))}
      >
        <Card>
          <SwitchRow
            label={`Get reminded to ${action}`}
            note={reasonFor(trackerName, target)}
            value={selected !== null}
            disabled={isWaiting}
            onChange={(isOn) => setPicked(isOn ? 'times' : null)}
          />
        </Card>
        {failure && <RetryLine error={failure} retry={() => void query.refetch()} />}
        <Card style={styles.rows}>
          {isWaiting ? (
            <Skeletons count={KINDS.length} style={styles.waiting}>
              <SkeletonLoader customStyles={styles.rowLoads} />
            </Skeletons>
          ) : (
            <View accessibilityRole="radiogroup">
              {KINDS.map((type) => (
                <ChoiceRow
                  key={type}
                  choice={{ type, value: values[type] } as Choice}
                  isSelected={type === selected}
                  onPress={() => setPicked(type === selected ? null : type)}
                  onAsk={() => setAsking(true)}
                  onTime={(daily) => setChanged({ ...changed, daily })}
                />
              ))}
            </View>
          )}
        </Card>
      </EntryScreen>
      {selected && selected !== 'daily' && (
        <SetReminderModal
          key={`${selected} ${isAsking}`}
          type={selected}
          value={values[selected]}
          action={action}
          isOpen={isAsking}
          onClose={() => setAsking(false)}
          onSave={(value) => {
            setChanged({ ...changed, [selected]: value });
            setAsking(false);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: SPACE.xs },
  waiting: { gap: SPACE.lg, paddingVertical: SPACE.md },
  rowLoads: { height: 24 },
});
