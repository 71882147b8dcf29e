/*
 * Shows the requests from the route params as a row of cards that snaps from one to the next, and
 * leaves once none remains. An answer first changes the status of its card in place; after a short
 * wait a timer removes the answered cards and corrects the position, and a layout effect then
 * scrolls to the current card. Requests and position share one state, so no render sees a
 * shortened list with the old position.
 */
import Feather from '@expo/vector-icons/Feather';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { PopupScreen } from '../../../ui/PopupScreen';
import { Press } from '../../../ui/Press';
import { showSnackbar } from '../../../ui/snackbar';
import { Tag } from '../../../ui/Tag';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useGoBack, useLeave } from '../../../ui/useGoBack';
import { noteAnswer } from '../../../ui/useOwnTap';
import { type ClientRequest, clientRequests } from '../records';
import { fetchRequests } from './api';
import { outcomeOf } from './Outcome';
import { PendingCard } from './PendingCard';
import { useAnswers } from './useAnswers';

/**
 * Has to equal the right margin of the card in PendingCard, or the steps drift from the cards.
 */
const GAP = 12;
/** Leaves as much beside a card on the left as on the right. */
const EDGE = 20;
/** So long an answered card tells what has become of it, before the next client takes its place. */
const SEEN_MS = 500;

/** On arrival: the clients who wait for an answer, one card at a time. */
export function PendingClientRequestsPopup() {
  const params = useParams<'PendingClientRequestsPopup'>();
  // Read once, on the first render; later params do not reach the cards. If nothing can be read
  // the list is empty and the popup leaves at once.
  const [{ requests, position }, setCards] = useState(() => ({
    requests: clientRequests.read(params?.requests) ?? [],
    position: 0,
  }));
  const list = useRef<FlatList>(null);
  // Works on the state as it is when applied, so two answers that arrive close together do not
  // undo each other.
  const update = (change: (one: ClientRequest) => ClientRequest) =>
    setCards((now) => ({ ...now, requests: now.requests.map(change) }));
  const goBack = useGoBack();
  const leave = useLeave();
  const isDone = requests.length === 0;
  useEffect(() => {
    if (isDone) leave();
  }, [isDone, leave]);
  const { busy, answer } = useAnswers({
    failures: { accepted: 'Failed to accept request', rejected: 'Failed to reject request' },
    onAnswered: (ID, to) => {
      showSnackbar(`Successfully ${to} client request`);
      update((one) => (one.ID === ID ? { ...one, status: to } : one));
    },
    // One of the requests may have changed elsewhere. Cards take over the fetched row with their
    // ID, and keep what they have when there is none or when the fetch fails too. A row that turns
    // out to be settled then counts as answered and is removed like the others.
    onFailed: () =>
      void fetchRequests().then(
        ({ rows }) => update((one) => rows.find(({ ID }) => ID === one.ID) ?? one),
        () => {},
      ),
  });
  // The effect depends on the count, so swiping does not restart the wait. A second answer within
  // it does, and both cards then leave together.
  const answered = requests.filter(outcomeOf).length;
  useEffect(() => {
    if (answered === 0) return;
    const timer = setTimeout(() => {
      // The new position is the number of waiting cards before the old one. With three cards, the
      // third shown and the first answered, 2 becomes 1 and the same client stays in view. When
      // the shown card itself was answered, the next one moves into its place.
      setCards(({ requests, position }) => {
        const waiting = (some: ClientRequest[]) => some.filter((one) => !outcomeOf(one));
        return {
          requests: waiting(requests),
          position: waiting(requests.slice(0, position)).length,
        };
      });
      // A second tap would answer the next client, unread.
      noteAnswer();
    }, SEEN_MS);
    return () => clearTimeout(timer);
  }, [answered]);
  const { width } = useWindowDimensions();
  // On a window 390 wide a card takes 350 and a step 362; from 400 on a card stays at 360.
  const cardWidth = Math.min(width - 2 * EDGE, 360);
  const step = cardWidth + GAP;
  // The last card may have been answered.
  const current = Math.min(position, requests.length - 1);
  // An effect event reads the latest step and position without making the effect below depend on
  // them. Otherwise each swipe that changes the position would make the list jump while it is
  // still moving.
  const stay = useEffectEvent(() =>
    list.current?.scrollToOffset({ offset: step * current, animated: false }),
  );
  // Another client would slide under the buttons when a card before this one leaves. Browsers hold it
  // by themselves.
  useLayoutEffect(() => {
    if (requests.length > 0) stay();
  }, [requests]);

  if (isDone) return null;
  return (
    <PopupScreen enableDynamicSizing enableContentPanningGesture={false}>
      <View style={styles.head}>
        <BoldText size={16} color={COLORS.blueDark} accessibilityRole="header" style={styles.title}>
          Pending Client Requests
        </BoldText>
        <Tag
          label={`${current + 1} of ${requests.length}`}
          color="white"
          background={COLORS.blueDark}
        />
        <ToolButton label="Close" onPress={goBack}>
          <Feather name="x" size={22} color={PALETTE.gray[600]} />
        </ToolButton>
      </View>
      <FlatList
        ref={list}
        horizontal
        data={requests}
        keyExtractor={({ ID }) => String(ID)}
        extraData={busy}
        renderItem={({ item }) => (
          <PendingCard
            request={item}
            width={cardWidth}
            isBusy={busy.includes(item.ID)}
            answer={answer}
          />
        )}
        getItemLayout={(_, index) => ({ length: step, offset: step * index, index })}
        // Browsers know pages only; on phones the interval rules.
        pagingEnabled
        snapToInterval={step}
        snapToAlignment="start"
        decelerationRate="fast"
        disableIntervalMomentum
        nestedScrollEnabled
        directionalLockEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          // Rounds to the nearest card: with a step of 372, an offset of 180 is still card 0 and
          // 200 is card 1. Pulling past an end can give an index without a card, which is ignored.
          const seen = Math.round(nativeEvent.contentOffset.x / step);
          if (seen >= 0 && seen < requests.length && seen !== position) {
            setCards((now) => ({ ...now, position: seen }));
          }
        }}
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
      {requests.length > 1 && (
        <View style={styles.dots}>
          {requests.map(({ ID }, i) => (
            <View key={ID} style={[styles.dot, i === current && styles.currentDot]} />
          ))}
        </View>
      )}
      <Press onPress={goBack} style={styles.skip}>
        <BoldText size={14} color={PALETTE.gray[600]}>
          Skip for now
        </BoldText>
      </Press>
    </PopupScreen>
  );
}

/**
 * The padding of cards shifts the whole row by EDGE while scroll offsets count in whole steps, so
 * a card at rest stands EDGE from the left.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: EDGE,
    paddingRight: SPACE.xs,
    paddingBottom: SPACE.sm,
  },
  title: { flex: 1 },
  // A browser's pages would start at the very edge.
  list: { scrollPaddingLeft: EDGE } as object,
  cards: { paddingHorizontal: EDGE },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingTop: SPACE.md },
  dot: { width: 8, height: 8, borderRadius: RADIUS.pill, backgroundColor: PALETTE.gray[300] },
  currentDot: { width: 20, backgroundColor: COLORS.blueDark },
  skip: { minHeight: TOUCH, alignItems: 'center', justifyContent: 'center', margin: SPACE.sm },
});
