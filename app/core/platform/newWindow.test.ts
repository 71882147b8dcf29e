/*
 * Checks that the guard against screen capture and the wakeful screen follow the app from one
 * window to the next. The mocked modules write their flags to whatever mockWindow holds at the
 * time of the call, so assigning a new object plays the part of a new window.
 */
import { Alert, Platform } from 'react-native';
import { alert } from './alert.ts';
import { keepAwake } from './keepAwake.ts';
import { screenCapture } from './screenCapture.ts';

// The phones' half, which the guard asks.
jest.mock('./alert', () => jest.requireActual('./alert.ts'));

let mockWindow = { isSecret: false, isAwake: false };

jest.mock('expo-screen-capture/build/ExpoScreenCapture', () => ({
  preventScreenCapture: async () => Object.assign(mockWindow, { isSecret: true }),
  allowScreenCapture: async () => Object.assign(mockWindow, { isSecret: false }),
  enableAppSwitcherProtection: async () => {},
}));
// It touches the window only for the first who wants it, and for the last who does not any more.
jest.mock('../../../node_modules/expo-keep-awake/build/ExpoKeepAwake', () => {
  // The tags outlive the window. In the second round the tag is still held, so activating it alone
  // would leave the new window dark; keepAwake therefore deactivates first, which empties the set.
  const tags = new Set();
  return {
    async activate(tag: string) {
      if (tags.size === 0) mockWindow.isAwake = true;
      tags.add(tag);
    },
    async deactivate(tag: string) {
      if (tags.delete(tag) && tags.size === 0) mockWindow.isAwake = false;
    },
  };
});

test('what holds for a window of an Android app holds for the next one, too', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  for (const _ of ['first', 'second']) {
    mockWindow = { isSecret: false, isAwake: false };
    await screenCapture.block('black');
    keepAwake(true);
    expect(mockWindow).toEqual({ isSecret: true, isAwake: true });
  }
  await screenCapture.allow();
  keepAwake(false);
  expect(mockWindow).toEqual({ isSecret: false, isAwake: false });
});

test("an iPhone's alert has a window of its own, which is not taken for the app's", async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const system = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const app = { isSecret: false, isAwake: false };
  // A copy, so that a flag set on the alert's window cannot show up on the app's.
  mockWindow = { ...app };
  alert('Update available');
  const guarded = screenCapture.block('black');
  // Lets the promises already under way run, so that a guard which did not wait would have marked
  // the alert's window by now.
  await new Promise(setImmediate);
  expect(mockWindow.isSecret).toBe(false);
  mockWindow = app;
  // Pressing the alert's first button is what lets the waiting guard go on, so the app's window
  // must be back in place before it.
  system.mock.lastCall?.[2]?.[0]?.onPress?.();
  await guarded;
  expect(app.isSecret).toBe(true);
});
