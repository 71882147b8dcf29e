/*
 * Serves chat groups: their details and members, changes by admins, and joining through invite
 * links. Most requests pass one of three gates, groupOf, administered or invitedTo, which look up
 * the room and refuse before the handler touches it; viewing or accepting an invite goes by its
 * token instead. Handlers change the room object in place and then push the news to its members
 * with sendTo, so an announcement has to follow the change it tells of. The tokens are the one
 * state defined here, kept per world and pointing to room ids.
 */
import { randomUUID } from 'node:crypto';
import type {
  acceptInvite,
  GroupDetails,
  GroupInviteLink,
  GroupMember,
  getInvite,
  MembersAnswer,
} from '../../app/chat/group/api';
import type { ChatRoom } from '../../app/core/store';
import deployment from '../../deployment.json' with { type: 'json' };
import { type AnswerTo, type Api, done } from '../api.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, id, text } from '../shape.ts';
import { part, type World } from '../world.ts';
import {
  activeMembers,
  isActive,
  type Member,
  profile,
  type Room,
  roomOf,
  roomRecord,
  sendTo,
  userRecord,
} from './chatWorld.ts';
import { formOf, keepFile } from './uploads.ts';

/**
 * How many active members a group may hold. With 49 a newcomer still gets in as the fiftieth, with
 * 50 the answer to an accepted invite is 409.
 */
const LIMIT = 50;
const INVITE_DAYS = 6;

/** The invite links by their token. A room has one at a time. */
export const invites = part(() => new Map<string, number>());

/**
 * Both flags are needed, so somebody who is no longer active has no admin rights, whatever the
 * other flag says.
 */
const admins = (room: Room) => room.members.filter(({ admin, active }) => admin && active);
const isAdmin = (room: Room, { id }: Person) => admins(room).some((member) => member.id === id);

function groupOf(world: World, roomId: number | string, me: Person): Room {
  const room = roomOf(world, roomId, me);
  if (!room.isGroup) throw refuse(400, 'This room is not a group');
  return room;
}

/**
 * Builds on groupOf, so a room that is no group answers 400 before rights are looked at.
 */
function administered(world: World, roomId: number | string, me: Person): Room {
  const room = groupOf(world, roomId, me);
  if (!isAdmin(room, me)) throw refuse(403, 'Only an admin of the group may do this');
  return room;
}

/** Everybody in a group of experts may invite, elsewhere its admins. */
function invitedTo(world: World, roomId: number | string, me: Person): Room {
  const room = groupOf(world, roomId, me);
  if (room.type !== 'provider_group' && !isAdmin(room, me)) {
    throw refuse(403, 'Only an admin of the group may invite');
  }
  return room;
}

/** Tells the members what has changed of their room. */
const announce = (world: World, room: Room, change: Partial<ChatRoom>) =>
  sendTo(world, activeMembers(room), 'updates', {
    action: 'update',
    type: 'room',
    data: { room_id: room.id, ...change },
  });

/**
 * The room holds just ids and flags of its members, so name and picture are read from the profile
 * at each request.
 */
function memberRecord(world: World, { id, admin }: Member): GroupMember {
  const { name, image } = profile(world, id);
  return { user: { id, name, img: image }, admin };
}

/**
 * Searches the tokens for one that points to this room and makes a UUID if there is none. Asking
 * twice therefore gives the same link until a reset deletes the token; setting a found token again
 * changes nothing.
 */
function linkOf(world: World, room: Room): string {
  const tokens = invites(world);
  const token = [...tokens].find(([, roomId]) => roomId === room.id)?.[0] ?? randomUUID();
  tokens.set(token, room.id);
  return `${deployment.servers.webApp}/chat/invite/${token}`;
}

/**
 * The token stands in for membership: roomOf gets no person here, because whoever opens a link
 * need not be in the group yet. After a reset the old token is gone from the map and ends in the
 * 404.
 */
function roomByToken(world: World, token = ''): Room {
  const roomId = invites(world).get(token);
  if (!roomId) throw refuse(404, 'This invite link is no longer valid');
  return roomOf(world, roomId);
}

export function groups(api: Api): void {
  api.on('GET /chat/room/:roomId/details', ({ me, world, params }): GroupDetails => {
    const room = groupOf(world, params.roomId, me);
    return {
      id: room.id,
      name: room.name,
      desc: room.desc,
      img: room.img,
      type: room.type,
      is_admin: isAdmin(room, me),
      active_participant_count: activeMembers(room).length,
      participant_limit: LIMIT,
    };
  });

  api.on('GET /chat/room/:roomId/members', ({ me, world, params, query }): MembersAnswer => {
    const room = groupOf(world, params.roomId, me);
    const members = pageOf(
      room.members.filter(({ active }) => active),
      query,
      1,
    );
    return { list: members.map((member) => memberRecord(world, member)) };
  });

  api.on('POST /chat/room', async ({ me, world, request }) => {
    // A field that was not sent comes back as null, so the type checks below let a form change one
    // thing and leave the others as they are.
    const form = await formOf(request);
    const room = administered(world, String(form.get('roomId')), me);
    const picture = form.get('profile_img');
    const name = form.get('name');
    const desc = form.get('desc');
    if (picture instanceof File) {
      if (!picture.type.startsWith('image/')) throw refuse(400, 'Please choose a picture');
      room.img = keepFile(world, picture);
      announce(world, room, { img: room.img });
    }
    if (typeof name === 'string') {
      // Blanks alone are refused, but the name is kept as sent: outer blanks stay and count
      // towards the 60 characters.
      if (!name.trim()) throw refuse(400, 'A group needs a name');
      if (name.length > 60) throw refuse(400, 'The name is too long');
      room.name = name;
      announce(world, room, { room_name: name });
    }
    // Unlike picture and name this is not announced; members get it when they next ask for the
    // details.
    if (typeof desc === 'string') room.desc = desc;
    return done;
  });

  const membership = { roomId: id, memberId: id };
  api.on('POST /chat/room/member/remove', membership, ({ me, world, body }) => {
    // Leaving and removing share this endpoint. For one's own id groupOf is enough, so a plain
    // member can go; for somebody else's id the caller must be an admin.
    const leaves = Number(body.memberId) === me.id;
    const room = (leaves ? groupOf : administered)(world, body.roomId, me);
    if (leaves && room.type === 'provider_group') throw refuse(403, 'You cannot leave this group');
    const member = room.members.find((one) => one.id === Number(body.memberId) && one.active);
    if (!member) throw refuse(404, 'This person is not in the group');
    // The record stays in the list with its flags off, and the participants sent below still
    // contain it. Since announce reaches active members alone, the person removed needs the
    // separate remove_room event.
    member.active = false;
    member.admin = false;
    sendTo(world, [member.id], 'remove_room', { roomId: room.id });
    announce(world, room, { participants: room.members });
    return done;
  });

  api.on('POST /chat/room/member/set-admin', membership, ({ me, world, body }) => {
    const room = administered(world, body.roomId, me);
    // Former members keep their record, so the search has to ask for an active one; by id alone it
    // could make somebody an admin who has left.
    const member = room.members.find((one) => one.id === Number(body.memberId) && one.active);
    if (!member) throw refuse(404, 'This person is not in the group');
    member.admin = true;
    announce(world, room, { participants: room.members });
    return done;
  });

  api.on(
    'POST /chat/invite/generate',
    { roomId: id },
    ({ me, world, body }): GroupInviteLink => ({
      inviteLink: linkOf(world, invitedTo(world, body.roomId, me)),
      expiresIn: INVITE_DAYS,
    }),
  );

  api.on('POST /chat/invite/reset', { roomId: id }, ({ me, world, body }) => {
    const room = invitedTo(world, body.roomId, me);
    const tokens = invites(world);
    // A Map may lose the entry just visited while it is iterated. No new token is made here;
    // linkOf does that when a link is next asked for.
    for (const [token, roomId] of tokens) if (roomId === room.id) tokens.delete(token);
    return done;
  });

  api.on(
    'POST /chat/invite/send',
    { name: text, email: filled, roomId: id },
    ({ me, world, body }) => {
      const room = invitedTo(world, body.roomId, me);
      // Shares its token with the generate endpoint, so a mailed link and a copied one are the
      // same, and one reset ends both.
      const link = linkOf(world, room);
      const words = `${me.name} invites you to ${room.name}: ${link}`;
      world.send({ to: body.email, by: 'email', text: words, code: link });
      return done;
    },
  );

  api.on('GET /chat/invite/info/:token', ({ world, params }): AnswerTo<typeof getInvite> => {
    const { name, img } = roomByToken(world, params.token);
    return { room: { name, img } };
  });

  api.on(
    'POST /chat/invite/accept',
    { token: filled },
    ({ me, world, body }): AnswerTo<typeof acceptInvite> => {
      const room = roomByToken(world, body.token);
      // Checked before the limit, so a member who opens the link again in a full group gets this
      // answer and not the 409.
      if (isActive(room, me.id)) return { message: 'You are in this group already' };
      if (activeMembers(room).length >= LIMIT) throw refuse(409, 'This group is full');
      // Taken before the newcomer is added, because the two sides get different events: the
      // newcomer the whole room with its users, the others an update of the participants.
      const others = activeMembers(room);
      // Drops the inactive record of somebody who was here before, which keeps one record per id.
      // A former admin comes back as a plain member.
      room.members = room.members.filter((member) => member.id !== me.id);
      room.members.push({ id: me.id, admin: false, active: true });
      sendTo(world, [me.id], 'room', {
        room: roomRecord(room, me.id),
        users: room.members.map((member) => ({ ...userRecord(world, member.id), ...member })),
      });
      sendTo(world, others, 'updates', {
        action: 'update',
        type: 'room',
        data: { room_id: room.id, participants: room.members },
      });
      return { message: `Welcome to ${room.name}` };
    },
  );
}
