/*
 * Checks the reading and rewriting of assistant messages kept as JSON text, mostly with input that
 * is malformed or incomplete. It also covers the params of offered screens, spoken words and the
 * removal of Markdown signs.
 */
import { contentOf, plainText, populateScreenParams, spokenText, withPiece } from './records';

/**
 * It has no event: toEqual treats a key that is undefined like one that is absent.
 */
const nothing = { message: '', resources: [], error: false };

test.each([
  ['a page of a gateway', '<html>', { message: '<html>', resources: [], error: true }],
  ['JSON that is no record', 'null', { message: 'null', resources: [], error: true }],
  ['a list', '[]', { message: '[]', resources: [], error: true }],
  ['an answer without words', '{"event":"reply","message":null}', { ...nothing, event: 'reply' }],
  ['buttons that are no list', '{"resources":{"a":1}}', nothing],
  ['a button that leads nowhere', '{"resources":[null,{"label":"Go"}]}', nothing],
])('reads %s', (_, text, content) => {
  expect(contentOf(text)).toEqual(content);
});

// Only words of an earlier reply are kept in front of the piece. A failed answer has none, and its
// error is cleared.
test.each([
  ['takes the place of a status line', { event: 'shimmer', message: 'Thinking...' }, 'Hello'],
  ['takes the place of the dots', { message: '...' }, 'Hello'],
  ['is added to the words before', { event: 'reply', message: 'Oh. ' }, 'Oh. Hello'],
  ['begins an answer that had failed', { event: 'reply', error: true }, 'Hello'],
])('the first piece of an answer %s', (_, before, message) => {
  expect(contentOf(withPiece(JSON.stringify(before), 'Hello'))).toEqual({
    ...nothing,
    event: 'reply',
    message,
  });
});

test('an offered screen learns who asks, and whom', () => {
  // The question mark in a key is dropped. A place is filled only when it is the whole value, so
  // the title stays as it is.
  const given = { '?id': '{{user_id}}', service: '{{service_id}}', title: 'of {{user_id}}', n: 3 };
  expect(populateScreenParams(given, { user_id: 1, service_id: 61 })).toEqual({
    id: 1,
    service: 61,
    title: 'of {{user_id}}',
    n: 3,
  });
});

// Without a message that is a string, the data is given back unchanged.
test.each([
  ['{"message":"I am tired"}', 'I am tired'],
  ['{"message":5}', '{"message":5}'],
  ['7', '7'],
])('spoken words %s read %s', (data, text) => {
  expect(spokenText(data)).toBe(text);
});

// Signs inside a word or sum stay, since a pair counts only where no word character touches it
// from outside.
it.each([
  ['Write down **three things**,\nthen *rest*.', 'Write down three things, then rest.'],
  ['# Tonight\n[Read on](https://a.example/b_c)', 'Tonight Read on'],
  ['5*3*2 and sleep_at_ten', '5*3*2 and sleep_at_ten'],
])('says %j without the signs of its format', (markdown, expected) => {
  expect(plainText(markdown)).toBe(expected);
});
