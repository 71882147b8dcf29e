/*
 * Checks the date fields through rendered components and through the plain functions beneath them.
 * The picker tests press the field, send a change to the element labelled "Date" and press a
 * button, which covers the way from `DateTimePicker` through `usePicker` to the owner. In `new
 * Date` months count from 0, so 2 is March.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { DatePicker } from './DatePicker';
import { DateTimePicker } from './DateTimePicker';
import { cellDate, turned } from './monthGrid';
import { pickedTimeText } from './pickedTimeText';

test.each([
  ['date', '5 Mar 2024'],
  ['time', '09:05 PM'],
  ['datetime', '5th March 2024, 09:05 PM'],
])('a %s field writes %s', (mode, text) => {
  expect(pickedTimeText(new Date(2024, 2, 5, 21, 5), mode)).toBe(text);
});

test('a picker tells what was confirmed, and that it was left', async () => {
  const onChange = jest.fn();
  const user = userEvent.setup();
  await render(<DateTimePicker pickerProps={{ value: new Date(2024, 2, 5, 21, 5), onChange }} />);
  await user.press(screen.getByText('5 Mar 2024'));
  await fireEvent(screen.getByLabelText('Date'), 'change', {
    target: { value: '2024-03-09', checkValidity: () => true },
  });
  // The change has reached only the draft of the picker.
  expect(onChange).not.toHaveBeenCalled();
  await user.press(screen.getByText('OK'));
  // The 9th comes from the change, 21:05 from the value before it.
  expect(onChange.mock.calls).toEqual([[{ type: 'set' }, new Date(2024, 2, 9, 21, 5)]]);
  expect(screen.queryByText('OK')).toBeNull();

  // The field still reads the 5th, since the test never passes the new value back in.
  await user.press(screen.getByText('5 Mar 2024'));
  await user.press(screen.getByText('Cancel'));
  // `usePicker` hands the date on even when there is none, hence the second argument.
  expect(onChange).toHaveBeenLastCalledWith({ type: 'dismissed' }, undefined);
  expect(screen.queryByText('OK')).toBeNull();
});

test('a day chosen with the time of another stays within the bounds', async () => {
  const onChange = jest.fn();
  const latest = new Date(2024, 2, 9, 10);
  const pickerProps = { value: new Date(2024, 2, 5, 21), maximumDate: latest, onChange };
  const user = userEvent.setup();
  await render(<DateTimePicker pickerProps={pickerProps} />);
  await user.press(screen.getByText('5 Mar 2024'));
  await fireEvent(screen.getByLabelText('Date'), 'change', {
    target: { value: '2024-03-09', checkValidity: () => true },
  });
  await user.press(screen.getByText('OK'));
  // With the old time the 9th would be at 21:00, past the bound at 10:00, so `within` gives the
  // bound itself.
  expect(onChange).toHaveBeenCalledWith({ type: 'set' }, latest);
});

test('the day strip begins with the Sunday of its reference day; the past is closed', async () => {
  // Half past midnight in local time: in zones ahead of UTC, a day read in UTC would still be the
  // 25th.
  jest.useFakeTimers({ now: new Date(2024, 1, 26, 0, 30) });
  const onChange = jest.fn();
  // A Saturday, seen on the Monday after.
  await render(<DatePicker referenceDay="2024-02-24" value="2024-02-24" onChange={onChange} />);
  // Fits labels such as "Sun 18 Feb", but not those of the carets.
  const days = screen.getAllByLabelText(/^\w{3} \d+ \w{3}$/);
  expect(days).toHaveLength(35);
  expect(days[0]).toHaveAccessibleName('Sun 18 Feb');
  expect(days.at(-1)).toHaveAccessibleName('Sat 23 Mar');
  for (const name of ['Sun 25 Feb', 'Mon 26 Feb'])
    await fireEvent.press(screen.getByLabelText(name));
  // Sunday the 25th is disabled, so the two presses leave one call, for today.
  expect(onChange.mock.calls).toEqual([['2024-02-26']]);
  jest.useRealTimers();
});

test('in the month grid a day that a month lacks becomes its last', () => {
  const leapDay = new Date(2024, 1, 29, 8);
  expect(cellDate(new Date(2024, 0, 31), 1, false)).toEqual(new Date(2024, 1, 29));
  expect(cellDate(leapDay, 7, true)).toEqual(new Date(2025, 1, 28, 8));
  const now = new Date(2025, 6, 1);
  // 2024 + 12 is 2036, held at the year of `now`; the step back below has no such limit and gives
  // 2012.
  expect(turned(leapDay, 1, true, now).getFullYear()).toBe(2025);
  expect(turned(leapDay, -1, true, now).getFullYear()).toBe(2012);
});
