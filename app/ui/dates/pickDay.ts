import { toDate } from '../../core/dates/dates';
import { type Day, localDay } from '../../core/dates/day';
import type { PickerProps } from './PlatformPicker';

interface Choice {
  day?: Day;
  onPick: (day: Day) => void;
  earliest?: Day;
  latest?: Day;
}

/** The `pickerProps` with which a date field holds a calendar day. */
export const pickDay = ({ day, onPick, earliest, latest }: Choice): PickerProps => ({
  mode: 'date',
  value: day && toDate(day),
  // Left out where it is not given: a field has bounds of its own.
  ...(earliest && { minimumDate: toDate(earliest) }),
  ...(latest && { maximumDate: toDate(latest) }),
  onChange: (_, date) => {
    if (date) onPick(localDay(date));
  },
});
