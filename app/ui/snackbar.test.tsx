/*
 * Checks how long a snackbar stays, which host draws it and what a touch or an action does to it.
 * Time is faked, so each test moves the clock itself, inside act so that React draws the outcome
 * before the next check. The message lives in a store outside React, which is why showSnackbar can
 * be called without a component.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { snackbar } from '../core/platform/snackbar';
import { ModalLayout } from './ModalLayout';
import { SnackbarHost, showFailure, showSnackbar } from './snackbar';

beforeEach(() => jest.useFakeTimers());
// Real timers come back after each test, so no later one waits on a clock that stands still.
afterEach(() => jest.useRealTimers());

/**
 * The modal and the root's host are siblings, as the root's host must go on existing while a modal
 * covers it.
 */
const App = ({ hasModal = false }) => (
  <>
    <ModalLayout modalVisible={hasModal} changeVisibility={() => {}}>
      {null}
    </ModalLayout>
    <SnackbarHost />
  </>
);

test('the newest snackbar replaces the one before and gets its whole time', async () => {
  await render(<App />);
  await act(() => showSnackbar('First'));
  await act(() => jest.advanceTimersByTime(3000));
  await act(() => showSnackbar('Second'));
  // Now 6000 have passed since the first message but 3000 since the second. A timer left over from
  // the first would have closed the second at 4000.
  await act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeTruthy();
  // The second has now had its full 4000.
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Second')).toBeNull();
});

test('an open modal, whose window hides the root, draws it instead of the root', async () => {
  // The app is drawn without the modal first, so the root's host is in the stack before the modal
  // opens.
  const { rerender } = await render(<App />);
  await rerender(<App hasModal />);
  await act(() => showSnackbar('Saved', { long: true }));
  // Climbs from the text to the nearest Modal; running out of parents means that the root draws
  // it.
  const isInModal = () => {
    let view = screen.getByText('Saved').parent;
    while (view && view.type !== 'Modal') view = view.parent;
    return view !== null;
  };
  expect(isInModal()).toBe(true);
  // The message is still running, so the root has to take it over when the modal goes.
  await rerender(<App />);
  expect(isInModal()).toBe(false);
});

test('the action closes the snackbar and may show the next', async () => {
  await render(<App />);
  await act(() =>
    showFailure('Not sent', {
      action: { label: 'Retry', onPress: () => showSnackbar('Sent') },
    }),
  );
  // userEvent waits between its steps, and with faked time it would hang unless it can advance the
  // clock.
  await userEvent
    .setup({ advanceTimers: jest.advanceTimersByTime })
    .press(screen.getByText('Retry'));
  expect(screen.queryByText('Not sent')).toBeNull();
  // Would fail if the bar closed after running the action, since that would take the new message
  // along.
  expect(screen.getByText('Sent')).toBeTruthy();
});

test('the next touch ends what was read, and leaves an offer', async () => {
  const touch = () =>
    act(() => {
      // Stands for the app's touch watch, which calls the same function at each touch.
      snackbar.touched();
      // Two touches at once leave no time to read.
      jest.advanceTimersByTime(100);
    });
  await render(<App />);
  await act(() => showSnackbar('Wrong code'));
  await touch();
  expect(screen.getByText('Wrong code')).toBeTruthy();
  // Gone 1600 after the touch, well short of the usual 4000.
  await act(() => jest.advanceTimersByTime(1500));
  expect(screen.queryByText('Wrong code')).toBeNull();

  await act(() => showSnackbar('Not sent', { action: { label: 'Retry', onPress: () => {} } }));
  await act(() => jest.advanceTimersByTime(2000));
  await touch();
  // The offer has stood for 2000 + 100 + 4000 = 6100, longer than a plain message, and the touch
  // has not cut it short.
  await act(() => jest.advanceTimersByTime(4000));
  expect(screen.getByText('Not sent')).toBeTruthy();
});

test('on Android an offer stays for as long as its user needs to reach it', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(AccessibilityInfo.getRecommendedTimeoutMillis).mockResolvedValue(30_000);
  await render(<App />);
  await act(() => showSnackbar('Removed', { action: { label: 'Undo', onPress: () => {} } }));
  // The recommended time comes from a promise, so the async variant is needed: it lets promises
  // settle while the clock moves. At 29,000 the offer still stands, and the last 1000 completes
  // the 30,000.
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  expect(screen.getByText('Removed')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Removed')).toBeNull();
});
