/*
 * Runs the event stream against a faked fetch and compares, in order, what its listeners have
 * heard. Each case sets the answers of fetch, then follow gathers events until a close or an error
 * comes last.
 */
import { waitFor } from '@testing-library/react-native';
import { save_auth_tokens } from '../session/tokens';
import { authActions, store } from '../store';
import { setRefresh } from './client';
import { makeEventSourceRequest } from './eventSource';

const events = (text: string) =>
  new Response(text, { headers: { 'content-type': 'text/event-stream' } });

/** What a stream tells until it has failed. */
async function follow() {
  const told: string[] = [];
  const stream = makeEventSourceRequest('http://localhost/sse');
  for (const name of ['open', 'reply', 'close', 'error']) {
    stream.addEventListener(name, ({ data }) => {
      // The trim is for events without data: "open " is kept as "open".
      told.push(`${name} ${data}`.trim());
      // Closing here silences the stream before its body ends; otherwise an error for the hang-up
      // would follow.
      if (name === 'close') stream.close();
    });
  }
  await waitFor(() => expect(told.at(-1)).toMatch(/^(close|error)/));
  return told;
}

beforeEach(async () => {
  await save_auth_tokens('old', 'refresh');
  store.dispatch(authActions.login('old', { id: 1 }));
});

test('an expired token is renewed before the stream opens', async () => {
  setRefresh(async () => ({ token: 'new', refresh_token: 'r' }));
  // The fake judges by the token: "old" gets the 401 that starts the refresh, and the repeat with
  // "new" gets the events.
  global.fetch = jest.fn(async (_, init) =>
    new Headers(init?.headers).get('x-auth-token') === 'new'
      ? events('event: reply\ndata: Hello\n\nevent: close\ndata:\n\n')
      : Response.json({ error: 'EXPIRED' }, { status: 401 }),
  );
  expect(await follow()).toEqual(['open', 'reply Hello', 'close']);
});

test.each([
  ['hangs up', async () => events('event: reply\ndata: Hel\n\n'), ['open', 'reply Hel']],
  ['cannot be reached', () => Promise.reject(new TypeError('Failed to fetch')), []],
])('a server that %s is an error', async (_, answer, before) => {
  global.fetch = jest.fn(answer);
  expect(await follow()).toEqual([...before, 'error Unable to reach services']);
});
