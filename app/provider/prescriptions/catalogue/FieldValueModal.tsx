/*
 * Puts one value with its notes on a field of a prescription, in two steps within one modal. The
 * search list comes first; pressing a row selects its value, and the row for typed words creates
 * one. The selection swaps the list for the notes box, from which `add` sends the value's id and
 * notes and closes the modal on success. Going back clears the selection but keeps the notes in
 * `written`.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../core/store';
import { FormButton } from '../../../ui/FormButton';
import { InputText } from '../../../ui/inputs/InputText';
import { ModalLayout } from '../../../ui/ModalLayout';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { RADIUS, SPACE } from '../../../ui/theme';
import { useBackLayer } from '../../../ui/useBackLayer';
import { useChange } from '../../../ui/useChange';
import { add_prescription_field_value } from '../api';
import { enterValue } from '../changes';
import { awaitedOf, refreshPrescription } from '../queries';
import type { FieldValue } from '../records';
import { AddRow, SearchBox } from './SearchBox';
import { type FieldProps, useValueSearch, ValueList } from './ValueList';

/**
 * Case does not count: when the field already holds "Zinc", typing "zinc" brings no row for adding
 * it.
 */
const isNamed = (name: string) => (value: FieldValue) =>
  value.name.toLowerCase() === name.toLowerCase();

/** Adds a value of the catalogue, with notes, to a field of the prescription. */
export function FieldValueModal(props: FieldProps<FieldValue>) {
  const { field, prescription_id, language_code, translation: texts, handle_close } = props;
  const search = useValueSearch(props, { prescription_id });
  const typed = search.text.trim();
  // Decides the step: undefined shows the search, a value shows its notes.
  const [selected, setSelected] = useState<FieldValue>();
  // By value: what was written about one is not for the next that is selected.
  const [written, setWritten] = useState<Record<Id, string>>({});
  // The notes that the field already holds for this value, or an empty text if the value is not on
  // it yet.
  const there = field.values.find(({ id }) => id === selected?.id)?.notes ?? '';
  // With `??`, notes that were cleared by hand stay cleared. Under `||` the empty text would give
  // way to the stored notes, and they could not be removed.
  const notes = (selected && written[selected.id]) ?? there;

  const create = useChange({
    mutationFn: (name: string) => {
      const { service_id, country_code } = props;
      // Hides the outer `search` on purpose of scope only: it says where the value belongs, while
      // the name travels separately.
      const search = { service_id, country_code, language_code, prescription_id };
      return enterValue({ field: field.id, name, search });
    },
    // A created value opens by itself only where none is selected and the search still holds the
    // name that was sent.
    onSuccess: ({ id }, name) => {
      // Notes that are written for another value meanwhile stay with it.
      if (!selected && name === typed) setSelected({ id, name, notes: '' });
    },
    // The row can be pressed again.
    onError: () => {},
  });
  const add = useChange({
    lost: 'The value was not added',
    mutationKey: awaitedOf(prescription_id),
    mutationFn: async () => {
      // Notes are trimmed and blank ones become null: " at night " is sent as "at night", and "  "
      // as null.
      const value = selected && { id: selected.id, notes: notes.trim() || null };
      if (value) await add_prescription_field_value(prescription_id, value);
    },
    onSuccess: handle_close,
    // The notes stay, and the button can be pressed again.
    onError: () => {},
    // Runs after a failure too, as the value may have been stored although the answer did not
    // arrive.
    onSettled: () => void refreshPrescription(prescription_id),
  });

  return (
    <ModalLayout
      modalVisible
      changeVisibility={handle_close}
      // Notes are not lost by a tap beside the box.
      isHeld={notes !== there}
      heightInPercent={selected ? undefined : 90}
    >
      {selected ? (
        <NotesBox
          name={selected.name}
          notes={notes}
          onChangeNotes={(text) => setWritten({ ...written, [selected.id]: text })}
          add={texts.add}
          isBusy={add.isPending}
          // What is on its way is offered again if it fails: it must still be what stands here.
          onBack={add.isPending ? handle_close : () => setSelected(undefined)}
          onAdd={() => add.mutate()}
        />
      ) : (
        <SearchBox placeholder={texts.search} text={search.text} onChangeText={search.setText}>
          <ValueList
            search={search}
            onPress={setSelected}
            empty={
              typed && !field.values.some(isNamed(typed)) ? (
                <AddRow
                  label={`+ ${texts.add} "${typed}"`}
                  isBusy={create.isPending}
                  onPress={() => create.mutate(typed)}
                />
              ) : (
                'No values found'
              )
            }
          />
        </SearchBox>
      )}
    </ModalLayout>
  );
}

interface NotesProps {
  name: string;
  notes: string;
  onChangeNotes: (notes: string) => void;
  /**
   * The translated word for the button, which puts "+ " before it.
   */
  add: string;
  /**
   * Also locks the notes, so that the text on show stays the one being sent.
   */
  isBusy: boolean;
  onBack: () => void;
  onAdd: () => void;
}

/**
 * A component of its own so that its back layer exists only while the notes are shown; a hook
 * cannot be called conditionally in the modal itself.
 */
function NotesBox({ name, notes, onChangeNotes, add, isBusy, onBack, onAdd }: NotesProps) {
  // Gets the same handler as the Back button, so both lead to the same place.
  useBackLayer(onBack);
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <ToolButton label="Back" onPress={onBack}>
          <Feather name="chevron-left" size={24} color="black" />
        </ToolButton>
        <BoldText size={16} style={styles.name}>
          {name}
        </BoldText>
      </View>
      <InputText
        label="Notes"
        boxed
        value={notes}
        editable={!isBusy}
        onChangeText={onChangeNotes}
        style={styles.notes}
      />
      <FormButton label={`+ ${add}`} isBusy={isBusy} onPress={onAdd} />
    </View>
  );
}

/**
 * The negative margin takes back part of the box's padding for the Back button, and long notes
 * stop growing at a height of 160.
 */
const styles = StyleSheet.create({
  box: { gap: SPACE.lg, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', marginLeft: -SPACE.md },
  name: { flex: 1 },
  notes: { maxHeight: 160 },
});
