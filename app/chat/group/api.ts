import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path, query } from '../../core/http/path';
import { whole } from '../../core/http/whole';
import type { PickedFile } from '../../ui/filePickers';

/** Room ids reach the screens by links too, where they are text. */
export type RoomId = number | string;

export interface GroupDetails {
  id: number;
  name: string;
  desc?: string | null;
  img?: string | null;
  /** In a "provider_group" everybody invites and nobody leaves by themselves. */
  type: string;
  is_admin: boolean;
  active_participant_count?: number | null;
  participant_limit?: number | null;
}

export interface GroupMember {
  user: { id: number; name: string; img?: string | null };
  admin: boolean;
}

export interface GroupInviteLink {
  inviteLink: string;
  /** Whole days, today not counted. */
  expiresIn: number;
}

const MEMBERS_PAGE = 20;

export const groupKeys = {
  details: (roomId: RoomId) => ['chat_room', Number(roomId)],
  members: (roomId: RoomId) => ['chat_room_members', Number(roomId)],
  inviteLink: (roomId: RoomId) => ['inviteLink', Number(roomId)],
  invite: (inviteId: string) => [`invite-${inviteId}`],
};

export const get_chat_room = async (roomId: RoomId) =>
  whole(await call<GroupDetails>(path`/chat/room/${roomId}/details`));

export interface MembersAnswer {
  list?: GroupMember[] | null;
}
/** Pages count from 1. */
export async function get_chat_room_members(roomId: RoomId, page = 1, size = MEMBERS_PAGE) {
  const members = path`/chat/room/${roomId}/members` + query({ page, size });
  const failure = 'Members could not be loaded';
  const answer = await call<MembersAnswer>(members, { failure });
  const list = answer?.list;
  // Counted before odd records drop out, or one of them would end the list.
  return { rows: listOf(list, 'user'), isLast: (list?.length ?? 0) < size };
}

export async function updateProfile(change: {
  roomId: RoomId;
  name?: string;
  desc?: string;
  profileImg?: PickedFile;
}): Promise<void> {
  const { roomId, name, desc, profileImg } = change;
  const form = new FormData();
  form.append('roomId', String(roomId));
  if (profileImg) form.append('profile_img', profileImg.blob, profileImg.name);
  // An empty one is a wish too: without it the old description would stay.
  if (desc !== undefined) form.append('desc', desc);
  if (name) form.append('name', name);
  await post('/chat/room', form);
}

interface Membership {
  roomId: RoomId;
  memberId: number;
}
export const removeRoom = ({ roomId, memberId }: Membership) =>
  post('/chat/room/member/remove', { roomId, memberId });

export const setAdmin = ({ roomId, memberId }: Membership) =>
  post('/chat/room/member/set-admin', { memberId, roomId });

export const getInviteLink = async (roomId: RoomId) =>
  whole(await post<GroupInviteLink>('/chat/invite/generate', { roomId }));

export const resetInviteLink = (roomId: RoomId) => post('/chat/invite/reset', { roomId });

export const sendInvite = (invitation: { name: string; email: string; roomId: RoomId }) =>
  post('/chat/invite/send', invitation);

/** Whatever a link holds as its id stays one segment of the path. */
export const invitePath = (inviteId: string) => path`/chat/invite/info/${inviteId}`;

interface Invite {
  room: { img?: string | null; name: string };
}
export const getInvite = async (inviteId: string): Promise<Invite> => {
  const answer = await call<Partial<Invite>>(invitePath(inviteId));
  return { room: whole(answer?.room) };
};

export const acceptInvite = (token: string) =>
  post<{ message?: string }>('/chat/invite/accept', { token });
