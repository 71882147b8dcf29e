/*
 * Draws one of the user's own messages in one of three states: deleted, pending or confirmed. A
 * confirmed one gets the action picker, the reaction bar and, outside groups, a mark for sent or
 * read. A pending one gets a plain bubble with a clock, which gives way to the choices of
 * `NotSent` once it has failed or the room is closed.
 */
import EvilIcons from '@expo/vector-icons/EvilIcons';
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { type ChatMessage, isPending } from '../../../core/store';
import { COLORS, PALETTE } from '../../../ui/theme';
import { tryAgain, useIsFailed } from '../../delivery/outbox';
import { isReadByAll } from '../../messageRules';
import { askToDelete } from '../reactions/askToDelete';
import { MessageActionPicker } from '../reactions/MessageActionPicker';
import { MessageReactionBar } from '../reactions/MessageReactionBar';
import { Bubble, BubbleContent, DeletedBubble } from './Bubble';
import type { BubbleProps } from './MessageBubble';
import { NotSent } from './NotSent';

/** A message of the user's own. */
export const SenderMessage = memo(({ item, room, onReply }: BubbleProps) => {
  // Deletion is checked before the pending state, so a message that is no longer visible shows
  // neither clock nor retry.
  if (!item.visible) return <DeletedBubble side="sender" />;
  if (isPending(item)) return <PendingMessage item={item} isClosed={room.locked} />;
  // Needed only for the mark, which a group leaves out.
  const isRead = isReadByAll(item, room);
  return (
    <>
      <MessageActionPicker message={item} room={room} side="sender" onReply={onReply}>
        <BubbleContent
          item={item}
          side="sender"
          mark={
            room.isGroup ? null : (
              <Ionicons
                name={isRead ? 'checkmark-done' : 'checkmark'}
                size={13}
                color={isRead ? COLORS.blueDark : PALETTE.gray[500]}
                accessibilityLabel={isRead ? 'Read' : 'Sent'}
              />
            )
          }
        />
      </MessageActionPicker>
      <MessageReactionBar message={item} room={room} side="sender" />
    </>
  );
});

/** Not confirmed by the server yet; after a failure the user decides when to try again. */
function PendingMessage({ item, isClosed }: { item: ChatMessage; isClosed?: boolean }) {
  // A closed room takes no messages, not even those that were on their way.
  const isFailed = useIsFailed(item) || isClosed;
  // No picker and no reaction bar here: `canReact` refuses pending messages, and deleting is
  // offered by `Failure` instead.
  return (
    <>
      <Bubble side="sender">
        <BubbleContent
          item={item}
          side="sender"
          mark={
            isFailed ? null : (
              <EvilIcons
                name="clock"
                size={12}
                color={PALETTE.gray[500]}
                accessibilityLabel="Sending"
              />
            )
          }
        />
      </Bubble>
      <Failure item={item} isClosed={isClosed} />
    </>
  );
}

/** What can be done once a pending message has failed. */
export function Failure({ item, isClosed }: { item: ChatMessage; isClosed?: boolean }) {
  // The hook has to stay on the left of `||`; behind `isClosed` it would be skipped in some
  // renders, which breaks React's rule on the order of hooks. In a closed room the message counts
  // as failed, but it can only be deleted, not sent again.
  const isFailed = useIsFailed(item) || isClosed;
  return isFailed ? (
    <NotSent
      onTryAgain={isClosed ? undefined : () => tryAgain(item)}
      onDelete={() => askToDelete(item)}
    />
  ) : null;
}
