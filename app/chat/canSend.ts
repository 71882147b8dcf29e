import { showFailure } from '../ui/snackbar';
import { socket } from './socket/socket';

/** Whether the chat takes something now. When it does not, the user is told. */
export function canSend(): boolean {
  if (!socket.connected) showFailure('Connection failed with Chat');
  return socket.connected;
}
