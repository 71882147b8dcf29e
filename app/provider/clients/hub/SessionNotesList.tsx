/*
 * Shows the sessions of one client in one service that have begun as a paged timeline, and opens
 * the notes of the row that is pressed. The query supplies the pages, and the helpers of
 * `timeline` decide which rows appear, in what order and under which key. The same loaded rows
 * also yield a session in state 'created' without notes, for which a question is laid over the
 * page. Yes closes the question and opens that session, no only closes it.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import type { SessionRow } from '../../../sessions';
import { Notice } from '../../../ui/Notice';
import { Page } from '../../../ui/Page';
import { PagedList } from '../../../ui/PagedList';
import { SPACE } from '../../../ui/theme';
import { usePages } from '../../../ui/usePages';
import { getNonUpcomingSessions, hubKeys } from './api';
import { OngoingSession } from './OngoingSession';
import { TimelineRow } from './TimelineRow';
import { hadBegun, hasNotes, keyOf, latestFirst } from './timeline';

/** A client's past sessions in one service, each with the way to its notes. */
export function SessionNotesList() {
  const params = useParams<'SessionNotesList'>();
  // Another client for the open screen is a new opening.
  return <Timeline key={`${params.user_id} ${params.service_id}`} {...params} />;
}

function Timeline({ user_id, service_id }: { user_id: number; service_id: number }) {
  const navigation = useNavigation();
  const query = usePages<SessionRow>({
    queryKey: hubKeys.sessions(service_id, user_id),
    read: (page) => getNonUpcomingSessions(page, service_id, user_id),
  });
  const loaded = query.data?.pages.flatMap(({ rows }) => rows) ?? [];
  // Measured against the time of the last successful fetch, not the running clock, so the same
  // data gives the same rows at each render.
  const isShown = (session: SessionRow) => hadBegun(session, query.dataUpdatedAt);
  // Sorted latest first, so the last entry is the earliest session loaded so far, or undefined
  // when none is shown. It changes when a further page brings older sessions, and `extraData`
  // passes that change to the list.
  const first = loaded.filter(isShown).sort(latestFirst).at(-1);

  const [offered, setOffered] = useState<SessionRow>();
  const [answered, setAnswered] = useState<string>();
  const ongoing = loaded.find(({ state }) => state === 'created');
  // State set while rendering makes React render again at once, and `!offered` ends the loop. The
  // remembered key keeps an answered session from being offered again, while a different one still
  // can be.
  if (ongoing && !offered && !hasNotes(ongoing) && keyOf(ongoing) !== answered) setOffered(ongoing);
  const answer = () => {
    // Clearing `offered` alone would let the check above offer the same session again in the next
    // render.
    setAnswered(offered && keyOf(offered));
    setOffered(undefined);
  };

  const open = useCallback(
    ({ id, type }: SessionRow) =>
      navigation.navigate('SessionNotesDetail', {
        session_id: id,
        session_type: type,
        service_id,
        user_id,
      }),
    [navigation, service_id, user_id],
  );
  return (
    <>
      <Page title="Session Notes">
        <PagedList
          query={query}
          keyOf={keyOf}
          compare={latestFirst}
          isShown={isShown}
          empty={<NoSessions />}
          extraData={first}
          renderItem={({ item }) => (
            <TimelineRow
              session={item}
              isLast={first !== undefined && keyOf(item) === keyOf(first)}
              onOpen={open}
            />
          )}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        />
      </Page>
      {offered && (
        <OngoingSession
          onNo={answer}
          onYes={() => {
            // The question is closed before the screen changes, so it is not waiting there on the
            // way back. `offered` still holds this render's session on the next line.
            answer();
            open(offered);
          }}
        />
      )}
    </>
  );
}

const NoSessions = () => (
  <Notice
    icon="document-text-outline"
    title="No sessions found"
    text="Completed sessions will appear here"
  />
);

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: SPACE.lg,
    paddingTop: SPACE.lg,
  },
});
