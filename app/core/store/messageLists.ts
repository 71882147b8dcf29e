import type { ChatMessage, RoomMessages } from './chatRecords';

// A room's list is newest first, in the server's order, and holds each message once. In between stand
// the user's messages that the server has not confirmed yet.

/** A message that the server has not confirmed yet. */
export const isPending = ({ id }: Pick<ChatMessage, 'id'>) => Number(id) <= 0;

const sameId = (a: ChatMessage, b: ChatMessage) => a.id === b.id || Number(a.id) === Number(b.id);

const timeOf = ({ created_at }: ChatMessage) => new Date(created_at).getTime();

const newestFirst = (a: ChatMessage, b: ChatMessage) =>
  timeOf(b) - timeOf(a) || Number(b.id) - Number(a.id);

const isNewer = (a: ChatMessage, b: ChatMessage) => newestFirst(a, b) < 0;

const insert = (messages: ChatMessage[], index: number, message: ChatMessage) => {
  const next = messages.slice();
  next.splice(index, 0, message);
  return next;
};

/** Adds what has just been written or received, nearly always as the newest. */
export function addMessage(messages: ChatMessage[], message: ChatMessage): ChatMessage[] {
  if (isPending(message)) return [message, ...messages];
  if (messages.some((one) => sameId(one, message))) return messages;
  const older = messages.findIndex((one) => !isPending(one) && isNewer(message, one));
  let index = older < 0 ? messages.length : older;
  while (index > 0 && isPending(messages[index - 1] as ChatMessage)) index -= 1;
  return insert(messages, index, message);
}

/** Puts the server's copy of an own message in the place of the temporary one. */
export function confirmMessage(
  messages: ChatMessage[],
  tempId: number | string,
  stored: ChatMessage,
): ChatMessage[] {
  const index = messages.findIndex(({ id }) => Number(id) === Number(tempId));
  // Without it the list was loaded again in between, and the sent message would disappear.
  if (index < 0) return addMessage(messages, stored);
  const others = messages.filter((_, i) => i !== index);
  // The copy may be there already, from catching up after a lost connection.
  if (others.some((one) => sameId(one, stored))) return others;
  // A text overtakes an earlier message whose file is still on its way. Both sides show one order.
  const isOvertaken = others.slice(0, index).some((one) => !isPending(one) && isNewer(stored, one));
  return isOvertaken ? addMessage(others, stored) : insert(others, index, stored);
}

/**
 * The stored messages together with those missed while the connection was down. A pending message
 * stays until its stored copy is among the missed ones; each copy settles one, so that the same text
 * sent twice is not lost.
 */
export function mergeMissed(messages: ChatMessage[], missed: ChatMessage[]): ChatMessage[] {
  const copies = new Map(missed.map((message) => [Number(message.id), message]));
  const held = new Set(messages.map(({ id }) => Number(id)));
  const arrivals = [...copies.values()].filter(({ id }) => !held.has(Number(id)));
  const unclaimed = arrivals.slice();
  // The oldest first, as they were sent.
  const kept = messages
    .slice()
    .reverse()
    .filter((message) => {
      if (!isPending(message) || !message.content) return true;
      const copy = unclaimed.findIndex(
        ({ user_id, content }) =>
          Number(user_id) === Number(message.user_id) && content === message.content,
      );
      if (copy >= 0) unclaimed.splice(copy, 1);
      return copy < 0;
    });
  const updated = kept.map((message) => {
    const copy = copies.get(Number(message.id));
    return copy ? update(message, copy) : message;
  });
  return [...updated, ...arrivals].sort(newestFirst);
}

/** The copy tells what happened while the connection was down, and the socket what came after it. */
const update = (held: ChatMessage, copy: ChatMessage): ChatMessage => ({
  ...copy,
  visible: held.visible && copy.visible,
  delivered: { ...copy.delivered, ...held.delivered },
  read: { ...copy.read, ...held.read },
});

/**
 * The lists as the server knows them, with what it did not know yet when it answered: messages on
 * their way to it, and those that the socket has brought meanwhile.
 */
export function replaceLists(current: RoomMessages[], loaded: RoomMessages[]): RoomMessages[] {
  const before = new Map(current.map(({ room_id, messages }) => [Number(room_id), messages]));
  return loaded.map((list) => {
    const [newest] = list.messages;
    const kept = (before.get(Number(list.room_id)) ?? []).filter(
      (message) => isPending(message) || !newest || isNewer(message, newest),
    );
    return kept.length > 0 ? { ...list, messages: [...kept, ...list.messages] } : list;
  });
}
