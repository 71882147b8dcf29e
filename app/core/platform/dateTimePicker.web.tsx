import { useState } from 'react';
import { PALETTE } from '../config/constants/colors';
import type { hasOwnWindow as ownWindow, DateTimePickerView as PickerView } from './dateTimePicker';

export const hasOwnWindow: typeof ownWindow = false;

const inputTypes = { date: 'date', time: 'time', datetime: 'datetime-local' };

/** How the browser's fields write a moment: local time, without a zone. */
function written(date: Date, mode: keyof typeof inputTypes) {
  const local = new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  const [day = '', time = ''] = local.toISOString().slice(0, 16).split('T');
  return { date: day, time, datetime: `${day}T${time}` }[mode];
}

/** The browser's own field. What it leaves out, the day or the time, stays as it was. */
export const DateTimePickerView: typeof PickerView = ({
  value,
  mode = 'date',
  minimumDate,
  maximumDate,
  onChange,
}) => {
  // An hour that the clocks skip on one day must not move the days chosen after it.
  const [first] = useState(value);
  // Held as text, since a half-typed date is none.
  const [text, setText] = useState(() => written(value, mode));
  return (
    <input
      type={inputTypes[mode]}
      aria-label={mode === 'time' ? 'Time' : 'Date'}
      value={text}
      // Of a time alone the field cannot tell whether its day lies within the bounds.
      min={minimumDate && mode !== 'time' ? written(minimumDate, mode) : undefined}
      max={maximumDate && mode !== 'time' ? written(maximumDate, mode) : undefined}
      onChange={({ target }) => {
        setText(target.value);
        if (!target.value || !target.checkValidity()) return;
        const whole = {
          date: `${target.value}T${written(first, 'time')}`,
          time: `${written(first, 'date')}T${target.value}`,
          datetime: target.value,
        }[mode];
        onChange({ type: 'set' }, new Date(whole));
      }}
      style={{
        width: '100%',
        minHeight: 48,
        boxSizing: 'border-box',
        padding: '0 12px',
        border: `1px solid ${PALETTE.gray[300]}`,
        borderRadius: 10,
        font: '16px Poppins-Regular, sans-serif',
      }}
    />
  );
};
