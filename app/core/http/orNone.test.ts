/*
 * Pins down which answers orNone turns into an empty record and which stay failures, with call
 * running on a faked fetch.
 */
import { list, number, record } from '../kinds';
import { call } from './call';
import { orNone } from './orNone';
import { queryClient } from './queryClient';

/**
 * The expected empty value follows these kinds: no list gives [], no number gives 0.
 */
const entries = record({ records: list(number), target: number });
const ask = () => orNone(entries, call('/entries'));

// A 204 has null here because Response throws when that status is given a body, even an empty
// text.
test.each([
  [200, ''],
  [204, null],
  [404, '{"message":"No entries"}'],
  [410, ''],
])('who has nothing yet is told so by %i with %j', async (status, body) => {
  global.fetch = jest.fn(async () => new Response(body, { status }));
  expect(await ask()).toEqual({ records: [], target: 0 });
});

test('what is saved whole is not replaced by a part because of one 404', async () => {
  const stored = { records: [1, 2], target: 3 };
  // Stored under the key that orNone is given below, so the 404 yields this record instead of an
  // empty one.
  queryClient.setQueryData(['entries'], stored);
  global.fetch = jest.fn(async () => new Response('404 page not found', { status: 404 }));
  expect(await orNone(entries, call('/entries'), ['entries'])).toEqual(stored);
  queryClient.clear();
});

test.each([400, 401, 403, 409, 429, 500, 503])(
  '%i does not say that there is nothing',
  async (status) => {
    // The body holds no message, so the general words are expected.
    global.fetch = jest.fn(async () => new Response('{}', { status }));
    await expect(ask()).rejects.toThrow('Something went wrong');
  },
);

test('nor does a lost connection', async () => {
  global.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  await expect(ask()).rejects.toThrow('Unable to reach services');
});
