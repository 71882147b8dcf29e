import { alert } from '../../../core/platform/alert';
import { type ChatMessage, chatActions, store } from '../../../core/store';
import { canSend } from '../../canSend';
import { socket } from '../../socket/socket';

/** Takes an own message back for everybody, once the user has confirmed it. */
export function askToDelete({ id, room_id }: ChatMessage): void {
  const remove = () => {
    if (!canSend()) return;
    store.dispatch(chatActions.setDeletedMessage({ message_id: id, room_id }));
    socket.emit('delete', { message_id: id });
  };
  alert('Delete message', 'Are you sure you want to delete this message?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive', onPress: remove },
  ]);
}
