/*
 * Asks for the value of an hourly, times or weekly reminder by means of a list. The pick is a
 * draft held here: SAVE hands it to the caller, CANCEL just closes. Storing the value and closing
 * after a save are up to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { ModalLayout } from '../../ui/ModalLayout';
import { Select } from '../../ui/selects/Select';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { ReminderType } from '../records';
import { kinds } from './choice';

/**
 * Heading and explanation for each kind. Daily is left out because its time is picked in its own
 * row.
 */
const questions: Record<Exclude<ReminderType, 'daily'>, (action: string) => [string, string]> = {
  hourly: (action) => [
    'Set your time intervals',
    `At what time intervals should we remind you to ${action} ?`,
  ],
  times: (action) => [
    'Set the number of reminders',
    `How many times a day should we remind you to ${action} ?`,
  ],
  weekly: () => ['Remind me every week on', ''],
};

interface Props {
  type: Exclude<ReminderType, 'daily'>;
  value: number | string;
  /** For example "drink water". */
  action: string;
  /**
   * The caller must set this to false after onSave, since SAVE does not call onClose.
   */
  isOpen: boolean;
  onClose: () => void;
  onSave: (value: number | string) => void;
}

/** Asks for the value of a reminder. */
export function SetReminderModal({ type, value, action, isOpen, onClose, onSave }: Props) {
  // Takes the value at mounting and ignores later changes of the prop, so the caller has to mount
  // the modal anew, by a new key, to start from another value.
  const [chosen, setChosen] = useState(value);
  const [heading, text] = questions[type](action);
  // Labels are text, but each value keeps its type: picking "5" saves the number 5. The fallback
  // is there because a kind's values are optional.
  const options = (kinds[type].values ?? []).map((one) => ({ label: String(one), value: one }));
  return (
    <ModalLayout modalVisible={isOpen} changeVisibility={onClose}>
      <View style={styles.box}>
        <BoldText size={18} accessibilityRole="header">
          {heading}
        </BoldText>
        {text ? (
          <DefaultText size={14} color={PALETTE.gray[600]}>
            {text}
          </DefaultText>
        ) : null}
        <View style={styles.row}>
          <View style={styles.fill}>
            <Select label={heading} options={options} value={chosen} onChange={setChosen} />
          </View>
          <DefaultText size={15}>{type.replace(/^./, (first) => first.toUpperCase())}</DefaultText>
        </View>
        <ButtonPair
          no={{ label: 'CANCEL', onPress: onClose }}
          yes={{ label: 'SAVE', onPress: () => onSave(chosen) }}
        />
      </View>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  box: { gap: SPACE.lg, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  fill: { flex: 1 },
});
