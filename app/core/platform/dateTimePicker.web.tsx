import { useState } from 'react';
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
  // Held as text, since a half-typed date is none.
  const [text, setText] = useState(() => written(value, mode));
  return (
    <input
      type={inputTypes[mode]}
      aria-label={mode === 'time' ? 'Time' : 'Date'}
      value={text}
      min={minimumDate && written(minimumDate, mode)}
      max={maximumDate && written(maximumDate, mode)}
      onChange={({ target }) => {
        setText(target.value);
        if (!target.value || !target.checkValidity()) return;
        const whole = {
          date: `${target.value}T${written(value, 'time')}`,
          time: `${written(value, 'date')}T${target.value}`,
          datetime: target.value,
        }[mode];
        onChange({ type: 'set' }, new Date(whole));
      }}
      style={{
        width: '100%',
        minHeight: 48,
        boxSizing: 'border-box',
        padding: '0 12px',
        border: '1px solid #D1D5DB',
        borderRadius: 10,
        font: '16px Poppins-Regular, sans-serif',
      }}
    />
  );
};
