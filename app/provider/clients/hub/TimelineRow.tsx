/*
 * Draws one session of the timeline: on the left a rail with a dot and the line to the next row,
 * on the right a card that opens the session when pressed. Notes change the look of both sides,
 * with a larger dot, a tinted card and a tag with their number. The row holds no state of its own;
 * the list tells it whether it is the last one and what a press does.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates/dates';
import type { SessionRow } from '../../../sessions';
import { Press } from '../../../ui/Press';
import { Tag } from '../../../ui/Tag';
import { DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import { useLocalTimes } from '../../../ui/useClock';
import { hasNotes } from './timeline';

interface Props {
  session: SessionRow;
  /** Nothing lies before it. */
  isLast: boolean;
  /** The same function for all rows, so that a new page draws none of them again. */
  onOpen: (session: SessionRow) => void;
}

/**
 * `memo` compares the props one by one by identity, so a row is drawn again when its session
 * object, `isLast` or `onOpen` changes.
 */
export const TimelineRow = memo(({ session, isLast, onOpen }: Props) => {
  useLocalTimes();
  // In the tags below, the state 'valid' reads "Completed"; others only get a capital, so
  // 'pending' becomes "Pending".
  const { type, duration, notes_count, Service, state } = session;
  // The same choice as in the sort of `timeline`, so the date on the card agrees with the row's
  // place: an empty `time` falls back to `requested`.
  const start = session.time || session.requested;
  // Can be true while `notes_count` is 0, when only `has_notes` is set. The tag then shows 1
  // instead of 0.
  const isNoted = hasNotes(session);
  // Whatever is not 'video' is shown as a chat.
  const kind =
    type === 'video'
      ? ({ label: 'Video', icon: 'videocam' } as const)
      : ({ label: 'Chat', icon: 'chatbubbles' } as const);
  return (
    <View style={styles.row}>
      <View style={styles.rail}>
        {!isLast && <View style={styles.line} />}
        <View style={[styles.dot, isNoted && styles.notedDot]} />
      </View>
      <Press onPress={() => onOpen(session)} style={[styles.card, isNoted && styles.notedCard]}>
        <View style={styles.head}>
          <Tag
            label={kind.label}
            color="white"
            background={COLORS.blueDark}
            icon={<Ionicons name={kind.icon} size={12} color="white" />}
          />
          <View style={styles.fill} />
          {isNoted && (
            <Tag
              label={String(notes_count || 1)}
              color="white"
              background={COLORS.blueDark}
              icon={<Ionicons name="document-text" size={12} color="white" />}
            />
          )}
          {state && (
            <Tag
              label={
                state === 'valid'
                  ? 'Completed'
                  : `${state.charAt(0).toUpperCase()}${state.slice(1)}`
              }
              hue={state === 'valid' ? 'green' : 'slate'}
            />
          )}
        </View>
        <Fact icon="calendar-outline" text={formatDate(start, 'MMM Do, YYYY')} />
        <Fact icon="time-outline" text={formatDate(start, 'hh:mm A')} />
        {duration ? <Fact icon="hourglass-outline" text={`${duration} min`} /> : null}
        {Service?.service_name ? <Tag label={Service.service_name} style={styles.service} /> : null}
      </Press>
    </View>
  );
});

const Fact = ({ icon, text }: { icon: ComponentProps<typeof Ionicons>['name']; text: string }) => (
  <View style={styles.fact}>
    <Ionicons name={icon} size={16} color={PALETTE.gray[500]} />
    <DefaultText size={14} color={PALETTE.gray[700]}>
      {text}
    </DefaultText>
  </View>
);

/**
 * Width of the rail and size of the large dot. Both dots share one centre, 26 from the top of the
 * row: the large one at 16 + 20 / 2, the small one at 16 + 4 + 12 / 2. Change these numbers
 * together, or the line misses the dots.
 */
const RAIL = 20;
/** The dot stands beside the card's first line. */
const TOP = 16;

/**
 * The line starts at the dot's centre and runs 26 past the bottom of its row, which is the centre
 * of the next dot. This works because the space between cards is the card's own bottom margin, and
 * so part of the row's height. A noted card gives up 4 of its left padding for the 4 of its
 * border, which keeps its text in line with the other cards.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.md },
  rail: { width: RAIL, alignItems: 'center' },
  // Down to the dot of the next row.
  line: {
    position: 'absolute',
    top: TOP + RAIL / 2,
    bottom: -(TOP + RAIL / 2),
    width: 2,
    backgroundColor: PALETTE.gray[300],
  },
  dot: {
    width: 12,
    height: 12,
    marginTop: TOP + 4,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.textColorLight,
  },
  notedDot: {
    width: RAIL,
    height: RAIL,
    marginTop: TOP,
    borderWidth: 3,
    borderColor: 'white',
    backgroundColor: COLORS.blueDark,
    ...SHADOW.raised,
  },
  card: {
    flex: 1,
    gap: SPACE.xs,
    marginBottom: SPACE.lg,
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  notedCard: {
    paddingLeft: SPACE.md - 4,
    borderLeftWidth: 4,
    borderLeftColor: COLORS.blueDark,
    backgroundColor: PALETTE.blue[50],
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    marginBottom: SPACE.xs,
  },
  fill: { flex: 1 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  service: { alignSelf: 'flex-start', marginTop: SPACE.xs },
});
