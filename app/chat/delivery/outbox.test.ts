/*
 * Puts messages through the outbox with a mocked `emit`, and checks what has left (`left`) and
 * what room 7 shows. A connection is no more here than the socket's `connected` and `id`: under a
 * new id, what an earlier one sent counts as possibly lost. Assigning them fires no connect event,
 * so the tests call `holdNew` and `sendWaiting` themselves, in the order that a new connection and
 * its catch-up would need. Negative ids are temporary ones, positive ids belong to stored
 * messages.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { snackbar } from '../../core/platform/snackbar';
import { storage } from '../../core/platform/storage';
import { clearTraces, endSession } from '../../core/session/endSession';
import { authActions, type ChatMessage, type ChatRoom, chatActions, store } from '../../core/store';
import { messagesOf } from '../messagesOf';
import { socket } from '../socket/socket';
import { draftOf } from './drafts';
import { takeGap } from './gap';
import {
  confirm,
  confirmStored,
  discard,
  holdNew,
  send,
  sendWaiting,
  showOutbox,
  useHasFailed,
} from './outbox';
import { restoreWritten } from './state';

const aMessage = (id: number, more: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  room_id: 7,
  user_id: 1,
  user_name: 'Maya',
  user_img: '',
  content: `text ${id}`,
  created_at: '2026-01-05T10:00:00.000Z',
  visible: 1,
  edited: 0,
  ...more,
});

/** The contents that have left, in their order. */
let left: string[] = [];
/**
 * `leave` notes the socket's id with the message. After `connect('second')`, one sent by 'first'
 * may be lost; after `connect(undefined)`, a new one stays 'waiting' and `sendWaiting` returns at
 * once.
 */
const connect = (id: string | undefined) =>
  Object.assign(socket, { connected: id !== undefined, id });

beforeEach(async () => {
  left = [];
  jest.spyOn(socket, 'emit').mockImplementation((_event, { content }) => {
    left.push(content);
    return socket;
  });
  store.dispatch(authActions.login('token', { id: 1 }));
  // The server writes some ids as text.
  store.dispatch(chatActions.setRooms([{ room_id: '7' } as unknown as ChatRoom]));
  // A message sent now gets 5 as its `newest`, so only a copy with a higher id can settle it.
  store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages: [aMessage(5)] }]));
  connect('first');
  await restoreWritten();
});
afterEach(async () => {
  jest.useRealTimers();
  connect(undefined);
  await endSession();
});

it('new messages wait behind those that may be lost, until the phone has caught up', () => {
  send(aMessage(-1));
  connect('second');
  holdNew();
  send(aMessage(-2));
  expect(left).toEqual(['text -1']);
  // -1 was sent by 'first' and goes again, then -2, which `isHeld` had kept waiting. The call
  // after that finds both sent by the present connection, still on their way, and leaves them
  // alone.
  sendWaiting(true);
  expect(left).toEqual(['text -1', 'text -1', 'text -2']);
  sendWaiting(true);
  expect(left).toHaveLength(3);
});

it('without an answer of the server, only what has never left goes out', () => {
  jest.useFakeTimers();
  connect(undefined);
  send(aMessage(-1));
  connect('second');
  holdNew();
  // Nothing was lost, so nothing is held, yet -1 leaves only when the 8 s timer of `holdNew` calls
  // `sendWaiting(false)`. Just the pending timers may run: leaving starts a 20 s timer for the
  // echo, which would break the connection.
  jest.runOnlyPendingTimers();
  expect(left).toEqual(['text -1']);

  connect('third');
  holdNew();
  send(aMessage(-2));
  expect(left).toEqual(['text -1']);
  // The hold ends without a catch-up: -2 has never left and goes, while -1 may be stored already
  // and stays. The echo timer of -1 runs too, but does nothing, as -1 belongs to 'second' and not
  // to 'third'.
  jest.runOnlyPendingTimers();
  expect(left).toEqual(['text -1', 'text -2']);
});

it('each stored copy settles one of two equal messages', () => {
  // 4 is older than both messages, whose `newest` is 5, so it settles neither. 6 settles -1, the
  // first written, and is noted in `taken` of -2, which keeps a second telling from settling that
  // one as well.
  const copies = [4, 6].map((id) => aMessage(id, { content: 'ok' }));
  send(aMessage(-1, { content: 'ok' }));
  send(aMessage(-2, { content: 'ok' }));
  confirmStored(copies);
  expect(messagesOf(7).map(({ id }) => id)).toEqual([-2, 6, 5]);
  // The server tells of it again, as the times that it is asked for overlap.
  confirmStored(copies);
  expect(messagesOf(7).map(({ id }) => id)).toEqual([-2, 6, 5]);

  send(aMessage(-3, { content: 'ok' }));
  // This echo settles -2 and marks 7 as taken for -3. The stored 7 therefore settles nothing, and
  // -3 leaves again as the fourth.
  confirm({ ...aMessage(7, { content: 'ok' }), tempId: -2 });
  confirmStored([aMessage(7, { content: 'ok' })]);
  connect('second');
  sendWaiting(true);
  expect(left).toHaveLength(4);
});

describe('pictures without words, whose echoes are lost', () => {
  const picture = (id: number, url: string) =>
    aMessage(id, { content: '', attachment: JSON.stringify({ type: 'image/png', url }) });
  const sendPicture = (id: number) => {
    // One answer for one upload. The file's name follows the id, so -2 becomes `uploads/2`.
    jest
      .mocked(fetch)
      .mockResolvedValueOnce(Response.json({ type: 'image/png', url: `uploads/${-id}` }));
    send(picture(id, 'blob:picture'), { blob: new Blob(['.']), name: 'picture' } as PickedFile);
    // The upload takes several promise steps. A real timer lets them end, so that the message has
    // left before the next one is written.
    return jest.requireActual('node:timers/promises').setTimeout(0);
  };
  beforeEach(() => {
    global.fetch = jest.fn();
  });

  it.each([
    ['the address of the upload', 'uploads/2'],
    ['an address of its own', 'https://files.example/2?signed=yes'],
  ])('do not pass for each other where the server keeps them under %s', async (_, url) => {
    await sendPicture(-1);
    await sendPicture(-2);
    expect(left).toHaveLength(2);
    // Both messages have empty content, so only the file name tells them apart. Without its query
    // and its path either address comes down to `2`, which fits -2; -1 has `1`, stays in the
    // outbox and leaves once more.
    confirmStored([picture(6, url)]);
    expect(messagesOf(7).map(({ id }) => id)).toEqual([6, -1, 5]);
    connect('second');
    sendWaiting(true);
    expect(left).toHaveLength(3);
  });
});

it('what the user gives up neither leaves nor comes back', async () => {
  store.dispatch(chatActions.updateRoom(7, { locked: true }));
  connect(undefined);
  send(aMessage(-1));
  discard(aMessage(-1));
  expect(messagesOf(7).map(({ id }) => id)).toEqual([5]);
  store.dispatch(chatActions.updateRoom(7, { locked: false }));
  // This shows whatever the outbox still holds, so a message that `discard` took only out of the
  // room would be back here.
  showOutbox();
  connect('second');
  sendWaiting(true);
  expect(messagesOf(7).map(({ id }) => id)).toEqual([5]);
  expect(left).toEqual([]);
});

it.each<[string, () => unknown]>([
  ['closed', () => store.dispatch(chatActions.updateRoom(7, { locked: true }))],
  ['gone', () => store.dispatch(chatActions.removeRoom(7))],
])('nothing is sent again to a room that is %s', (_, happens) => {
  send(aMessage(-1));
  happens();
  connect('second');
  sendWaiting(true);
  expect(left).toEqual(['text -1']);
});

it('a message that five connections did not take is told, and its list shows it', async () => {
  const line = await renderHook(() => useHasFailed({ room_id: 7 }));
  send(aMessage(-1));
  store.dispatch(chatActions.setChatMessage(aMessage(6)));
  // The first connection has taken it once. The second to the fifth bring `tries` to 5, and on the
  // sixth `sendWaiting` finds the limit reached and fails it instead of sending it, hence five
  // departures.
  for (const id of ['second', 'third', 'fourth', 'fifth', 'sixth']) {
    expect(line.result.current).toBe(false);
    connect(id);
    await act(async () => sendWaiting());
  }
  expect(left).toHaveLength(5);
  expect(snackbar.shown()?.text).toBe('Message fail to send');
  expect(line.result.current).toBe(true);
  await act(async () => discard(aMessage(-1)));
  expect(line.result.current).toBe(false);
});

describe('after a restart', () => {
  const sent = { state: 'sent', tries: 1, newest: 5, leftAt: Date.UTC(2026, 0, 5) };
  const file = { attachment: '{"type":"image/png","url":"blob:gone"}' };
  // Puts an outbox on the disk as if `userId` had written it, and then signs in user 1, whoever
  // that was. It must be stored after `endSession`, which would wipe it. Without `picture`, the
  // file of -2 is lost.
  const restart = async (userId: number, picture?: object) => {
    connect(undefined);
    await endSession();
    const outbox = [
      { ...sent, message: aMessage(-1), connection: 'first' },
      { ...sent, message: aMessage(-2, file), state: 'uploading', tries: 0, file: picture },
    ];
    await storage.set('written/chat', { userId, drafts: { 7: { text: 'And' } }, outbox });
    store.dispatch(authActions.login('token', { id: 1 }));
    store.dispatch(chatActions.setRooms([{ room_id: 7 } as ChatRoom]));
    store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages: [aMessage(9)] }]));
    await restoreWritten();
    showOutbox();
  };

  it('messages are back, and the words of one whose file is lost', async () => {
    await restart(1);
    expect(messagesOf(7).map(({ id }) => id)).toEqual([-1, 9]);
    expect(draftOf(7).text).toBe('text -2\nAnd');
    expect(snackbar.shown()?.text).toBe('Message fail to send');
    // The server is asked about the time since it was sent.
    connect('second');
    // -1 left by 'first', so `holdNew` remembers its `leftAt` as the beginning of the gap.
    // `sendWaiting(false)` then ends the hold and its timer without sending -1 again.
    holdNew();
    sendWaiting(false);
    expect(takeGap()).toEqual(new Date(sent.leftAt));
  });

  it('a picture whose upload was cut off is sent after all', async () => {
    // The kept picture has an address but no bytes. A request for a `blob:` address gives the
    // bytes, and any other one the answer of the upload.
    global.fetch = jest.fn(async (address) =>
      String(address).startsWith('blob:')
        ? new Response('.')
        : Response.json({ type: 'image/png', url: 'uploads/2' }),
    );
    const picture = { uri: 'blob:there', type: 'image/png', name: 'picture.png' };
    await restart(1, picture);
    expect(messagesOf(7).map(({ id }) => id)).toEqual([-2, -1, 9]);
    connect('second');
    sendWaiting(true);
    await jest.requireActual('node:timers/promises').setTimeout(5);
    expect(left).toEqual(['text -1', 'text -2']);
  });

  it('what cannot be read keeps nobody out', async () => {
    await endSession();
    // The entry has no `message`, which `find` and `showOutbox` read; left in the outbox, it would
    // make them throw.
    await storage.set('written/chat', { outbox: [{ id: -1 }] });
    await restoreWritten();
    send(aMessage(-1));
    expect(left).toEqual(['text -1']);
  });

  it('nobody reads what another user wrote', async () => {
    await restart(2);
    expect(messagesOf(7).map(({ id }) => id)).toEqual([9]);
    expect(draftOf(7)).toEqual({});
  });
});

it('when the server ends the session, a message waits until its user is back', async () => {
  connect(undefined);
  send(aMessage(-1));
  await new Promise((resolve) => setTimeout(resolve, 5));
  // Unlike the plain `endSession()` of the next test, this way of ending keeps what waits, and so
  // does `clearTraces` for the same user.
  await endSession(undefined, true);
  await clearTraces(1);
  store.dispatch(authActions.login('token', { id: 1 }));
  store.dispatch(chatActions.setRooms([{ room_id: 7 } as ChatRoom]));
  await restoreWritten();
  connect('second');
  sendWaiting(true);
  expect(left).toEqual(['text -1']);
});

it('nothing written outlives a session that its user ends', async () => {
  send(aMessage(-1));
  connect(undefined);
  await endSession();
  // Written after the end of the session, it belongs to nobody. It must neither reach the disk nor
  // leave with the next connection.
  send(aMessage(-2));
  await restoreWritten();
  connect('second');
  sendWaiting(true);
  expect(left).toEqual(['text -1']);
  expect(await storage.get('written/chat')).toBeNull();
});
