/*
 * Plays two sessions of one user to see what becomes of unsent photos. Two are kept, the session
 * ends, and restoring after the next login must return the readable one as failed and in doubt,
 * while the other is dropped with a notice.
 */
import { snackbar } from '../../core/platform/snackbar';
import { endSession } from '../../core/session/endSession';
import { authActions, store } from '../../core/store';
import type { SupportMessage } from './conversation';
import { keepUnsent, restoreUnsent } from './unsent';

const photo = (id: number, preview: string): SupportMessage => ({
  id,
  author_id: 7,
  text: '',
  date: '2027-01-02T10:00:00Z',
  file: { name: `${preview}.png`, type: 'image/png', preview },
  unsent: { state: 'sending', after: 5 },
});

it('a photo that was on its way when the app ended is back, and one that is gone is told', async () => {
  global.fetch = jest.fn(async (address) => {
    if (address !== 'blob:there') throw new TypeError('Failed to fetch');
    return new Response('.');
  });
  store.dispatch(authActions.login('token', { id: 1 }));
  await restoreUnsent(9);
  keepUnsent(9, [], [photo(-1, 'blob:there'), photo(-2, 'blob:gone')]);
  await endSession(undefined, true);

  store.dispatch(authActions.login('token', { id: 1 }));
  const [back, ...others] = await restoreUnsent(9);
  expect(others).toEqual([]);
  expect(back?.unsent).toMatchObject({ state: 'failed', isInDoubt: true });
  // The kept copy holds no picked file, so this one byte comes from reopening the address.
  expect(back?.unsent?.picked?.blob.size).toBe(1);
  expect(snackbar.shown()?.text).toContain('blob:gone.png');
});
