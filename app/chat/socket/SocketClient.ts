import { retry } from '../../core/flow/retry';
import { lineIsBack } from '../../core/http/limited';
import { appState } from '../../core/platform/appState';
import { device } from '../../core/platform/device';
import { onSessionEnd } from '../../core/session/endSession';
import { store } from '../../core/store';
import { catchUp, stopCatchingUp } from '../delivery/catchUp';
import { missEverything } from '../delivery/gap';
import { holdNew } from '../delivery/outbox';
import { bindEvents } from './events';
import { socket } from './socket';

/** Between connecting and disconnecting, whatever the network does. */
let isWanted = false;
/** When the connection last proved to work. A dead one is noticed up to a minute late. */
let lastHeard = 0;

/**
 * The socket comes back by itself after a lost network, but not after a refusal, as an expired token
 * brings one. Any request renews the token; what was missed is asked for anyway.
 */
const knocking = retry(
  async () => {
    await catchUp();
    if (isWanted) open();
  },
  1000,
  5000,
);
/** The server ends a connection that introduces itself a second time. */
function open(): void {
  if (!socket.active) socket.connect();
}

function knockAgain(): void {
  if (isWanted && !socket.active) knocking.later();
}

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
    lineIsBack();
    knocking.stop();
    holdNew();
    void catchUp();
  });
  socket.on('disconnect', () => {
    // A phone that has slept notices a dead connection only when it sends. The next one would take what
    // is left of it at once, and the outbox sends messages again itself.
    socket.sendBuffer = socket.sendBuffer.filter(({ data }) => data[0] !== 'message');
    missEverything(lastHeard);
    knockAgain();
  });
  socket.on('connect_error', knockAgain);
}

/** Connects with the current token. Gives the id of the connection once it stands. */
async function connect(token = store.getState().token): Promise<string | undefined> {
  if (!token) return undefined;
  isWanted = true;
  const id = await device.uniqueId();
  if (!isWanted) return undefined;
  // Asked for at each connection, since the token is renewed while the app runs.
  socket.auth = (give) => give({ token: store.getState().token ?? token, device: id });
  bindListeners();
  if (socket.connected) return socket.id;
  open();
  return new Promise((resolve) => socket.once('connect', () => resolve(socket.id)));
}

function disconnect(): void {
  isWanted = false;
  knocking.stop();
  socket.disconnect();
}

/** The single owner of the chat's connection. */
export const SocketClient = { socket, listenersBound: false, bindListeners, connect, disconnect };

let holders = 0;

/** Keeps the chat connected while the app is in front. Gives what ends that. */
export function keepConnected(): () => void {
  holders += 1;
  // The start may end after its user has gone.
  if (appState.isActive()) void connect();
  const stop = appState.onChange((state) => {
    if (state === 'background') {
      // The end of a connection that did not stand yet is told by nobody.
      if (!socket.connected) missEverything(Date.now());
      return disconnect();
    }
    if (!socket.connected) return void connect();
    // A connection that survived may have slept; a new one catches up by itself.
    missEverything(Date.now());
    void catchUp();
  });
  return () => {
    stop();
    holders -= 1;
    // Android may end a window after the next one has connected.
    if (holders === 0) disconnect();
  };
}

onSessionEnd(() => {
  disconnect();
  stopCatchingUp();
  // Receipts that waited for a connection must not go out as the next user's.
  socket.sendBuffer = [];
});
