import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode, useState } from 'react';
import { LayoutAnimation, StyleSheet, TextInput, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { isProviderEdition } from '../../core/config/editions';
import type { ChatRoom, QuotedMessage } from '../../core/store';
import type { PickedFile } from '../../ui/filePickers';
import { showSnackbar } from '../../ui/snackbar';
import { ToolButton } from '../../ui/ToolButton';
import { SHADOW, SPACE, TYPED } from '../../ui/theme';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { canSend } from '../canSend';
import { changeDraft, draftOf } from '../delivery/drafts';
import { sendMessage } from '../delivery/sendMessage';
import { AttachmentSheet } from './AttachmentSheet';
import { ReplyBar } from './ReplyBar';

const LIMIT = 2047;

interface Props {
  room: ChatRoom;
  replyTo?: QuotedMessage;
  onReplyEnd: () => void;
  /** Further buttons of the attachment sheet. */
  tools?: ReactNode;
}

/** Writes and sends. It keeps the text to itself, so that typing draws nothing else again. */
export const Composer = memo(({ room, replyTo, onReplyEnd, tools }: Props) => {
  const navigation = useNavigation();
  const [text, setText] = useState(() => draftOf(room.room_id).text ?? '');
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [file, setFile] = useState<PickedFile>();
  const isTooLong = text.length > LIMIT;
  const hasContent = text.trim() !== '' || file !== undefined;

  const write = (next: string) => {
    setText(next);
    changeDraft(room.room_id, { text: next });
  };

  useLeftPhoto((photo) => {
    setSheetOpen(true);
    setFile(photo);
  });

  const toggleSheet = () => {
    LayoutAnimation.configureNext(toggleAnimation);
    setSheetOpen(!isSheetOpen);
    setFile(undefined);
  };

  const send = () => {
    if (!hasContent) return showSnackbar("can't send an empty message");
    if (isTooLong) {
      return showSnackbar('text message should be less than 2047 character', { tone: 'error' });
    }
    if (!canSend()) return;
    sendMessage(room.room_id, { text, parent: replyTo, file });
    write('');
    onReplyEnd();
    if (file) toggleSheet();
  };

  return (
    <View style={styles.composer}>
      {replyTo ? <ReplyBar message={replyTo} onCancel={onReplyEnd} /> : null}
      {isSheetOpen ? (
        <AttachmentSheet file={file} onFile={setFile} onClose={toggleSheet} tools={tools} />
      ) : null}
      <View style={styles.row}>
        <View style={styles.field}>
          <ToolButton
            label="Attach a file"
            aria-expanded={isSheetOpen}
            onPress={toggleSheet}
            style={styles.square}
          >
            <Ionicons name="attach" size={24} color={COLORS.textColorLight} />
          </ToolButton>
          <TextInput
            multiline
            value={text}
            onChangeText={write}
            placeholder="Type a message"
            placeholderTextColor={PALETTE.gray[500]}
            accessibilityLabel="Message"
            style={[styles.input, isTooLong && styles.tooLong]}
          />
        </View>
        {hasContent ? (
          <RoundButton icon="send" label="Send" onPress={send} />
        ) : isProviderEdition && !room.isGroup ? (
          <RoundButton
            icon="chatbox-ellipses-outline"
            label="Canned responses"
            onPress={() => navigation.navigate('CannedResponses', { room })}
          />
        ) : null}
      </View>
    </View>
  );
});

interface RoundButtonProps {
  icon: keyof typeof Ionicons.glyphMap;
  label: string;
  onPress: () => void;
}
const RoundButton = ({ icon, ...button }: RoundButtonProps) => (
  <ToolButton {...button} style={[styles.square, styles.round]}>
    <Ionicons name={icon} size={20} color="white" />
  </ToolButton>
);

const styles = StyleSheet.create({
  composer: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.sm },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingRight: SPACE.lg,
    borderRadius: 24,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  square: { width: 48, height: 48 },
  input: {
    flex: 1,
    minHeight: 48,
    maxHeight: 140,
    paddingVertical: 13,
    ...TYPED,
    fontSize: 15,
    lineHeight: 22,
    color: COLORS.textColorDark,
    // In a browser the field grows with its text only when asked to; phones do not know the name.
    ...({ fieldSizing: 'content' } as object),
  },
  tooLong: { color: PALETTE.red[600] },
  round: { borderRadius: 24, backgroundColor: COLORS.blueLight, ...SHADOW.card },
});
