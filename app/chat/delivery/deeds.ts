import { type ReactionChange, rootReducer, type StoreState, sameId, store } from '../../core/store';
import type { Chats } from '../api';
import { messagesOf } from '../messagesOf';
import { socket } from '../socket/socket';
import { type Deed, getDelivery, setWritten } from './state';

// What the user does to messages that the server has: reading them, reacting, taking them back. It counts
// on the phone at once and is told to the server once, which does not answer. So each deed is kept, here
// and on the phone's disk, until the server's own list of the chats shows it, and is told again while
// that does not. What is done without a connection waits for that list as well.

/** What the server's list still lacks after so many tellings is refused. */
const MOST_TELLINGS = 5;

/** Does it on the phone, and tells the server. Replaces an earlier deed with the same `about`. */
export function act({ tellings = 0, ...deed }: Omit<Deed, 'tellings'> & Partial<Deed>): void {
  const isTold = socket.connected;
  store.dispatch(deed.change);
  if (isTold) socket.emit(deed.event, deed.payload);
  const others = getDelivery().deeds.filter(({ about }) => about !== deed.about);
  setWritten({ deeds: [...others, { ...deed, tellings: isTold ? tellings + 1 : tellings }] });
}

export const aboutReaction = (where: Pick<ReactionChange, 'message_id' | 'reaction_type'>) =>
  `${where.reaction_type} ${where.message_id}`;

/** The server has told of it. A later deed about the same, of another type, is still to be confirmed. */
export function confirmDeed(about: string, { type }: Deed['change']): void {
  const { deeds } = getDelivery();
  const others = deeds.filter((deed) => deed.about !== about || deed.change.type !== type);
  if (others.length < deeds.length) setWritten({ deeds: others });
}

/** Looks for what was done before in the chats that the server has listed since. */
export function checkDeeds(done: Deed[], { rooms, messages }: Chats): void {
  if (done.length === 0) return;
  const listed = { chat: { rooms, messages } } as StoreState;
  // A list ends with its page. What lies before it may have arrived or not.
  const isListed = ({ message }: Deed) =>
    !message ||
    messagesOf(message.room_id, listed).some(({ id }) => sameId(id, message.message_id));
  /** What is there already changes nothing. */
  const isThere = (deed: Deed) => isListed(deed) && rootReducer(listed, deed.change) === listed;
  const { deeds } = getDelivery();
  setWritten({ deeds: deeds.filter((deed) => !done.includes(deed)) });
  for (const deed of deeds) {
    if (done.includes(deed) && deed.tellings < MOST_TELLINGS && !isThere(deed)) act(deed);
  }
}
