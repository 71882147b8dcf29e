/*
 * Lets the user step the day's water goal up and down and save it, while the screen behind already
 * shows the new one. Saving starts a mutation and closes the sheet; useSentTarget finds that
 * mutation by its key and gives its goal for as long as it is pending. Once the server has it, the
 * goal is written to the cached query, which the screen then goes by.
 */
import { useMutation, useMutationState } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Day } from '../../core/dates/day';
import { changeCached } from '../../core/http/changeCached';
import { isAfterSession } from '../../core/http/errors';
import { TRACKER_IDS } from '../../core/store/records';
import { FormButton } from '../../ui/FormButton';
import { showFailure } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { addTrackerTarget, trackerKeys } from '../api';
import { StepButton } from '../parts/StepButton';
import { MOST_GLASSES } from './water';

const { WATER } = TRACKER_IDS;

interface Props {
  target: number;
  day: Day;
  closeBottomSheet: () => void;
}

/**
 * Shared by the mutation and the filter that looks for it; the two must agree, or a saved goal
 * would not show until the server has answered.
 */
const sending = (day: Day) => ['water-target', day];

/** The day's goal that is on its way to the server. */
export const useSentTarget = (day: Day): number | undefined =>
  useMutationState({
    filters: { mutationKey: sending(day), status: 'pending' },
    // The variables are the number given to mutate. With 8 and then 9 saved in quick succession
    // both are pending, and the last, 9, counts; with none pending the result is undefined.
    select: ({ state }) => state.variables as number,
  }).at(-1);

/** Sets the day's goal. It holds at once; the sheet does not wait for the server. */
export function EditWaterTarget({ target, day, closeBottomSheet }: Props) {
  // The goal may still be on its way when the sheet opens.
  const [chosen, setChosen] = useState<number>();
  // Until the first tap this follows target, even if that changes while the sheet is open. The
  // buttons step from the latest choice, so two quick taps on a goal of 10 give 12.
  const count = chosen ?? target;
  const { mutate } = useMutation({
    mutationKey: sending(day),
    // The server keeps the last one that it hears of.
    scope: { id: 'water-target' },
    mutationFn: (newTarget: number) => addTrackerTarget({ trackerId: WATER, newTarget, day }),
    // Given to useMutation and not to mutate, because the sheet may be gone by the time of the
    // answer and callbacks of mutate would then be dropped.
    onSuccess: (_, newTarget) =>
      void changeCached({ queryKey: trackerKeys.target(WATER, day) }, () => newTarget),
    onError: (error) =>
      isAfterSession(error) || showFailure('Failed to set Water target. Please try again.'),
  });
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <DefaultText size={16}>{'Set Daily Target: '}</DefaultText>
        <StepButton
          icon="remove"
          label="Lower the goal"
          size={44}
          disabled={count <= 1}
          onPress={() => setChosen((now = target) => Math.max(1, now - 1))}
        />
        <BoldText size={22} accessibilityLiveRegion="polite" style={styles.count}>
          {count}
        </BoldText>
        <StepButton
          icon="add"
          label="Raise the goal"
          size={44}
          disabled={count >= MOST_GLASSES}
          onPress={() => setChosen((now = target) => Math.min(MOST_GLASSES, now + 1))}
        />
      </View>
      <FormButton
        label="Save"
        onPress={() => {
          mutate(count);
          closeBottomSheet();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between', gap: SPACE.lg, padding: SPACE.lg },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  count: { minWidth: 36, textAlign: 'center' },
});
