/*
 * Asks for a single dose in a modal and hands it to the caller once it is complete. What is typed
 * lives in the form state here; readDose turns it on every render into either a usable dose or the
 * problem to point at, and useCheck marks the field concerned. Nothing is stored by this modal:
 * the caller adds the dose to its own list and closes the modal by no longer rendering it.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { ModalLayout } from '../../../ui/ModalLayout';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import { useCheck } from '../../../ui/useCheck';
import type { DosageRow, MedicineParams, Named } from '../records';
import type { AddMedicineTexts } from '../texts';
import { type DoseForm, readDose } from './dosage';

interface Props extends MedicineParams {
  texts: AddMedicineTexts;
  handle_dosage_add: (dosage: DosageRow) => void;
  handle_close: () => void;
}

/**
 * Puts an entry with a label but no value before the real ones, as the way to choose nothing. With
 * "Select time" and one time of id 3 named "Morning", the result is { label: "Select time" } and {
 * label: "Morning", value: 3 }.
 */
const choices = (none: string, list: Named[]) => [
  { label: none },
  ...list.map(({ id, name }) => ({ label: name, value: id })),
];

/** One dose: how much, at what time, on what occasion. */
export function AddDosageModal({ events, times, texts, handle_dosage_add, handle_close }: Props) {
  const [form, setForm] = useState<DoseForm>({ amount: '', time_id: '', event_id: '' });
  // Merges into the latest state and not into the one this render saw, so two changes in quick
  // succession do not undo each other.
  const change = (part: Partial<DoseForm>) => setForm((now) => ({ ...now, ...part }));
  const { dose, problem } = readDose(form, texts);
  const check = useCheck(problem);

  const add = () => {
    // The check is asked first, so that a press on an incomplete form always reaches it and the
    // wrong field can be marked. The second test also tells the compiler that the dose exists
    // below.
    if (!check.passes() || !dose) return;
    // The dose is handed over before closing, as closing takes this modal and its form away.
    handle_dosage_add(dose);
    handle_close();
  };

  // The modal has no hidden state: it is visible for as long as it is mounted. The form counts as
  // filled as soon as one part has more than spaces in it, so an amount of " " alone does not hold
  // the box open, while "2" does. Parts go through String because an id need not be a string.
  return (
    <ModalLayout
      modalVisible
      changeVisibility={handle_close}
      // A dose is not lost by a tap beside the box.
      isHeld={Object.values(form).some((part) => String(part).trim() !== '')}
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <BoldText size={17} accessibilityRole="header" style={styles.title}>
            {texts['add-dosage']}
          </BoldText>
          <ToolButton label="Close" onPress={handle_close}>
            <Feather name="x" size={22} color={COLORS.textColorDark} />
          </ToolButton>
        </View>
        <InputText
          // A field that leaves signs out would make 1014 of "10-14".
          keyboardType="decimal-pad"
          label={texts.dosage}
          placeholder={texts['enter-amount']}
          wrong={check.wrong('amount')}
          value={form.amount}
          onChangeText={(amount) => change({ amount })}
        />
        <InputDropMenu
          label={texts.time}
          options={choices(texts['select-time'], times)}
          wrong={check.wrong('time_id')}
          value={form.time_id}
          onChange={(time_id) => change({ time_id })}
        />
        <InputDropMenu
          label={texts.event}
          options={choices(texts['select-event'], events)}
          wrong={check.wrong('event_id')}
          value={form.event_id}
          onChange={(event_id) => change({ event_id })}
        />
        <FormButton label={texts.add} onPress={add} />
      </Card>
    </ModalLayout>
  );
}

/**
 * The negative margin draws the heading row closer to the card's edge and to the first field,
 * making up for the height of the close button.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'center', marginVertical: -SPACE.sm },
  title: { flex: 1 },
});
