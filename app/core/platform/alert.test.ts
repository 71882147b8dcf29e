import { Alert, AppState, Platform } from 'react-native';
import { alert } from './alert.ts';

// The phones' half counts here, not the browser's.
jest.mock('./appState', () => jest.requireActual('./appState.ts'));

test('alerts come one after the other, none while the app is away, and stay until they are answered', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const system = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const titles = () => system.mock.calls.map(([title]) => title);
  const answer = () => system.mock.lastCall?.[2]?.[0]?.onPress?.();
  let tell = (_: string) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener as typeof tell;
    return { remove: () => {} } as never;
  });
  const become = (state: 'active' | 'background') => {
    AppState.currentState = state;
    tell(state);
  };

  become('background');
  alert('first');
  alert('second');
  expect(titles()).toEqual([]);
  become('active');
  expect(titles()).toEqual(['first']);
  become('background');
  // The phone renews the app's window, and takes the old one's alert away.
  system.mock.lastCall?.[3]?.onDismiss?.();
  become('active');
  expect(titles()).toEqual(['first', 'first']);
  answer();
  expect(titles()).toEqual(['first', 'first', 'second']);
  answer();
  alert('third');
  expect(titles().at(-1)).toBe('third');
});
