/*
 * A bottom sheet with the notes of one day. The parent says which day and whether the sheet is
 * open; while there is no day the content is left out, and no notes are asked for. With a day, its
 * notes are fetched and shown as a list, and a spinner, a retry line or a short text takes their
 * place when there is nothing to list.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import type { Day } from '../../core/dates/day';
import { BottomSheet } from '../../ui/BottomSheet';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { PeriodNote } from '../records';
import { notesQuery } from './api';

interface Props {
  /**
   * Kept apart from `isOpen`, so the notes can stay in the sheet while it closes.
   */
  day: Day | undefined;
  isOpen: boolean;
  onClose: () => void;
}

/** What the user has written on a day. */
export const NotesSheet = ({ day, ...sheet }: Props) => (
  <BottomSheet {...sheet} snapPoints={['60%']}>
    {day && <Notes day={day} onClose={sheet.onClose} />}
  </BottomSheet>
);

/**
 * `useQuery` stands inside the JSX but still runs on each render of `Notes`, before `Loaded` is
 * rendered. As a hook it must not move into a branch or into the function below. A new `day`
 * changes the query's key, and with it the notes that are shown.
 */
const Notes = ({ day, onClose }: { day: Day; onClose: () => void }) => (
  <View style={styles.content}>
    <View style={styles.bar}>
      <BoldText size={18} accessibilityRole="header" style={styles.title}>
        {`Notes for ${formatDate(day, 'MMMM D, YYYY')}`}
      </BoldText>
      <ToolButton label="Close" onPress={onClose}>
        <Ionicons name="close" size={24} color="black" />
      </ToolButton>
    </View>
    <Loaded
      query={useQuery(notesQuery(day))}
      waiting={<Spinner style={styles.middle} />}
      failed={(error, retry) => <RetryLine error={error} retry={retry} />}
    >
      {(notes) =>
        notes.length > 0 ? (
          notes.map((note) => <Note key={note.id} {...note} />)
        ) : (
          <DefaultText size={14} color={PALETTE.gray[500]} style={styles.middle}>
            No notes for this date
          </DefaultText>
        )
      }
    </Loaded>
  </View>
);

/**
 * The record is spread into the props, so `note` is the text itself. Only the time is shown, for
 * example "3:05 PM", since the day is in the title.
 */
const Note = ({ note, created_at }: PeriodNote) => (
  <View style={styles.note}>
    <DefaultText size={15}>{note}</DefaultText>
    <Small poppins color={PALETTE.gray[500]}>
      {formatDate(created_at, 'h:mm A')}
    </Small>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: SPACE.sm, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  bar: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  title: { flex: 1 },
  middle: { marginVertical: SPACE.xl, textAlign: 'center', alignSelf: 'center' },
  note: { padding: SPACE.md, borderRadius: 10, backgroundColor: COLORS.lightGrey },
});
