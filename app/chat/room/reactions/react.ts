import { type ChatMessage, chatActions, isPending, store } from '../../../core/store';
import { showFailure } from '../../../ui/snackbar';
import { aboutReaction, act } from '../../delivery/deeds';
import { socket } from '../../socket/socket';
import type { BubbleRoom } from '../bubbles/MessageBubble';

/** Only stored, visible messages of people take reactions and answers, in rooms that are open. */
export const canReact = (message: ChatMessage, { locked }: Pick<BubbleRoom, 'locked'>) =>
  !locked && message.visible !== 0 && !isPending(message) && Number(message.user_id) !== 0;

/** The reactions that a user has given to a message. */
export const reactionsOf = ({ reactions = [] }: ChatMessage, userId: number) =>
  (reactions ?? [])
    .filter(({ users }) => users.some(({ id }) => Number(id) === userId))
    .map(({ reaction_type }) => reaction_type);

/** Adds or takes back a reaction of the user's: on the phone at once, then on the server. */
export function react(
  message: ChatMessage,
  room: BubbleRoom,
  type: 'add' | 'remove',
  reaction_type: string,
): void {
  const { user } = store.getState();
  if (!user?.id || !canReact(message, room)) return;
  const isGiven = reactionsOf(message, user.id).includes(reaction_type);
  if (type === 'remove' && !isGiven) return;
  if (!socket.connected) {
    showFailure('Chat server disconnected');
    return;
  }
  if (type === 'add' && isGiven) return;
  const where = { message_id: message.id, room_id: room.room_id };
  const change = {
    ...{ ...where, reaction_type },
    user: { id: user.id, name: user.name ?? '', img: user.image || undefined },
  };
  const { addMessageReaction, removeMessageReaction } = chatActions;
  act({
    about: aboutReaction(change),
    event: 'message_reaction',
    payload: { ...where, reaction_type, type },
    change: type === 'add' ? addMessageReaction(change) : removeMessageReaction(change),
    message: where,
  });
}
