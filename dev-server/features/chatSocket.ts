/*
 * Runs the live side of the chat. A phone is let in by its token, then its send function is kept
 * under the person's id, and through these functions an event of one member reaches the phones of
 * the others. Each event passes a check of its shape, changes the room in the world and is then
 * passed on. The faults can cut, mute or deafen a person, to show how the app copes. The returned
 * function takes everything down again.
 */
import { Server, type Socket } from 'socket.io';
import type { Person } from '../people.ts';
import {
  filled,
  id,
  listOf,
  misfit,
  number,
  oneOf,
  optional,
  type Shape,
  type Shaped,
  text,
} from '../shape.ts';
import { HOUR } from '../times.ts';
import type { World } from '../world.ts';
import { callChannels } from './callChannels.ts';
import {
  activeMembers,
  chatWorld,
  type Message,
  messageRecord,
  type Room,
  reactionUser,
  roomOf,
  roomsOf,
  sendTo,
  store,
} from './chatWorld.ts';
import type { Attach } from './index.ts';

/**
 * The form of Date.toString without the zone name in brackets; the pattern ends right after the
 * offset, as in GMT+0100.
 */
const LOCAL_TIME = /^[A-Z][a-z]{2} [A-Z][a-z]{2} \d\d \d{4} \d\d:\d\d:\d\d GMT[+-]\d{4}$/;
/**
 * The form of toISOString, with exactly three digits of milliseconds and a Z.
 */
const ISO_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

const REACTIONS = ['thumbs_up', 'heart', 'tears_of_joy', 'laugh', 'surprise', 'cry', 'angry'];

/** The socket of the chat: what one person sends reaches the phones of the others. */
export const chatSocket: Attach = ({ http, world, faults }) => {
  const io = new Server(http, { transports: ['websocket'], serveClient: false });

  // Runs before the connection is made. Whatever is thrown here goes to next and refuses the
  // phone, so the connection handler can count on socket.data.person.
  io.use((socket, next) => {
    try {
      const { token, device } = socket.handshake.auth;
      if (!device) throw new Error('A phone without an id');
      const { person } = world.whoHas(token);
      if (faults.sockets.get(person.id) === 'cut') throw new Error('The network is down');
      socket.data.person = person;
      next();
    } catch (error) {
      next(error as Error);
    }
  });

  io.on('connection', (socket) => {
    const me: Person = socket.data.person;
    const { phones, present } = chatWorld(world);
    const send = (event: string, payload: object) => {
      // The fault is looked up on each event, so muting works at once on open connections. The
      // event is then dropped, not kept for later.
      if (faults.sockets.get(me.id) !== 'mute') socket.emit(event, payload);
    };
    // One person may have several phones. All their send functions share one set, and each
    // function also serves as the identity of its phone when it leaves or when a message is passed
    // on.
    const mine = phones.get(me.id) ?? new Set();
    phones.set(me.id, mine.add(send));
    present.delete(me.id);
    tellStatus(world, me, true);
    socket.on('disconnect', () => {
      mine.delete(send);
      // The others hear of it once the last phone is gone; closing one of two changes nothing for
      // them.
      if (mine.size === 0) tellStatus(world, me, false);
    });
    listen(world, socket, me, send, () => faults.sockets.get(me.id) === 'deaf');
  });

  const stopCutting = faults.onCut((personId) => {
    for (const socket of io.of('/').sockets.values()) {
      // Without a personId everybody is cut. Closing the connection underneath looks like a lost
      // network to the client, which by default tries again, whereas a disconnect by the server
      // would keep it from reconnecting.
      if (personId === undefined || socket.data.person.id === personId) socket.conn.close();
    }
  });
  const stopCalls = callChannels(io, world, faults);
  return async () => {
    // The hooks into the faults and the calls go first, so that they no longer act on sockets that
    // are being closed.
    stopCutting();
    stopCalls();
    await io.close();
  };
};

function tellStatus(world: World, { id: user_id }: Person, isOnline: boolean): void {
  // A set, since two people may share several rooms and should get the status once.
  const others = new Set(roomsOf(world, user_id).flatMap(activeMembers));
  others.delete(user_id);
  sendTo(world, [...others], 'status', { user_id, isOnline });
}

function listen(
  world: World,
  socket: Socket,
  me: Person,
  send: (event: string, payload: object) => void,
  isDeaf: () => boolean,
): void {
  /** Takes an event, or notes why it is refused: the app is told nothing, a story must notice. */
  function on<S extends Shape>(event: string, shape: S, handle: (payload: Shaped<S>) => void) {
    socket.on(event, (payload: unknown) => {
      // A deaf person's event vanishes before any check and is not noted as refused.
      if (isDeaf()) return;
      try {
        // The cast below holds only because misfit has found nothing wrong with the payload.
        const wrong = misfit(shape, payload);
        if (wrong) throw new Error(wrong);
        // The handlers have to be synchronous: an error from a promise would slip past this catch
        // and never reach the refused list.
        handle(payload as Shaped<S>);
      } catch (error) {
        const line = `"${event}" of ${me.name}: ${(error as Error).message}`;
        chatWorld(world).refused.push(line);
        console.error(`\x1b[31m  Socket refused ${line}\x1b[0m`);
      }
    });
  }
  // Searches the person's own rooms alone, so a message from a foreign room is as unknown as one
  // that does not exist. It starts at the newest message of each room.
  const find = (messageId: number): { room: Room; message: Message } => {
    for (const room of roomsOf(world, me.id)) {
      const message = room.messages.findLast((one) => one.id === messageId);
      if (message) return { room, message };
    }
    throw new Error(`no message ${messageId}`);
  };

  on(
    'message',
    {
      id: number,
      room_id: id,
      content: text,
      user_id: optional(oneOf(0)),
      parent_id: optional(number),
      attachment: optional((v): v is object | string => typeof v === 'object' || filled(v)),
    },
    ({ id: tempId, room_id, content, user_id = me.id, parent_id = null, attachment }) => {
      const room = roomOf(world, room_id, me);
      if (room.locked) throw new Error('the room is closed');
      // The app numbers unsent messages from -1 down to -999, which cannot clash with the seeded
      // ids above 5000.
      if (tempId < -999 || tempId > -1) throw new Error(`${tempId} is no temporary id`);
      // Blank text is fine as long as there is an attachment.
      if (!content.trim() && !attachment) throw new Error('an empty message');
      // 2047 characters pass and 2048 do not. The length counts UTF-16 units, so many an emoji
      // takes two.
      if (content.length > 2047) throw new Error('too long');
      if (user_id === 0 && me.role !== 'provider')
        throw new Error('only experts send ready answers');
      // The parent must be in the same room, as the search covers that room's messages and no
      // others.
      if (parent_id && !room.messages.some((one) => one.id === parent_id))
        throw new Error('no such parent');
      const file = typeof attachment === 'object' ? JSON.stringify(attachment) : attachment;
      const message = store(world, room, {
        user_id,
        content,
        parent_id,
        attachment: file ?? null,
        // A ready answer names no author, and would come back to its own as unread.
        read: user_id === 0 ? { [me.id]: new Date().toISOString() } : {},
      });
      const record = messageRecord(world, room, message);
      // The sending phone alone gets the tempId back, with which it can match its waiting message
      // to the stored one.
      send('message', { ...record, tempId });
      // Also to the sender's other phones.
      for (const member of activeMembers(room)) {
        for (const other of chatWorld(world).phones.get(member) ?? []) {
          // The phone that sent it has its answer already; a second copy without the tempId would
          // look like another message.
          if (other !== send) other('message', record);
        }
      }
    },
  );

  on('delivered', { message_id: number, delivered_at: filled }, ({ message_id, delivered_at }) => {
    // The time from the phone is checked for its form only. What is stored and passed on is the
    // time of the server.
    if (!LOCAL_TIME.test(delivered_at)) throw new Error(`"${delivered_at}" is no time`);
    const { room, message } = find(message_id);
    const time = new Date().toISOString();
    message.delivered[me.id] = time;
    const receipt = { message_id, room_id: room.id, delivered_at: time, receiver_id: me.id };
    sendTo(world, othersIn(room), 'delivered', receipt);
  });

  on(
    'read',
    { room_id: id, message_ids: listOf(number), read_at: filled },
    ({ room_id, message_ids, read_at }) => {
      const room = roomOf(world, room_id, me);
      // Groups send the time in ISO form, other rooms in the local form.
      if (!(room.isGroup ? ISO_TIME : LOCAL_TIME).test(read_at))
        throw new Error(`"${read_at}" is no time`);
      const time = new Date().toISOString();
      const wanted = new Set(message_ids);
      // Ids that are not in this room are passed over silently, while the receipt repeats the list
      // as it was sent.
      for (const message of room.messages) if (wanted.has(message.id)) message.read[me.id] = time;
      const receipt = { message_ids, room_id: room.id, read_at: time, receiver_id: me.id };
      sendTo(world, othersIn(room), 'read', receipt);
    },
  );

  on('delete', { message_id: number }, ({ message_id }) => {
    const { room, message } = find(message_id);
    // This also rules out ready answers, which are stored under user 0 and belong to nobody.
    if (message.user_id !== me.id) throw new Error('not an own message');
    // Exactly two hours is already too old.
    if (Date.now() - Date.parse(message.created_at) >= 2 * HOUR) throw new Error('too old');
    // The message stays in the list and is only hidden, so answers that point to its id still find
    // it.
    message.visible = 0;
    sendTo(world, activeMembers(room), 'delete', { message_id, room_id: room.id });
  });

  on(
    'message_reaction',
    {
      message_id: number,
      room_id: id,
      type: oneOf('add', 'remove'),
      reaction_type: oneOf(...REACTIONS),
    },
    ({ message_id, type, reaction_type }) => {
      const { room, message } = find(message_id);
      if (room.locked) throw new Error('the room is closed');
      const group = message.reactions.find((one) => one.reaction_type === reaction_type);
      // The person is taken out first in either case. Adding the same reaction twice therefore
      // leaves one entry, and removing one that was never given changes nothing.
      const users = (group?.users ?? []).filter((user) => user !== me.id);
      if (type === 'add') users.push(me.id);
      if (group) group.users = users;
      else message.reactions.push({ reaction_type, users });
      // Drops a reaction nobody holds any more, including the empty one that the line above
      // creates when a missing reaction is removed.
      message.reactions = message.reactions.filter((one) => one.users.length > 0);
      sendTo(world, activeMembers(room), 'message_reaction', {
        message_id,
        room_id: room.id,
        type,
        reaction_type,
        user: reactionUser(world, me.id),
      });
    },
  );

  // Defined after the handlers that use it, which works because they run on later events, when
  // listen has finished.
  const othersIn = (room: Room) => activeMembers(room).filter((user) => user !== me.id);
}
