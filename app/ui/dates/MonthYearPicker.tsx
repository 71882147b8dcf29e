/*
 * Shows the month and year, or only the year, of an ISO date and opens `PickerModal` to change it.
 * The date comes in as text but goes out through `onChange` as a `Date`, so the owner has to turn
 * it back into text before passing it in again.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { toDate } from '../../core/dates/dates';
import { Press } from '../Press';
import { DefaultText } from '../text';
import { CHOICE_FIELD } from '../theme';
import { monthName } from './monthGrid';
import { PickerModal } from './PickerModal';

interface Props {
  dateISO: string;
  yearOnly?: boolean;
  onChange: (date: Date) => void;
  style?: StyleProp<ViewStyle>;
}

/** A field for a month of a year, or for a year. */
export function MonthYearPicker({ dateISO, yearOnly = false, onChange, style }: Props) {
  // The modal stays mounted while this is false, which is why its working date outlives a closing.
  const [isOpen, setOpen] = useState(false);
  const date = toDate(dateISO);
  const year = date.getFullYear();
  return (
    <>
      <Press aria-expanded={isOpen} onPress={() => setOpen(true)} style={[CHOICE_FIELD, style]}>
        <DefaultText size={15}>{yearOnly ? year : `${monthName(date)}, ${year}`}</DefaultText>
        <Ionicons name="caret-down-outline" size={15} color="black" />
      </Press>
      <PickerModal
        modalVisible={isOpen}
        setModalVisible={setOpen}
        yearOnly={yearOnly}
        date={date}
        onChange={onChange}
      />
    </>
  );
}
