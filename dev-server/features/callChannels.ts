/*
 * Relays messages between the participants of a video session over the Socket.IO namespace /calls.
 * The token of a connection yields the session (uuid) and the participant (uid), and the socket
 * joins one room for each: uuid for news to everybody, uuid/uid for messages to one person.
 * Arrivals call begin, and the last departure calls finish if two sockets ever met.
 */
import type { Server } from 'socket.io';
import { accessBy, begin, finish } from '../care/channels.ts';
import type { Faults } from '../faults.ts';
import type { World } from '../world.ts';

/** So long before its end a token should be renewed. */
const WARNING_MS = 30_000;

/** Leads the browsers of a video session to each other. What they say goes its own way. */
export function callChannels(io: Server, world: World, faults: Faults): () => void {
  const calls = io.of('/calls');

  calls.use((socket, next) => {
    // Runs before the connection handler, which can therefore count on uuid and uid being set.
    const access = accessBy(world, socket.handshake.auth.token);
    socket.data = access;
    next(access ? undefined : new Error('This token opens no channel'));
  });

  calls.on('connection', async (socket) => {
    const { uuid, uid } = socket.data;
    const own = `${uuid}/${uid}`;
    // A participant keeps one socket per session. Older ones are dropped before the new one joins
    // this room, or it would disconnect itself.
    for (const other of await calls.in(own).fetchSockets()) {
      other.emit('out', 'elsewhere');
      other.disconnect();
    }
    let timer: ReturnType<typeof setTimeout>;
    // With 120 seconds left, expiring goes out after 90 and the socket is closed 30 later. One
    // variable holds whichever timer is pending, so renewing or leaving stops either. A renewal
    // with a token that opens nothing leaves the old timers running.
    const watch = (token: string) => {
      const access = accessBy(world, token);
      if (!access) return;
      clearTimeout(timer);
      const left = access.expires - Date.now();
      timer = setTimeout(() => {
        socket.emit('expiring');
        timer = setTimeout(() => {
          socket.emit('out', 'failed');
          socket.disconnect();
        }, WARNING_MS);
      }, left - WARNING_MS);
    };
    watch(socket.handshake.auth.token);

    // Read before joining, so the newcomer is not in its own list.
    const present = await calls.in(uuid).fetchSockets();
    socket.emit(
      'present',
      present.map(({ data }) => data.uid),
    );
    socket.to(uuid).emit('joined', uid);
    await socket.join([uuid, own]);
    begin(world, uuid);
    if (present.length > 0) met.add(uuid);

    socket.on('renew', watch);
    socket.on('to', (other, message) => socket.to(`${uuid}/${other}`).emit('from', uid, message));
    socket.on('disconnect', () => {
      clearTimeout(timer);
      socket.to(uuid).emit('left', uid);
      // Socket.IO has already taken the socket out of its rooms here, so an empty room means the
      // last one left. met.delete is true once per meeting, and never for somebody who only waited
      // alone.
      if (!calls.adapter.rooms.get(uuid)?.size && met.delete(uuid)) finish(world, uuid);
    });
  });
  const met = new Set<string>();

  return faults.onCut((personId) => {
    // Without a person id all sockets are cut. Closing the connection underneath sends no out
    // event first.
    for (const socket of calls.sockets.values()) {
      if (personId === undefined || socket.data.uid === personId) socket.conn.close();
    }
  });
}
