/*
 * Puts a room's newest message into one line of its card, with signs for a file, a send under way
 * and a failed send. `newsOf` is the entry for the cards: it counts the unread messages, picks the
 * colour from that and returns the finished line with the time. The clock gives way to the alert,
 * so the two do not show together.
 */
import EvilIcons from '@expo/vector-icons/EvilIcons';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { getRichText } from '../../core/links/richText';
import { type ChatMessage, type ChatRoom, isPending } from '../../core/store';
import { PALETTE, SPACE, type TextColor } from '../../ui/theme';
import { useHasFailed } from '../delivery/outbox';
import { attachmentOf } from '../messageRules';
import { AttachmentIcon } from './AttachmentIcon';
import { LineText } from './ChatRow';

interface Props {
  room: ChatRoom;
  message?: ChatMessage;
  color?: TextColor;
}

/** A room's newest message in one line, marked while it or an earlier one could not be sent. */
export function MessageLine({ room, message, color }: Props) {
  const hasFailed = useHasFailed(room);
  // Only a `visible` of 0 means deleted; a message without the field is shown. For a deleted one
  // both the text and the file's icon are held back.
  const isDeleted = message?.visible === 0;
  return (
    <View style={styles.line}>
      {!hasFailed && message && isPending(message) && (
        <EvilIcons name="clock" size={15} color={color} accessibilityLabel="Sending" />
      )}
      {message && !isDeleted && <AttachmentIcon type={attachmentOf(message)?.type} />}
      <LineText color={color}>
        {isDeleted ? 'This message has been deleted' : textOf(message)}
      </LineText>
      {hasFailed && (
        <Ionicons
          name="alert-circle"
          size={18}
          color={PALETTE.red[600]}
          accessibilityLabel="A message was not sent"
          style={styles.failed}
        />
      )}
    </View>
  );
}

function textOf(message: ChatMessage | undefined): string {
  if (!message) return 'Welcome';
  const content = message.content ?? '';
  // Content from user id 0 goes through `getRichText` first, any other is shown as it stands.
  // `Number` lets 0 and "0" count alike, while a missing id becomes NaN and does not match.
  return Number(message.user_id) === 0 ? getRichText(content) : content;
}

/** What both kinds of room card say of the newest message. */
export function newsOf(room: ChatRoom, message: ChatMessage | undefined, accent: TextColor) {
  // Three entries give a 3 and the accent colour; an empty or missing list gives 0 and gray. A
  // room without messages shows its own creation time.
  const unread = room.unread?.length ?? 0;
  return {
    unread,
    accent,
    time: message?.created_at ?? room.created,
    line: (
      <MessageLine room={room} message={message} color={unread > 0 ? accent : PALETTE.gray[500]} />
    ),
  };
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  failed: { marginLeft: 'auto', paddingLeft: SPACE.xs },
});
