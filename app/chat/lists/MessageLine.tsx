import EvilIcons from '@expo/vector-icons/EvilIcons';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { newReadableTime } from '../../core/dates/dates';
import { getRichText } from '../../core/links/richText';
import { type ChatMessage, type ChatRoom, isPending } from '../../core/store';
import { PALETTE, SPACE, type TextColor } from '../../ui/theme';
import { useNotSent } from '../delivery/outbox';
import { attachmentOf } from '../messageRules';
import { AttachmentIcon } from './AttachmentIcon';
import { LineText } from './ChatRow';

interface Props {
  room: ChatRoom;
  message?: ChatMessage;
  color?: TextColor;
}

/** A room's newest message in one line, or the one that could not be sent. Neither looks as if it had arrived. */
export function MessageLine({ room, message, color }: Props) {
  const notSent = useNotSent(room);
  const shown = notSent ?? message;
  const isDeleted = shown?.visible === 0;
  const text = isDeleted ? 'This message has been deleted' : textOf(shown);
  return (
    <View style={styles.line}>
      {notSent && <Ionicons name="alert-circle" size={13} color={FAILED} style={styles.sign} />}
      {!notSent && message && isPending(message) && (
        <EvilIcons name="clock" size={15} color={color} accessibilityLabel="Sending" />
      )}
      {shown && !isDeleted && <AttachmentIcon type={attachmentOf(shown)?.type} />}
      <LineText color={notSent ? FAILED : color}>
        {notSent ? `Not sent${text && `: ${text}`}` : text}
      </LineText>
    </View>
  );
}

const FAILED = PALETTE.red[600];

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
    line: (
      <MessageLine room={room} message={message} color={unread > 0 ? accent : PALETTE.gray[500]} />
    ),
  };
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  sign: { marginRight: SPACE.xs },
});
