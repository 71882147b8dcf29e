/*
 * Checks the chat part of the store by sending real actions through the root reducer and reading
 * the lists that result. Small builders fill in complete messages and rooms, so a case names only
 * the fields that matter to it. The table covers the order and merging of messages; the tests
 * after it cover receipts, deletions, reactions and rooms. Several of them compare by identity,
 * because an untouched part must remain the same object.
 */
import {
  type ChatMessage,
  type ChatRoom,
  chatActions,
  initialState,
  rootReducer,
  type StoreState,
} from '.';

/**
 * Only the id is required, as the text and the time are derived from it: id 3 is written at 10:03,
 * and the temporary id -5 at 10:05.
 */
type Draft = Partial<ChatMessage> & Pick<ChatMessage, 'id'>;

/** A message whose id tells its minute, unless it is given another. */
const aMessage = (draft: Draft): ChatMessage => ({
  room_id: 7,
  user_id: 2,
  user_name: 'Amara',
  user_img: '',
  content: `text ${draft.id}`,
  created_at: `2026-01-05T10:${String(Math.abs(draft.id)).padStart(2, '0')}:00.000Z`,
  visible: 1,
  edited: 0,
  ...draft,
});

const aRoom = (draft: Partial<ChatRoom> = {}): ChatRoom => ({
  room_id: 7,
  room_name: '',
  img: '',
  type: 'chat',
  isGroup: false,
  participants: [],
  ...draft,
});

/**
 * Room 7 gets the drafts in the given order, without sorting, so a case must list them newest
 * first. Room 8 stays empty and shows whether a change spills over.
 */
const withMessages = (...drafts: Draft[]): StoreState => ({
  ...initialState,
  chat: {
    ...initialState.chat,
    rooms: [aRoom(), aRoom({ room_id: 8 })],
    messages: [
      { room_id: 7, messages: drafts.map(aMessage) },
      { room_id: 8, messages: [] },
    ],
  },
});

/**
 * Applies the actions from left to right, each to the state that the one before it left.
 */
const after = (state: StoreState, ...actions: { type: string; payload?: unknown }[]) =>
  actions.reduce(rootReducer, state);
/**
 * An unknown room gives an empty list instead of failing.
 */
const listOf = ({ chat }: StoreState, roomId = 7) =>
  chat.messages.find(({ room_id }) => room_id === roomId)?.messages ?? [];
const ids = (state: StoreState) => listOf(state).map(({ id }) => id);
/**
 * The server's copy of an own message: user 1 is the writer here, while other messages come from
 * user 2. `tempId` names the temporary message to replace.
 */
const echo = (draft: Draft, tempId: number) =>
  chatActions.setChatOwnMessage({ ...aMessage({ user_id: 1, ...draft }), tempId });

const { setChatMessage, setOldMessages, addSkippedMessages, setChatRoomsMessages } = chatActions;

// Each row has a title, the stored drafts, the actions and the expected ids, newest first.
// Negative ids are temporary messages. With [6, -5, 2] stored, the echo of 7 removes -5 and lands
// above 6, giving [7, 6, 2]. With [-9, -5, 2], the echo of 6 takes the place of -5 and stays below
// -9, which still waits. Server messages follow their ids, not their times: id 3 from 08:00 still
// goes above id 2 from 10:02.
it.each<[string, Draft[], { type: string }[], number[]]>([
  ['a new message comes first', [{ id: 2 }], [setChatMessage(aMessage({ id: 3 }))], [3, 2]],
  [
    'one that is there already is not added',
    [{ id: 2 }],
    [setChatMessage(aMessage({ id: 2 }))],
    [2],
  ],
  [
    'one that was held up finds its place',
    [{ id: 5 }, { id: 2 }],
    [setChatMessage(aMessage({ id: 3 }))],
    [5, 3, 2],
  ],
  [
    'an echo replaces in place',
    [{ id: -9 }, { id: -5 }, { id: 2 }],
    [echo({ id: 6 }, -5)],
    [-9, 6, 2],
  ],
  [
    'an echo whose file was overtaken goes to the place that the other side sees',
    [{ id: 6 }, { id: -5 }, { id: 2 }],
    [echo({ id: 7 }, -5)],
    [7, 6, 2],
  ],
  ['an echo without its temporary message is kept', [{ id: 2 }], [echo({ id: 6 }, -5)], [6, 2]],
  ['an echo of what the catch-up brought', [{ id: 6 }, { id: -5 }], [echo({ id: 6 }, -5)], [6]],
  [
    'an older page that overlaps',
    [{ id: 5 }, { id: 4 }],
    [
      setOldMessages(
        7,
        [4, 3].map((id) => aMessage({ id })),
      ),
    ],
    [5, 4, 3],
  ],
  [
    'missed messages join those that came meanwhile',
    [{ id: 9 }, { id: 2 }],
    [addSkippedMessages([2, 3, 4].map((id) => aMessage({ id })))],
    [9, 4, 3, 2],
  ],
  [
    'the clock of the server was put back',
    [{ id: 2 }],
    [
      setChatMessage(aMessage({ id: 3, created_at: '2026-01-05T08:00:00.000Z' })),
      addSkippedMessages([aMessage({ id: 4, created_at: '2026-01-05T07:00:00.000Z' })]),
    ],
    [4, 3, 2],
  ],
  [
    'a phone whose clock is wrong keeps its message where it was written',
    [{ id: -5, created_at: '2025-12-24T10:00:00.000Z' }, { id: 2 }],
    [addSkippedMessages([aMessage({ id: 1 }), aMessage({ id: 3 })])],
    [3, -5, 2, 1],
  ],
  [
    'an echo that was held up goes to its place',
    [{ id: -5 }, { id: 9 }, { id: 2 }],
    [echo({ id: 6 }, -5)],
    [9, 6, 2],
  ],
  [
    'loading the chats again keeps what the server did not know',
    [{ id: 6 }, { id: -5 }, { id: 3 }],
    [setChatRoomsMessages([{ room_id: 7, messages: [4, 3].map((id) => aMessage({ id })) }])],
    [6, 4, -5, 3],
  ],
  [
    'loading the chats again keeps the older pages',
    [{ id: 4 }, { id: 3 }, { id: 2 }, { id: 1 }],
    [setChatRoomsMessages([{ room_id: 7, messages: [5, 4, 3].map((id) => aMessage({ id })) }])],
    [5, 4, 3, 2, 1],
  ],
  [
    'but not when messages are missing in between',
    [{ id: -5 }, { id: 2 }, { id: 1 }],
    [setChatRoomsMessages([{ room_id: 7, messages: [9, 8].map((id) => aMessage({ id })) }])],
    [-5, 9, 8],
  ],
])('%s', (_, stored, actions, expected) => {
  // Comparing the ids alone shows a wrong order, a duplicate and a lost message alike.
  expect(ids(after(withMessages(...stored), ...actions))).toEqual(expected);
});

it('catching up brings receipts and deletions, and takes none back', () => {
  // Message 3 is deleted here and read by user 5, while the missed copy is still visible and read
  // by user 4. The merge must keep the deletion and both receipts.
  const state = withMessages({ id: 3, read: { 5: 'now' }, visible: 0 }, { id: 2 });
  const missed = [aMessage({ id: 2, visible: 0 }), aMessage({ id: 3, read: { 4: 'then' } })];
  expect(listOf(after(state, addSkippedMessages(missed)))).toMatchObject([
    { id: 3, visible: 0, read: { 4: 'then', 5: 'now' } },
    { id: 2, visible: 0 },
  ]);
});

it('a reaction that is told twice counts once, and the last one leaves nothing', () => {
  const user = { id: 1, name: 'Maya' };
  const change = { message_id: 2, room_id: 7, user, reaction_type: 'heart' };
  const { addMessageReaction, removeMessageReaction } = chatActions;
  // The same change sent twice must leave a count of 1 and a single user.
  const twice = after(
    withMessages({ id: 2 }),
    addMessageReaction(change),
    addMessageReaction(change),
  );
  expect(listOf(twice)[0]?.reactions).toEqual([
    { reaction_type: 'heart', count: 1, users: [user] },
  ]);
  // The field becomes undefined, not an empty list, as on a message that never had a reaction.
  expect(listOf(after(twice, removeMessageReaction(change)))[0]?.reactions).toBeUndefined();
});

it('a room that is announced again keeps its messages', () => {
  // Room 7 is known already, so the announcement may update its name but must not add a third room
  // or empty its list.
  const state = after(withMessages({ id: 2 }), chatActions.addRoom(aRoom({ room_name: 'New' })));
  expect(state.chat.rooms).toHaveLength(2);
  expect(ids(state)).toEqual([2]);
});

it('ids as text match, and what concerns nothing changes nothing', () => {
  const state = withMessages({ id: 2 });
  const { clearUnread, setMessageDelivered, setMessageRead, updateRoom } = chatActions;
  // The room id is text here, while the store holds the number 7.
  const receipt = { room_id: '7', delivered_at: 'now', receiver_id: 1 };
  expect(
    listOf(after(state, setMessageDelivered({ ...receipt, message_id: '2' })))[0],
  ).toMatchObject({ delivered: { 1: 'now' } });
  // Looks at the end of the list because a changed room moves there.
  expect(after(state, updateRoom('7', { locked: true })).chat.rooms.at(-1)?.locked).toBe(true);
  // Each of these names a room or message 99 that does not exist.
  for (const action of [
    setMessageDelivered({ ...receipt, message_id: 99 }),
    setMessageRead({ room_id: 7, message_ids: [99], read_at: 'now', receiver_id: 1 }),
    setChatMessage(aMessage({ id: 5, room_id: 99 })),
    clearUnread(99, [2]),
    updateRoom(99, { locked: true }),
  ]) {
    // `toBe` asks for the same object; an equal copy would count as a change.
    expect(after(state, action)).toBe(state);
  }
});

it('a message leaves all other rooms and messages untouched', () => {
  const state = withMessages({ id: 3 }, { id: 2 });
  const next = after(state, setChatMessage(aMessage({ id: 4 })));
  expect(next.chat.rooms).toBe(state.chat.rooms);
  expect(listOf(next, 8)).toBe(listOf(state, 8));
  // `slice` makes a new array, so only its contents can be compared here; the next line checks
  // that the message object itself was kept.
  expect(listOf(next).slice(1)).toEqual(listOf(state));
  expect(listOf(next)[1]).toBe(listOf(state)[0]);
});
