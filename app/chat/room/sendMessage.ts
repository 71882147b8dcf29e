import { type ChatMessage, chatActions, store } from '../../core/store';
import type { PickedFile } from '../../ui/filePickers';
import { messagesOf } from '../messagesOf';
import { localTimeText } from '../socket/localTime';
import { post } from '../socket/outbox';
import { temporaryId } from './temporaryId';

interface Draft {
  text: string;
  /** The message that this one answers. */
  parent?: ChatMessage;
  file?: PickedFile;
}

/** Shows the user's message in its room at once and sends it, after its file if there is one. */
export function sendMessage(roomId: number, { text, parent, file }: Draft): void {
  const { user } = store.getState();
  const id = temporaryId(messagesOf(roomId));
  const content = text.trim();
  show({
    id,
    room_id: roomId,
    content,
    attachment: file ? JSON.stringify({ type: file.type, url: file.uri }) : null,
    user_id: user?.id ?? 0,
    user_name: user?.name ?? '',
    user_img: user?.image ?? '',
    parent: parent
      ? {
          id: parent.id,
          content: parent.content || null,
          attachment: parent.attachment || null,
          user_name: parent.user_name,
        }
      : null,
  });
  post({ id, room_id: roomId, content, parent_id: parent?.id }, file);
}

/** Sends a ready message of the system, whose content is a list of nodes as JSON text. */
export function sendSystemMessage(roomId: number, content: string): void {
  const id = temporaryId(messagesOf(roomId));
  show({ id, room_id: roomId, content, attachment: null, user_id: 0, user_name: '', user_img: '' });
  post({ id, room_id: roomId, user_id: 0, content });
}

const show = (message: Omit<ChatMessage, 'created_at' | 'visible' | 'edited'>) =>
  store.dispatch(
    chatActions.setChatMessage({
      ...message,
      created_at: localTimeText(),
      visible: 1,
      edited: 0,
    }),
  );
