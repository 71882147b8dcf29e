import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { useParams } from '../../../core/navigation/useParams';
import type { SessionRow } from '../../../sessions';
import { Page } from '../../../ui/Page';
import { PagedList } from '../../../ui/PagedList';
import { BoldText, DefaultText } from '../../../ui/text';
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
  const isShown = (session: SessionRow) => hadBegun(session, query.dataUpdatedAt);
  const first = loaded.filter(isShown).sort(latestFirst).at(-1);

  const [offered, setOffered] = useState<SessionRow>();
  const [answered, setAnswered] = useState<string>();
  const ongoing = loaded.find(({ state }) => state === 'created');
  if (ongoing && !offered && !hasNotes(ongoing) && keyOf(ongoing) !== answered) setOffered(ongoing);
  const answer = () => {
    setAnswered(offered && keyOf(offered));
    setOffered(undefined);
  };

  const open = ({ id, type }: SessionRow) =>
    navigation.navigate('SessionNotesDetail', {
      session_id: id,
      session_type: type,
      service_id,
      user_id,
    });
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
              onPress={() => open(item)}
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
            answer();
            open(offered);
          }}
        />
      )}
    </>
  );
}

const NoSessions = () => (
  <View style={styles.none}>
    <Ionicons name="document-text-outline" size={64} color={COLORS.textColorLight} />
    <BoldText size={17} style={styles.text}>
      No sessions found
    </BoldText>
    <DefaultText size={14} color={PALETTE.gray[500]} style={styles.text}>
      Completed sessions will appear here
    </DefaultText>
  </View>
);

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: SPACE.lg,
    paddingTop: SPACE.lg,
  },
  none: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingBottom: SPACE.xxl,
  },
  text: { textAlign: 'center' },
});
