/*
 * Runs the assistant's chat against a faked server: requests for the event stream get one that the
 * test feeds by hand, and other requests get what is in stored. A test asks, lets events arrive
 * through tell, moves the clock on with wait and then compares the messages, newest first. Most
 * use a service id of their own, because drafts are kept per service outside the chat object.
 */
import { authActions, store } from '../../core/store';
import { AssistantChat, assistantChat, canAsk } from './AssistantChat';
import { assistantDrafts, write } from './drafts';
import { contentOf } from './records';

/** What the server has stored, newest first. */
let stored: object[];
/**
 * Set when a stream is opened and bound to the latest one, so it can be called only after a
 * request for a stream has gone through.
 */
let tell: (event: string, data?: object | string) => void;

beforeEach(() => {
  // Streams need the real ones.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  store.dispatch(authActions.login('token', { id: 1 }));
  stored = [];
  global.fetch = jest.fn(async (url) => {
    if (!String(url).includes('/sse')) return Response.json(stored);
    const body = new ReadableStream({
      start(stream) {
        tell = (event, data = '') => {
          const text = typeof data === 'string' ? data : JSON.stringify(data);
          stream.enqueue(new TextEncoder().encode(`event: ${event}\ndata: ${text}\n\n`));
        };
      },
    });
    return new Response(body);
  });
});
afterEach(() => jest.useRealTimers());

/**
 * The rounds of the real setImmediate let the faked answers and stream chunks through before the
 * fake clock moves. In the other order, a time limit could run out before an event that was sent
 * earlier is seen.
 */
async function wait(ms = 100) {
  // What has been sent arrives first.
  for (let i = 0; i < 20; i += 1) await new Promise(setImmediate);
  await jest.advanceTimersByTimeAsync(ms);
}
/**
 * The user's own messages are plain text, while the assistant's are unpacked into their content
 * first.
 */
const shown = (chat: AssistantChat) =>
  chat.read().messages.map(({ author, message }) => (author === 1 ? message : contentOf(message)));

async function ask(serviceId: number, question: string) {
  const chat = new AssistantChat(serviceId);
  chat.open();
  await wait();
  chat.send(question);
  await wait();
  return chat;
}

test('an assistant that falls silent keeps nobody from asking again, and what it said stays', async () => {
  const chat = await ask(1, 'Are you there?');
  tell('shimmer', { event: 'shimmer', message: 'Thinking...' });
  tell('message-update', 'I ');
  tell('message-update', 'am');
  // The chat still waits about 59 seconds after the last word, but no longer does so 10 seconds
  // later. The limit lies between the two.
  await wait(59_000);
  expect(chat.read().isStreaming).toBe(true);
  await wait(10_000);
  expect(chat.read().isStreaming).toBe(false);
  expect(shown(chat)).toMatchObject([{ message: 'I am', error: false }, 'Are you there?']);
});

test('who leaves before an answer begins and returns still gets it', async () => {
  // Holds back the stream until connect is called, so that the screen can be left and opened again
  // while the question is still on its way.
  let connect = () => {};
  const connected = new Promise<void>((resolve) => {
    connect = resolve;
  });
  const reach = global.fetch;
  global.fetch = jest.fn(async (url, init) => {
    if (String(url).includes('/sse')) await connected;
    return reach(url, init);
  });
  const close = assistantChat(4).open();
  await wait();
  assistantChat(4).send('How long?');
  close();

  const chat = assistantChat(4);
  chat.open();
  await wait(2000);
  // The question is still kept as sent after the return, since no answer has begun. It goes from
  // the drafts once the answer has come.
  expect(assistantDrafts.of(4)).toEqual({ text: '', sent: 'How long?' });
  connect();
  await wait();
  tell('message-update', 'As long as you like');
  tell('close');
  await wait();
  expect(shown(chat)).toMatchObject([{ message: 'As long as you like' }, 'How long?']);
  expect([canAsk(chat.read()), assistantDrafts.of(4)]).toEqual([true, null]);
});

test('an answer that was cut off is looked for until the server has it, and its user can ask meanwhile', async () => {
  const chat = await ask(6, 'How long?');
  tell('message-update', 'As long');
  await wait();
  tell('error', 'The line is gone');
  // After the cut the partial answer stays and a new question is allowed, although the full answer
  // is still missing. Once the server has stored it, a later look replaces the partial text and
  // does not add a second answer.
  await wait(11_000);
  expect([shown(chat)[0], canAsk(chat.read())]).toMatchObject([{ message: 'As long' }, true]);
  stored = [
    { id: 2, author: 0, message: 'As long as you like', created_at: '2026-01-05T10:00:01.000Z' },
    { id: 1, author: 1, message: 'How long?', created_at: '2026-01-05T10:00:00.000Z' },
  ];
  await wait(20_000);
  expect(shown(chat)).toMatchObject([{ message: 'As long as you like' }, 'How long?']);
});

test('who comes back can ask before the conversation was read again, and nothing of it goes', async () => {
  const chat = await ask(5, 'First');
  tell('message-update', 'Yes');
  tell('close');
  await wait();
  const reach = global.fetch;
  let read: (response: Response) => void = () => {};
  // Only the reading of the history is held back, so the second question can overtake it.
  global.fetch = jest.fn((url, init) =>
    String(url).includes('get-messages')
      ? new Promise<Response>((resolve) => {
          read = resolve;
        })
      : reach(url, init),
  );
  chat.open();
  await wait();
  chat.send('Second');
  await wait();
  // The late reading knows nothing of either question. Its empty list must not wipe out what is
  // already on show.
  read(Response.json([]));
  await wait();
  expect(shown(chat).slice(1)).toMatchObject(['Second', { message: 'Yes' }, 'First']);
});

test('what is typed while an answer comes stays, and so does a question on its way', async () => {
  let answer: (response: Response) => void = () => {};
  const reach = global.fetch;
  global.fetch = jest.fn((url, init) =>
    String(url).includes('/sse')
      ? new Promise<Response>((resolve) => {
          answer = resolve;
        })
      : reach(url, init),
  );
  const chat = await ask(2, 'First');
  write(2, 'second');
  expect(assistantDrafts.of(2)).toEqual({ text: 'second', sent: 'First' });
  // A refused question returns to the draft, ahead of what was typed meanwhile and on a line of
  // its own, and its message disappears from the list.
  answer(new Response('', { status: 502 }));
  await wait();
  expect([assistantDrafts.of(2), shown(chat)]).toEqual([{ text: 'First\nsecond' }, []]);
});

test('who speaks after a long silence still reads what both say', async () => {
  const chat = new AssistantChat(3);
  chat.beginVoice();
  const stop = chat.listen();
  // Longer than the silence that ends a written answer: listening has to outlast it, and the
  // stream must still deliver what both sides say.
  await wait(90_000);
  tell('voice-user-reply', 'Hello again');
  tell('reply', { event: 'reply', message: 'Hello' });
  await wait();
  expect(shown(chat)).toMatchObject([{ message: 'Hello' }, 'Hello again']);
  stop();
});
