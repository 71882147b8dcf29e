import { queryClient } from '../core/http/queryClient';
import { get_refresh_token } from '../core/session/tokens';
import { authActions, store } from '../core/store';
import { enter } from './signIn';

test('who signs in after a refused start meets nothing of the user before', async () => {
  store.dispatch(authActions.login('first', { id: 1 }));
  queryClient.setQueryData(['journal'], 'written by the first user');
  const noah = { id: 2, name: 'Noah', email: '', image: '', pendingCorporateOrders: [] };
  await enter(noah, 'second', 'refresh-2');
  expect(queryClient.getQueryData(['journal'])).toBeUndefined();
  expect([store.getState().user?.id, store.getState().session]).toEqual([2, 'second']);
  expect(await get_refresh_token()).toBe('refresh-2');
});
