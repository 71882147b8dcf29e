import { isProviderEdition } from '../config/editions';
import { type NotificationChannel, notifications } from '../platform/notices/notifications';
import type { PushMessage } from '../platform/notices/push';
import { type ChatRoom, sameId, store } from '../store';
import { getChatRouteForRoom } from './chatRoute';
import type { PushData } from './parseMessage';
import { getRichText } from './richText';

/** The system shows a push by itself only while the app is in the background; here it is the app's turn. */
export async function messageHandler(message: PushMessage, inBackground = false): Promise<void> {
  // Without a connection the phone could not be taken off the former user's list.
  if (inBackground || !store.getState().session) return;
  try {
    const data: PushData = message.data ?? {};
    if (data.type === 'chat') await chatMessageHandle(data);
    if (data.type === 'client-request') await handleClientRequest(message);
    if (data.type === 'appointment') await handleAppointment(message);
  } catch {
    // A notification that cannot be shown or read shows nothing.
  }
}

/** A push can name this channel, which rings with the app's own sound. */
export async function createNotificationChannels(): Promise<void> {
  if (!isProviderEdition) return;
  await notifications.createChannel({
    id: 'client-request-urgent',
    name: 'Client Request',
    importance: 'high',
    sound: 'client_alert',
    vibration: true,
  });
}

const storedRoom = (id: number | string | undefined) =>
  store.getState().chat.rooms.find(({ room_id }) => sameId(room_id, id));

/** The route alone decides, not the room that it shows. */
function isChatOpen(room: ChatRoom): boolean {
  const route = store.getState().currentRoute?.name ?? '';
  const own = getChatRouteForRoom(room).name;
  return route === own || (own === 'ChatBox' && route === 'Chat');
}

const routeOf = (room: ChatRoom) =>
  JSON.stringify({ id: room.room_id, isGroup: room.isGroup, room_type: room.type });

async function chatMessageHandle(data: PushData): Promise<void> {
  if (data.action === 'update') return showUpdate();
  if (data.action === 'new-room') {
    const room = storedRoom(data.room_id);
    if (!room) return;
    if (!isProviderEdition || !room.service_name) return showUpdate();
    const body = `New client allocated for ${room.service_name}`;
    return showInRoom(room, 'new-room', 'New Allotment', body);
  }
  if (data.action !== 'new-message' || !data.message || !data.room) return;

  const message = JSON.parse(data.message);
  const room = storedRoom(JSON.parse(data.room).id);
  if (!room || isChatOpen(room)) return;
  const sender = store
    .getState()
    .chat.users.find(({ user_id }) => sameId(user_id, message.user_id));
  if (!sender) return;
  const from = `${sender.user_name} (${room.service_name || room.room_name})`;
  return isProviderEdition
    ? showInRoom(room, 'new-message', from, getRichText(message.content))
    : showInRoom(room, 'new-message', 'You have a new message', `From ${from}`);
}

async function showInRoom(room: ChatRoom, action: string, title: string, body: string) {
  const channel = { id: String(room.room_id), name: `Chat${room.room_id}` };
  const data = { action, type: 'chat', room: routeOf(room) };
  await show({ ...channel, importance: 'high', bypassDnd: true }, { title, body, data });
}

/** A new update replaces the last one. */
const showUpdate = () =>
  show(
    { id: '00', name: 'list', description: 'list', importance: 'high', bypassDnd: true },
    {
      id: '00',
      threadId: 'ChatList00',
      title: 'You have an update',
      body: ' ',
      data: { action: 'update', type: 'chat' },
    },
  );

async function handleClientRequest({ data = {}, notification }: PushMessage): Promise<void> {
  const id = 'client-request';
  await show(
    {
      id,
      name: 'Client Requests',
      description: 'Client Requests',
      importance: 'high',
      bypassDnd: true,
    },
    {
      id,
      threadId: id,
      title: notification?.title || 'Client Requests',
      body: notification?.body ?? '',
      data: { action: data.action ?? '', type: data.type ?? '' },
    },
  );
}

async function handleAppointment({ data = {}, notification }: PushMessage): Promise<void> {
  const { title = '', body = '' } = notification ?? {};
  // Some only tell the app of a change.
  if (!title.trim() && !body.trim()) return;
  await show(
    { id: 'appointment-notification', name: 'Appointment Update' },
    // The whole data, so that a tap finds the appointment.
    { title, body, data },
  );
}

type Shown = Omit<Parameters<typeof notifications.show>[0], 'channelId'>;
async function show(channel: NotificationChannel, notification: Shown): Promise<void> {
  await notifications.createChannel(channel);
  await notifications.show({ ...notification, channelId: channel.id });
}
