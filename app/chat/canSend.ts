import { showSnackbar } from '../ui/snackbar';
import { socket } from './socket/socket';

/** Whether the chat takes something now. When it does not, the user is told. */
export function canSend(): boolean {
  if (!socket.connected) showSnackbar('Connection failed with Chat', { tone: 'error' });
  return socket.connected;
}
