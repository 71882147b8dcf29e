import { memo, useContext, useEffect, useRef } from 'react';
import { AccessibilityInfo, FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { today } from '../../core/dates/day';
import { messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { RetryLine } from '../../ui/Loaded';
import { FooterLoader, Spinner } from '../../ui/loaders';
import { SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { Today } from '../room/days';
import { AssistantChatContext, useAssistantChat } from './AssistantChatContext';
import { AssistantMessageBubble } from './AssistantMessageBubble';
import { ASSISTANT, type AssistantListItem, contentOf } from './records';

/** Fewer rows may not fill the screen, and who cannot scroll has no other way to ask again. */
const FEW = 10;

/** The conversation, upside down as in every chat. */
export const AssistantMessageList = memo(() => {
  const { chat } = useContext(AssistantChatContext);
  const messages = useAssistantChat((state) => state.messages) ?? [];
  const loading = useAssistantChat((state) => state.loading);
  const failure = useAssistantChat((state) => state.failure);
  const isComplete = useAssistantChat((state) => state.isComplete) ?? true;
  const now = useClock(today);

  // Whoever asks while reading further up wants to see the question and its answer.
  const list = useRef<FlatList<AssistantListItem>>(null);
  const answer = messages[0]?.author === ASSISTANT ? messages[0].id : undefined;
  useEffect(() => {
    if (answer === undefined) return;
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: false }));
  }, [answer]);

  // Screen readers hear the finished answer once, not each of its pieces.
  const isStreaming = useAssistantChat((state) => state.isStreaming);
  useEffect(() => {
    const [newest] = chat?.read().messages ?? [];
    if (isStreaming || newest?.author !== ASSISTANT) return;
    AccessibilityInfo.announceForAccessibility(spokenAnswer(newest.message));
  }, [isStreaming, chat]);

  const retry = () => {
    if (failure?.of === 'older') void chat?.fetchPreviousMessages();
    else void chat?.loadNewest();
  };

  if (messages.length === 0) {
    if (loading === 'newest') return <Centre />;
    if (failure) {
      return <ErrorFallback message={messageOf(failure.error)} action={{ action: retry }} />;
    }
  }
  return (
    <Today value={now}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        renderItem={renderItem}
        keyExtractor={keyOf}
        initialNumToRender={20}
        windowSize={5}
        onEndReached={chat?.fetchPreviousMessages}
        onEndReachedThreshold={0.5}
        // An answer that grows pushes the others up, unless the user is reading those.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        contentContainerStyle={styles.content}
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
    </Today>
  );
});

const renderItem: ListRenderItem<AssistantListItem> = ({ item }) => (
  <AssistantMessageBubble item={item} />
);
/** Without the signs of its format. */
const spokenAnswer = (message: string) => contentOf(message).message.replace(/[*_#`]/g, '');
const keyOf = ({ id }: AssistantListItem) => String(id);

const Centre = () => (
  <View style={[styles.fill, styles.centre]}>
    <Spinner size={50} />
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: SPACE.sm },
  end: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
