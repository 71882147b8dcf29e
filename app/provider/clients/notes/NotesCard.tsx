/*
 * Shows the notes of a session in a card that folds, with a bar for turning pages when there is
 * more than one. The caller owns the page number and loads the notes; the card only asks for
 * another page through `onTurn`. While the notes are missing it shows a spinner, and it remembers
 * the number of pages, so the bar survives the wait. Each note offers a way to view and to edit
 * it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates/dates';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Fold } from '../../../ui/Fold';
import { Spinner } from '../../../ui/loaders';
import { Press } from '../../../ui/Press';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { SessionNoteSummary, SessionNotesPage } from '../ehrRecords';
import { CardHead } from './CardHead';
import { pagesOf } from './store';

interface Props {
  /** Nothing while the page loads. */
  notes?: SessionNotesPage;
  /**
   * Counts from 1, unlike the pages of the session list, which count from 0.
   */
  page: number;
  /**
   * Gets the number of the page wanted, not a direction.
   */
  onTurn: (page: number) => void;
}

/** The notes of a session, page by page. */
export function NotesCard({ notes, page, onTurn }: Props) {
  // While a page loads the bar stays where the thumb is.
  const [pages, setPages] = useState(1);
  // The number of pages comes from the notes when they are there, and otherwise from the last page
  // that was. Going from page 1 to 2 of 3, the notes are missing for a moment, yet the bar goes on
  // to read "Page 2 of 3". At the very first load it is 1, so no bar appears.
  const total = notes ? pagesOf(notes.totalRecords) : pages;
  // Remembers the count while rendering. The test is needed: without it each render would set
  // state and cause the next.
  if (total !== pages) setPages(total);
  return (
    <Card>
      <Fold
        startsOpen
        head={
          <CardHead title="Session Notes & Details" text="View and manage session documentation" />
        }
      >
        <View style={styles.body}>
          {notes ? <Notes notes={notes.templates} /> : <Waiting />}
          {total > 1 && (
            <View style={styles.bar}>
              <Turn label="Previous" disabled={page <= 1} onPress={() => onTurn(page - 1)} />
              <DefaultText size={13} color={PALETTE.gray[600]}>
                {`Page ${page} of ${total}`}
              </DefaultText>
              <Turn label="Next" disabled={page >= total} onPress={() => onTurn(page + 1)} />
            </View>
          )}
        </View>
      </Fold>
    </Card>
  );
}

const Waiting = () => (
  <View style={styles.message}>
    <Spinner />
    <DefaultText size={14} color={PALETTE.gray[500]}>
      Loading notes...
    </DefaultText>
  </View>
);

/**
 * An empty list means that the page has loaded and holds nothing, which is why it gets a message
 * and not the spinner.
 */
const Notes = ({ notes }: { notes: SessionNoteSummary[] }) =>
  notes.length > 0 ? (
    notes.map((note) => <NoteRow key={note.entryId} note={note} />)
  ) : (
    <View style={styles.message}>
      <Ionicons name="document-text-outline" size={32} color={COLORS.textColorLight} />
      <BoldText size={14}>No notes available</BoldText>
      <DefaultText size={13} color={PALETTE.gray[500]}>
        Add your first note to get started
      </DefaultText>
    </View>
  );

/**
 * One note: its day, the two buttons and its description, or "Session Note" when that is empty.
 */
function NoteRow({ note: { entryId, submittedAt, description } }: { note: SessionNoteSummary }) {
  const navigation = useNavigation();
  // The edit screen gets all parameters of the session's screen plus the note's id, while the view
  // screen needs the id alone. The row therefore relies on being drawn within the
  // 'SessionNotesDetail' screen.
  const params = useParams<'SessionNotesDetail'>();
  // Also goes into the labels of both buttons, which would otherwise read the same in each row.
  const day = formatDate(submittedAt, 'MMM Do, YYYY');
  return (
    <View style={styles.note}>
      <View style={styles.line}>
        <Ionicons name="calendar-outline" size={16} color={PALETTE.gray[500]} />
        <DefaultText size={13} color={PALETTE.gray[600]} style={styles.fill}>
          {day}
        </DefaultText>
        <ToolButton
          label={`View the note of ${day}`}
          onPress={() => navigation.navigate('SessionNoteView', { entry_id: entryId })}
        >
          <Ionicons name="eye-outline" size={20} color={COLORS.blueDark} />
        </ToolButton>
        <ToolButton
          label={`Edit the note of ${day}`}
          onPress={() => navigation.navigate('SessionNoteEdit', { ...params, entry_id: entryId })}
        >
          <Ionicons name="pencil" size={18} color={COLORS.blueDark} />
        </ToolButton>
      </View>
      <DefaultText size={14}>{description || 'Session Note'}</DefaultText>
    </View>
  );
}

/**
 * The props are passed on whole, so the label and the disabled state reach `Press` as well as the
 * look. Grey marks the button that leads nowhere: "Previous" on page 1, "Next" on the last page.
 */
const Turn = (button: { label: string; disabled: boolean; onPress: () => void }) => {
  const color = button.disabled ? PALETTE.gray[500] : COLORS.blueDark;
  return (
    <Press {...button} style={[styles.turn, { borderColor: color }]}>
      <DefaultText size={13} color={color}>
        {button.label}
      </DefaultText>
    </Press>
  );
};

/**
 * The minimum width keeps "Next" from shrinking to its short word, and the minimum height gives
 * both turning buttons the shared `TOUCH` size.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: SPACE.md, paddingTop: SPACE.md },
  message: { alignItems: 'center', gap: SPACE.sm, padding: SPACE.xl },
  note: {
    paddingLeft: SPACE.md,
    paddingBottom: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  turn: {
    minWidth: 84,
    minHeight: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SPACE.sm,
    borderWidth: 1,
    borderRadius: RADIUS.sm,
  },
});
