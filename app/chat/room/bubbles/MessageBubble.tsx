import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ChatMessage, type ChatRoom, isPending } from '../../../core/store';
import { SPACE } from '../../../ui/theme';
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

/**
 * One message of any kind of room, with what stands under it. Rows hold as few elements as they can: a
 * room opens with a screen full of them.
 */
export const MessageBubble = memo(({ senderId, lastOwn, ...bubble }: MessageBubbleProps) => {
  const { item, room } = bubble;
  const author = Number(item.user_id);
  const distance = lastOwn ? styles.next : styles.first;
  if (author === 0) {
    return (
      <View style={[styles.system, distance]}>
        <RichMessage content={item.content} />
        {/* An expert's ready answer looks as if it had arrived. */}
        {isPending(item) ? <Failure item={item} isClosed={room.locked} /> : null}
      </View>
    );
  }
  if (author === senderId) {
    return (
      <View style={[styles.own, distance]}>
        <SenderMessage {...bubble} />
      </View>
    );
  }
  return (
    <View style={[styles.other, distance]}>
      <ReceiverMessage {...bubble} lastOwn={lastOwn} />
    </View>
  );
});

const styles = StyleSheet.create({
  first: { marginTop: SPACE.md },
  next: { marginTop: 3 },
  system: { alignItems: 'center' },
  own: { alignItems: 'flex-end', paddingRight: SPACE.md },
  other: { alignItems: 'flex-start', paddingLeft: SPACE.md },
});
