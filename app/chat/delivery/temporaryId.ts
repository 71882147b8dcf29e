import type { ChatMessage } from '../../core/store';

/**
 * A temporary id from -999 to -1 that no message of the room has: the server's echo names only this
 * id, and a message whose upload failed keeps its own.
 */
export function temporaryId(messages: Pick<ChatMessage, 'id'>[]): number {
  const taken = new Set(messages.map(({ id }) => Number(id)));
  const free = Array.from({ length: 999 }, (_, i) => -1 - i).filter((id) => !taken.has(id));
  const id = free[Math.floor(Math.random() * free.length)];
  if (id === undefined) throw new Error('Too many messages wait for the server');
  return id;
}
