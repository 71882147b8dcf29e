import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { ImageBackground, StatusBar, StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { ChatMessage, ChatRoom } from '../../core/store';
import { Screen } from '../../ui/Screen';
import { useFocusedRoom } from '../socket/focus';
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
 * answers, composer and the keyboard.
 */
export function RoomFrame({ room, header, closed, tools }: Props) {
  const { room_id, isGroup, locked, participants } = room;
  const [replyTo, setReplyTo] = useState<ChatMessage>();
  const endReply = useCallback(() => setReplyTo(undefined), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer belongs to its room
  useEffect(endReply, [room_id]);
  useFocusedRoom(room_id);
  useReceipts(room);

  // The unread marks come and go with every message; the bubbles must not be drawn again for them.
  const bubbleRoom = useMemo(
    () => ({ room_id, isGroup, locked, participants }),
    [room_id, isGroup, locked, participants],
  );

  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      {header}
      <ImageBackground
        source={require('../../images/chat-background.png')}
        resizeMode="repeat"
        // Else the picture covers no more than its own size in a browser.
        imageStyle={styles.paper}
        style={styles.fill}
      >
        <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.fill}>
          <MessageList
            key={room_id}
            room={bubbleRoom}
            isEhr={room.type === 'ehr'}
            onReply={setReplyTo}
          />
          <View style={styles.foot}>
            {locked ? (
              <Notice text="Chat room is closed" />
            ) : (
              (closed ?? (
                <Composer room={room} replyTo={replyTo} onReplyEnd={endReply} tools={tools} />
              ))
            )}
          </View>
        </KeyboardAvoidingView>
      </ImageBackground>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  fill: { flex: 1 },
  paper: { width: '100%', height: '100%' },
  foot: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 8 },
});
