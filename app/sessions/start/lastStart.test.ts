/*
 * Plays a server that takes each start and then drops its answer, so the session can only be found
 * by the uuid that the app made beforehand. `openSession` must then go on finding it by its name
 * until the state is neither created nor active.
 */
import { startWebSession } from './api';
import { openSession, startSession } from './lastStart';

const lose = () => {
  throw new TypeError('Network request failed');
};

test('a session whose answer gets lost is found by its uuid, and again until it is over', async () => {
  const stored: string[] = [];
  let state = 'created';
  global.fetch = jest.fn(async (url, init) => {
    if (init?.method === 'POST') {
      stored.push(JSON.parse(String(init.body)).uuid);
      lose();
    }
    // Has to come before the look by uuid: a session's state is asked for by its id, which would
    // get a 404 there.
    if (String(url).includes('/session/video/')) return Response.json({ state });
    const uuid = String(url).split('/').at(-1) ?? '';
    if (!stored.includes(uuid)) return Response.json({}, { status: 404 });
    return Response.json({ id: 7, uuid, url: `https://meet.example/${uuid}` });
  });
  const start = (name: string) =>
    startSession(
      name,
      async (uuid) => ({ uuid, ...(await startWebSession(uuid, 1, 2)) }),
      ({ uuid, url }) => ({ uuid, url: url ?? '' }),
    );

  expect(await start('Maya')).toMatchObject({ url: `https://meet.example/${stored[0]}` });
  expect(await openSession('Maya')).toMatchObject({ uuid: stored[0] });
  expect(await openSession('Kofi')).toBeUndefined();
  state = 'valid';
  expect(await openSession('Maya')).toBeUndefined();
});
