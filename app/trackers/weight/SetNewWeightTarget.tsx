/*
 * Lets the user type a target weight in kilograms or pounds and sends it for the current day. The
 * target is held in kilograms, with the typed text beside it as its written form. Typing sets
 * both, while a change of unit rewrites only the text. Submitting goes through the range check
 * first; when the server has taken the target, the weight queries are read again and the screen is
 * left.
 */
import { useState } from 'react';
import { queryClient } from '../../core/http/queryClient';
import { readAgain } from '../../core/http/readAgain';
import { useParams } from '../../core/navigation/useParams';
import { readNumber } from '../../core/numbers';
import { TRACKER_IDS } from '../../core/store/records';
import { showFailure } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { addTrackerTarget, trackerKeys } from '../api';
import { Card } from '../parts/Card';
import { EntryError, EntryField } from '../parts/EntryField';
import { EntryScreen } from '../parts/EntryScreen';
import { LastCheckRow } from '../parts/LastCheckRow';
import { convertPoundsToKg } from '../units';
import { useShownDay } from '../useShownDay';
import { WeightUnits } from './WeightCard';
import { FIRST_TARGET, inUnit, isPossibleTarget, short, unitName } from './weight';

const { WEIGHT } = TRACKER_IDS;

/**
 * Rounds after the conversion, so the field starts with "60" and not "60.00", and pounds have at
 * most two decimals.
 */
const textOf = (kilograms: number, isKg: boolean) => String(short(inUnit(kilograms, isKg)));

const INVALID = 'Please enter valid weight';

/** The weight that the user wants to reach. */
export function SetNewWeightTarget() {
  const { dateISO, lastUpdatedDateISO } = useParams<'SetNewTarget'>();
  // The day is asked for through a function, so a target sent after midnight goes to the day that
  // holds then.
  const { dayNow } = useShownDay(dateISO);
  const leave = useLeave();
  const [isKg, setKg] = useState(true);
  // Only typing changes the target. The choice of a unit changes how it is written.
  const [before] = useState(
    () => queryClient.getQueryData<number>(trackerKeys.target(WEIGHT, dateISO)) || FIRST_TARGET,
  );
  // A cached target of 0 counts as none and begins at 60, just like a missing one.
  const [kilograms, setKilograms] = useState(before);
  const [text, setText] = useState(textOf(kilograms, true));
  // Compares kilograms and not texts, so switching the unit alone leaves nothing unsaved.
  useUnsaved(kilograms !== before);
  const { mutate, isPending } = useChange({
    lost: 'Your weight target was not saved',
    mutationFn: () => addTrackerTarget({ trackerId: WEIGHT, newTarget: kilograms, day: dayNow() }),
    onSuccess() {
      // Not awaited: the screen closes at once while the queries are read again.
      void readAgain(trackerKeys.allData(WEIGHT), trackerKeys.allTargets);
      leave();
    },
    onError: () => showFailure('Failed to set weight target. Please try again.'),
  });

  // Both bounds are excluded: 40 and 200 are refused, 40.5 passes.
  const check = useCheck(
    isPossibleTarget(kilograms) ? undefined : { field: 'target', text: INVALID },
  );
  const wrong = check.wrong('target');

  const toggleUnit = () => {
    setKg(!isKg);
    // isKg still has its old value in this call, so the new unit must be passed as !isKg.
    setText(textOf(kilograms, !isKg));
  };

  return (
    <EntryScreen
      title="Set New Target"
      isBusy={isPending}
      onSubmit={() => check.passes() && mutate()}
    >
      <Card style={{ gap: SPACE.xl }}>
        <LastCheckRow text="Last Updated" date={lastUpdatedDateISO}>
          <WeightUnits isKg={isKg} toggleUnit={toggleUnit} />
        </LastCheckRow>
        <EntryField
          label="Weight Target"
          unit={unitName(isKg)}
          decimals
          // What a choice of the unit has written may be longer than what is typed.
          maxLength={Math.max(5, text.length)}
          wrong={wrong}
          value={text}
          onChangeText={(typed) => {
            // Drops leading zeros before a digit: "070" becomes "70", "0.5" stays, and an emptied
            // field becomes "0".
            const next = typed.replace(/^0+(?=\d)/, '') || '0';
            // Text that cannot be read as a number counts as 0, which the range check refuses.
            const number = readNumber(next) ?? 0;
            setText(next);
            setKilograms(isKg ? number : convertPoundsToKg(number));
          }}
        />
        <EntryError text={wrong === undefined ? '' : INVALID} />
      </Card>
    </EntryScreen>
  );
}
