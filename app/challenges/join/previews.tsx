/*
 * Puts a leaderboard of members and one of teams into the tabs of a card. Each tab's component
 * reads its own pages with a board hook and hands them to Board, which turns the rows into places.
 */
import { StyleSheet } from 'react-native';
import { Card } from '../../ui/Card';
import { Notice } from '../../ui/Notice';
import { PagedList } from '../../ui/PagedList';
import { TopTabs } from '../../ui/TopTabs';
import type { Pages } from '../../ui/usePages';
import { Place } from '../boards/Place';
import { useMemberBoard, useTeamBoard } from '../boards/useBoards';
import type { TeamRow } from '../records';
import { PartFailed } from '../widgets/PartFailed';

interface BoardProps<Row> {
  query: Pages<Row>;
  empty: string;
  isTeam?: boolean;
}

/**
 * The rank is the row's position in the list, so index 0 shows rank 1; it relies on the rows
 * coming in ranking order.
 */
const Board = <Row extends TeamRow>({ query, empty, isTeam }: BoardProps<Row>) => (
  <PagedList
    // It scrolls within a page that scrolls, too.
    nestedScrollEnabled
    query={query}
    keyOf={({ id }) => id}
    renderItem={({ item, index }) => <Place row={item} rank={index + 1} isTeam={isTeam} />}
    empty={<Notice title={empty} />}
    failed={(_, retry) => <PartFailed retry={retry} />}
  />
);

const PreviewMemberBoard = ({ challengeID }: { challengeID: number }) => (
  <Board query={useMemberBoard(challengeID)} empty="No members found" />
);

const PreviewTeamBoard = ({ challengeID }: { challengeID: number }) => (
  <Board isTeam query={useTeamBoard(challengeID)} empty="No teams found" />
);

/** The boards of a challenge that the user may join. */
export const PreviewBoards = ({ challengeID }: { challengeID: number }) => (
  <Card style={styles.box}>
    <TopTabs
      tabs={[
        { title: 'Leaderboard', pane: <PreviewMemberBoard challengeID={challengeID} /> },
        { title: 'Teams', pane: <PreviewTeamBoard challengeID={challengeID} /> },
      ]}
    />
  </Card>
);

/**
 * The fixed height gives the list inside something to scroll in, as the page around it scrolls too
 * and sets no limit.
 */
const styles = StyleSheet.create({ box: { height: 400, padding: 0, overflow: 'hidden' } });
