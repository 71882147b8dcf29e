/*
 * Shows the top of a challenge's leaderboards, one for members and one for teams. Each of the two
 * boards fetches the first page under its own key and hands the query to Sneak, which deals with
 * waiting, failure and the empty board. What differs between them goes in as placeOf, which draws
 * a row, and as the links below. Pressing a link leads on to another screen.
 */
import { useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { Fragment, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loaded } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, TOUCH } from '../../ui/theme';
import {
  challengeKeys,
  getChallengeMemberLeaderboard,
  getChallengeTeamLeaderBoard,
  SNEAK_PAGE,
} from '../api';
import { Place } from '../boards/Place';
import { useIsOwn } from '../boards/useBoards';
import type { MemberRow, TeamRow } from '../records';
import { PartFailed } from '../widgets/PartFailed';

interface Link {
  /**
   * Also the React key of the link, so two links side by side need different labels.
   */
  label: string;
  onPress: () => void;
}

interface Props<Row, Board> {
  query: UseQueryResult<Board>;
  empty: string;
  /**
   * The rank is the place in the fetched rows, counted from 1, so rows with equal totals still get
   * different ranks. The board comes along for what belongs to no single row, such as userTeamId.
   */
  placeOf: (row: Row, rank: number, board: Board) => ReactNode;
  /** To the whole board, if there is one. */
  more: Link;
  /** Stands there also when there are no rows. */
  other?: Link;
}

/** The first places of a board, with the way to all of them. */
const Sneak = <Row extends TeamRow, Board extends { rows: Row[] }>({
  query,
  empty,
  placeOf,
  more,
  other,
}: Props<Row, Board>) => (
  <Loaded
    query={query}
    waiting={<Spinner size={40} style={styles.waiting} />}
    failed={(_, retry) => <PartFailed retry={retry} />}
  >
    {(board) => (
      <>
        {/* With large letters they are higher than their box. */}
        <ScrollView nestedScrollEnabled contentContainerStyle={styles.rows}>
          {board.rows.length === 0 && <Notice title={empty} />}
          {board.rows.map((row, i) => (
            <Fragment key={row.id}>{placeOf(row, i + 1, board)}</Fragment>
          ))}
        </ScrollView>
        <Links links={[board.rows.length > 0 && more, other]} />
      </>
    )}
  </Loaded>
);

/**
 * Takes false and undefined so that callers can write conditions in the list; these draw nothing.
 * One link fills the width, two share it equally.
 */
const Links = ({ links }: { links: (Link | false | undefined)[] }) => (
  <View style={styles.links}>
    {links.map(
      (link) =>
        link && (
          <Press key={link.label} onPress={link.onPress} style={styles.link}>
            <BoldText size={14} color={COLORS.blueDark}>
              {link.label}
            </BoldText>
          </Press>
        ),
    )}
  </View>
);

/**
 * The user's own row is marked by asking isOwn about each row, as the answer is not read for it
 * here.
 */
export function MemberSneakBoard({ challengeId }: { challengeId: number }) {
  const navigation = useNavigation();
  const isOwn = useIsOwn();
  const query = useQuery({
    queryKey: challengeKeys.memberSneak(challengeId),
    // Must be page 1, since Sneak counts ranks from the first row it gets. The short page has a
    // key of its own, which keeps it apart from longer lists in the cache.
    queryFn: () => getChallengeMemberLeaderboard(challengeId, 1, SNEAK_PAGE),
  });
  return (
    <Sneak
      query={query}
      empty="No members found"
      placeOf={(row: MemberRow, rank) => (
        <Place row={row} rank={rank} own={isOwn(row) ? '(you)' : undefined} />
      )}
      more={{
        label: 'View more',
        onPress: () => navigation.navigate('ChallengeUsersLeaderboard', { challengeId }),
      }}
    />
  );
}

interface TeamProps {
  challengeId: number;
  isAdmin: boolean;
}

/**
 * Here the answer itself names the user's team, and placeOf compares each row with it. Unlike
 * members, teams can be pressed, which opens the team by its row id.
 */
export function TeamSneakBoard({ challengeId, isAdmin }: TeamProps) {
  const navigation = useNavigation();
  const query = useQuery({
    queryKey: challengeKeys.teamSneak(challengeId),
    queryFn: () => getChallengeTeamLeaderBoard(challengeId, 1, SNEAK_PAGE),
  });
  return (
    <Sneak
      query={query}
      empty="No teams found"
      placeOf={(row, rank, { userTeamId }) => (
        <Place
          isTeam
          row={row}
          rank={rank}
          own={row.id === userTeamId ? '(your team)' : undefined}
          onPress={({ id }) => navigation.navigate('ChallengeTeam', { challengeTeamId: id })}
        />
      )}
      more={{
        label: 'View more',
        onPress: () => navigation.navigate('ChallengeTeamsLeaderBoard', { challengeId }),
      }}
      other={
        isAdmin
          ? {
              label: 'Create team',
              // Passed as the other link, not as more, so an admin can still create the first team
              // while the board is empty.
              onPress: () => navigation.navigate('CreateChallengeTeam', { challengeId }),
            }
          : undefined
      }
    />
  );
}

/**
 * The rows grow to the height of their box when there are few, and scroll when there are more. The
 * auto margin centres the spinner in the room it is given.
 */
const styles = StyleSheet.create({
  waiting: { margin: 'auto' },
  rows: { flexGrow: 1 },
  links: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  link: { flex: 1, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
