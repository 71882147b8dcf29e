/*
 * Checks the small rules behind messages: finding web addresses, reading the JSON that others
 * send, deleting, read marks, the local time text and temporary ids. The helpers are called
 * directly with plain values, without a store or a screen.
 */
import { temporaryId } from './delivery/temporaryId';
import { attachmentOf, canDeleteMessage, isReadByAll, safeRichParse } from './messageRules';
import { splitLinks } from './room/bubbles/LinkifiedText';
import { localTimeText } from './socket/localTime';

it.each([
  ['see https://example.com/a?b=1 now', ['https://example.com/a?b=1']],
  ['WWW.Example.com, http://a1.io', ['WWW.Example.com', 'http://a1.io']],
  [
    'Read https://example.com/c. Or (see “www.example.com/a?b”)!',
    ['https://example.com/c', 'www.example.com/a?b'],
  ],
  [
    'https://example.com/Sleep_(rest), www.ab.de/.',
    ['https://example.com/Sleep_(rest)', 'www.ab.de/'],
  ],
  ['www.ab.de and example.com/path', ['www.ab.de']],
  ['http://wwwhat.com http://x', []],
  ['no address: a.b, 3.50 or e-mail me@example.com', []],
])('the web addresses in "%s"', (text, links) => {
  const pieces = splitLinks(text);
  expect(pieces.filter(({ isLink }) => isLink).map((piece) => piece.text)).toEqual(links);
  // The pieces put together must give back the text, so that splitting loses nothing between the
  // links.
  expect(pieces.map((piece) => piece.text).join('')).toBe(text);
});

// "[1, 2]" is a list, but its items are no objects, so it falls back to plain text like the rest.
it.each(['plain', '[1, 2]', '{"type":"text"}', '"word"', '[broken'])(
  'a system message that is no list of nodes shows as it is: %s',
  (content) => expect(safeRichParse(content)).toEqual([{ type: 'text', text: content }]),
);

it('what cannot be drawn or should not be opened is left out of what others send', () => {
  const nodes = [
    { type: 'text', text: { a: 1 } },
    { type: 'link', child: 'x', style: 'red' },
  ];
  // `toEqual` ignores keys that are undefined, which is how `toNode` and `attachmentOf` leave out
  // what they reject.
  expect(safeRichParse(JSON.stringify(nodes))).toEqual([{ type: 'text' }, { type: 'link' }]);
  const of = (attachment: object) => attachmentOf({ attachment: JSON.stringify(attachment) });
  expect(of({ type: 5, url: 'tel:112' })).toEqual({});
  expect(of({ type: 'image/png', url: 'https://a.example/b.png' })).toEqual({
    type: 'image/png',
    url: 'https://a.example/b.png',
  });
});

it.each([
  [119, 1, 5, true],
  [120, 1, 5, false],
  [1, 0, 5, false],
  [1, 1, -5, false],
  [Number.NaN, 1, 5, false],
])('after %s minutes, visible %s, id %s: may be deleted %s', (minutes, visible, id, expected) => {
  // A fixed clock makes the ages exact: 119 minutes is inside the limit, 120 is already outside.
  // An invalid date gives NaN, which is not below the limit either.
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 5, 12) });
  const date = new Date(Date.now() - minutes * 60_000);
  expect(canDeleteMessage(date, visible, id)).toBe(expected);
  jest.useRealTimers();
});

it('a message is read once all others who are still there have read it', () => {
  const participants = [
    { id: 1, active: true },
    { id: 2, active: true },
    { id: 3, active: false },
  ];
  // Only participant 2 counts here: 1 wrote the message and 3 has left.
  expect(isReadByAll({ user_id: 1 }, { participants })).toBe(false);
  expect(isReadByAll({ user_id: 1, read: { 2: 'now' } }, { participants })).toBe(true);
});

it('the time text has six parts, with the offset of the zone', () => {
  const date = new Date(2026, 0, 5, 10, 2, 3);
  // The offset counts minutes behind UTC, so -330 means 5 hours 30 ahead, "+0530".
  jest.spyOn(date, 'getTimezoneOffset').mockReturnValue(-330);
  expect(localTimeText(date)).toBe('Mon Jan 05 2026 10:02:03 GMT+0530');
});

it('a temporary id is one that no message of the room has', () => {
  // Takes -1 to -998, so a free id has to lie outside that range.
  const taken = Array.from({ length: 998 }, (_, i) => ({ id: -1 - i }));
  expect(temporaryId(taken)).toBe(-999);
});
