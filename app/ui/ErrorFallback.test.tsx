/*
 * Checks which buttons and words the error screen shows with and without a failure, and what they
 * run.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { sendEvent } from '../core/diagnostics/sendEvent';
import { ErrorFallback } from './ErrorFallback';

jest.mock('../core/diagnostics/sendEvent', () => ({ sendEvent: jest.fn() }));

test('a known failure can be reported, and the action is run', async () => {
  const error = new Error('No answer');
  const action = jest.fn();
  const { rerender } = await render(
    <ErrorFallback message="Could not load" error={error} action={{ label: 'Reload', action }} />,
  );
  await userEvent.press(screen.getByText('Send Report'));
  expect(sendEvent).toHaveBeenCalledWith('USER-REPORTED', error);
  await userEvent.press(screen.getByText('Reload'));
  // No arguments: the press event must not reach the action.
  expect(action).toHaveBeenCalledWith();

  // An empty message counts as none, and without an error there is nothing to report.
  await rerender(<ErrorFallback message="" />);
  expect(screen.getByText('Darm!! Something bugged')).toBeTruthy();
  expect(screen.queryByText('Send Report')).toBeNull();
  // With no action given, the press must simply not throw.
  await userEvent.press(screen.getByText('Retry'));
});
