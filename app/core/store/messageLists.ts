import type { ChatMessage, RoomMessages } from './chatRecords';
import { keepEqual, keepRecord } from './keepEqual';
import { sameId } from './sameId';

// A room's list is newest first and holds each message once. The server's ids tell the order, since
// clocks may be wrong. In between stand the user's messages that the server has not confirmed yet,
// where they were written.

/** A message that the server has not confirmed yet. */
export const isPending = ({ id }: Pick<ChatMessage, 'id'>) => Number(id) <= 0;

const isStored = (message: ChatMessage) => !isPending(message);

const isSame = (a: ChatMessage, b: ChatMessage) => sameId(a.id, b.id);

const isNewer = (a: ChatMessage, b: ChatMessage) => Number(a.id) > Number(b.id);

/** Puts stored messages that the list lacks in their places. */
function place(messages: ChatMessage[], missing: ChatMessage[]): ChatMessage[] {
  const left = [...missing].sort((a, b) => Number(b.id) - Number(a.id));
  const upwards: ChatMessage[] = [];
  // From the oldest on: each stands above what the user had written before it came.
  for (const message of [...messages].reverse()) {
    for (let next = left.at(-1); next && isStored(message) && isNewer(message, next); ) {
      upwards.push(next);
      left.pop();
      next = left.at(-1);
    }
    upwards.push(message);
  }
  return [...left, ...upwards.reverse()];
}

/** Whether the list holds a stored message. Most are new, and the rest of a long list is not looked at. */
function holds(messages: ChatMessage[], message: ChatMessage): boolean {
  const next = messages.find((one) => isStored(one) && !isNewer(one, message));
  return next !== undefined && isSame(next, message);
}

/** Temporary ids are made here, so they are always numbers. */
const findPending = (messages: ChatMessage[], tempId: number | string) => {
  const wanted = Number(tempId);
  return messages.findIndex(({ id }) => id === wanted);
};

/** Adds what has just been written or received. */
export function addMessage(messages: ChatMessage[], message: ChatMessage): ChatMessage[] {
  if (isPending(message)) {
    return findPending(messages, message.id) < 0 ? [message, ...messages] : messages;
  }
  return holds(messages, message) ? messages : place(messages, [message]);
}

/** Puts the server's copy of an own message in the place of the temporary one. */
export function confirmMessage(
  messages: ChatMessage[],
  tempId: number | string,
  stored: ChatMessage,
): ChatMessage[] {
  const index = findPending(messages, tempId);
  // Without it the list was loaded again in between, and the sent message would disappear.
  if (index < 0) return addMessage(messages, stored);
  const others = [...messages.slice(0, index), ...messages.slice(index + 1)];
  // The copy may be there already, from catching up after a lost connection.
  if (holds(others, stored)) return others;
  // A text overtakes an earlier message whose file is still on its way. Both sides show one order.
  const above = others.slice(0, index).findLast(isStored);
  const below = others.slice(index).find(isStored);
  const isInPlace = (!above || isNewer(above, stored)) && (!below || isNewer(stored, below));
  return isInPlace
    ? [...others.slice(0, index), stored, ...others.slice(index)]
    : addMessage(others, stored);
}

/** Adds a page of the history, which is older than all that the list holds. */
export function addPage(messages: ChatMessage[], page: ChatMessage[]): ChatMessage[] {
  const oldest = messages.findLast(isStored);
  const older = page.filter((message) => !oldest || isNewer(oldest, message));
  return older.length > 0 ? [...messages, ...older] : messages;
}

/** The stored messages together with what the server tells of a time that the phone has missed. */
export function mergeMissed(messages: ChatMessage[], missed: ChatMessage[]): ChatMessage[] {
  const copies = new Map(missed.map((message) => [Number(message.id), message]));
  const updated = messages.map((message) => {
    const copy = copies.get(Number(message.id));
    copies.delete(Number(message.id));
    return copy ? update(message, copy) : message;
  });
  return place(updated, [...copies.values()]);
}

/** The copy tells what happened while the connection was down, and the socket what came after it. */
const update = (held: ChatMessage, copy: ChatMessage): ChatMessage =>
  keepRecord(held, {
    ...copy,
    visible: held.visible && copy.visible,
    delivered: { ...copy.delivered, ...held.delivered },
    read: { ...copy.read, ...held.read },
  });

/**
 * The lists as the server knows them, with what it did not know yet when it answered: messages on
 * their way to it, and those that the socket has brought meanwhile. Older pages stay as well, so that
 * nobody who reads them loses the place.
 */
export function replaceLists(current: RoomMessages[], loaded: RoomMessages[]): RoomMessages[] {
  const before = new Map(current.map(({ room_id, messages }) => [Number(room_id), messages]));
  const lists = loaded.map((list) => {
    const held = before.get(Number(list.room_id));
    if (!held) return list;
    const newest = held.find(isStored);
    const oldest = list.messages.at(-1);
    // Else messages are missing in between, and paging would never ask for them.
    const isJoined = !oldest || (newest && !isNewer(oldest, newest));
    return {
      ...list,
      messages: isJoined
        ? mergeMissed(held, list.messages)
        : [...held.filter(isPending), ...list.messages],
    };
  });
  return keepEqual(current, lists, 'room_id');
}
