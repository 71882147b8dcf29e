/*
 * Frames a tracker's cards with a title and a day that unfolds a month strip. The day itself
 * belongs to the caller: it comes in through `shownDay`, and a choice goes back through `setDate`.
 * Only whether the strip is open is kept here. The day's button, the backdrop, the back layer and
 * a choice in the strip can each close it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { toReadableDate } from '../../core/dates/monthStrip';
import { MonthStrip } from '../../ui/dates/MonthStrip';
import { Backdrop } from '../../ui/Overlay';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLUMN, SPACE, TOUCH } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import type { ShownDay } from '../useShownDay';
import { lookOf } from './look';
import { TrackerPage } from './TrackerPage';

/**
 * `darkMode` is handed on to the page and the strip; the cards in `children` must be given it by
 * the caller.
 */
interface Props {
  title: string;
  /** What `useShownDay` gives. */
  shownDay: Pick<ShownDay, 'day' | 'setDate'>;
  darkMode?: boolean;
  children: ReactNode;
}

/** A tracker's screen: its title, the day that it shows with a strip to pick another, and its cards. */
export function DatedScreen({ title, shownDay: { day, setDate }, darkMode, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  // Another screen may lie above this one while the strip is still open. Going back then must not
  // be spent on closing a strip that nobody sees.
  const isOnTop = useOnOpenRoute();
  const close = () => setOpen(false);
  // The hook is called on every render, as hooks must be, and gets undefined while there is
  // nothing to close.
  useBackLayer(isOpen && isOnTop ? close : undefined);
  const look = lookOf(darkMode);
  // The order in the body is the stacking order: the backdrop comes after the cards and covers
  // them, the strip comes after the backdrop and stays bright and open to taps. The day's button
  // is outside the body, so it is not covered and can close the strip too.
  return (
    <TrackerPage
      isWide
      title={title}
      darkMode={darkMode}
      choice={
        <Press
          accessibilityLabel={`${toReadableDate(day)}, choose a day`}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={styles.day}
        >
          <DefaultText size={15} color={look.text}>
            {toReadableDate(day)}
          </DefaultText>
          <Ionicons
            name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'}
            size={20}
            color={look.text}
          />
        </Press>
      }
    >
      <View style={styles.body}>
        <ScrollView contentContainerStyle={styles.cards}>{children}</ScrollView>
        {isOpen && <Backdrop color="rgba(0, 0, 0, 0.5)" onPress={close} />}
        {/* Stays, so that it opens again on the month that was shown last. */}
        <View style={[styles.strip, !isOpen && styles.away]}>
          <MonthStrip
            day={day}
            darkMode={darkMode}
            onChoose={(chosen) => {
              // Choosing the day that is already shown closes the strip as well.
              close();
              setDate(chosen);
            }}
          />
        </View>
      </View>
    </TrackerPage>
  );
}

/**
 * The strip is placed absolutely within `body`, so it starts below the title and lies over the
 * cards without pushing them down. `away` hides it without unmounting it, which is what keeps its
 * month.
 */
const styles = StyleSheet.create({
  day: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  body: { flex: 1 },
  cards: { ...COLUMN, gap: SPACE.lg, padding: SPACE.lg, paddingBottom: SPACE.xxl },
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
  away: { display: 'none' },
});
