/*
 * Opens the chat room for a client, an expert and a service, stores it in chatWorld and tells both
 * people about it.
 */
import { serviceOf, THERAPY } from '../care/services.ts';
import type { World } from '../world.ts';
import { chatWorld, type Room, roomBetween, roomRecord, sendTo, userRecord } from './chatWorld.ts';

/** A client and the expert who has accepted them can write to each other from now on. */
export function openCareRoom(
  world: World,
  about: { client_id: number; provider_id: number; service_id: number },
): void {
  // A room that exists already ends the call, so repeating it neither adds a second room nor
  // announces the first again.
  if (roomBetween(world, about)) return;
  const { client_id, provider_id, service_id } = about;
  const people = [client_id, provider_id];
  const room: Room = {
    id: world.nextId(),
    type: 'chat',
    isGroup: false,
    name: '',
    img: '',
    desc: '',
    members: people.map((id) => ({ id, admin: id === client_id, active: true })),
    locked: false,
    created: new Date().toISOString(),
    service_id,
    service_name: serviceOf(service_id).name,
    prescription_allowed: service_id === THERAPY,
    messages: [],
  };
  chatWorld(world).rooms.push(room);
  const users = room.members.map((member) => ({ ...userRecord(world, member.id), ...member }));
  // Sent one by one because roomRecord builds the room for a particular reader. The update of
  // active services goes to the client alone.
  for (const id of people) sendTo(world, [id], 'room', { room: roomRecord(room, id), users });
  sendTo(world, [client_id], 'updates', {
    action: 'update',
    type: 'activeServices',
    data: { service_id, provider_id },
  });
}
