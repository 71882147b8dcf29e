import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { ModalLayout } from '../../../ui/ModalLayout';
import { showSnackbar } from '../../../ui/snackbar';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import type { DosageRow, MedicineParams, Named } from '../records';
import type { AddMedicineTexts } from '../texts';
import { readAmount } from './dosage';

interface Props extends MedicineParams {
  texts: AddMedicineTexts;
  handle_dosage_add: (dosage: DosageRow) => void;
  handle_close: () => void;
}

const choices = (none: string, list: Named[]) => [
  { label: none },
  ...list.map(({ id, name }) => ({ label: name, value: id })),
];

/** One dose: how much, at what time, on what occasion. */
export function AddDosageModal({ events, times, texts, handle_dosage_add, handle_close }: Props) {
  const [amount, setAmount] = useState('');
  const [time_id, setTime] = useState<number | ''>('');
  const [event_id, setEvent] = useState<number | ''>('');

  const add = () => {
    const read = readAmount(amount);
    if (read === undefined) showSnackbar(texts.please_enter_amount);
    else if (time_id === '') showSnackbar(texts.please_select_time);
    else if (event_id === '') showSnackbar(texts.please_select_event);
    else {
      handle_dosage_add({ amount: read, time_id, event_id });
      handle_close();
    }
  };

  return (
    <ModalLayout
      modalVisible
      changeVisibility={handle_close}
      // A dose is not lost by a tap beside the box.
      isHeld={[amount.trim(), time_id, event_id].some((part) => part !== '')}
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
          value={amount}
          onChangeText={setAmount}
        />
        <InputDropMenu
          label={texts.time}
          options={choices(texts['select-time'], times)}
          value={time_id}
          onChange={setTime}
        />
        <InputDropMenu
          label={texts.event}
          options={choices(texts['select-event'], events)}
          value={event_id}
          onChange={setEvent}
        />
        <FormButton label={texts.add} onPress={add} />
      </Card>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'center', marginVertical: -SPACE.sm },
  title: { flex: 1 },
});
