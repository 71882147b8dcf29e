import { type ChatMessage, isPending } from '../../core/store';

const COUNT = 999;

/**
 * A temporary id from -999 to -1 that no message of the room has: the server's echo names only this
 * id, and a message whose upload failed keeps its own.
 */
export function temporaryId(messages: Pick<ChatMessage, 'id'>[]): number {
  const taken = new Set(messages.filter(isPending).map(({ id }) => Number(id)));
  if (taken.size >= COUNT) throw new Error('Your earlier messages have to be sent first');
  let id = -1 - Math.floor(Math.random() * COUNT);
  while (taken.has(id)) id = id > -COUNT ? id - 1 : -1;
  return id;
}
