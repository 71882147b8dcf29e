import { type Draft, getDelivery, setWritten } from './state';

/** What the user has left unsent in a room. */
export const draftOf = (roomId: number): Draft => getDelivery().drafts[roomId] ?? {};

export function changeDraft(roomId: number, change: Draft): void {
  const { [roomId]: old, ...others } = getDelivery().drafts;
  const draft = { ...old, ...change };
  const isEmpty = !draft.text && !draft.replyTo;
  setWritten({ drafts: isEmpty ? others : { ...others, [roomId]: draft } });
}
