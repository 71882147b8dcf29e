import { device } from '../../core/platform/device';
import { onSessionEnd } from '../../core/session/endSession';
import { store } from '../../core/store';
import { catchUp, stopCatchingUp } from './catchUp';
import { bindEvents } from './events';
import { rememberGap, serverTime } from './gap';
import { socket } from './socket';

/** Between connecting and disconnecting, whatever the network does. */
let wanted = false;
let refusals = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
/** When the connection last proved to work. A dead one is noticed up to a minute late. */
let lastHeard = 0;

function bindListeners(): void {
  if (SocketClient.listenersBound) return;
  SocketClient.listenersBound = true;
  bindEvents(socket);

  const hear = () => {
    lastHeard = Date.now();
  };
  socket.onAny(hear);
  socket.io.on('ping', hear);
  socket.on('connect', () => {
    hear();
    refusals = 0;
    void catchUp();
  });
  socket.on('disconnect', () => {
    rememberGap(serverTime(lastHeard));
    knockAgain();
  });
  socket.on('connect_error', knockAgain);
}

/**
 * The socket comes back by itself after a lost network, but not after a refusal, as an expired token
 * brings one. Any request renews the token; what was missed is asked for anyway.
 */
function knockAgain(): void {
  if (!wanted || socket.active) return;
  clearTimeout(retry);
  refusals += 1;
  retry = setTimeout(async () => {
    await catchUp();
    if (wanted) socket.connect();
  }, Math.min(refusals, 5) * 1000);
}

/** Connects with the current token. Gives the id of the connection once it stands. */
async function connect(token = store.getState().token): Promise<string | undefined> {
  if (!token) return undefined;
  wanted = true;
  const id = await device.uniqueId();
  if (!wanted) return undefined;
  // Asked for at each connection, since the token is renewed while the app runs.
  socket.auth = (give) => give({ token: store.getState().token ?? token, device: id });
  bindListeners();
  if (socket.connected) return socket.id;
  socket.connect();
  return new Promise((resolve) => socket.once('connect', () => resolve(socket.id)));
}

function disconnect(): void {
  wanted = false;
  clearTimeout(retry);
  socket.disconnect();
}

/** The single owner of the chat's connection. */
export const SocketClient = { socket, listenersBound: false, bindListeners, connect, disconnect };

onSessionEnd(() => {
  disconnect();
  stopCatchingUp();
  // Receipts that waited for a connection must not go out as the next user's.
  socket.sendBuffer = [];
});
