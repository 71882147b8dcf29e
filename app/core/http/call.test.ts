/*
 * Puts one fixed answer behind `fetch` and follows it through `call` and `readJson`, which decide
 * by status, by the first character of the body and by whether the call is a question. The outcome
 * is a value, a refusal with its status, or a `ConnectivityError`.
 */
import { call, post } from './call';
import { ConnectivityError } from './errors';

const answer = (body: string, status = 200) => {
  global.fetch = jest.fn(async () => new Response(body, { status }));
};

test('the login page of a network is no answer of the server', async () => {
  // The line break in front shows that leading space is skipped before the look for `<`.
  answer('\n<!doctype html><title>Hotel Wi-Fi</title>');
  await expect(post('/journal', { text: 'What I must not lose' })).rejects.toThrow(
    new ConnectivityError('Unable to reach services'),
  );
});

const ask = () => call('/things/7');
/**
 * DELETE makes this a change, so a 404 with a page proves nothing, while for `ask` it counts as
 * absence.
 */
const remove = () => call('/things/7', { method: 'DELETE' });
test.each([
  ['too large', 413, remove, { statusCode: 413 }],
  ['taken', 409, remove, { statusCode: 409 }],
  ['not there', 404, ask, { statusCode: 404 }],
  [
    'not there, which may be a gateway’s word for its lost server',
    404,
    remove,
    new ConnectivityError(),
  ],
  ['forbidden, by a firewall', 403, ask, new ConnectivityError()],
])('a web page may say by its status: %s', async (_, status, act, failure) => {
  answer('<html><h1>Sorry</h1></html>', status);
  await expect(act()).rejects.toMatchObject(failure);
});

test('a refusal speaks with the server’s message, and without one with the caller’s', async () => {
  answer('{"message":"The day is over","code":"LATE"}', 400);
  await expect(call('/things')).rejects.toMatchObject({
    message: 'The day is over',
    statusCode: 400,
    code: 'LATE',
  });
  // From 500 on a page is accepted as the server's failure; it parses to null, which leaves the
  // caller's text.
  answer('<h1>Bad gateway</h1>', 502);
  await expect(call('/things', { failure: 'No things' })).rejects.toThrow('No things');
});

test('a success may say nothing', async () => {
  answer('OK');
  expect(await post('/things')).toBeNull();
});
