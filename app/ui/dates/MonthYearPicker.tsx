import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DefaultText } from '../text';
import { RADIUS, SHADES, SPACE, TOUCH } from '../theme';
import { monthName, parseISO } from './monthGrid';
import { PickerModal } from './PickerModal';

type Props = {
  dateISO: string;
  yearOnly?: boolean;
  onChange: (date: Date) => void;
  style?: StyleProp<ViewStyle>;
};

/** A field for a month of a year, or for a year. */
export function MonthYearPicker({ dateISO, yearOnly = false, onChange, style }: Props) {
  const [isOpen, setOpen] = useState(false);
  const date = parseISO(dateISO);
  const year = date.getFullYear();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        style={[styles.field, style]}
      >
        <DefaultText size={15}>{yearOnly ? year : `${monthName(date)}, ${year}`}</DefaultText>
        <Ionicons name="caret-down-outline" size={15} color="black" />
      </Pressable>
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

const styles = StyleSheet.create({
  field: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderColor: SHADES.border,
    borderRadius: RADIUS.sm,
    backgroundColor: 'white',
  },
});
