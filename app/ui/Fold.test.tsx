/*
 * Presses a fold open and shut, checking what is drawn and what its owner is told. `head` throws
 * unless the button has the expanded state asked for, so each lookup is a check too.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Fold } from './Fold';

test('a fold says whether it is open, and its body exists only then', async () => {
  const onToggle = jest.fn();
  await render(
    <Fold head={<Text>Billed sessions</Text>} onToggle={onToggle}>
      <Text>No records found</Text>
    </Fold>,
  );
  const head = (expanded: boolean) => screen.getByRole('button', { expanded });
  expect(screen.queryByText('No records found')).toBeNull();
  await userEvent.press(head(false));
  expect(screen.getByText('No records found')).toBeTruthy();
  await userEvent.press(head(true));
  // The body outlasts the press by the closing move, so its absence has to be waited for.
  await waitFor(() => expect(screen.queryByText('No records found')).toBeNull());
  expect(head(false)).toBeTruthy();
  expect(onToggle.mock.calls).toEqual([[true], [false]]);
});
