import { alert } from '../../../core/platform/alert';
import { type ChatMessage, chatActions, isPending, store } from '../../../core/store';
import { canSend } from '../../canSend';
import { discard } from '../../delivery/outbox';
import { socket } from '../../socket/socket';

/** Takes an own message back once the user has confirmed it: for everybody, or before it has left. */
export function askToDelete(message: ChatMessage): void {
  const { id, room_id } = message;
  const remove = () => {
    if (isPending(message)) return discard(message);
    if (!canSend()) return;
    store.dispatch(chatActions.setDeletedMessage({ message_id: id, room_id }));
    socket.emit('delete', { message_id: id });
  };
  confirmDelete(remove);
}

export const confirmDelete = (remove: () => void): void =>
  alert('Delete message', 'Are you sure you want to delete this message?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive', onPress: remove },
  ]);
