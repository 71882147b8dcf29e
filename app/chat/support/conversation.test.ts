/*
 * Checks how a support chat's messages come together when sends, answers, pushes and history pages
 * cross. Each case lists steps, which are run in turn on a chat that starts with one stored
 * message; the outcome is then written as short lines and compared, order included. Separate tests
 * cover a file that cannot be read and the choice of a support line.
 */
import {
  addStored,
  addUnsent,
  catchUp,
  changeUnsent,
  confirm,
  lineOf,
  type Messages,
  newestId,
  type SupportMessage,
  toMessage,
} from './conversation';

const ME = 7;
const AGENT = 801;
const date = '2026-05-04T10:00:00.000Z';

/** "12 me: hello", as the portal has it. */
function stored(line: string): SupportMessage {
  // The s flag lets the text run over line breaks. A line that does not fit the pattern gives the
  // id NaN instead of an error, so mind the form when adding cases.
  const [, id, who, text = ''] = /^(\d+) (\w+): (.*)$/s.exec(line) ?? [];
  // Words that begin with "file " make a message with a file of that name and no text.
  const name = /^file (.*)$/.exec(text)?.[1];
  const file = name ? { id: 1, src: '', preview: '', download: '', name, type: 'file' } : undefined;
  return {
    id: Number(id),
    author_id: who === 'me' ? ME : AGENT,
    text: name ? '' : text,
    date,
    file,
  };
}

/**
 * A stored message shows its id, as in "12 yes?", and one without a real id shows its state, as in
 * "failed hello".
 */
const said = ({ id, text, file, unsent }: SupportMessage) =>
  [id > 0 ? id : unsent?.state, text || file?.name].join(' ');

/** What can happen, in any order. Temporary messages are named by the order in which they were sent. */
const steps = {
  send: (all: Messages, text: string) => {
    const name = /^file (.*)$/.exec(text)?.[1];
    // One below the lowest id, and never above -1: the first send gets -1, a second one beside it
    // -2. That is why the steps below address -1.
    const id = Math.min(0, ...all.map((one) => one.id)) - 1;
    return addUnsent(all, {
      id,
      author_id: ME,
      text: name ? '' : text,
      date,
      file: name ? { name, type: 'text/plain', preview: 'blob:1' } : undefined,
      unsent: { state: 'sending', after: newestId(all) },
    });
  },
  /** The answer to the first send comes, with the id that the portal has given. */
  answer: (all: Messages, line: string) => confirm(all, -1, stored(line)),
  // The doubt is what lets a stored copy take this message's place later. A refused message
  // carries none, so it stays beside any copy.
  loseAnswer: (all: Messages) => changeUnsent(all, -1, { state: 'failed', isInDoubt: true }),
  refuse: (all: Messages) => changeUnsent(all, -1, { state: 'failed' }),
  push: (all: Messages, line: string) => addStored(all, [stored(line)], ME),
  /** The newest page is read again; everything up to message 10 had been heard. */
  read: (all: Messages, ...lines: string[]) => catchUp(all, lines.map(stored), 10, ME).messages,
};
type Step = [keyof typeof steps, ...string[]];

const before = ['10 agent: welcome'];

// Expected lines run newest first, with unconfirmed messages on top. Take the words sent twice:
// the sends are -1, in doubt, and -2, still sending. Message 11 matches both, but as -2 awaits its
// answer, 11 is left out for now, and -2 stands above -1.
it.each<[string, Step[], string[]]>([
  [
    'the history already holds what the answer is still to confirm',
    [
      ['send', 'hello'],
      ['read', '11 me: hello', ...before],
      ['answer', '11 me: hello'],
    ],
    ['11 hello', '10 welcome'],
  ],
  [
    'the support team is quicker than the answer',
    [
      ['send', 'hello'],
      ['push', '12 agent: yes?'],
      ['answer', '11 me: hello'],
    ],
    ['12 yes?', '11 hello', '10 welcome'],
  ],
  [
    'a pushed message is in the history, too',
    [
      ['push', '12 agent: yes?'],
      ['read', '12 agent: yes?', '11 agent: hello', ...before],
      ['push', '12 agent: yes?'],
    ],
    ['12 yes?', '11 hello', '10 welcome'],
  ],
  [
    'the answer is lost, the message has arrived',
    [['send', 'two\nlines'], ['loseAnswer'], ['read', '11 me: two[BR]lines', ...before]],
    ['11 two[BR]lines', '10 welcome'],
  ],
  [
    'the answer is lost, and so is the message',
    [['send', 'hello'], ['loseAnswer'], ['read', ...before]],
    ['failed hello', '10 welcome'],
  ],
  [
    'the same words of earlier do not pass for those that were lost',
    [
      ['push', '11 me: hello'],
      ['send', 'hello'],
      ['loseAnswer'],
      ['read', '11 me: hello', ...before],
    ],
    ['failed hello', '11 hello', '10 welcome'],
  ],
  [
    'the same words, sent twice and stored once, are one message and one failure',
    [['send', 'hello'], ['loseAnswer'], ['send', 'hello'], ['read', '11 me: hello', ...before]],
    ['sending hello', 'failed hello', '10 welcome'],
  ],
  [
    'what was refused stays, whatever another phone sends',
    [['send', 'hello'], ['refuse'], ['push', '11 me: hello']],
    ['failed hello', '11 hello', '10 welcome'],
  ],
  [
    'a file whose answer is lost has arrived under another name',
    [['send', 'file notes.pdf'], ['loseAnswer'], ['read', '11 me: file notes (1).pdf', ...before]],
    ['11 notes (1).pdf', '10 welcome'],
  ],
  [
    'more was missed than a page holds: what lies before the hole goes, what waits stays',
    [
      ['send', 'hello'],
      ['read', '41 agent: d', '40 agent: c'],
    ],
    ['sending hello', '41 d', '40 c'],
  ],
])('%s', (_, happening, expected) => {
  // The cast is needed because the steps differ in their parameters, which the compiler cannot
  // match to a list of strings.
  const all = happening.reduce<Messages>(
    (messages, [step, ...values]) =>
      (steps[step] as (all: Messages, ...values: string[]) => Messages)(messages, ...values),
    before.map(stored),
  );
  expect(all.map(said)).toEqual(expected);
});

const line = {
  service_name: 'Support',
  image: '',
  livechat_id: 1,
  livechat_user_id: ME,
  hash: 'h',
};

it('shows a message whose file cannot be read, and all others', () => {
  const message = { id: '5', author_id: '7', text: null, date, params: { FILE_ID: ['3'] } };
  // Without a slash the address is decoded as a whole, and its cut-off last escape makes
  // decodeURIComponent throw. The message must survive that, marked isFileLost. The ids come as
  // strings here and must still match and turn into numbers.
  const odd = { id: 3, name: 'a.png', urlShow: '%E0%A4%A' };
  expect(toMessage(message, [odd], line)).toEqual({
    id: 5,
    author_id: 7,
    text: '',
    date,
    isFileLost: true,
  });
});

// A service_id outranks app_specific, and without one the line for the whole app is taken. An
// unknown id such as 7 finds nothing and does not fall back to that line.
it.each([
  [{ service_id: 5 }, 'five'],
  [{ app_specific: true }, 'all'],
  [{ service_id: 6, app_specific: true }, 'six'],
  [{}, 'all'],
  [{ service_id: 7 }, undefined],
])('finds the line for %j', (params, expected) => {
  const lines = [
    { ...line, service_id: 5, service_name: 'five' },
    { ...line, service_id: 6, service_name: 'six' },
    { ...line, service_id: undefined, app_specific: true, service_name: 'all' },
  ];
  expect(lineOf(lines, params)?.service_name).toBe(expected);
});
