import { Alert, AppState } from 'react-native';
import { alert } from './alert.ts';

// The phones' half counts here, not the browser's.
jest.mock('./appState', () => jest.requireActual('./appState.ts'));

test('alerts come one after the other, and none while the app is away', () => {
  const system = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const titles = () => system.mock.calls.map(([title]) => title);
  const answer = () => system.mock.lastCall?.[2]?.[0]?.onPress?.();
  let come = (_: string) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    come = listener as typeof come;
    return { remove: () => {} } as never;
  });

  AppState.currentState = 'background';
  alert('first');
  alert('second');
  expect(titles()).toEqual([]);
  AppState.currentState = 'active';
  come('active');
  expect(titles()).toEqual(['first']);
  answer();
  expect(titles()).toEqual(['first', 'second']);
});
