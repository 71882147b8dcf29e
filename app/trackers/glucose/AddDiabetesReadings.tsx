/*
 * Form for up to three glucose readings in either of two units. Each text is stored along with the
 * unit it was typed in, and `readingsOf` turns them all into the readings to book, or into nothing
 * when they cannot be booked. Submitting marks the form as wrong in that case, and otherwise
 * starts the mutation once the check passes.
 */
import { useState } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { TRACKER_IDS } from '../../core/store/records';
import { Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import { useUnsaved } from '../../ui/useUnsaved';
import { addDiabetesReadings, getDiabetesData } from '../api';
import { Card } from '../parts/Card';
import { EntryError, EntryField } from '../parts/EntryField';
import { EntryScreen } from '../parts/EntryScreen';
import { LastCheckRow } from '../parts/LastCheckRow';
import { bookOnce, useAddReadings } from '../readings/useAddReadings';
import { GlucoseUnits } from './Dashboard';
import {
  isTooHigh,
  rangeText,
  readingsOf,
  type TypedReadings,
  textIn,
  unitName,
  wrongField,
} from './glucose';

const FIELDS = [
  { key: 'before_meal', label: 'Before meal' },
  { key: 'after_meal', label: 'After meal' },
  { key: 'fasting', label: 'Fasting' },
] as const;

const bookReadings = bookOnce(addDiabetesReadings, getDiabetesData);

/** New blood glucose readings: those that were measured, and no others. */
export function AddDiabetesReadings() {
  const { dateISO, lastUpdatedDateISO } = useParams<'AddNewReadings'>();
  const [isUnitMmol, setUnitMmol] = useState(true);
  const [typed, setTyped] = useState<TypedReadings>({});
  // Counts the fields that were ever typed in, so one that was emptied again still makes the form
  // unsaved.
  useUnsaved(Object.keys(typed).length > 0);
  // Kept apart from `readings`, which are already missing on the untouched form: the error should
  // appear on submit, not on opening.
  const [isWrong, setWrong] = useState(false);
  const readings = readingsOf(typed, isUnitMmol);
  const { mutate, isPending } = useAddReadings({
    tracker: TRACKER_IDS.DIABETES,
    opened: dateISO,
    book: async (day) => {
      // Narrows the type for the call below, and makes the mutation fail instead of booking
      // nothing.
      if (!readings) throw new Error('There are no readings');
      await bookReadings({ readings, day });
    },
    failure: 'Failed to add diabetes readings. Please try again.',
  });

  // The problem is built anew on each render, so its field and text follow the chosen unit.
  const check = useCheck(
    readings ? undefined : { field: wrongField(typed, isUnitMmol), text: rangeText(isUnitMmol) },
  );
  // The mark is set before the check, so a refused submit shows the range text, and one with valid
  // readings clears it.
  const submit = () => {
    setWrong(!readings);
    if (check.passes()) mutate();
  };

  // While the form is wrong every field gets a mark, with 0 for those that `check` does not name.
  // Four characters have room for a decimal such as 12.5; the other unit takes no decimals and
  // three digits.
  return (
    <EntryScreen title="Add New Readings" isBusy={isPending} onSubmit={submit}>
      <Card style={{ gap: SPACE.xl }}>
        <LastCheckRow text="Last Updated" date={lastUpdatedDateISO}>
          <GlucoseUnits isUnitMmol={isUnitMmol} toggleUnit={() => setUnitMmol(!isUnitMmol)} />
        </LastCheckRow>
        {FIELDS.map(({ key, label }) => (
          <EntryField
            key={key}
            label={label}
            unit={unitName(isUnitMmol)}
            decimals={isUnitMmol}
            maxLength={isUnitMmol ? 4 : 3}
            wrong={isWrong ? (check.wrong(key) ?? 0) : undefined}
            value={textIn(isUnitMmol, typed[key])}
            onChangeText={(text) => {
              // The unit goes with the text, so a later switch can still tell what the number
              // meant. Typing clears an earlier refusal unless `isTooHigh` already objects to the
              // new text; other problems wait for the submit.
              const next = { text, isUnitMmol };
              setTyped({ ...typed, [key]: next });
              setWrong(isTooHigh(isUnitMmol, next));
            }}
          />
        ))}
        {isWrong ? (
          <EntryError text={rangeText(isUnitMmol)} />
        ) : (
          <Small poppins color={PALETTE.gray[500]} style={{ textAlign: 'center' }}>
            Leave empty what you have not measured.
          </Small>
        )}
      </Card>
    </EntryScreen>
  );
}
