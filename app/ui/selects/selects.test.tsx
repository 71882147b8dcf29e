/*
 * Drives the three selects as a user would: opens them by their trigger, presses rows, types
 * searches. What a closed select shows is read from the trigger's accessible label, which holds
 * the select's label and the chosen option's. The tests cover where a list opens, what is
 * reported, how the trigger follows its value and when a search is forgotten.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { pressBack } from '../useBackLayer';
import { BorderLessSelect } from './BorderLessSelect';
import { SearchableSelect } from './SearchableSelect';
import { Select } from './Select';

/**
 * Label and value differ, so a test can tell what is shown from what is reported.
 */
const zones = Array.from({ length: 12 }, (_, n) => ({ label: `Zone ${n}`, value: `z${n}` }));
const z6 = { value: 'z6', onChange: () => {} };
/**
 * A function, so that each use finds the trigger as it is after the last render.
 */
const trigger = () => screen.getAllByRole('combobox')[0] as ReturnType<typeof screen.getByText>;
const shown = () => trigger().props.accessibilityLabel ?? trigger().props['aria-label'];

test.each([
  [
    'a long select opens at the chosen row',
    <Select label="Home" key="" options={zones} {...z6} />,
    'Zone 6',
  ],
  [
    'a short one at its top',
    <Select label="Home" key="" options={zones.slice(0, 8)} {...z6} />,
    'Zone 0',
  ],
  [
    'a searchable one too',
    <Select label="Home" key="" searchable options={zones} {...z6} />,
    'Zone 0',
  ],
])('%s', async (_, select, first) => {
  const user = userEvent.setup();
  await render(select);
  await user.press(trigger());
  // The first row drawn tells where the list begins: at 6 among twelve options, but at 0 among
  // eight or with a search field, though the same value is chosen.
  expect(screen.getAllByRole('menuitem')[0]).toHaveTextContent(first);
});

test('a row found by a search is reported and shown', async () => {
  const onChange = jest.fn();
  const user = userEvent.setup();
  await render(<Select label="Home" options={zones} onChange={onChange} searchable />);
  // No value is given, so the first option stands on the trigger.
  expect(shown()).toBe('Home, Zone 0');
  await user.press(trigger());
  // Capitals must not matter. Only "Zone 11" contains the words, and getByRole below would throw
  // if more than one row were left.
  await user.type(screen.getByPlaceholderText('Search...'), 'ZONE 11');
  await user.press(screen.getByRole('menuitem'));
  expect(onChange).toHaveBeenCalledWith('z11');
  // The owner passes no value back, so the label comes from the select's own position. Counted in
  // the filtered list it would be 0 and show "Zone 0".
  expect(shown()).toBe('Home, Zone 11');
});

test('the trigger follows the value, also when its options come later', async () => {
  const onChange = jest.fn();
  // With no options the position starts at -1; the same value must be looked up again once they
  // arrive.
  await render(<Select label="Home" options={[]} value="z3" onChange={onChange} />);
  await screen.rerender(<Select label="Home" options={zones} value="z3" onChange={onChange} />);
  expect(shown()).toBe('Home, Zone 3');
  await screen.rerender(<Select label="Home" options={zones} value="z5" onChange={onChange} />);
  expect(shown()).toBe('Home, Zone 5');
  await screen.rerender(
    <Select label="Home" options={zones} value="nowhere" onChange={onChange} />,
  );
  // A value that no option has leaves the last label standing.
  expect(shown()).toBe('Home, Zone 5');
});

test.each([
  [
    'its value',
    [
      { label: 'All', value: 0 },
      { label: 'A', value: 12 },
    ],
    [0, 12],
  ],
  ['its position where it has no value', [{ label: 'All' }, { label: 'A' }], [0, 1]],
])('a borderless select reports %s', async (_, options, reported) => {
  const onChange = jest.fn();
  const user = userEvent.setup();
  await render(<BorderLessSelect options={options} onChange={onChange} />);
  // The menu closes with each choice, so every round opens it again.
  for (const { label } of options) {
    await user.press(trigger());
    await user.press(screen.getByRole('menuitem', { name: label }));
  }
  // Flattening the calls also shows that onChange gets one argument each time. The 0 must arrive
  // as it is, and 12 must not turn into position 1.
  expect(onChange.mock.calls.flat()).toEqual(reported);
});

test('a searchable select keeps its search after a tap beside it, not after the back key', async () => {
  const user = userEvent.setup();
  await render(<SearchableSelect options={zones} onChange={jest.fn()} />);
  const search = () => screen.getByPlaceholderText('Search here...');
  await user.press(trigger());
  await user.type(search(), 'nowhere');
  expect(screen.getByText('No options found')).toBeTruthy();
  // The cross closes the panel as a tap beside it does, without clearing the search.
  await user.press(screen.getByRole('button', { name: 'Close' }));
  await user.press(trigger());
  expect(search().props.value).toBe('nowhere');
  // Blanks are trimmed away, so the whole list is back although the field is not empty.
  await fireEvent(search(), 'changeText', '  ');
  expect(screen.getByText('Zone 0')).toBeTruthy();
  // Leaves something in the field for the back key to clear.
  await fireEvent(search(), 'changeText', 'x');
  await act(async () => pressBack());
  await user.press(trigger());
  expect(search().props.value).toBe('');
});
