/*
 * Feeds pushes to messageHandler and checks what ends up in the phone's notification list. The
 * handler looks up the session, rooms, senders and current route in the shared store, so the tests
 * steer it by dispatching actions. The expected wording is the one used when isProviderEdition is
 * false.
 */
import { phone } from '../platform/phone.web';
import { appActions, authActions, chatActions, store } from '../store';
import { messageHandler } from './messageHandler';

const room = {
  room_id: 7,
  room_name: 'Room',
  img: '',
  type: 'user',
  isGroup: false,
  participants: [],
  service_name: 'Therapy',
};
const sender = { user_id: 11, user_name: 'Dr. Singh', img: '', type: 'provider', isOnline: true };
/**
 * The room's id comes as '7' while the store holds 7, so the lookup must match across the two
 * types.
 */
const message = {
  data: {
    type: 'chat',
    action: 'new-message',
    message: JSON.stringify({ user_id: 11, content: 'Hello' }),
    room: JSON.stringify({ id: '7', isGroup: false }),
  },
};
const shown = () => phone.notifications.map(({ title, body }) => [title, body]);

// Login has to follow the reset: without a session the handler returns at once, and the silent
// cases would pass for the wrong reason.
beforeEach(() => {
  phone.notifications = [];
  store.dispatch(appActions.resetStore());
  store.dispatch(authActions.login('token', { id: 1 }));
  store.dispatch(chatActions.setRooms([room]));
  store.dispatch(chatActions.setChatUSER([sender]));
});

test('a client is told of a message, but not of what it says', async () => {
  await messageHandler(message);
  expect(shown()).toEqual([['You have a new message', 'From Dr. Singh (Therapy)']]);
  expect(phone.notifications[0]?.data.room).toBe('{"id":7,"isGroup":false,"room_type":"user"}');
});

// Each call stops at a different point: the background flag, then ChatBox being the open route
// although it shows room 99, then no stored sender, then JSON that fails to parse, which the
// handler catches. The move to GroupChatBox lets the third call get past the route check.
test('an open chat, the background and an unknown sender show nothing', async () => {
  await messageHandler(message, true);
  store.dispatch(appActions.setCurrentRoute('ChatBox', { room_id: 99 }));
  await messageHandler(message);
  store.dispatch(appActions.setCurrentRoute('GroupChatBox'));
  store.dispatch(chatActions.setChatUSER([]));
  await messageHandler(message);
  await messageHandler({ data: { type: 'chat', action: 'new-message', message: '{', room: '{' } });
  expect(shown()).toEqual([]);
});

test('a new update replaces the one on show', async () => {
  await messageHandler({ data: { type: 'chat', action: 'update' } });
  await messageHandler({ data: { type: 'chat', action: 'update' } });
  expect(shown()).toEqual([['You have an update', ' ']]);
});

test('an appointment shows its text, and nothing without one', async () => {
  const data = { type: 'appointment', appointmentId: '15' };
  await messageHandler({ data });
  await messageHandler({ data, notification: { title: '', body: ' ' } });
  await messageHandler({ data, notification: { title: 'Tomorrow at ten' } });
  expect(shown()).toEqual([['Tomorrow at ten', '']]);
});

// An appointment needs nothing else from the store, so the session check alone keeps this one
// silent.
test('once a user has signed out, the phone shows nothing more of theirs', async () => {
  store.dispatch(appActions.resetStore());
  const data = { type: 'appointment', appointmentId: '15' };
  await messageHandler({ data, notification: { title: 'Therapy tomorrow at ten' } });
  expect(shown()).toEqual([]);
});
