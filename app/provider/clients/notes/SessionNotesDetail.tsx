/*
 * Shows one session of a client with a card of facts and, below it, the paged notes about it. Two
 * queries run side by side, one for the session and one for the current page of notes. The content
 * appears once the session is there, while the notes may still be loading inside their card. If
 * either query fails with nothing cached, the whole content gives way to one failure view, whose
 * retry asks for both again. From the session card the user goes on to write a new note.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates/dates';
import { useParams } from '../../../core/navigation/useParams';
import { getSessionById } from '../../../sessions';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { NotLoaded, useFreshQuery } from '../../../ui/Loaded';
import { Page, SkeletonPage } from '../../../ui/Page';
import { Tag } from '../../../ui/Tag';
import { BoldText, DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { getSessionNotes } from '../api';
import { NotesCard } from './NotesCard';
import { noteKeys, PAGE_SIZE } from './store';

/**
 * Taken from the request itself, so the card's type follows whatever the request returns.
 */
type Session = Awaited<ReturnType<typeof getSessionById>>;

/** One session of a client, with the notes that the expert has written about it. */
export function SessionNotesDetail() {
  const { session_id, session_type } = useParams<'SessionNotesDetail'>();
  // Another session for the open screen is a new opening.
  return <SessionNotes key={`${session_type} ${session_id}`} />;
}

/**
 * Mounted under a key made of type and id, so the page number starts at 1 for every session. The
 * type belongs in that key because the session is looked up by both.
 */
function SessionNotes() {
  const { session_id, session_type } = useParams<'SessionNotesDetail'>();
  const [page, setPage] = useState(1);
  const session = useQuery({
    queryKey: noteKeys.session(session_id, session_type),
    queryFn: () => getSessionById(session_id, session_type),
  });
  // Each page has its own cache entry. Turning from page 1 to page 2 therefore leaves notes.data
  // undefined until page 2 arrives, unless it was read before.
  const notes = useQuery({
    queryKey: noteKeys.page(session_id, page),
    queryFn: () => getSessionNotes(session_id, page, PAGE_SIZE),
  });
  useFreshQuery(session);
  useFreshQuery(notes);

  // Only a failure without data counts: when a repeated read fails, the older data stays on
  // screen. If both have failed, the session comes first in the array and its error is the one
  // shown.
  const missing = [session, notes].find(({ data, error }) => error && !data);
  // Asks for both again, since only one of the two errors is on show and the other query may have
  // failed as well. The session's promise is returned, and that of the notes is not waited for.
  const reload = () => {
    void notes.refetch();
    return session.refetch();
  };
  // The failed query is passed on with its refetch replaced by reload. With no failure, the
  // session's own pending query is passed, which brings up the skeleton.
  return (
    <Page title="Session Notes">
      {session.data && !missing ? (
        <ScrollView contentContainerStyle={styles.content}>
          <SessionCard session={session.data} />
          <NotesCard notes={notes.data} page={page} onTurn={setPage} />
        </ScrollView>
      ) : (
        <NotLoaded
          query={{ ...(missing ?? session), refetch: reload }}
          waiting={<SkeletonPage />}
        />
      )}
    </Page>
  );
}

/**
 * Shows the facts of the session and the way to a new note. The kind of call comes from the
 * route's session_type, not from the session: exactly 'video' gives the video icon and tag, and
 * any other value is shown as a chat.
 */
function SessionCard({ session }: { session: Session }) {
  const navigation = useNavigation();
  const params = useParams<'SessionNotesDetail'>();
  const isVideo = params.session_type === 'video';
  // Each of these may be missing. No time, or one that formats to an empty string, reads N/A; no
  // duration reads 0 min; without a service its fact is left out. The button for adding a note
  // needs a service with an id, and it hands this screen's params on unchanged.
  const { time, duration, service } = session;
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <Ionicons
          name={isVideo ? 'videocam' : 'chatbubbles'}
          size={22}
          color={isVideo ? COLORS.blueDark : COLORS.blueLight}
        />
        <BoldText size={16} accessibilityRole="header" style={styles.fill}>
          {`Session with ${(session.user ?? session.provider)?.name || 'Unknown'}`}
        </BoldText>
        <Tag label={isVideo ? 'Video Call' : 'Chat Session'} hue={isVideo ? 'purple' : 'blue'} />
      </View>
      <View style={styles.facts}>
        <Fact
          icon="calendar-outline"
          label="Start Date"
          value={(time && formatDate(time, 'MMM Do, YYYY')) || 'N/A'}
        />
        <Fact
          icon="time-outline"
          label="Start Time"
          value={(time && formatDate(time, 'hh:mm A')) || 'N/A'}
        />
        <Fact icon="hourglass-outline" label="Duration" value={`${duration ?? 0} min`} />
        {service && <Fact icon="briefcase-outline" label="Service" value={service.service_name} />}
      </View>
      {service?.id ? (
        <FormButton
          icon="add"
          label="Add Notes"
          onPress={() => navigation.navigate('SessionNoteEdit', params)}
        />
      ) : null}
    </Card>
  );
}

/**
 * The icon's type is read from the Ionicons component, so a name that the set does not have fails
 * when types are checked.
 */
interface FactProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  value: string;
}

const Fact = ({ icon, label, value }: FactProps) => (
  <View style={styles.fact}>
    <Ionicons name={icon} size={18} color={PALETTE.gray[500]} />
    <View style={styles.fill}>
      <Small poppins color={PALETTE.gray[500]}>
        {label}
      </Small>
      <DefaultText size={14}>{value}</DefaultText>
    </View>
  </View>
);

/**
 * A fact is half the width of a row that wraps, so four facts make two rows of two. The right
 * padding keeps the left column's text off the right one.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.lg },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SPACE.md },
  fact: { width: '50%', flexDirection: 'row', gap: SPACE.sm, paddingRight: SPACE.sm },
});
