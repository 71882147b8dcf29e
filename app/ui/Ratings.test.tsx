/*
 * Checks both forms of `Ratings`: radios that report their number, and a single labelled image
 * once `onChange` is gone.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Ratings } from './Ratings';

test('each star reports its place, and a score only shows', async () => {
  const onChange = jest.fn();
  // The mock feeds nothing back, so the value stays 3 through both presses.
  const { rerender } = await render(<Ratings value={3} onChange={onChange} />);
  expect(screen.getByLabelText('3 stars')).toBeChecked();
  await userEvent.press(screen.getByLabelText('1 star'));
  await userEvent.press(screen.getByLabelText('5 stars'));
  expect(onChange.mock.calls).toEqual([[1], [5]]);

  await rerender(<Ratings value={3.5} />);
  expect(screen.getByLabelText('3.5 of 5 stars')).toBeTruthy();
  expect(screen.queryByRole('radio')).toBeNull();
});
