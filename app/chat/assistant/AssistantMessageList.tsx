/*
 * Chooses between the rows and what takes their place: a search for assistants if there are none,
 * a spinner during a first read, an error page after a failed one. Each part of the chat state is
 * picked by its own hook, so this draws again only for the parts it uses. Rows come newest first,
 * so the end of the list is the oldest row, and reaching it asks the chat for an older page.
 */
import { memo, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { type FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { typedUseSelector } from '../../core/store';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { RetryLine } from '../../ui/Loaded';
import { FooterLoader, Spinner } from '../../ui/loaders';
import { setAIServices } from '../bootstrap';
import { ConversationList } from '../room/ConversationList';
import { AssistantChatContext, useAssistantChat } from './AssistantChatContext';
import { AssistantMessageBubble } from './AssistantMessageBubble';
import { ASSISTANT, type AssistantListItem } from './records';
import { useSteadyAnswer } from './useSteadyAnswer';

/** Fewer rows may not fill the screen, and who cannot scroll has no other way to ask again. */
const FEW = 10;

/** What was said so far, or why it does not show. */
export const AssistantMessageList = memo(() => {
  const { chat } = useContext(AssistantChatContext);
  // A list that is absent and one that is empty count alike.
  const hasNobody = typedUseSelector((state) => !state.ai_services?.length);
  const messages = useAssistantChat((state) => state.messages) ?? [];
  const loading = useAssistantChat((state) => state.loading);
  const failure = useAssistantChat((state) => state.failure);
  const isComplete = useAssistantChat((state) => state.isComplete) ?? true;

  const [newest] = messages;
  const list = useRef<FlatList<AssistantListItem>>(null);
  const { row, ...watch } = useSteadyAnswer(list, newest);
  // Index 0 is the newest row, so the ref moves on whenever a newer one arrives, and older rows
  // carry none.
  const renderItem: ListRenderItem<AssistantListItem> = useCallback(
    ({ item, index }) => (
      <View ref={index === 0 ? row : undefined}>
        <AssistantMessageBubble item={item} />
      </View>
    ),
    [row],
  );

  // The chat keeps a longer history only once a read has succeeded, so a repeated request for
  // older rows starts again from the last page count it held.
  const retry = () => {
    if (failure?.of === 'older') void chat?.fetchPreviousMessages();
    else void chat?.loadNewest();
  };

  if (hasNobody) return <Nobody />;
  // Rows that are there win over spinner and error, so a failed second read leaves them on show.
  // No rows, no loading and no failure gives an empty list, as for a conversation not yet begun.
  if (messages.length === 0) {
    if (loading === 'newest') return <Centre />;
    if (failure) {
      return <ErrorFallback message={messageOf(failure.error)} action={{ action: retry }} />;
    }
  }
  // The footer stays while older rows may exist or a read has failed. After a failure the retry
  // line shows with 9 rows, but not with 10.
  return (
    <ConversationList
      ref={list}
      data={messages}
      written={newest?.author === ASSISTANT ? newest.id : undefined}
      renderItem={renderItem}
      onEndReached={chat?.fetchPreviousMessages}
      {...watch}
      ListFooterComponent={
        isComplete && !failure ? undefined : (
          <View style={styles.end}>
            {loading === 'older' ? <FooterLoader loadSize={35} /> : null}
            {failure && messages.length < FEW ? (
              <RetryLine error={failure.error} retry={retry} />
            ) : null}
          </View>
        )
      }
    />
  );
});

/** The assistants may have failed to load at the start. */
function Nobody() {
  // True from the start, so mounting asks at once. Retry sets it again, which reruns the effect;
  // as soon as the store holds an assistant, the list replaces this.
  const [isAsking, setAsking] = useState(true);
  useEffect(() => {
    if (isAsking) void setAIServices().then(() => setAsking(false));
  }, [isAsking]);
  if (isAsking) return <Centre />;
  return (
    <ErrorFallback
      message="The assistant cannot be reached at the moment"
      action={{ label: 'Retry', action: () => setAsking(true) }}
    />
  );
}

const Centre = () => (
  <View style={[styles.fill, styles.centre]}>
    <Spinner size={50} />
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  end: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
