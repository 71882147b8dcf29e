import type { PickedFile } from '../../core/files/filePickers';
import type { ChatMessage, QuotedMessage } from '../../core/store';
import { store } from '../../core/store';
import { messagesOf } from '../messagesOf';
import { localTimeText } from '../socket/localTime';
import { send } from './outbox';
import { temporaryId } from './temporaryId';

interface Contents {
  text: string;
  /** The message that this one answers. */
  parent?: QuotedMessage;
  file?: PickedFile;
}

/** Shows the user's message in its room at once and sends it, after its file if there is one. */
export function sendMessage(roomId: number, { text, parent, file }: Contents): void {
  const { user } = store.getState();
  const message = {
    ...newMessage(roomId, text.trim()),
    attachment: file ? JSON.stringify({ type: file.type, url: file.uri, name: file.name }) : null,
    user_id: user?.id ?? 0,
    user_name: user?.name ?? '',
    user_img: user?.image ?? '',
    parent,
  };
  send(message, file);
}

/** Sends a ready message of the system, whose content is a list of nodes as JSON text. */
export const sendSystemMessage = (roomId: number, content: string): void =>
  send(newMessage(roomId, content));

const newMessage = (room_id: number, content: string): ChatMessage => ({
  id: temporaryId(messagesOf(room_id)),
  room_id,
  user_id: 0,
  user_name: '',
  user_img: '',
  content,
  created_at: localTimeText(),
  visible: 1,
  edited: 0,
});
