import { type ReactNode, useState } from 'react';
import { type PickerProps, PlatformPicker } from './PlatformPicker';

type Bounds = Pick<PickerProps, 'minimumDate' | 'maximumDate'>;

/** A chosen day keeps the time of the one before it, with which it may lie beyond the bounds. */
function within(date: Date, { minimumDate, maximumDate }: Bounds) {
  if (minimumDate && date < minimumDate) return minimumDate;
  return maximumDate && date > maximumDate ? maximumDate : date;
}

/** The picker of a date field: whether it shows, and what is drawn while it does. */
export function usePicker({ value, onChange, ...settings }: PickerProps) {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => setOpen((open) => !open);
  const picker: ReactNode = isOpen ? (
    <PlatformPicker
      {...settings}
      value={value ?? new Date()}
      onChange={(event, date) => {
        // Hidden first, since the owner may take the field away.
        setOpen(false);
        onChange?.(event, date && within(date, settings));
      }}
    />
  ) : null;
  return { isOpen, toggle, picker };
}
