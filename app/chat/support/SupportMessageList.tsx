import { useCallback, useMemo, useRef } from 'react';
import { type ListRenderItem, StyleSheet, View } from 'react-native';
import { type SupportAgent, sameId } from '../../core/store';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { Press } from '../../ui/Press';
import { TOUCH } from '../../ui/theme';
import { ConversationList } from '../room/ConversationList';
import { Pill } from '../room/Pill';
import type { Messages, SupportMessage } from './conversation';
import { SupportBubble } from './SupportBubble';
import type { SupportChat } from './SupportChat';
import { SupportSkeleton } from './SupportSkeleton';

interface Props {
  chat: SupportChat;
  messages: Messages;
  older: ReturnType<SupportChat['get']>['older'];
  agents: SupportAgent[];
}

/** Upside down: the newest message lies at the bottom and stays there. */
export function SupportMessageList({ chat, messages, older, agents }: Props) {
  const authors = useMemo(
    () => new Map(agents.map((agent) => [Number(agent.id), agent])),
    [agents],
  );
  const { livechat_user_id } = chat.line;

  const renderItem: ListRenderItem<SupportMessage> = useCallback(
    ({ item, index }) => (
      <ErrorBoundary event="SUPPORT-MESSAGE" fallback={Unreadable}>
        <SupportBubble
          message={item}
          chat={chat}
          isOwn={sameId(item.author_id, livechat_user_id)}
          isFirst={!sameId(item.author_id, messages[index + 1]?.author_id)}
          author={authors.get(item.author_id)}
        />
      </ErrorBoundary>
    ),
    [chat, messages, authors, livechat_user_id],
  );

  // A list asks for more whenever its length changes. That there is no more, only those want to know
  // who have scrolled to its end.
  const scrolled = useRef(0);
  const loadOlder = () => {
    if (older !== 'complete' || scrolled.current > 0) void chat.loadOlder();
  };
  const mayHaveOlder = messages.length >= 20 && older !== 'complete';
  if (messages.length === 0) {
    return (
      <View style={[styles.fill, styles.centre]}>
        <Pill text="Write to us, we are here to help" />
      </View>
    );
  }
  return (
    <ConversationList
      data={messages}
      written={messages.find(({ unsent }) => unsent?.state === 'sending')?.id}
      renderItem={renderItem}
      onScroll={({ nativeEvent }) => {
        scrolled.current = nativeEvent.contentOffset.y;
      }}
      // After a failure the list would ask again and again by itself.
      onEndReached={older === 'failed' ? undefined : loadOlder}
      // The place of older messages counts as a part of the list.
      onEndReachedThreshold={mayHaveOlder ? 1.5 : 0.5}
      ListFooterComponent={
        mayHaveOlder ? (
          older === 'failed' ? (
            <Press onPress={loadOlder} style={[styles.retry, styles.centre]}>
              <Pill text="Earlier messages could not be loaded. Try again" />
            </Press>
          ) : (
            <SupportSkeleton />
          )
        ) : undefined
      }
    />
  );
}

/** In place of an odd record, which must not take the chat along. */
const Unreadable = () => <Pill text="This message cannot be shown" />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  retry: { minHeight: TOUCH },
});
