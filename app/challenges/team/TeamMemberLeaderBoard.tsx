/*
 * Lists a team's members page by page under whatever header the caller passes in, and offers an
 * admin the removal of others. Ranks are simply positions in the list, so they are right only as
 * long as the server sends the rows in order of score.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../core/store';
import { Notice } from '../../ui/Notice';
import { PagedList } from '../../ui/PagedList';
import { SPACE } from '../../ui/theme';
import { usePages } from '../../ui/usePages';
import { challengeKeys, getTeamMemberLeaderboard } from '../api';
import { Place } from '../boards/Place';
import { useIsOwn } from '../boards/useBoards';
import type { TeamRow } from '../records';
import { PartFailed } from '../widgets/PartFailed';

interface Props {
  teamId: Id;
  isUserAdmin: boolean;
  /** Stands above the members and scrolls with them: a small phone has no room for both. */
  children: ReactNode;
}

/** The members of a team, by their scores. */
export function TeamMemberLeaderBoard({ teamId, isUserAdmin, children }: Props) {
  const navigation = useNavigation();
  // Marks the user's own row with "(you)" and keeps the removal off it, even for an admin.
  const isOwn = useIsOwn();
  const query = usePages({
    queryKey: challengeKeys.teamMembers(teamId),
    // The count that comes in is raised by one for the server: 0 asks for page 1.
    read: (page) => getTeamMemberLeaderboard(teamId, page + 1),
  });
  // Takes the row as its argument, so one function serves all rows and stays the same between
  // renders.
  const remove = useCallback(
    ({ id, name }: TeamRow) => navigation.navigate('TeamMemberRemove', { teamMemberId: id, name }),
    [navigation],
  );
  return (
    <PagedList
      query={query}
      keyOf={({ id }) => id}
      ListHeaderComponent={<View style={styles.head}>{children}</View>}
      renderItem={({ item, index }) => (
        <Place
          isFramed
          row={item}
          rank={index + 1}
          own={isOwn(item) ? '(you)' : undefined}
          onRemove={isUserAdmin && !isOwn(item) ? remove : undefined}
        />
      )}
      empty={<Notice title="No members found" />}
      failed={(_, retry) => <PartFailed retry={retry} />}
    />
  );
}

const styles = StyleSheet.create({ head: { gap: SPACE.md, padding: SPACE.lg } });
