/*
 * Runs the start of a session with parts of the phone failing, and checks when `phone.callUi` is
 * set. Tokens are saved first, then `hydrateStore` fills the store from the phone, and only then
 * does `startSession` ask the server.
 */
import { phone } from '../platform/phone.web';
import { push } from '../platform/push';
import { storage } from '../platform/storage';
import type { SubscriptionInfo } from '../session/bootstrap';
import { save_auth_tokens } from '../session/tokens';
import { store } from '../store';
import { hydrateStore } from './hydrate';
import { afterStart, startSession } from './startSession';

test('neither a missing push service nor unreadable settings keep anybody out', async () => {
  await save_auth_tokens('token', 'refresh');
  jest.spyOn(storage, 'all').mockRejectedValueOnce(new Error('The database is damaged'));
  await hydrateStore();
  expect(store.getState().token).toBe('token');

  jest.spyOn(push, 'register').mockRejectedValueOnce(new Error('The system did not respond'));
  jest.spyOn(push, 'token').mockRejectedValueOnce(new Error('There is no push service'));
  const account = { user: { id: 7 }, sub: [], services: [] };
  const chats = { members: [], rooms: [], messages: [] };
  // One answer serves every request, so it holds the fields of the account and of the chats
  // together.
  global.fetch = jest.fn(async () => Response.json({ ...account, ...chats }));
  expect(await startSession()).toMatchObject({ auth: true });
  expect(store.getState().user?.id).toBe(7);
});

test('the phone learns of the app’s calls after every start that was not put off', () => {
  afterStart({ auth: true, body: { message: 'Back in an hour' } as SubscriptionInfo });
  expect(phone.callUi).toBeNull();
  // Signed out counts as well: the calls are set up before `auth` is looked at.
  afterStart({ auth: false });
  expect(phone.callUi).not.toBeNull();
});
