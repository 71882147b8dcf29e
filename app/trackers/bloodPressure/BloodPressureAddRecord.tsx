/*
 * Form for one systolic and diastolic pair. The typed texts stay in state as strings and are read
 * into numbers on every render, and `pressureProblem` judges those numbers. Submitting asks
 * `useCheck` first and starts the mutation only when it passes; the mutation then books the
 * readings under the day it is handed.
 */
import { useState } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { readNumber } from '../../core/numbers';
import { TRACKER_IDS } from '../../core/store/records';
import { SPACE } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import { useUnsaved } from '../../ui/useUnsaved';
import { addBloodPressureData, getBloodPressureData } from '../api';
import { Card } from '../parts/Card';
import { EntryError, EntryField } from '../parts/EntryField';
import { EntryScreen } from '../parts/EntryScreen';
import { DateLastCheck } from '../parts/info';
import { bookOnce, useAddReadings } from '../readings/useAddReadings';
import { pressureProblem } from './pressure';

const FIELDS = [
  { key: 'systolic', label: 'Systolic' },
  { key: 'diastolic', label: 'Diastolic' },
] as const;

/**
 * One shared object, because the form counts as touched as soon as `typed` is a different object.
 * A field that was filled and emptied again therefore still counts as unsaved.
 */
const first = { systolic: '', diastolic: '' };

const bookReadings = bookOnce(addBloodPressureData, getBloodPressureData);

/** A new blood pressure. */
export function BloodPressureAddRecord() {
  const { dateISO } = useParams<'AddNewRecord'>();
  const [typed, setTyped] = useState(first);
  useUnsaved(typed !== first);
  // Where a text gives no number, 0 takes its place. That lies below both lower limits, so an
  // empty field is refused by the range check and needs no check of its own.
  const readings = {
    systolic: readNumber(typed.systolic) ?? 0,
    diastolic: readNumber(typed.diastolic) ?? 0,
  };
  const { mutate, isPending } = useAddReadings({
    tracker: TRACKER_IDS.BLOOD_PRESSURE,
    opened: dateISO,
    book: (day) => bookReadings({ readings, day }),
    failure: 'Failed to add blood pressure record. Please try again.',
  });

  const problem = pressureProblem(readings);
  const check = useCheck(problem);
  // Both the message and the marks on the fields hang on this, so a problem stays unseen until
  // `check` reports its field as wrong.
  const isRefused = problem && check.wrong(problem.field) !== undefined;

  return (
    <EntryScreen
      title="Add New Record"
      isBusy={isPending}
      onSubmit={() => check.passes() && mutate()}
    >
      <Card style={{ gap: SPACE.xl }}>
        <DateLastCheck text="Last Updated" date={dateISO} />
        {FIELDS.map(({ key, label }) => (
          <EntryField
            key={key}
            label={label}
            unit="mmHg"
            maxLength={3}
            autoFocus={key === 'systolic'}
            // Either of the two may be the wrong one.
            wrong={check.wrong(key) ?? (isRefused ? 0 : undefined)}
            value={typed[key]}
            onChangeText={(text) => setTyped({ ...typed, [key]: text })}
          />
        ))}
        <EntryError text={isRefused ? problem.text : ''} />
      </Card>
    </EntryScreen>
  );
}
