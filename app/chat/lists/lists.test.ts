/*
 * Checks how rooms, assistants and booked services are ordered, matched and searched, and which
 * notice an order gets. Small builders make records with only the fields a case needs. `entriesOf`
 * sends them through the real `roomEntries`, so the later functions are tested on entries as the
 * lists get them.
 */
import type { ActiveService, AiService, ChatMessage, ChatRoom, ChatUser } from '../../core/store';
import { clientActivity, roomEntries, searchRooms } from './entries';
import { orderNotice } from './orderNotice';

/**
 * Rooms share one creation time unless a case sets another, so those without messages tie and keep
 * the store's order.
 */
const aRoom = (room_id: number, more: Partial<ChatRoom> = {}): ChatRoom => ({
  room_id,
  room_name: '',
  img: '',
  type: 'chat',
  isGroup: false,
  participants: [],
  created: '2026-01-01T10:00:00Z',
  ...more,
});
const withMessage = (room_id: number, created_at: string) => ({
  room_id,
  messages: [{ id: room_id * 10, room_id, created_at } as ChatMessage],
});
const aUser = (user_id: number, user_name: string) => ({ user_id, user_name }) as ChatUser;
/**
 * The user's own id, which `roomEntries` takes out of the people of each room.
 */
const ME = 9;
const entriesOf = (chat: Partial<Parameters<typeof roomEntries>[0]>) =>
  roomEntries({ rooms: [], messages: [], users: [], ...chat }, ME);
const aService = (service_id: number, provider_id: number) =>
  ({ service_id, provider_id }) as ActiveService;

test('chats and assistants stand by latest activity, assistants first at the same time', () => {
  const entries = entriesOf({
    rooms: [aRoom(1), aRoom(2), aRoom(3, { created: '2026-01-05T10:00:00Z' }), aRoom(4)],
    messages: [withMessage(1, '2026-01-03T10:00:00Z'), withMessage(2, '2026-01-04T10:00:00+02:00')],
  });
  const { activity } = clientActivity(entries, [], [
    { id: 7 },
    { id: 8, created_at: '2026-01-04T08:00:00Z' },
  ] as AiService[]);
  const names = activity.map((one) =>
    one.kind === 'room' ? `room ${one.room.room_id}` : `assistant ${one.assistant.id}`,
  );
  // Room 3 has no message and counts from its creation on January 5. Room 2's 10:00+02:00 is 08:00
  // UTC, the same moment as assistant 8, which wins the tie because assistants go into the stable
  // sort first. Assistant 7 has no date, counts as 0 and comes last.
  expect(names).toEqual(['room 3', 'assistant 8', 'room 2', 'room 1', 'room 4', 'assistant 7']);
});

test('a service has an open chat only while its expert takes part in one that is not closed', () => {
  const expert = (id: number, active = true) => ({ participants: [{ id, active }] });
  const entries = entriesOf({
    rooms: [
      aRoom(1, { service_id: 1, ...expert(11) }),
      aRoom(2, { service_id: 4, ...expert(12, false) }),
      aRoom(3, { service_id: 10, locked: true, ...expert(13) }),
    ],
  });
  const services = [aService(1, 11), aService(4, 12), aService(10, 13)];
  const { activity, unopened } = clientActivity(entries, services, []);
  const booked = activity.map((one) => one.kind === 'room' && one.service?.service_id);
  // The locked room 3 is gone. Room 2 stays but has no service, as its expert is no longer active,
  // so services 4 and 10 both count as unopened.
  expect(booked).toEqual([1, undefined]);
  expect(unopened.map(({ service_id }) => service_id)).toEqual([4, 10]);
});

test.each([
  ['a participant', 'maya', [1]],
  ['the end of one name and the start of the next', 'noahmaya', [1]],
  ['a service, closed rooms too', ' NUTRI ', [3]],
  ['a group', 'evening', [2]],
  ['the name of a room that is no group', 'hidden', []],
  ['a room number', '3', [3]],
  ['their own name, which stands in every room', 'amara', []],
  ['nothing: all, newest first', '  ', [3, 1, 2]],
])('the expert finds rooms by %s', (_, text, found) => {
  // Room 1 lists Noah, the user, then Maya. With the user taken out the names join to "noahmaya",
  // in the order of the participants and not of `users`.
  const entries = entriesOf({
    rooms: [
      aRoom(1, { room_name: 'hidden', participants: [{ id: 5 }, { id: ME }, { id: 6 }] }),
      aRoom(2, { room_name: 'Evening Circle', isGroup: true }),
      aRoom(3, { service_name: 'Nutrition', locked: true }),
    ],
    messages: [withMessage(3, '2026-02-01T10:00:00Z')],
    users: [aUser(ME, 'Amara'), aUser(6, 'Maya'), aUser(5, 'Noah')],
  });
  expect(searchRooms(entries, text).map(({ room }) => room.room_id)).toEqual(found);
});

test.each([
  ['2026-01-20T00:00:00Z', false, 'Inactive order'],
  ['2026-01-09T23:59:00Z', true, 'Your order is expired'],
  ['2026-01-10T10:00:00Z', true, 'Your order will expire in 0 days'],
  ['2026-01-11T12:00:00Z', true, 'Your order will expire in 1 day'],
  ['2026-01-15T23:00:00Z', true, 'Your order will expire in 5 days'],
  ['2026-01-16T00:00:00Z', true, undefined],
  [undefined, true, undefined],
])('a plan that ends %s, active %s: %s', (plan_end, active, text) => {
  // The clock is fixed at midnight of January 10. An end on January 15 at 23:00 is 5 days and 23
  // hours off and rounds down to 5, while January 16 makes 6 and gives no notice.
  expect(orderNotice({ active, plan_end }, Date.parse('2026-01-10T00:00:00Z'))?.text).toBe(text);
});
