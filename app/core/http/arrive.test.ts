import { arrive, arriveNew } from './arrive';
import { ConnectivityError, SESSION_OVER, ServerError } from './errors';

test('what arrived before the connection broke is neither sent again nor refused as known', async () => {
  const stored: string[] = [];
  let isBroken = false;
  const reach = () => {
    if (isBroken) throw new ConnectivityError('Unable to reach services');
  };
  const join = (code: string, breaks = false) =>
    arriveNew(
      code,
      async () => {
        reach();
        if (stored.includes(code)) throw new Error('Applied already');
        stored.push(code);
        isBroken = breaks;
        reach();
        return 'joined';
      },
      async () => {
        reach();
        return stored.includes(code);
      },
    );

  await expect(join('care', true)).rejects.toThrow('Unable to reach services');
  await expect(join('care')).rejects.toThrow('Unable to reach services');
  isBroken = false;
  await expect(join('care')).resolves.toBeUndefined();
  // From then on it is known, and a third try is another wish.
  await expect(join('care')).rejects.toThrow('Applied already');
  await expect(join('move')).resolves.toBe('joined');
});

test('what the next user of the phone has is no sign that it arrived', async () => {
  const over = new ServerError('Your session has expired', 401, SESSION_OVER);
  await expect(
    arrive(
      () => Promise.reject(over),
      async () => true,
    ),
  ).rejects.toBe(over);
});
