import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { queryClient } from '../http/queryClient';
import { authActions, store } from '../store';
import { App } from './App';
import { afterStart, sessionStart } from './startSession';

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * names begin with "mock".
 */
const mockBuilt = jest.fn();
jest.mock('./MainNav', () => ({
  MainNav() {
    jest.requireActual('react').useEffect(mockBuilt, []);
    return null;
  },
  readHome() {},
}));
jest.mock('./startSession');
jest.mock('../../chat', () => ({ WSConnectStatus: () => null }));

afterAll(() => queryClient.clear());

const openWindow = () =>
  render(
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>
        <App />
      </Provider>
    </QueryClientProvider>,
  );

test('a new window of an Android app is built once, when the server has answered it', async () => {
  store.dispatch(authActions.login('token', { id: 7 }));
  jest.mocked(sessionStart).mockResolvedValueOnce({ auth: true });
  const first = await openWindow();
  expect(mockBuilt).toHaveBeenCalledTimes(1);
  await first.unmount();

  let answer = () => {};
  jest.mocked(sessionStart).mockReturnValueOnce(
    new Promise((resolve) => {
      // Held back until the window is rendered. Building once before the answer and again after it
      // would make the count three.
      answer = () => resolve({ auth: true });
    }),
  );
  await openWindow();
  await act(async () => answer());
  expect(mockBuilt).toHaveBeenCalledTimes(2);
  expect(afterStart).toHaveBeenCalledTimes(2);
});
