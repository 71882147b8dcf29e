/*
 * Renders the phone's web view over a mocked native one, then calls the handlers handed to that
 * mock as the phone would. `open` sets the system, renders and returns the latest props, so each
 * test can play a message, a failure or a link. The cookie manager is mocked over a plain list,
 * which shows what a private view leaves behind.
 */
import { render, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Platform } from 'react-native';
import type { WebView as Native } from 'react-native-webview';

// The phone's half, which tests otherwise leave to the browser's.
const { WebView }: typeof import('./webView') = require('./webView.tsx');

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockView = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView(props: object) {
    mockView(props);
    return null;
  },
}));
/** What pages have stored on the phone. */
let mockStored: string[] = [];
const mockKeep = async (isLeft: (one: string) => boolean) => {
  mockStored = mockStored.filter(isLeft);
};
// The two differ on purpose: `clearAll` would leave "local storage" in the list, so the last test
// passes only if the view empties all stores.
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  clearAll: () => mockKeep((one) => one !== 'cookie'),
  clearAllStores: () => mockKeep(() => false),
}));

/** What the phone's own web view is given. */
async function open(system: typeof Platform.OS, props: Partial<ComponentProps<typeof WebView>>) {
  jest.replaceProperty(Platform, 'OS', system);
  await render(<WebView target={{ uri: 'https://app.zevanor.example/' }} {...props} />);
  return mockView.mock.lastCall?.[0] as ComponentProps<typeof Native<object>>;
}

test.each([
  ['android', 'https://app.zevanor.example', true],
  // A very old web view tells only where the whole page is.
  ['android', 'https://app.zevanor.example/insights', false],
  ['android', 'https://evil.example', false],
  ['ios', 'https://app.zevanor.example/insights', true],
  ['ios', 'https://app.zevanor.example.evil.example/', false],
] as const)('on %s a message from %s is heard: %s', async (system, url, expected) => {
  const onMessage = jest.fn();
  const view = await open(system, { own: ['https://app.zevanor.example'], onMessage });
  view.onMessage?.({ nativeEvent: { url, data: 'logout' } } as never);
  expect(onMessage).toHaveBeenCalledTimes(expected ? 1 : 0);
});

test.each([
  // An iPhone keeps the page, and with it what the user has written there.
  ['ios', 'onDeadLink'],
  ['android', 'onError'],
] as const)('on %s a form that cannot be sent calls %s', async (system, expected) => {
  const told = { onError: jest.fn(), onDeadLink: jest.fn() };
  const view = await open(system, told);
  const failure = { preventDefault() {}, nativeEvent: { url: 'https://app.zevanor.example/' } };
  view.onError?.(failure as never);
  // Nothing has loaded yet, so both systems report `onError`. After `onLoad` the same failure goes
  // to `onDeadLink` on an iPhone, but to `onError` again on Android, which makes two calls there.
  expect(told.onError).toHaveBeenCalledTimes(1);
  view.onLoad?.({} as never);
  view.onError?.(failure as never);
  expect(told[expected]).toHaveBeenCalledTimes(expected === 'onError' ? 2 : 1);
});

test('links are asked about, frames inside a page are not', async () => {
  const view = await open('ios', { mayLoad: () => false });
  const asked = (url: string, isTopFrame: boolean) =>
    view.onShouldStartLoadWithRequest?.({ url, isTopFrame } as never);
  expect(asked('https://app.zevanor.example/login', true)).toBe(false);
  expect(asked('https://video.example/', false)).toBe(true);
  // Only http and about addresses of frames pass unasked; a "tel:" link goes to `mayLoad` even
  // from inside a frame.
  expect(asked('tel:112', false)).toBe(false);
});

test('on Android a private page finds nothing of the others, and leaves nothing', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockStored = ['cookie', 'local storage'];
  // Without this, calls left from earlier tests would satisfy the wait below at once.
  mockView.mockClear();
  const { unmount } = await render(
    <WebView isPrivate target={{ uri: 'https://app.zevanor.example/' }} />,
  );
  // The native view is rendered only after the clearing has settled, so at its first call the list
  // must already be empty.
  await waitFor(() => expect(mockView).toHaveBeenCalled());
  expect(mockStored).toEqual([]);
  // Stands for what the page stores while it is open, so that the clearing on unmount has
  // something to remove.
  mockStored = ['cookie', 'local storage'];
  await unmount();
  await waitFor(() => expect(mockStored).toEqual([]));
});
