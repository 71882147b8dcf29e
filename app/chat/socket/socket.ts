import { io } from 'socket.io-client';
import { api } from '../../core/config/servers';

/** The one connection of the chat. `SocketClient` opens and closes it. */
export const socket = io(api, {
  autoConnect: false,
  transports: ['websocket'],
  reconnectionAttempts: Number.POSITIVE_INFINITY,
  reconnectionDelay: 1000,
  reconnectionDelayMax: 5000,
});
