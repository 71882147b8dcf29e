import { memo } from 'react';
import type { ChatMessage, ChatRoom } from '../../../core/store';
import { ReceiverMessage } from './ReceiverMessage';
import { RichMessage } from './RichMessage';
import { SenderMessage } from './SenderMessage';

/** What bubbles need to know of their room. */
export type BubbleRoom = Pick<ChatRoom, 'room_id' | 'isGroup' | 'locked' | 'participants'>;

export interface BubbleProps {
  item: ChatMessage;
  room: BubbleRoom;
  onReply?: (message: ChatMessage) => void;
}
export interface MessageBubbleProps extends BubbleProps {
  /** The signed-in user. */
  senderId: number;
  /** The message above is of the same person. */
  lastOwn?: boolean;
}

/** One message of any kind of room. */
export const MessageBubble = memo(({ senderId, lastOwn, ...bubble }: MessageBubbleProps) => {
  const author = Number(bubble.item.user_id);
  if (author === 0) return <RichMessage content={bubble.item.content} />;
  if (author === senderId) return <SenderMessage {...bubble} />;
  return <ReceiverMessage {...bubble} lastOwn={lastOwn} />;
});
