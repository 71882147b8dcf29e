import { appState } from '../../core/platform/appState';
import { type ChatMessage, type ChatRoom, chatActions, sameId, store } from '../../core/store';
import { act } from '../delivery/deeds';
import { roomOf } from '../roomOf';
import { chatFocus } from './focus';
import { localTimeText } from './localTime';
import { socket } from './socket';

const inFront = ({ room_id }: ChatMessage) =>
  appState.isActive() && sameId(room_id, chatFocus.focusedRoom);

/** Tells the senders what became of messages that have just come: seen at once, or only received. */
export function answer(messages: ChatMessage[]): void {
  // All of the one room that the user looks at.
  const seen = messages.filter(inFront);
  if (seen[0]) {
    sendRead(
      seen[0].room_id,
      seen.map(({ id }) => id),
    );
  }
  for (const message of messages) if (!inFront(message)) markUnread(message);
}

/** Received but not seen; "read" follows when the user looks at the room. */
export function markUnread({ id, room_id }: ChatMessage): void {
  socket.emit('delivered', { message_id: id, delivered_at: localTimeText() });
  store.dispatch(chatActions.setUnreadMessage({ messageId: id, roomId: room_id }));
}

/** The user looks at the room, so that everything in it counts as read. */
export function readRoom({ room_id, unread }: Pick<ChatRoom, 'room_id' | 'unread'>): void {
  if (unread?.length && appState.isActive()) sendRead(room_id, unread);
}

function sendRead(room_id: number, message_ids: number[]): void {
  // The server takes another form of time in groups.
  const read_at = roomOf(room_id)?.isGroup ? new Date().toISOString() : localTimeText();
  act({
    about: `read ${message_ids}`,
    event: 'read',
    payload: { room_id, message_ids, read_at },
    change: chatActions.clearUnread(room_id, message_ids),
  });
}
