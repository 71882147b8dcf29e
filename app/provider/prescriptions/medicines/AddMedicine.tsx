import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Form } from '../../../ui/Form';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { NotLoaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useUnsaved } from '../../../ui/useUnsaved';
import { prescribe } from '../changes';
import { AddButton } from '../editor/EntriesCard';
import { MedicineName } from '../MedicineName';
import { awaitedOf, medicineQuery, refreshPrescription } from '../queries';
import type { MedicineName as Name, NewMedicine } from '../records';
import { ADD_MEDICINE } from '../texts';
import { Waiting } from '../Waiting';
import { AddDosageModal } from './AddDosageModal';
import { DosageCard } from './DosageCard';
import { type MedicineForm, problemOf, readDuration } from './dosage';

const EMPTY: MedicineForm = { dosage: [], duration: '', duration_type: '' };

/** Prescribes a medicine of the catalogue: how much, how long, and what else to know. */
export function AddMedicine() {
  const { medicine_id, prescription_id } = useParams<'AddPrescriptionMedicine'>();
  const leave = useLeave();
  const query = useQuery(medicineQuery(prescription_id, medicine_id));
  const [form, setForm] = useState(EMPTY);
  const [isAdding, setAdding] = useState(false);
  useUnsaved(form !== EMPTY);

  const [opened] = useState(Date.now);
  const add = useChange({
    lost: 'The medicine was not added',
    mutationKey: awaitedOf(prescription_id),
    mutationFn: ({ medicine, name }: { medicine: NewMedicine; name: Name }) =>
      prescribe({ prescription: prescription_id, medicine, name, opened }),
    onSuccess: () => leave(),
    // Also after a failure: it may be stored, and who does not see it there would add it again.
    onSettled: () => void refreshPrescription(prescription_id),
  });
  const change = (part: Partial<MedicineForm>) => setForm((now) => ({ ...now, ...part }));

  if (!query.data) {
    return (
      <Page title={query.isError && !query.isFetching ? ADD_MEDICINE['add-medicine'] : ''}>
        <NotLoaded query={query} waiting={<Waiting />} />
      </Page>
    );
  }

  const { medicine, medicine_params, translation: texts } = query.data;
  const { times, events } = medicine_params;
  const submit = () => {
    const problem = problemOf(form, texts);
    const duration = readDuration(form.duration);
    if (problem || duration === undefined || !form.duration_type) {
      if (problem) showSnackbar(problem);
      return;
    }
    const { dosage, duration_type, notes } = form;
    add.mutate({
      medicine: { medicine_id, dosage, duration, duration_type, notes },
      name: medicine,
    });
  };
  const nameOf = (list: typeof times, id: number) => list.find((one) => one.id === id)?.name ?? '';

  return (
    <Page title={texts['add-medicine']}>
      <Form submit={{ label: texts.submit, isBusy: add.isPending, onPress: submit }}>
        <Card>
          <MedicineName medicine={medicine} by="by" />
        </Card>
        <DosageCard
          texts={texts}
          rows={form.dosage.map(({ amount, time_id, event_id }) => ({
            amount,
            time: nameOf(times, time_id),
            event: nameOf(events, event_id),
          }))}
          onRemove={(place) => change({ dosage: form.dosage.filter((_, n) => n !== place) })}
        >
          <View style={styles.add}>
            <AddButton label={texts.add} about={texts.dosage} onPress={() => setAdding(true)} />
          </View>
        </DosageCard>
        <Card style={styles.card}>
          <BoldText size={15} accessibilityRole="header">{`${texts.duration} :`}</BoldText>
          <InputText
            label={texts.duration}
            placeholder="Enter number"
            keyboardType="number-pad"
            value={form.duration}
            onChangeText={(duration) => change({ duration })}
          />
          <InputDropMenu
            label={texts.duration_type}
            placeholder="select an option"
            options={[
              { label: texts.select_duration_type },
              { label: texts.day, value: 'day' as const },
              { label: texts.week, value: 'week' as const },
              { label: texts.month, value: 'month' as const },
            ]}
            value={form.duration_type}
            onChange={(duration_type) => change({ duration_type })}
          />
        </Card>
        <Card style={styles.card}>
          <BoldText size={15} accessibilityRole="header">{`${texts.notes} : `}</BoldText>
          <InputText
            boxed
            accessibilityLabel={texts.notes}
            placeholder={`${texts['write-here']}...`}
            value={form.notes ?? ''}
            onChangeText={(notes) => change({ notes })}
          />
        </Card>
      </Form>
      {isAdding && (
        <AddDosageModal
          events={events}
          times={times}
          texts={texts}
          handle_dosage_add={(row) => change({ dosage: [...form.dosage, row] })}
          handle_close={() => setAdding(false)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  add: { alignItems: 'flex-end', marginTop: SPACE.md },
});
