/*
 * Holds the text and the chosen file of one room's next message, and hands both to `sendMessage`
 * together with the quoted message. Each change of the text goes to the room's draft as well as to
 * the state, so that the text can be read back when the screen gains focus. Whether there is
 * content decides which button stands beside the field. Two refs guard against presses that come
 * faster than the drawing.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { memo, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import type { PickedFile } from '../../core/files/filePickers';
import type { ChatRoom, QuotedMessage } from '../../core/store';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { canSend } from '../canSend';
import { changeDraft, draftOf } from '../delivery/drafts';
import { sendMessage } from '../delivery/sendMessage';
import { AttachmentSheet } from './AttachmentSheet';
import { ComposerRow, RoundButton } from './ComposerRow';
import { ReplyBar } from './ReplyBar';

const LIMIT = 2047;
/**
 * A send at 1000 ms makes the button for canned responses ignore a press at 1300 ms, while one at
 * 1600 ms goes through.
 */
const DOUBLE_TAP_MS = 500;

interface Props {
  room: ChatRoom;
  replyTo?: QuotedMessage;
  onReplyEnd: () => void;
  /** Further buttons of the attachment sheet. */
  tools?: ReactNode;
}

/** Writes and sends. It keeps the text to itself, so that typing draws nothing else again. */
export const Composer = memo(({ room, replyTo, onReplyEnd, tools }: Props) => {
  const { room_id } = room;
  const navigation = useNavigation();
  const [text, setText] = useState(() => draftOf(room_id).text ?? '');
  // The callback must stay the same between renders: a new one would make the focus effect run
  // again after each of them, not just on focus or for another room.
  useFocusEffect(useCallback(() => setText(draftOf(room_id).text ?? ''), [room_id]));
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [file, setFile] = useState<PickedFile>();
  const isTooLong = text.length > LIMIT;
  // Spaces alone are no content, but a file alone is. The text itself is sent untrimmed.
  const hasContent = text.trim() !== '' || file !== undefined;

  const write = (next: string) => {
    setText(next);
    changeDraft(room_id, { text: next });
  };

  // Opens the sheet outright instead of toggling it, so a sheet that is already open stays open. A
  // file is thus never held while the sheet is closed.
  useLeftPhoto((photo) => {
    setSheetOpen(true);
    setFile(photo);
  });

  // Drops the file in both directions. The animation has to be set up before the state changes,
  // since it applies to the next layout.
  const toggleSheet = () => {
    LayoutAnimation.configureNext(toggleAnimation);
    setSheetOpen(!isSheetOpen);
    setFile(undefined);
  };

  // Two presses may come before anything is drawn anew.
  const isSent = useRef(false);
  const sentAt = useRef(0);
  // Has no dependency list on purpose: it runs after every render and lifts the lock. A send
  // always causes one, because it empties a text or removes a file.
  useEffect(() => {
    isSent.current = false;
  });

  const send = () => {
    // Both presses would see the `text` and `file` of the same render; only the ref shows the
    // second that the first has gone through.
    if (isSent.current) return;
    if (!hasContent) return showSnackbar("can't send an empty message");
    if (isTooLong) {
      return showFailure('text message should be less than 2047 character');
    }
    // Asked before the lock is set and anything is cleared, so a refusal leaves text, file and
    // reply in place for another try.
    if (!canSend()) return;
    isSent.current = true;
    sentAt.current = Date.now();
    sendMessage(room_id, { text, parent: replyTo, file });
    // Goes through `write` and not `setText`, or the sent text would come back from the draft at
    // the next focus.
    write('');
    onReplyEnd();
    // A file implies an open sheet, so toggling closes it here.
    if (file) toggleSheet();
  };

  const showCanned = () => {
    // The second of two quick presses on "Send" meets this button in its place.
    if (Date.now() - sentAt.current < DOUBLE_TAP_MS) return;
    navigation.navigate('CannedResponses', { room });
  };

  return (
    <View style={styles.composer}>
      {replyTo ? <ReplyBar message={replyTo} onCancel={onReplyEnd} /> : null}
      {isSheetOpen ? (
        <AttachmentSheet file={file} onFile={setFile} onClose={toggleSheet} tools={tools} />
      ) : null}
      <ComposerRow
        text={text}
        onChangeText={write}
        isTooLong={isTooLong}
        attach={{ isOpen: isSheetOpen, onPress: toggleSheet }}
      >
        {hasContent ? (
          <RoundButton icon="send" label="Send" onPress={send} />
        ) : isProviderEdition && !room.isGroup ? (
          <RoundButton
            icon="chatbox-ellipses-outline"
            label="Canned responses"
            onPress={showCanned}
          />
        ) : null}
      </ComposerRow>
    </View>
  );
});

const styles = StyleSheet.create({ composer: { width: '100%' } });
