/*
 * Drives the cover through the simulated phone's state changes, with fake timers in place of the
 * wait after a return.
 */
import { act, render } from '@testing-library/react-native';
import { phone } from './phone.web';
import { ScreenCover, screenCover } from './screenCover';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the cover goes soon after the return, also when the server turns the guard on just then', async () => {
  screenCover.configure({ keepMs: 1000 });
  screenCover.use('black');
  const { toJSON } = await render(<ScreenCover />);
  expect(toJSON()).toBeNull();

  // A question of the system, such as for a permission, is a way out of the app as well.
  await act(() => phone.background());
  expect(toJSON()).not.toBeNull();
  await act(() => phone.foreground());
  // The return has started the 1000 ms timer. Setting the colour again must redraw without
  // stopping it, or the cover would stay up.
  await act(() => screenCover.use('black'));
  expect(toJSON()).not.toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  expect(toJSON()).toBeNull();
});

test('a window that was left does not darken the next one of an Android app', async () => {
  screenCover.use('black');
  const { unmount } = await render(<ScreenCover />);
  await act(() => phone.background());
  // Unmounting lowers the cover and stops listening, so the return below reaches no one and the
  // second render starts uncovered.
  await unmount();
  phone.foreground();
  const { toJSON } = await render(<ScreenCover />);
  expect(toJSON()).toBeNull();
});
