import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '../core/http/queryClient';
import { FormButton } from './FormButton';
import { SnackbarHost } from './snackbar';
import { useChange } from './useChange';

/** What the server has received; it answers when the test says so. */
const sent: { refuse: (why: Error) => void; accept: () => void }[] = [];
const send = () =>
  new Promise<void>((accept, refuse) => {
    sent.push({ accept, refuse });
  });

function Form() {
  const change = useChange({ mutationFn: send });
  return <FormButton label="Send" isBusy={change.isPending} onPress={() => change.mutate()} />;
}

// The snackbar's own time would outlast the test.
jest.useFakeTimers({ advanceTimers: true });
afterEach(() => queryClient.clear());

test('two presses within one frame send once; a failure says why and frees the button', async () => {
  await render(
    <QueryClientProvider client={queryClient}>
      <Form />
      <SnackbarHost />
    </QueryClientProvider>,
  );
  const pressTwice = () =>
    act(() => {
      const { onClick } = screen.getByLabelText('Send').props;
      onClick();
      onClick();
    });
  await pressTwice();
  expect(sent).toHaveLength(1);
  await waitFor(() => expect(screen.getByLabelText('Send')).toBeBusy());

  await act(async () => sent[0]?.refuse(new Error('Not now')));
  expect(await screen.findByText('Not now')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByLabelText('Send')).not.toBeBusy());
  await fireEvent.press(screen.getByLabelText('Send'));
  expect(sent).toHaveLength(2);
});
