/*
 * Shows a live conversation once the support line from the store and the route has both of its
 * ids, and until then a skeleton or an error with a retry. The conversation itself lives in a
 * `SupportChat` outside React: the screen subscribes to its state, opens its connection on
 * mounting and closes it on leaving. Texts and files go to that object, so sending goes on after
 * the screen is gone.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { type SupportChannel, sameId, typedUseSelector } from '../../core/store';
import { BottomSheet } from '../../ui/BottomSheet';
import { DiscButton } from '../../ui/Disc';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Skeleton } from '../../ui/Skeleton';
import { showFailure } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { fileSources } from '../fileSources';
import { useSupportData } from '../lists/queries';
import { ChatFrame } from '../room/ChatFrame';
import { RoomHeader } from '../room/RoomHeader';
import { type Line, lineOf } from './conversation';
import { chatOf, type SupportChat } from './SupportChat';
import { SupportComposer } from './SupportComposer';
import { SupportMessageList } from './SupportMessageList';
import { SupportSkeleton } from './SupportSkeleton';

/**
 * Goes by truthiness, so a zero or empty id counts as missing too. As a type guard it lets
 * `chatOf` take the line without a cast.
 */
const isOpened = (line: SupportChannel | undefined): line is Line =>
  Boolean(line?.livechat_id && line.livechat_user_id);

/** The chat with the support team of a service, or of the whole app. */
export function Support() {
  const line = lineOf(
    typedUseSelector(({ support }) => support),
    useParams<'Support'>(),
  );
  const { isFetching, refetch } = useSupportData();
  if (isOpened(line)) {
    const { livechat_id, livechat_user_id, hash } = line;
    // Ids 7 and 12 with hash "ab" give "7,12,ab". A change in one of the three mounts a new
    // conversation, so an open sheet does not carry over to other credentials.
    const key = [livechat_id, livechat_user_id, hash].join();
    return <Conversation key={key} chat={chatOf(line)} line={line} />;
  }
  return (
    <ChatFrame header={<SupportHeader line={line} isWaiting={isFetching} />}>
      {isFetching ? (
        <Waiting />
      ) : (
        <ErrorFallback
          message="The support team cannot be reached at the moment"
          action={{ label: 'Retry', action: () => void refetch() }}
        />
      )}
    </ChatFrame>
  );
}

function Conversation({ chat, line }: { chat: SupportChat; line: Line }) {
  // React compares snapshots by identity. This works because `SupportChat` replaces its state
  // object on a change before it tells the listeners; changing the state in place would redraw
  // nothing.
  const { messages, history, older, busy } = useSyncExternalStore(chat.on, chat.get);
  const agents = typedUseSelector(({ supportUsers }) => supportUsers);
  const [isSheetOpen, setSheetOpen] = useState(false);
  // `open` returns its own closer, which React runs on unmounting or when the chat changes.
  useEffect(() => chat.open(), [chat]);

  const hasFailed = history === 'failed';
  const leave = useLeave();
  useEffect(() => {
    // Only a first load can end as failed: once the history is loaded, a later failed read leaves
    // it so, and a dropped connection does not throw the user out. Leaving closes the chat, which
    // sets the history back to loading for the next visit.
    if (!hasFailed) return;
    showFailure('Failed to load chats');
    leave();
  }, [hasFailed, leave]);

  // The photo may come before the history has loaded. `sendFile` then holds it back and sends it
  // after the first successful read, so no check is needed here.
  useLeftPhoto((photo) => chat.sendFile(photo));
  const choose = async (pick: () => Promise<PickedFile | undefined>) => {
    try {
      const file = await pick();
      // Nothing is sent when the picker gives no file. The catch is for the picker: `sendFile`
      // does not wait for the upload, whose failure shows at the message instead.
      if (file) chat.sendFile(file);
    } catch (error) {
      showFailure(messageOf(error));
    }
  };

  // A failed history counts as waiting too, so the skeleton stays up while the screen is being
  // left. `busy` holds the id of a text on its way and is never set for files, so an upload does
  // not block the composer.
  const isWaiting = history !== 'loaded';
  return (
    <>
      <ChatFrame
        header={<SupportHeader line={line} />}
        foot={
          <SupportComposer
            chat={chat}
            isBusy={isWaiting || busy !== undefined}
            isSheetOpen={isSheetOpen}
            onAttach={() => setSheetOpen(true)}
          />
        }
      >
        {isWaiting ? <Waiting /> : <SupportMessageList {...{ chat, messages, older, agents }} />}
      </ChatFrame>
      <BottomSheet isOpen={isSheetOpen} onClose={() => setSheetOpen(false)} snapPoints={[140]}>
        <View style={styles.sources}>
          {fileSources.map(({ pick, ...source }) => (
            <DiscButton key={source.label} {...source} onPress={() => void choose(pick)} />
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

function SupportHeader({ line, isWaiting }: { line?: SupportChannel; isWaiting?: boolean }) {
  const agent = typedUseSelector(({ supportUsers }) =>
    supportUsers.find(({ id }) => sameId(id, line?.selectedUser)),
  );
  // With an agent Anna and a service Billing the title reads "Anna (Billing)". With one of the two
  // names it is that name alone, and with neither "Support".
  return (
    <RoomHeader of="support" picture={agent?.image}>
      {isWaiting && !line ? (
        <Skeleton style={styles.title} />
      ) : (
        <BoldText size={16} accessibilityRole="header" numberOfLines={1}>
          {agent?.name && line?.service_name
            ? `${agent.name} (${line.service_name})`
            : agent?.name || line?.service_name || 'Support'}
        </BoldText>
      )}
    </RoomHeader>
  );
}

/** Messages that are about to appear, over as much of the screen as there is. */
const Waiting = () => (
  <View style={styles.waiting}>
    <SupportSkeleton />
  </View>
);

const styles = StyleSheet.create({
  title: { width: '55%', height: 16 },
  waiting: { flex: 1, overflow: 'hidden' },
  sources: { flexDirection: 'row', justifyContent: 'space-evenly', padding: SPACE.md },
});
