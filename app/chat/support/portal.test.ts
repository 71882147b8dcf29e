/*
 * Checks the support chat's pure helpers on fixed inputs, then its portal client against a
 * scripted fetch. The helper tests compare marked-up texts, file addresses and push frames with
 * their expected readings. The portal tests share one client and one list of requests: each calls
 * `answer` first, which empties the list and queues the replies, then runs a client method and
 * looks at its result or at what was asked.
 */
import { createHash } from 'node:crypto';
import { OpenLinesClient } from './api';
import { getUsableFile } from './files';
import { parseBitrixMessage, wordsOf } from './markup';
import { getWSMessages } from './push';

/** The lines in short: "b(bold)" for a tag. */
const short = (text: string) =>
  parseBitrixMessage(text).nodes.map(({ children = [] }) => children.map(shortNode).join(''));
/**
 * A link target is shown only when there is one, and an unknown tag has no type, so it reads
 * "undefined(...)".
 */
const shortNode = (node: ReturnType<typeof parseBitrixMessage>['nodes'][number]): string =>
  node.type === 'text'
    ? wordsOf(node)
    : `${node.type}${node.data?.link ? `=${node.data.link}` : ''}(${node.children?.map(shortNode).join('')})`;

// Empty lines vanish, a closing tag must match its opening one in case, and a pair cannot span a
// newline. The "constructor" row guards the own-property lookup: a plain lookup would find the
// inherited function instead of nothing.
it.each([
  ['one[BR][BR] two ', ['one', 'two']],
  ['[#!system]x[system!#]', []],
  ['see [b]this [i]one[/i][/b]!', ['see bold(this italic(one))!']],
  ['[B]no pair[/b]', ['[B]no pair[/b]']],
  [
    '[URL=https://a.example/?x=1]a[/URL] [url]b.example[/url]',
    ['link=https://a.example/?x=1(a) link(b.example)'],
  ],
  ['[color=red]red[/color] [constructor]x[/constructor]', ['undefined(red) undefined(x)']],
  ['[b]two\nlines[/b]', ['[b]two\nlines[/b]']],
  ['[br] stays', ['[br] stays']],
])('reads %j', (text, expected) => {
  expect(short(text)).toEqual(expected);
});

/**
 * The digest covers the user's id 7, the file's id 3 and the hash given to `getUsableFile`, joined
 * by bars in that order.
 */
const proof = createHash('md5').update('7|3|secret').digest('hex');
const login = `livechat_auth_id=${proof}&livechat_user_id=7`;

// The login joins an existing query with "&" and goes before a fragment. A wholly encoded path is
// decoded, yet the "%23" in a file name must stay, or the name would be cut there.
it.each([
  ['/disk/3/a%23b.pdf?x=1', `https://desk.example/disk/3/a%23b.pdf?x=1&${login}`],
  ['/disk/3#page=2', `https://desk.example/disk/3?${login}#page=2`],
  ['%2Fdisk%3Fid%3D3', `https://desk.example/disk?id=3&${login}`],
  ['https://files.example/3?x=1', `https://files.example/3?x=1&${login}`],
])('opens the file at %s', (urlShow, expected) => {
  const file = { id: 3, name: 'a.pdf', type: 'file', urlShow };
  expect(getUsableFile(file, 7, 'secret', 'https://desk.example').src).toBe(expected);
});

it('takes each message of a frame, and nothing else', () => {
  // JSON drops an undefined `text`, so that piece becomes "{}" and carries no push.
  const frame = (...texts: unknown[]) =>
    texts.map((text) => `#!NGINXNMS!#${JSON.stringify({ text })}#!NGINXNME!#`).join('');
  // Empty params are enough to pass; the entry with command "x" fails because it has none.
  const push = { command: 'messageChat', params: {} };
  expect(getWSMessages(`${frame(push, undefined, { command: 'x' }, push)}half a mess`)).toEqual([
    push,
    push,
  ]);
});

describe('the portal', () => {
  const asked: { url: string; init: RequestInit }[] = [];
  const answer = (...answers: [body: string | object, status?: number][]) => {
    // Emptied in place, since the tests hold this same array.
    asked.length = 0;
    globalThis.fetch = jest.fn(async (url, init) => {
      asked.push({ url: String(url), init: init ?? {} });
      // Replies go out in the order of the requests; once they run out, an empty 200 follows.
      const [body = '', status = 200] = answers.shift() ?? [];
      return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
    });
  };
  // A request that was not made, or had no body, reads as an empty map.
  const partsOf = (request?: (typeof asked)[0]) =>
    (request?.init.body ?? new Map()) as unknown as Map<string, string>;
  const portal = new OpenLinesClient();
  portal.setUrl('https://desk.example');
  const blob = new Blob(['x']);
  // Unencoded in a query, "&" would start another parameter, "#" would end the query and "+" would
  // read as a space.
  const file = { name: 'a&b #1+.pdf', type: 'application/pdf', uri: 'blob:1', blob };
  const sendFile = () => portal.sendFileIOS('h', 'chat1', 1, 2, file);

  // The portal's own description wins over the bare body, and the status is named when the body is
  // empty. A sign-in page counts as a failure despite its 200.
  it.each([
    [{ error: 'E', error_description: 'No access' }, 500, 'No access'],
    ['Bad gateway', 502, 'Bad gateway'],
    ['', 500, 'Failed im.message.add with status: 500'],
    ['<html>Please sign in to this network</html>', 200, 'Unable to reach services'],
  ])('refuses a text with %j', async (body, status, message) => {
    answer([body, status]);
    await expect(portal.sendMessage('h', 1, 'hello')).rejects.toThrow(message);
  });

  it('names a file the same way in all addresses', async () => {
    const stored = { id: 9, name: file.name, urlShow: '/9' };
    answer(
      [{ status: 'success', data: { token: 't' } }],
      [{ data: { file: { id: 5 } } }],
      [{ result: { FILES: { upload5: stored }, DISK_ID: [5], MESSAGE_ID: 77 } }],
    );
    await expect(sendFile()).resolves.toEqual({ file: stored, message_id: 77 });
    // The first request carries the upload address in its body, and the second goes to such an
    // address itself.
    for (const address of [partsOf(asked[0]).get('url'), asked[1]?.url]) {
      expect(new URL(address ?? '').searchParams.get('filename')).toBe(file.name);
    }
  });

  // The number is how many requests may go out: a failed step must keep the later ones from
  // starting.
  it.each([
    ['Failed upload -> status-code = 413', 1, [[{}, 413]]],
    ['Response => {"status":"error"}', 1, [[{ status: 'error' }]]],
    [
      'Failed commit -> status-code = 500',
      2,
      [[{ status: 'success', data: { token: 't' } }], [{}, 500]],
    ],
  ] as const)('stops at "%s"', async (message, requests, answers) => {
    answer(...(answers as unknown as [object, number][]));
    await expect(sendFile()).rejects.toThrow(message);
    expect(asked).toHaveLength(requests);
  });

  // "a/b=" must arrive as "a%2Fb%3D".
  it('encodes the channel of the push address', async () => {
    const server = { websocket_secure: 'wss://push.example/ws/' };
    const result = { server, channels: { private: { id: 'a/b=' } }, api: { revision_web: 19 } };
    answer([{ result }]);
    await expect(portal.pullConfig('h')).resolves.toEqual({
      ws_url: 'wss://push.example/ws/?CHANNEL_ID=a%2Fb%3D&jsonRpc=true&revision=19',
    });
  });

  it.each([
    ['guest', 'issued', ['config.get', 'user.register', 'dialog.get']],
    ['known', 'known', ['config.get', 'user.get', 'dialog.get']],
  ])('opens a chat for "%s"', async (visitor, hash, commands) => {
    // Only a guest's reply brings a hash, so "known" in the other row must be the argument handed
    // back.
    const register =
      visitor === 'guest' ? { id: 4, hash: 'issued' } : { id: 4, email: 'a@b.example' };
    answer([{ result: { result: { config: { configId: 1, configName: 'Care' }, register } } }]);
    const opened = await portal.initiate('code1234', visitor);
    expect(opened).toMatchObject({ configId: 1, channelName: 'Care', userId: 4, hash });
    // The commands travel in one request, in this order; the first part of its body is not one of
    // them.
    const names = [...partsOf(asked[0]).keys()].slice(1);
    expect(names).toEqual(commands.map((name) => `cmd[imopenlines.widget.${name}]`));
  });
});
