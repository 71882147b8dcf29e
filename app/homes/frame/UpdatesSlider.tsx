/*
 * Shows the user's updates as a stack of cards to swipe through, with a row of dots beneath.
 * UpdatesSlider loads the list and draws nothing while it is empty; Slider keeps the place in the
 * list and how far the finger has moved. During a swipe the top card follows the finger and
 * uncovers its neighbour, and on release `afterSwipe` decides which place comes next. Screen
 * readers change the place through the dots.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { FILL, PALETTE, SHADOW, SPACE } from '../../ui/theme';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import type { UserUpdate } from '../api';
import { useUserUpdates } from '../queries';
import { Unfolding } from '../Unfolding';
import { UpdateCard } from './UpdateCards';
import { afterSwipe, neighbourOf } from './updates';

/** Sessions and appointments that need the user now, one at a time. */
export function UpdatesSlider({ service_id }: { service_id?: number }) {
  const { data, refetch } = useUserUpdates(service_id);
  useFreshData(refetch);

  const updates = data?.updates ?? [];
  // Slider relies on this: with at least one update its position cannot fall below 0.
  if (updates.length === 0) return null;
  return (
    <Unfolding>
      <View style={styles.section}>
        <Slider updates={updates} />
      </View>
    </Unfolding>
  );
}

function Slider({ updates }: { updates: UserUpdate[] }) {
  const count = updates.length;
  // 0 until the first layout. The limits in `onUpdate` are then 0 as well, so the card cannot move
  // before its width is known.
  const [width, setWidth] = useState(0);
  // The place and the finger's way change together, or the new card would show beside its place.
  const [{ place, moved }, setState] = useState({ place: 0, moved: 0 });
  // After a reload there may be fewer.
  const position = Math.min(place, count - 1);
  const top = updates[position];
  // The sign of `moved` tells which neighbour to lay underneath, so the card can change in the
  // middle of a swipe when the finger crosses its starting point.
  const beneath = updates[neighbourOf(position, moved, count)];

  // The callbacks set React state, so they must run on the JavaScript thread and not as Reanimated
  // worklets. The swipe starts after 10 points sideways and gives up after 10 points up or down,
  // whichever comes first. A single card cannot be swiped.
  const swipe = usePanGesture({
    disableReanimated: true,
    enabled: count > 1,
    activeOffsetX: [-10, 10],
    // Up and down belongs to the page.
    failOffsetY: [-10, 10],
    // The card goes no further than its own width: at a width of 300, a drag of 340 moves it by
    // 300. Storing `position` also replaces a place that a shorter list has made too large.
    onUpdate: ({ translationX }) =>
      setState({ place: position, moved: Math.max(-width, Math.min(width, translationX)) }),
    // A cancelled gesture goes back to the card it began on. In both cases `moved` returns to 0 in
    // the same update.
    onDeactivate: ({ translationX, canceled }) =>
      setState({
        place: canceled ? position : afterSwipe(position, translationX, width, count),
        moved: 0,
      }),
  });

  // The neighbour is drawn first and fills the box, so it lies under the top card, whose white
  // background hides it until a swipe. It takes no touches and is hidden from screen readers,
  // which would otherwise read two cards.
  return (
    <>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View
          collapsable={false}
          style={styles.box}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          {count > 1 && beneath && (
            <View style={[FILL, styles.beneath]} aria-hidden>
              <UpdateCard item={beneath} />
            </View>
          )}
          <View style={[styles.top, { transform: [{ translateX: moved }] }]}>
            {top && <UpdateCard item={top} />}
          </View>
        </View>
      </GestureDetector>
      {count > 1 && (
        <View
          style={styles.dots}
          // Screen readers keep swipes to themselves.
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={`${position + 1} of ${count}`}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => {
            // The sign has the same sense as `moved`: -1 stands for a finger going left, 1 for one
            // going right. An increment thus acts like a swipe to the left.
            const way = nativeEvent.actionName === 'increment' ? -1 : 1;
            setState({ place: neighbourOf(position, way, count), moved: 0 });
          }}
        >
          {updates.map((_, i) => (
            <Entypo
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot stands for a place
              key={i}
              name="dot-single"
              size={18}
              color={PALETTE.gray[i === position ? 600 : 300]}
            />
          ))}
        </View>
      )}
    </>
  );
}

/**
 * The card beneath is placed absolutely, so the top card alone sets the height of the box, with 70
 * as the least.
 */
const styles = StyleSheet.create({
  section: { margin: 10, marginBottom: 0 },
  // Grows with the phone's text size.
  box: {
    minHeight: 70,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: 20,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  beneath: { pointerEvents: 'none' },
  top: { flexGrow: 1, backgroundColor: 'white', ...SHADOW.raised },
  dots: { flexDirection: 'row', justifyContent: 'center', marginBottom: -SPACE.sm },
});
