import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import type { ChatMessage, ChatRoom, QuotedMessage } from '../../core/store';
import { changeDraft, draftOf } from '../delivery/drafts';
import { useFocusedRoom } from '../socket/focus';
import { ChatFrame } from './ChatFrame';
import { Composer } from './Composer';
import { MessageList } from './MessageList';
import { Notice } from './Notice';
import { useReceipts } from './useReceipts';

interface Props {
  room: ChatRoom;
  /** Usually a `RoomHeader`. */
  header: ReactNode;
  /** Stands in place of the composer, as when a plan has ended. */
  closed?: ReactNode;
  /** Further buttons of the attachment sheet. */
  tools?: ReactNode;
}

/**
 * Everything that one-to-one, EHR and group rooms have in common: background, history, receipts,
 * answers, composer and the keyboard. A link may put another room on the same screen, and what was
 * written for the one must not stand ready for the other.
 */
export const RoomFrame = (props: Props) => <Frame key={props.room.room_id} {...props} />;

function Frame({ room, header, closed, tools }: Props) {
  const { room_id, isGroup, locked, participants } = room;
  const [replyTo, setReplyTo] = useState(() => draftOf(room_id).replyTo);
  // A notification may have opened the same room once more, over a screen on top of this one. What was
  // sent there must not stand ready here; the composer does the same with the text.
  useFocusEffect(useCallback(() => setReplyTo(draftOf(room_id).replyTo), [room_id]));
  const changeReply = useCallback(
    (next: QuotedMessage | undefined) => {
      setReplyTo(next);
      changeDraft(room_id, { replyTo: next });
    },
    [room_id],
  );
  const reply = useCallback(
    ({ id, content, attachment = null, user_name }: ChatMessage) =>
      changeReply({ id, content, attachment, user_name }),
    [changeReply],
  );
  const endReply = useCallback(() => changeReply(undefined), [changeReply]);
  useFocusedRoom(room_id);
  useReceipts(room);

  // The unread marks come and go with every message; the bubbles must not be drawn again for them.
  const bubbleRoom = useMemo(
    () => ({ room_id, isGroup, locked, participants }),
    [room_id, isGroup, locked, participants],
  );

  return (
    <ChatFrame
      header={header}
      foot={
        locked ? (
          <Notice text="Chat room is closed" />
        ) : (
          (closed ?? <Composer room={room} replyTo={replyTo} onReplyEnd={endReply} tools={tools} />)
        )
      }
    >
      <MessageList room={bubbleRoom} isEhr={room.type === 'ehr'} onReply={reply} />
    </ChatFrame>
  );
}
