/*
 * Asks for confirmation and then removes the message by one of two ways, chosen by whether it is
 * still pending.
 */
import { alert } from '../../../core/platform/alert';
import { type ChatMessage, chatActions, isPending } from '../../../core/store';
import { canSend } from '../../canSend';
import { act } from '../../delivery/deeds';
import { discard } from '../../delivery/outbox';

/** Takes an own message back once the user has confirmed it: for everybody, or before it has left. */
export function askToDelete(message: ChatMessage): void {
  const { id, room_id } = message;
  const remove = () => {
    // A pending message is only discarded from the outbox, so this comes before `canSend`, which
    // matters just for telling the server.
    if (isPending(message)) return discard(message);
    if (!canSend()) return;
    const where = { message_id: id, room_id };
    act({
      about: `delete ${id}`,
      event: 'delete',
      payload: { message_id: id },
      change: chatActions.setDeletedMessage(where),
      message: where,
    });
  };
  confirmDelete(remove);
}

/**
 * Cancel has no handler, so `remove` runs only from the Delete button.
 */
export const confirmDelete = (remove: () => void): void =>
  alert('Delete message', 'Are you sure you want to delete this message?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive', onPress: remove },
  ]);
