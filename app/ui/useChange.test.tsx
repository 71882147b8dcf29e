/*
 * Tests `useChange` against a server that the test plays itself. Each request waits in `sent`
 * until the test accepts or refuses it, so the form can be pressed again, left or reopened while
 * an answer is due. What the user learns is read from the snackbar, the mocked `alert` or a
 * callback. The tests share `sent` and `queryClient`, so they either empty the list or look at its
 * last entry.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { ConnectivityError } from '../core/http/errors';
import { finalChanges, queryClient } from '../core/http/queryClient';
import * as dialogs from '../core/platform/alert';
import { appActions, authActions, store } from '../core/store';
import { FormButton } from './FormButton';
import { SnackbarHost } from './snackbar';
import { useChange } from './useChange';

/** What the server has received; it answers when the test says so. */
const sent: { refuse: (why: Error) => void; accept: () => void }[] = [];
const send = () =>
  new Promise<void>((accept, refuse) => {
    // Handing out both callbacks leaves the promise open for as long as a test needs.
    sent.push({ accept, refuse });
  });

function Form() {
  const change = useChange({ mutationFn: send });
  return <FormButton label="Send" isBusy={change.isPending} onPress={() => change.mutate()} />;
}

// The snackbar's own time would outlast the test.
jest.useFakeTimers({ advanceTimers: true });
// The first test ends with a request still unanswered, which `isMutating` would go on counting.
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
      // The handler is read once, so both calls belong to the same drawing, in which `isPending`
      // is still false. Only a ref, which changes at once, can stop the second.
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
  // A refusal has to reset `isRunning` just as a success does, or this press would send nothing.
  await fireEvent.press(screen.getByLabelText('Send'));
  expect(sent).toHaveLength(2);
});

/**
 * Closing unmounts the form alone; the client and the snackbar stay. With no navigator around it,
 * being mounted is all that makes the form count as open.
 */
function Note({ isOpen }: { isOpen: boolean }) {
  return isOpen && <NoteForm />;
}
function NoteForm() {
  const change = useChange({
    about: ['note'],
    done: 'Saved',
    lost: 'Your note was not saved',
    mutationFn: send,
  });
  return <FormButton label="Save" isBusy={change.isPending} onPress={() => change.mutate()} />;
}

test('who leaves a form learns what became of it, and can send it again', async () => {
  const asked = jest.spyOn(dialogs, 'alert').mockImplementation(() => {});
  const show = (isOpen: boolean) => (
    <QueryClientProvider client={queryClient}>
      <Note isOpen={isOpen} />
      <SnackbarHost />
    </QueryClientProvider>
  );
  const { rerender } = await render(show(true));
  const save = () => fireEvent.press(screen.getByLabelText('Save'));
  // Drops what the first test sent, so that the indexes 0 to 2 below are this test's own requests.
  sent.splice(0);

  // A failure that was told in the open form is not told again after it was left.
  await save();
  await act(async () => sent[0]?.refuse(new ConnectivityError('Not now')));
  await rerender(show(false));
  expect(asked).not.toHaveBeenCalled();

  await rerender(show(true));
  await save();
  await rerender(show(false));
  await act(async () => sent[1]?.refuse(new ConnectivityError('Not now')));
  // A lost connection leaves open whether the note arrived, so " was not " in `lost` becomes " may
  // not have been ". The two empty objects stand for the two buttons.
  expect(asked.mock.calls).toMatchObject([
    ['Your note may not have been saved', 'Not now', [{}, {}]],
  ]);
  // The second button is "Try again". It calls the `mutate` of a form that is already unmounted,
  // which must still send.
  await act(async () => asked.mock.calls[0]?.[2]?.[1]?.onPress?.());
  expect(sent).toHaveLength(3);

  // The form that is opened again shows the change under way, and sends no second one.
  await rerender(show(true));
  // This is a new form whose own `isRunning` is false. It is busy only because a change with the
  // same `about` is under way.
  await waitFor(() => expect(screen.getByLabelText('Save')).toBeBusy());
  await save();
  expect(sent).toHaveLength(3);
  await rerender(show(false));
  await act(async () => sent[2]?.accept());
  expect(await screen.findByText('Saved')).toBeOnTheScreen();
});

test('an answer that comes while the screen still slides away is told', async () => {
  // `useChange` asks the navigator only for its routes. Taking the route out of this array leaves
  // the screen while the hook stays mounted.
  const routes = [{ key: 'note' }];
  const navigation = { getState: () => ({ routes }) };
  const done = jest.fn();
  const { result } = await renderHook(() => useChange({ mutationFn: send, done }), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>
        <NavigationContext value={navigation as never}>
          <NavigationRouteContext value={routes[0] as never}>{children}</NavigationRouteContext>
        </NavigationContext>
      </QueryClientProvider>
    ),
  });
  const save = async () => {
    // The request reaches `sent` a moment after `mutate`, so the answer needs an `act` of its own;
    // otherwise `at(-1)` could find an older request.
    await act(async () => result.current.mutate());
    await act(async () => sent.at(-1)?.accept());
  };
  await save();
  expect(done).not.toHaveBeenCalled();
  routes.pop();
  await save();
  expect(done).toHaveBeenCalledTimes(1);
});

test('a final change ends, though the list after it does not load', async () => {
  const { result } = await renderHook(
    () =>
      useChange({ mutationFn: send, final: 'Deleting…', onSettled: () => new Promise(() => {}) }),
    {
      wrapper: ({ children }) => (
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      ),
    },
  );
  await act(async () => result.current.mutate());
  await act(async () => sent.at(-1)?.accept());
  // The answer is there, but the change still counts as running, since `onSettled` never ends.
  expect(queryClient.isMutating(finalChanges)).toBe(1);
  // 5000 ms is past the 4000 that a `final` change waits for what follows its answer.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(queryClient.isMutating(finalChanges)).toBe(0);
});

test('what fails once its user is gone is not told to the next one', async () => {
  const onError = jest.fn();
  const { result } = await renderHook(() => useChange({ mutationFn: send, onError }), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });
  // `before` runs between sending and failing, which is where the session has to end for this
  // test.
  const fail = async (before = () => {}) => {
    await act(async () => result.current.mutate());
    before();
    const why = new Error('Something went wrong');
    await act(async () => sent.at(-1)?.refuse(why));
    // Waiting for the error proves that the failure has come through, so a silent `onError` was
    // really skipped.
    await waitFor(() => expect(result.current.error).toBe(why));
  };
  store.dispatch(authActions.login('token', { id: 7 }));
  // The reason why they were signed out must stay in sight.
  await fail(() => store.dispatch(appActions.resetStore()));
  expect(onError).not.toHaveBeenCalled();
  // Each `mutate` takes note of the session anew, so a change sent after the reset tells its
  // failure again.
  await fail();
  expect(onError).toHaveBeenCalledTimes(1);
});
