/*
 * Runs setChats against the real store with a faked fetch, and reads the outcome through
 * messagesOf, roomOf and the state itself. Before each test the user is signed in and one load has
 * put room 7 with message 5 into the store, so a test's own load meets chats that are already
 * there. The counters inside setChats go on from test to test, so only the order of the loads
 * counts here.
 */
import { authActions, type ChatMessage, chatActions, store } from '../core/store';
import { setChats } from './bootstrap';
import { messagesOf } from './messagesOf';
import { roomOf } from './roomOf';

const aMessage = (id: number) =>
  ({ id, room_id: 7, user_id: 2, content: `text ${id}` }) as ChatMessage;
const chats = {
  rooms: [{ room_id: 7, participants: [{ id: 2 }], unread: [5] }],
  members: [{ user_id: 2, isOnline: true }],
  messages: [{ room_id: 7, messages: [aMessage(5)] }],
};

beforeEach(async () => {
  store.dispatch(authActions.login('token', { id: 1 }));
  global.fetch = jest.fn(async () => Response.json(chats));
  await setChats();
});

it('what happens while the chats are loaded again is newer than the answer', async () => {
  // Not awaited yet: setChats records the actions below and replays them in their order after the
  // lists. So the answer's unread [5] becomes [] and then [6].
  const loaded = setChats();
  store.dispatch(chatActions.clearUnread(7, [5]));
  store.dispatch(chatActions.setChatMessage(aMessage(6)));
  store.dispatch(chatActions.setUnreadMessage({ roomId: 7, messageId: 6 }));
  store.dispatch(chatActions.setUserStatus({ user_id: 2, isOnline: false }));
  await loaded;
  expect(messagesOf(7).map(({ id }) => id)).toEqual([6, 5]);
  expect(roomOf(7)?.unread).toEqual([6]);
  expect(store.getState().chat.users[0]?.isOnline).toBe(false);
});

it('an earlier answer that comes late brings nothing old back', async () => {
  let answer: (response: Response) => void = () => {};
  jest.mocked(fetch).mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const first = setChats();
  const rooms = [{ ...chats.rooms[0], locked: true }];
  jest.mocked(fetch).mockImplementationOnce(async () => Response.json({ ...chats, rooms }));
  // `answer` does nothing until fetch has been called. The pause lets the first request get there
  // before the second begins.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await setChats();
  answer(Response.json(chats));
  await first;
  expect(roomOf(7)?.locked).toBe(true);
});

it('loading the same chats again draws nothing again', async () => {
  const { rooms, messages, users } = store.getState().chat;
  await setChats();
  const again = store.getState().chat;
  // `toBe` compares identity: an equal copy would fail here, as it would make selectors report a
  // change.
  expect(again.rooms).toBe(rooms);
  expect(again.messages).toBe(messages);
  expect(again.users).toBe(users);
});

it.each([{}, null, { status: false, message: 'Not now' }, { rooms: null }])(
  'an answer without the chats is a failure, and they stay: %j',
  async (answer) => {
    // The empty object fails here because the store still holds room 7. The next test clears the
    // rooms first, and the same answer passes.
    const { chat } = store.getState();
    global.fetch = jest.fn(async () => Response.json(answer));
    await expect(setChats()).rejects.toThrow();
    expect(store.getState().chat).toBe(chat);
  },
);

it('who has no chats yet gets in where the server leaves out empty lists', async () => {
  store.dispatch(chatActions.setRooms([]));
  global.fetch = jest.fn(async () => Response.json({}));
  await setChats();
  expect(store.getState().chat.rooms).toEqual([]);
});

it('what was taken back stays so where the server writes its numbers as text', async () => {
  const joy = { reaction_type: 'joy', count: '2', users: [{ id: 2 }, { id: 3 }] };
  const sent = {
    ...aMessage(8),
    id: '8',
    user_id: '0',
    visible: '0',
    edited: '0',
    reactions: [joy],
  };
  // A null `visible` must come out as 1, while the text '0' above must become the number 0: as
  // text it would count as true.
  const untold = { ...aMessage(7), visible: null };
  global.fetch = jest.fn(async () =>
    Response.json({ ...chats, messages: [{ room_id: '7', messages: [sent, untold] }] }),
  );
  await setChats();
  expect(messagesOf(7)[0]).toMatchObject({ id: 8, user_id: 0, visible: 0, edited: 0 });
  expect(messagesOf(7)[0]?.reactions?.[0]?.count).toBe(2);
  expect(messagesOf(7)[1]?.visible).toBe(1);
});

it('an odd reaction does not cost its message the others', async () => {
  const joy = { reaction_type: 'joy', count: 1, users: [{ id: 2, name: 'Amara' }] };
  // The first two are dropped, for they lack a reaction type. The third stays with an empty list
  // of users, and the last is untouched.
  const reactions = [null, { count: 1 }, { ...joy, users: null }, joy];
  const messages = [{ room_id: 7, messages: [{ ...aMessage(8), reactions }] }];
  global.fetch = jest.fn(async () => Response.json({ ...chats, messages }));
  await setChats();
  const [loaded] = messagesOf(7);
  expect(loaded?.reactions).toEqual([{ ...joy, users: [] }, joy]);
});
