import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ChatMessage, type ChatRoom, isPending } from '../../../core/store';
import { ReceiverMessage } from './ReceiverMessage';
import { RichMessage } from './RichMessage';
import { Failure, SenderMessage } from './SenderMessage';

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
  const { item, room } = bubble;
  const author = Number(item.user_id);
  if (author === 0) {
    return (
      <>
        <RichMessage content={item.content} />
        {/* An expert's ready answer looks as if it had arrived. */}
        {isPending(item) ? (
          <View style={styles.failure}>
            <Failure item={item} isClosed={room.locked} />
          </View>
        ) : null}
      </>
    );
  }
  if (author === senderId) return <SenderMessage {...bubble} />;
  return <ReceiverMessage {...bubble} lastOwn={lastOwn} />;
});

const styles = StyleSheet.create({ failure: { alignItems: 'center' } });
