/*
 * Answers the HTTP requests of the chat: the first load, older pages, messages missed while
 * offline, and uploads. The handlers take their rooms from the world, cut a stretch out of
 * room.messages and pass each message through messageRecord. Paging relies on room.messages
 * running from the oldest to the newest, which is how the seeds build it. The routes for plans are
 * registered along with these.
 */
import type { Chats, MessagePage } from '../../app/chat/api';
import type { Api } from '../api.ts';
import { refuse } from '../refusal.ts';
import { filled, optional } from '../shape.ts';
import { activeServices, plans } from './chatPlans.ts';
import { messageRecord, roomOf, roomRecord, roomsOf, userRecord } from './chatWorld.ts';
import { formOf, keepFile } from './uploads.ts';

const PAGE = 20;
const MAX_FILE = 5 * 1024 * 1024;

export function chat(api: Api): void {
  const load = (role: 'client' | 'provider') =>
    api.on(
      `GET /chat/${role === 'client' ? 'user' : 'provider'}`,
      ({ me, world }): Partial<Chats> => {
        // Each app has its own path, so a client who asks for the provider's list gets 403 rather
        // than a list in the wrong form.
        if (me.role !== role) throw refuse(403, 'This is the chat of the other app');
        const rooms = roomsOf(world, me.id);
        // The large scenes are there to be held whole.
        const size = world.scene === 'everyday' ? PAGE : Number.POSITIVE_INFINITY;
        // A set, because somebody who shares several rooms with the reader must be listed once.
        const known = new Set(rooms.flatMap(({ members }) => members.map(({ id }) => id)));
        known.delete(me.id);
        return {
          members: [...known].map((id) => userRecord(world, id)),
          rooms: rooms.map((room) => roomRecord(room, me.id)),
          messages: rooms.map((room) => ({
            room_id: room.id,
            messages: room.messages
              .slice(-size)
              .reverse()
              .map((one) => messageRecord(world, room, one)),
          })),
          ...(role === 'client' && { allotments: activeServices(world, me.id) }),
        };
      },
    );
  load('client');
  load('provider');

  api.on('GET /chat/:roomId/:messageId', ({ me, world, params }): MessagePage => {
    const room = roomOf(world, params.roomId, me);
    // A messageId that is no number becomes NaN, every comparison with it is false, and the page
    // comes back empty.
    const older = room.messages.filter(({ id }) => id < Number(params.messageId));
    const page = older.slice(-PAGE).reverse();
    return { roomId: room.id, messages: page.map((one) => messageRecord(world, room, one)) };
  });

  api.on(
    'POST /chat/update/message',
    { last_disconnect: optional(filled) },
    ({ me, world, body }): MessagePage => {
      // Without last_disconnect the time is now, so next to nothing counts as missed.
      const since = Date.parse(body.last_disconnect ?? new Date().toISOString());
      if (Number.isNaN(since)) throw refuse(400, 'last_disconnect is no time');
      const missed = roomsOf(world, me.id).flatMap((room) =>
        room.messages
          .filter(({ created_at }) => Date.parse(created_at) >= since)
          .map((message) => messageRecord(world, room, message)),
      );
      // The messages were gathered room by room; sorting by id puts them in one sequence across
      // the rooms.
      return { messages: missed.sort((a, b) => a.id - b.id) };
    },
  );

  api.on('POST /chat/upload', async ({ world, request }) => {
    const file = (await formOf(request)).get('file');
    if (!(file instanceof File)) throw refuse(400, 'A file is expected');
    // A file of exactly 5,242,880 bytes still passes.
    if (file.size > MAX_FILE) throw refuse(413, 'File size should be less than 5 MB');
    return { type: file.type, url: keepFile(world, file) };
  });

  plans(api);
}
