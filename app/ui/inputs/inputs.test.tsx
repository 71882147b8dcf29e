/*
 * Checks the address pattern, the drop menu and the number field from the outside: text goes in or
 * an option is pressed, and the test looks at what is shown or reported. The menu tests dwell on
 * values that are easily mixed up, namely digits as text, 0, the empty text and none at all.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { emailRegex } from './emailRegex';
import { InputDropMenu } from './InputDropMenu';
import { InputNumber } from './InputNumber';

test.each([
  ['ana.lee@mail.example.org', true],
  ['"ana lee"@example.org', true],
  ['ANA@EXAMPLE.ORG', true],
  ['ana..lee@example.org', false],
  ['ana@example', false],
  ['ana@example.o', false],
  ['ana lee@example.org', false],
  ['ana@example.org ', false],
])('%s is an e-mail address: %s', (text, isOne) => {
  expect(emailRegex.test(text)).toBe(isOne);
});

/**
 * Counts from 0 on purpose: the first option has a falsy value, which the menu reports as ''.
 */
const options = Array.from({ length: 20 }, (_, n) => ({ label: `Option ${n}`, value: n }));

test('a drop menu opens at the chosen option, whose value may come as digits', async () => {
  const user = userEvent.setup();
  await render(<InputDropMenu label="Plan" options={options} value="14" onChange={jest.fn()} />);
  await user.press(screen.getByText('Option 14'));
  // The first row drawn is the chosen one, so the list began at index 14 and not at the top.
  expect(screen.getAllByRole('menuitem')[0]).toHaveTextContent('Option 14');
});

test('an option without a value of its own is reported as the empty text, and still shown', async () => {
  const onChange = jest.fn();
  const user = userEvent.setup();
  const menu = { options, onChange, placeholder: 'Choose' };
  await render(<InputDropMenu {...menu} />);
  await user.press(screen.getByText('Choose'));
  await user.press(screen.getByText('Option 0'));
  expect(onChange).toHaveBeenCalledWith('');
  // The caller hands back what it was told. '' equals what Option 0 reports, so that option shows
  // again, whereas undefined had left the placeholder.
  await screen.rerender(<InputDropMenu {...menu} value="" />);
  expect(screen.getByText('Option 0')).toBeTruthy();
});

// Only the first separator is taken out before the digit check: '5,' leaves '5' and passes, '5,6.'
// leaves '56.' and is refused. The text goes on as typed.
test.each([
  [true, '5,', '5,'],
  [true, '5,6.', undefined],
  [false, '5,', undefined],
  [false, '120', '120'],
  [false, '', ''],
])('a number field, decimals %p, takes %p as %p', async (decimals, typed, taken) => {
  const onChangeText = jest.fn();
  await render(<InputNumber label="Weight" {...{ decimals, onChangeText }} value="5" />);
  await fireEvent.changeText(screen.getByLabelText('Weight'), typed);
  expect(onChangeText.mock.calls).toEqual(taken === undefined ? [] : [[taken]]);
});

test('where nothing is chosen, the option that stands for nothing shows', async () => {
  // A missing value and an option without one both compare as '', so this option counts as chosen
  // and its label wins over the placeholder.
  const menu = { options: [{ label: 'Not specified' }, ...options], onChange: jest.fn() };
  await render(<InputDropMenu {...menu} placeholder="Choose" />);
  expect(screen.getByText('Not specified')).toBeTruthy();
});
