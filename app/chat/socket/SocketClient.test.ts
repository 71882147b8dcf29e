/*
 * Tests how sending, catching up and receiving work together over a faked connection. `connect`
 * and `disconnect` set the socket's fields and call its listeners by hand, while `fetch` answers
 * with fixed chats or with whatever `missed` holds. Message texts that reach the network layer are
 * collected in `left`, which the tests compare with what the store shows. Each test begins logged
 * in as user 1, with room 7 loaded and a first connection up.
 */
import { waitFor } from '@testing-library/react-native';
import { storage } from '../../core/platform/storage';
import { endSession } from '../../core/session/endSession';
import { authActions, type ChatMessage, store } from '../../core/store';
import { setChats } from '../bootstrap';
import { sendMessage, sendSystemMessage } from '../delivery/sendMessage';
import { messagesOf } from '../messagesOf';
import { roomOf } from '../roomOf';
import type { ChatEvents } from './events';
import { keepConnected, SocketClient } from './SocketClient';

/**
 * The very object that the client binds its listeners to, so fields set on it here are what those
 * listeners see.
 */
const { socket } = SocketClient;
const aMessage = (id: number, content: string) =>
  ({ id, room_id: 7, user_id: 1, content, created_at: '2026-01-05T10:00:00.000Z' }) as ChatMessage;

/** What the server tells of the time without a connection, once it may answer. */
let missed: Promise<ChatMessage[]>;
/** The texts that have left, in their order. */
let left: string[];

/**
 * Calls just the listeners of this one event, synchronously. Those added with `onAny` are not
 * among them.
 */
const tell = (event: 'connect' | 'disconnect' | keyof ChatEvents, payload?: object) => {
  for (const listener of socket.listeners(event)) (listener as (payload?: object) => void)(payload);
};
/**
 * The fields change before the listeners run, since these ask at once by which connection a
 * message left.
 */
const connect = (id: string) => {
  Object.assign(socket, { connected: true, id });
  tell('connect');
};
const disconnect = () => {
  Object.assign(socket, { connected: false, id: undefined });
  tell('disconnect');
};
const write = (text: string) => sendMessage(7, { text });
/**
 * Real time for the promise chains to finish. It is shorter than the 50 ms rest of `gather`, so a
 * second event of a burst may still be waiting afterwards; hence `waitFor` in some tests.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(async () => {
  left = [];
  missed = Promise.resolve([]);
  const chats = {
    rooms: [{ room_id: 7 }],
    messages: [{ room_id: 7, messages: [aMessage(5, 'Hello')] }],
  };
  // `missed` is awaited inside the answer, so a test that leaves it unresolved keeps the phone
  // catching up for as long as it likes.
  global.fetch = jest.fn(async (url) =>
    Response.json(String(url).endsWith('/update/message') ? { messages: await missed } : chats),
  );
  // Only what goes over the network, not what the socket puts aside.
  jest
    .spyOn(socket as unknown as { packet: (packet: object) => void }, 'packet')
    .mockImplementation((packet) => {
      const [event, { content }] = (packet as { data: [string, ChatMessage] }).data;
      if (event === 'message') left.push(content);
    });
  // The order matters: the chats are read for a user who is logged in, and the listeners must be
  // bound before `connect`, which can only call those that exist. Binding again in later tests
  // adds none, as `listenersBound` stays set.
  store.dispatch(authActions.login('token', { id: 1 }));
  await setChats();
  SocketClient.bindListeners();
  connect('first');
  await settled();
});
afterEach(async () => {
  disconnect();
  await endSession();
  await storage.clear();
});

// 'one' leaves by the second connection and is lost with it. On the third it is uncertain, so
// 'two' is held back. Once the answer shows that the server lacks 'one', both leave in the order
// of writing.
it('nothing overtakes a message that is lost while the phone is catching up', async () => {
  let answer: (messages: ChatMessage[]) => void = () => {};
  missed = new Promise((resolve) => (answer = resolve));
  disconnect();
  connect('second');
  write('one');
  disconnect();
  connect('third');
  write('two');
  expect(left).toEqual(['one']);
  answer([]);
  await settled();
  expect(left).toEqual(['one', 'one', 'two']);
});

// With an expired ping the socket puts 'one' into its own buffer instead of sending it. The
// disconnect listener must take it out there, or it would leave twice: from the buffer and from
// the outbox.
it('what a dead connection could not take leaves once', async () => {
  // The phone has slept, and notices only now.
  Object.assign(socket.io, { engine: { _hasPingExpired: () => true } });
  write('one');
  expect(left).toEqual([]);
  Object.assign(socket.io, { engine: undefined });
  disconnect();
  // The library empties its buffer when it connects; a faked connection has to do this by hand.
  (socket as unknown as { emitBuffered: () => void }).emitBuffered();
  connect('second');
  await settled();
  expect(left).toEqual(['one']);
});

it('what the server stores late is not sent again', async () => {
  write('one');
  disconnect();
  let answer: (messages: ChatMessage[]) => void = () => {};
  missed = new Promise((resolve) => (answer = resolve));
  connect('second');
  // It carries no `tempId`, so it is no echo. Room, author and text match 'one', and its id 6 is
  // above 5, the newest known at sending.
  tell('message', aMessage(6, 'one'));
  answer([]);
  await settled();
  expect(left).toEqual(['one']);
  expect(messagesOf(7).map(({ id }) => id)).toEqual([6, 5]);

  // The same words from another phone of the user are none of this one's.
  write('two');
  // 'two' left by the connection that is still up, where an echo can yet come. An equal text is
  // therefore no proof, and 'two' goes again after the break.
  tell('message', aMessage(7, 'two'));
  disconnect();
  connect('third');
  await settled();
  expect(left).toEqual(['one', 'two', 'two']);
});

it('an own ready answer that the server stores late is not unread', async () => {
  sendSystemMessage(7, '[]');
  disconnect();
  let catchUp = (_: ChatMessage[]) => {};
  missed = new Promise((resolve) => {
    catchUp = resolve;
  });
  connect('second');
  // Author 0 is not user 1, so comparing authors alone would count this answer as unread.
  tell('message', { ...aMessage(8, '[]'), user_id: 0 });
  const answers = () => messagesOf(7).filter(({ user_id }) => user_id === 0);
  await waitFor(() => expect(answers().map(({ id }) => id)).toEqual([8]));
  expect(roomOf(7)?.unread ?? []).toEqual([]);
  catchUp([]);
});

it.each([
  ['while the phone hears of it', () => tell('delete', { room_id: 7, message_id: 6 })],
  [
    'while it is away',
    () => {
      // The same id comes back with `visible: 0`, this time in the answer to catching up instead
      // of as an event.
      missed = Promise.resolve([{ ...aMessage(6, 'Oh no'), user_id: 2, visible: 0 }]);
      disconnect();
      connect('second');
    },
  ],
])('a message that is taken back unread %s no longer counts', async (_, takeBack) => {
  tell('message', { ...aMessage(6, 'Oh no'), user_id: 2, visible: 1 });
  await waitFor(() => expect(roomOf(7)?.unread).toEqual([6]));
  takeBack();
  await waitFor(() => expect(roomOf(7)?.unread).toEqual([]));
  expect(messagesOf(7)[0]).toMatchObject({ id: 6, visible: 0 });
});

it('flags of a single change may be numbers and texts, as those of the chats', async () => {
  // The text '0' is truthy in JavaScript, so a plain truth test would lock the room.
  for (const [sent, locked] of [
    [1, true],
    ['0', false],
  ]) {
    tell('updates', { action: 'update', type: 'room', data: { room_id: 7, locked: sent } });
    await waitFor(() => expect(roomOf(7)).toMatchObject({ room_id: 7, locked }));
  }
});

// Two holders overlap: the first end leaves one, and only the second brings the count to zero and
// disconnects.
it('a window that ends after the next one has opened leaves the connection to it', () => {
  const closed = jest.spyOn(socket, 'disconnect').mockReturnValue(socket);
  const [endFirst, endSecond] = [keepConnected(), keepConnected()];
  endFirst();
  expect(closed).not.toHaveBeenCalled();
  endSecond();
  expect(closed).toHaveBeenCalled();
});
