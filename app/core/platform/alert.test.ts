import { Alert, AppState, Platform } from 'react-native';
import { alert, alertsTouched, noAlerts } from './alert.ts';

// The phones' half counts here, not the browser's.
jest.mock('./appState', () => jest.requireActual('./appState.ts'));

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
beforeEach(() => system.mockClear());

test('alerts come one after the other, none while the app is away, and stay until they are answered', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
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
  answer();
});

test('an iPhone keeps its alerts while the app is away; one that it lost comes again, and holds up no others', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  become('active');
  alert('first');
  alert('second');
  // The touch that raised it may still be under way.
  alertsTouched();
  become('background');
  become('active');
  expect(titles()).toEqual(['first']);
  alertsTouched();
  expect(titles()).toEqual(['first', 'first']);

  let isFree = false;
  const free = noAlerts().then(() => {
    isFree = true;
  });
  answer();
  await Promise.resolve();
  expect([titles().at(-1), isFree]).toEqual(['second', false]);
  // The answer may arrive when its user has left.
  become('background');
  answer();
  await free;
});
