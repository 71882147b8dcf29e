import { StyleSheet, View } from 'react-native';
import { newReadableTime } from '../../core/dates/dates';
import { getRichText } from '../../core/links/richText';
import type { ChatMessage, ChatRoom } from '../../core/store';
import { PALETTE, type TextColor } from '../../ui/theme';
import { attachmentOf } from '../messageRules';
import { AttachmentIcon } from './AttachmentIcon';
import { LineText } from './ChatRow';

/** A room's newest message in one line. */
export function MessageLine({ message, color }: { message?: ChatMessage; color?: TextColor }) {
  const isDeleted = message?.visible === 0;
  return (
    <View style={styles.line}>
      {message && !isDeleted && <AttachmentIcon type={attachmentOf(message)?.type} />}
      <LineText color={color}>
        {isDeleted ? 'This message has been deleted' : textOf(message)}
      </LineText>
    </View>
  );
}

function textOf(message: ChatMessage | undefined): string {
  if (!message) return 'Welcome';
  const content = message.content ?? '';
  return Number(message.user_id) === 0 ? getRichText(content) : content;
}

/** What both kinds of room card say of the newest message. */
export function newsOf(room: ChatRoom, message: ChatMessage | undefined, accent: TextColor) {
  const unread = room.unread?.length ?? 0;
  return {
    unread,
    accent,
    time: newReadableTime(message?.created_at ?? room.created),
    line: <MessageLine message={message} color={unread > 0 ? accent : PALETTE.gray[500]} />,
  };
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center' } });
