/*
 * Lists the teams of a challenge page by page and marks the user's own. What a press does depends
 * on the user: an admin's press stores the row, which opens a dialog to view or delete the team,
 * while anybody else goes straight to the team. A deletion refreshes the team lists, whether it
 * succeeds or not.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { tellRefusal } from '../../core/http/queryClient';
import { takeAway } from '../../core/http/takeAway';
import { useParams } from '../../core/navigation/useParams';
import type { Id } from '../../core/store';
import { Notice } from '../../ui/Notice';
import { OptionsDialog } from '../../ui/OptionsDialog';
import { Page } from '../../ui/Page';
import { PagedList } from '../../ui/PagedList';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { deleteTeam } from '../api';
import type { TeamRow } from '../records';
import { refreshTeams } from '../refresh';
import { Place } from './Place';
import { useTeamBoard } from './useBoards';

/** All teams of a challenge. */
export function ChallengeTeamLeaderBoard() {
  const { challengeId } = useParams<'ChallengeTeamsLeaderBoard'>();
  const navigation = useNavigation();
  const [chosen, setChosen] = useState<TeamRow>();
  const query = useTeamBoard(challengeId);
  // Both values are read from the first page alone. Until it has come they are undefined, so no
  // row is marked and a press views the team.
  const { isUserAdmin, userTeamId } = query.data?.pages[0] ?? {};
  // Kept the same between renders because Place is memoized: a new function each time would draw
  // every row again.
  const view = useCallback(
    ({ id }: TeamRow) => navigation.navigate('ChallengeTeam', { challengeTeamId: id }),
    [navigation],
  );
  return (
    <>
      <Page title="Leaderboard">
        <PagedList
          query={query}
          keyOf={({ id }) => id}
          renderItem={({ item, index }) => (
            <Place
              isFramed
              isTeam
              row={item}
              rank={index + 1}
              own={item.id === userTeamId ? '(your team)' : undefined}
              onPress={isUserAdmin ? setChosen : view}
            />
          )}
          empty={<Notice title="No teams found" />}
          canPull
          contentContainerStyle={styles.list}
        />
      </Page>
      {chosen && (
        <TeamDialog
          team={chosen}
          challengeId={challengeId}
          view={() => view(chosen)}
          onClose={() => setChosen(undefined)}
        />
      )}
    </>
  );
}

interface DialogProps {
  team: TeamRow;
  challengeId: Id;
  view: () => void;
  onClose: () => void;
}

function TeamDialog({ team: { id, name }, challengeId, view, onClose }: DialogProps) {
  const remove = useChange({
    mutationFn: () => takeAway(() => deleteTeam(id)),
    // The dialog stays, and so does the choice.
    onError: tellRefusal(),
    // Runs after a failure as well, since the list may be out of date just then, for instance when
    // another admin has already deleted the team.
    onSettled: () => refreshTeams(challengeId),
  });
  return (
    <OptionsDialog
      title={name}
      onClose={onClose}
      options={[
        {
          label: 'View',
          onPress: () => {
            view();
            onClose();
          },
        },
        {
          label: 'Delete',
          color: PALETTE.red[600],
          isBusy: remove.isPending,
          // Closing hangs on the success of this one call, so a refusal leaves the dialog open for
          // another try.
          onPress: () => remove.mutate(undefined, { onSuccess: onClose }),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: SPACE.lg } });
