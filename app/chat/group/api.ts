/*
 * Holds the requests for group rooms, their members and their invites, with the records their
 * answers are read through and the keys they are cached under. Details, members, invite links and
 * invites pass through a record before a screen gets them, whereas several writes hand on the
 * plain answer. Ids that belong in a URL go through the `path` tag, the others travel in the body.
 */
import type { PickedFile } from '../../core/files/filePickers';
import { call, post } from '../../core/http/call';
import { pageOf } from '../../core/http/pages';
import { path, query } from '../../core/http/path';
import { takeAway } from '../../core/http/takeAway';
import {
  anything,
  flag,
  maybe,
  needed,
  number,
  type Read,
  record,
  type Sent,
  text,
} from '../../core/kinds';

/** Room ids reach the screens by links too, where they are text. */
export type RoomId = number | string;

const groupDetails = record({
  id: needed(number),
  name: text,
  desc: text,
  img: text,
  /** In a "provider_group" everybody invites and nobody leaves by themselves. */
  type: text,
  is_admin: flag,
  active_participant_count: maybe(number),
  participant_limit: maybe(number),
});
/**
 * Derived from the record, so the type follows whenever a field is added there.
 */
export type GroupDetails = Read<typeof groupDetails>;

const groupMember = record({ user: record({ id: number, name: text, img: text }), admin: flag });
export type GroupMember = Read<typeof groupMember>;

const groupInviteLink = record({
  inviteLink: needed(text),
  /** Whole days, today not counted. */
  expiresIn: maybe(number),
});
export type GroupInviteLink = Read<typeof groupInviteLink>;

const MEMBERS_PAGE = 20;

/**
 * A room id may be 12 from an answer or "12" from a link. `Number` makes both the same key;
 * otherwise one room would have two cache entries, and invalidating one would leave the other old.
 */
export const groupKeys = {
  details: (roomId: RoomId) => ['chat_room', Number(roomId)],
  members: (roomId: RoomId) => ['chat_room_members', Number(roomId)],
  inviteLink: (roomId: RoomId) => ['inviteLink', Number(roomId)],
  invite: (inviteId: string) => [`invite-${inviteId}`],
};

export const get_chat_room = async (roomId: RoomId) =>
  groupDetails(await call(path`/chat/room/${roomId}/details`));

export interface MembersAnswer {
  list?: Sent<GroupMember>[] | null;
}
/**
 * Opens only the envelope. The entries stay unread here, and `pageOf` is given `groupMember` for
 * them.
 */
const ofMembers = record({ list: anything });
/** Pages count from 1. */
export async function get_chat_room_members(roomId: RoomId, page = 1, size = MEMBERS_PAGE) {
  const members = path`/chat/room/${roomId}/members` + query({ page, size });
  const answer = ofMembers(await call(members, { failure: 'Members could not be loaded' }));
  // A missing or null list counts as an empty page. `size` has to be the one the request asked
  // for, so both take it from the same parameter.
  return pageOf(groupMember, 'user', answer.list ?? [], size);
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
  // Tested for truth, unlike the description: an empty name is left out. A change of { name: '',
  // desc: '' } sends the room id and an empty description, and no name.
  if (name) form.append('name', name);
  await post('/chat/room', form);
}

interface Membership {
  roomId: RoomId;
  /**
   * The id of the user, as the member dialog passes `member.user.id`.
   */
  memberId: number;
}
export const removeRoom = ({ roomId, memberId }: Membership) =>
  takeAway(() => post('/chat/room/member/remove', { roomId, memberId }));

export const setAdmin = ({ roomId, memberId }: Membership) =>
  post('/chat/room/member/set-admin', { memberId, roomId });

/**
 * Sent as a POST although a query calls it, so each refetch of that query posts again.
 */
export const getInviteLink = async (roomId: RoomId) =>
  groupInviteLink(await post('/chat/invite/generate', { roomId }));

/**
 * The answer is not read as a link; whoever shows one has to call `getInviteLink` afterwards.
 */
export const resetInviteLink = (roomId: RoomId) => post('/chat/invite/reset', { roomId });

export const sendInvite = (invitation: { name: string; email: string; roomId: RoomId }) =>
  post('/chat/invite/send', invitation);

/** Whatever a link holds as its id stays one segment of the path. */
export const invitePath = (inviteId: string) => path`/chat/invite/info/${inviteId}`;

const invite = record({ room: needed(record({ name: text, img: text })) });
export const getInvite = async (inviteId: string) => invite(await call(invitePath(inviteId)));

const told = record({ message: text });
export const acceptInvite = async (token: string) =>
  told.read(await post('/chat/invite/accept', { token }));
