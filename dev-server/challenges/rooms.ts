// The chats of challenges and of their teams.

import {
  type ChatWorld,
  chatWorld,
  type Room,
  roomRecord,
  sendTo,
  userRecord,
} from '../features/chatWorld.ts';
import { keepFile } from '../features/uploads.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import type { World } from '../world.ts';
import { strangerOf } from './people.ts';
import type { Membership } from './records.ts';

const roomById = (world: World, roomId: number) =>
  chatWorld(world).rooms.find(({ id }) => id === roomId);

/**
 * Whoever comes back is listed once: an earlier entry with the same id goes first, and the new one
 * is active and no admin, whatever the person was before.
 */
export function enterRoom(world: World, roomId: number, me: Person): void {
  const room = roomById(world, roomId);
  if (!room) return;
  room.members = room.members.filter(({ id }) => id !== me.id);
  room.members.push({ id: me.id, admin: false, active: true });
  // Sent after the list has changed, so the newcomer is among the users. The member is spread
  // last, so its own fields win over those of the user record.
  sendTo(world, [me.id], 'room', {
    room: roomRecord(room, me.id),
    users: room.members.map((member) => ({ ...userRecord(world, member.id), ...member })),
  });
}

/**
 * The entry stays in the list and is only marked as inactive. For a stranger to the room, or
 * somebody who has left already, nothing happens and no event goes out, so callers may try rooms
 * the person was never in.
 */
export function leaveRoom(world: World, roomId: number, userId: number): void {
  const member = roomById(world, roomId)?.members.find(({ id }) => id === userId);
  if (!member?.active) return;
  Object.assign(member, { active: false, admin: false });
  sendTo(world, [userId], 'remove_room', { roomId });
}

/**
 * The loop can walk the live list because leaveRoom marks members and removes none.
 */
export function closeRoom(world: World, roomId: number): void {
  const room = roomById(world, roomId);
  for (const { id } of room?.members ?? []) leaveRoom(world, roomId, id);
}

/** The chat of a challenge or a team. So that it loads at once, few of thousands are in it. */
export function openRoom(
  world: World,
  { name, desc, img }: { name: string; desc: string; img: string },
  members: Membership[],
): number {
  const chat: ChatWorld = chatWorld(world);
  // Who comes first gets in: seeds put people with an account at the front, so the cut falls on
  // the others.
  const present = members.slice(0, 60);
  for (const { userId, pace } of present as Membership[]) {
    // In the seeds a pace marks somebody without an account; the profile is worked out again from
    // the id alone.
    if (pace !== undefined) chat.extras.set(userId, strangerOf(userId));
  }
  const room: Room = {
    id: world.nextId(),
    type: 'group',
    isGroup: true,
    name,
    img,
    desc,
    members: present.map(({ userId, isAdmin }) => ({ id: userId, admin: isAdmin, active: true })),
    locked: false,
    created: new Date().toISOString(),
    service_name: '',
    prescription_allowed: false,
    messages: [],
  };
  chat.rooms.push(room);
  return room.id;
}

/** The picture of a form, or one for those who send none. */
export function pictureOf(world: World, sent: unknown): string {
  if (!(sent instanceof File)) return '/static/images/step-walk.png';
  if (!sent.type.startsWith('image/')) throw refuse(400, 'Please choose a picture');
  return keepFile(world, sent);
}
