import { useState } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { readNumber } from '../../core/numbers';
import { TRACKER_IDS } from '../../core/store/records';
import { showSnackbar } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { useUnsaved } from '../../ui/useUnsaved';
import { addBloodPressureData, getBloodPressureData } from '../api';
import { Card } from '../parts/Card';
import { EntryError, EntryField } from '../parts/EntryField';
import { EntryScreen } from '../parts/EntryScreen';
import { DateLastCheck } from '../parts/info';
import { bookOnce, useAddReadings } from '../readings/useAddReadings';
import { pressureError } from './pressure';

const FIELDS = [
  { key: 'systolic', label: 'Systolic' },
  { key: 'diastolic', label: 'Diastolic' },
] as const;

const first = { systolic: '', diastolic: '' };

const bookReadings = bookOnce(addBloodPressureData, getBloodPressureData);

/** A new blood pressure. */
export function BloodPressureAddRecord() {
  const { dateISO } = useParams<'AddNewRecord'>();
  const [typed, setTyped] = useState(first);
  useUnsaved(typed !== first);
  const [error, setError] = useState('');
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

  const submit = () => {
    const wrong = pressureError(readings);
    setError(wrong);
    if (wrong) showSnackbar(wrong);
    else mutate();
  };

  return (
    <EntryScreen title="Add New Record" isBusy={isPending} onSubmit={submit}>
      <Card style={{ gap: SPACE.xl }}>
        <DateLastCheck text="Last Updated" date={dateISO} />
        {FIELDS.map(({ key, label }) => (
          <EntryField
            key={key}
            label={label}
            unit="mmHg"
            maxLength={3}
            autoFocus={key === 'systolic'}
            isWrong={error !== ''}
            value={typed[key]}
            onChangeText={(text) => {
              setTyped({ ...typed, [key]: text });
              setError('');
            }}
          />
        ))}
        <EntryError text={error} />
      </Card>
    </EntryScreen>
  );
}
