import { alert } from '../../../core/platform/alert';
import { type ChatMessage, chatActions, store } from '../../../core/store';
import { showSnackbar } from '../../../ui/snackbar';
import { SocketClient } from '../../socket/SocketClient';

/** Takes an own message back for everybody, once the user has confirmed it. */
export function askToDelete({ id, room_id }: ChatMessage): void {
  const remove = () => {
    if (!SocketClient.socket.connected) {
      return showSnackbar('Connection failed with Chat', { tone: 'error' });
    }
    store.dispatch(chatActions.setDeletedMessage({ message_id: id, room_id }));
    SocketClient.socket.emit('delete', { message_id: id });
  };
  alert('Delete message', 'Are you sure you want to delete this message?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive', onPress: remove },
  ]);
}
