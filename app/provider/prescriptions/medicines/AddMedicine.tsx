/*
 * Collects doses, a duration and notes for one medicine and puts it on a prescription. AddMedicine
 * loads the medicine, the choices and the translated texts; Prescribing then owns the form, which
 * the dose modal and the fields change through one merging function. On submit the form, read by
 * readMedicine, is sent together with what the prescription held at the start. The attempt is
 * remembered, so that a later one with other contents first takes the earlier one back.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSame } from '../../../core/http/saveOver';
import { useParams } from '../../../core/navigation/useParams';
import type { Id } from '../../../core/store';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { NotLoaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { RevealingPage } from '../../../ui/RevealingPage';
import { HomeBarGap } from '../../../ui/Screen';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useCheck } from '../../../ui/useCheck';
import { useLeave } from '../../../ui/useGoBack';
import { useStill } from '../../../ui/useStill';
import { useUnsaved } from '../../../ui/useUnsaved';
import { prescribe, takeBack } from '../changes';
import { AddButton } from '../editor/EntriesCard';
import { MedicineName } from '../MedicineName';
import { awaitedOf, medicineQuery, prescribedIn, refreshPrescription } from '../queries';
import type { CatalogueMedicine, MedicineParams, Named } from '../records';
import { ADD_MEDICINE, type AddMedicineTexts } from '../texts';
import { Waiting } from '../Waiting';
import { AddDosageModal } from './AddDosageModal';
import { DosageCard } from './DosageCard';
import { type MedicineForm, readMedicine } from './dosage';

/** Prescribes a medicine of the catalogue: how much, how long, and what else to know. */
export function AddMedicine() {
  const { medicine_id, prescription_id } = useParams<'AddPrescriptionMedicine'>();
  const query = useQuery(medicineQuery(prescription_id, medicine_id));
  // Data is looked at before any error, so a later reload that fails does not replace a form
  // someone is filling in.
  if (query.data) return <Prescribing {...query.data} />;
  // The translated title arrives with the data, so a failed load falls back on the built-in one.
  // While a load is running the title stays empty.
  return (
    <Page title={query.isError && !query.isFetching ? ADD_MEDICINE['add-medicine'] : ''}>
      <NotLoaded query={query} waiting={<Waiting />} />
    </Page>
  );
}

/**
 * One shared object that marks an untouched form, so it must not be changed in place or built anew
 * on each render. Notes are left out, as the form may do without them.
 */
const EMPTY: MedicineForm = { dosage: [], duration: '', duration_type: '' };

interface Props {
  medicine: CatalogueMedicine;
  medicine_params: MedicineParams;
  translation: AddMedicineTexts;
}

/**
 * Mounted only once the data is there, so its state and hooks can rely on the medicine and the
 * choices from the first render.
 */
function Prescribing({ medicine, medicine_params, translation: texts }: Props) {
  const { medicine_id, prescription_id } = useParams<'AddPrescriptionMedicine'>();
  const { times, events } = medicine_params;
  const leave = useLeave();
  const [form, setForm] = useState(EMPTY);
  const [isAdding, setAdding] = useState(false);
  // Compares identity and not contents: every change builds a new object, so a form that was
  // filled and then emptied again still counts as unsaved.
  useUnsaved(form !== EMPTY);

  // Doses are kept with ids, while the card shows names. An id that is not in the list gives an
  // empty string.
  const nameIn = (list: Named[], id: Id) => list.find((one) => one.id === id)?.name ?? '';
  // Must keep the order and length of form.dosage, because the card reports a removal by its place
  // in these rows and that place is then dropped from the form. With doses A, B and C, removing
  // place 1 leaves A and C.
  const doses = form.dosage.map(({ amount, time_id, event_id }) => ({
    amount,
    time: nameIn(times, time_id),
    event: nameIn(events, event_id),
  }));
  const { wish, problem } = readMedicine(form, texts);
  const check = useCheck(problem);
  // Taken once, when the form first appears, and kept for every attempt. Read again at each
  // submit, it could already include what an earlier attempt had stored.
  const [before] = useState(() => prescribedIn(prescription_id));
  // The last attempt that was sent. It has to outlive a failure but is never shown, so a ref holds
  // it without causing a render.
  const tried = useRef<Parameters<typeof prescribe>[0]>(undefined);
  const add = useChange({
    lost: 'The medicine was not added',
    mutationKey: awaitedOf(prescription_id),
    mutationFn: async () => {
      // The submit button lets only a form that passes the check get here; this guard stops the
      // rest and narrows the type for the lines below.
      if (!wish) throw new Error(problem?.text);
      const wanted = {
        prescription: prescription_id,
        name: medicine,
        medicine: { medicine_id, ...wish },
        doses,
        before,
      };
      // A request whose answer was lost may still have been stored. Say 5 days were sent and
      // failed, and the form now says 7: the attempt with 5 is taken back first, or both could end
      // up on the prescription. An unchanged form skips this and is sent again as it is. If taking
      // back fails, the older attempt stays remembered and the next press tries that again.
      if (tried.current && !isSame(tried.current, wanted)) await takeBack(tried.current);
      // Noted before sending and not after, since an attempt that fails is the very one the next
      // press has to know about.
      tried.current = wanted;
      await prescribe(wanted);
    },
    // Called through an arrow function so that the result of the change is not passed on to leave
    // as an argument.
    onSuccess: () => leave(),
    // Also after a failure: it may be stored, and who does not see it there would add it again.
    onSettled: () => void refreshPrescription(prescription_id),
  });
  const still = useStill(add.isPending);
  // Merges one part into the newest form, so that a field need not know about the others; the dose
  // list is replaced as a whole.
  const change = (part: Partial<MedicineForm>) => setForm((now) => ({ ...now, ...part }));

  return (
    <Page title={texts['add-medicine']}>
      <RevealingPage bottomOffset={SPACE.lg} contentContainerStyle={[styles.content, still]}>
        <Card>
          <MedicineName medicine={medicine} by="by" />
        </Card>
        <DosageCard
          texts={texts}
          rows={doses}
          wrong={check.wrong('dosage')}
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
            wrong={check.wrong('duration')}
            keyboardType="number-pad"
            value={form.duration}
            onChangeText={(duration) => change({ duration })}
          />
          <InputDropMenu
            label={texts.duration_type}
            placeholder="select an option"
            wrong={check.wrong('duration_type')}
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
            wrong={check.wrong('notes')}
            placeholder={`${texts['write-here']}...`}
            value={form.notes ?? ''}
            onChangeText={(notes) => change({ notes })}
          />
        </Card>
        <FormButton
          label={texts.submit}
          isBusy={add.isPending}
          onPress={() => check.passes() && add.mutate()}
        />
        <HomeBarGap />
      </RevealingPage>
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

/**
 * The page's content has the same gap between cards as at its edges, while the add style pushes
 * the button for a dose to the right, under the rows.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.lg },
  add: { alignItems: 'flex-end', marginTop: SPACE.md },
});
