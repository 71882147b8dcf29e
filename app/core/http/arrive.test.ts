/*
 * A session that is over must reach the caller as the same error, although `hasArrived` would say
 * yes here.
 */
import { arrive } from './arrive';
import { SESSION_OVER, ServerError } from './errors';

test('what the next user of the phone has is no sign that it arrived', async () => {
  const over = new ServerError('Your session has expired', 401, SESSION_OVER);
  await expect(
    arrive(
      () => Promise.reject(over),
      async () => true,
    ),
  ).rejects.toBe(over);
});
