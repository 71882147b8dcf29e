/*
 * Lists the members of a challenge, with a search by name, and lets admins promote or remove them.
 * The typed text reaches the board only after a delay and is both its key and part of its query,
 * so each settled search mounts a new list. A pressed row is stored in the screen, above the
 * board, so the dialog outlives a change of search.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellRefusal } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import type { Id } from '../../core/store';
import { Notice } from '../../ui/Notice';
import { OptionsDialog } from '../../ui/OptionsDialog';
import { Page } from '../../ui/Page';
import { PagedList } from '../../ui/PagedList';
import { SearchField } from '../../ui/selects/SearchField';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useDebounced } from '../../ui/useDebounced';
import { challengeKeys, makeAdmin } from '../api';
import type { TeamRow } from '../records';
import { refresh } from '../refresh';
import { Place } from './Place';
import { useIsOwn, useMemberBoard } from './useBoards';

/** All members of a challenge. Its admins look after them here. */
export function ChallengeUserLeaderBoard() {
  const { challengeId } = useParams<'ChallengeUsersLeaderboard'>();
  const [text, setText] = useState('');
  // The field shows each letter at once, while the board waits for this slower copy; otherwise
  // each letter would start a request and mount a new list.
  const search = useDebounced(text, 1000);
  const [chosen, setChosen] = useState<TeamRow>();
  return (
    <>
      <Page title="Leaderboard">
        <View style={styles.search}>
          <SearchField placeholder="Search here" value={text} onChangeText={setText} />
        </View>
        {/* What a search finds begins at its top. */}
        <Board key={search} challengeId={challengeId} search={search} onChoose={setChosen} />
      </Page>
      {chosen && (
        <MemberDialog
          member={chosen}
          challengeId={challengeId}
          onClose={() => setChosen(undefined)}
        />
      )}
    </>
  );
}

interface BoardProps {
  challengeId: Id;
  search: string;
  onChoose: (member: TeamRow) => void;
}

/**
 * Ranks come from the position in the list, which is the true place only on the whole board: the
 * third hit of a search may be 40th there, so hits get no rank. Rows can be pressed only by an
 * admin, and not on the admin's own row or on that of another admin.
 */
function Board({ challengeId, search, onChoose }: BoardProps) {
  const isOwn = useIsOwn();
  const query = useMemberBoard(challengeId, search);
  const isUserAdmin = query.data?.pages[0]?.isUserAdmin === true;
  return (
    <PagedList
      query={query}
      keyOf={({ id }) => id}
      renderItem={({ item, index }) => (
        <Place
          isFramed
          row={item}
          rank={search ? undefined : index + 1}
          own={isOwn(item) ? '(YOU)' : undefined}
          isAdmin={item.is_admin}
          onPress={isUserAdmin && !isOwn(item) && !item.is_admin ? onChoose : undefined}
        />
      )}
      empty={<Notice title="No members found" />}
      canPull
    />
  );
}

interface DialogProps {
  member: TeamRow;
  challengeId: Id;
  onClose: () => void;
}

function MemberDialog({ member: { id, name }, challengeId, onClose }: DialogProps) {
  const navigation = useNavigation();
  const promote = useChange({
    mutationFn: () => makeAdmin(id),
    // The dialog stays, and so does the choice.
    onError: tellRefusal(),
    // The key has no search text and so stands for the whole board and every search in this
    // challenge: ['user-leaderboard', '7'] also covers ['user-leaderboard', '7', 'ana'].
    onSettled: () => refresh(challengeKeys.members(challengeId)),
  });
  // Removal has a route of its own that asks and acts. The choice is cleared first, or the dialog
  // would still be open on return to this screen.
  const remove = () => {
    onClose();
    navigation.navigate('ChallengeMemberRemove', { memberId: id, name });
  };
  return (
    <OptionsDialog
      title={name}
      onClose={onClose}
      options={[
        { label: 'Remove', color: PALETTE.red[600], onPress: remove },
        {
          label: 'Make admin',
          isBusy: promote.isPending,
          onPress: () => promote.mutate(undefined, { onSuccess: onClose }),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ search: { padding: SPACE.lg, paddingBottom: SPACE.md } });
