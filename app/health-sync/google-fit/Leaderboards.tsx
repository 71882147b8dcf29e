/*
 * Loads the board of the company, or the global one without a company, and lists its people by the
 * chosen measure. Leaderboards holds the measure and the query, BoardFrame handles waiting and
 * failure, and Members gets the loaded board to rank it and to find the user in it. The user's row
 * is marked in the list and repeated in a bar below.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { typedUseSelector } from '../../core/store';
import { sameId } from '../../core/store/sameId';
import { LeaderRow } from '../../ui/LeaderRow';
import { NoRows } from '../../ui/NoRows';
import { Portrait } from '../../ui/Portrait';
import { HomeBarGap } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import {
  type FitnessCorp,
  type FitnessLeaderboard,
  fetchCorpLeaderboardData,
  fetchGlobalLeaderboardData,
  type Measure,
} from './api';
import { BoardFrame } from './BoardFrame';
import { figureOf } from './measures';
import { ranked } from './ranks';
import { useLeaders } from './useLeaders';

/** The people of the company, or everybody, by their steps or calories. */
export function Leaderboards({ corp }: { corp?: FitnessCorp }) {
  const [measure, setMeasure] = useState<Measure>('steps');
  // Only the global request names the measure. The company's board is fetched without it, and its
  // rows are ordered by the measure in Members.
  const query = useLeaders(() =>
    corp ? fetchCorpLeaderboardData(corp.id, !corp.active) : fetchGlobalLeaderboardData(measure),
  );
  return (
    <BoardFrame query={query} measure={measure} onMeasure={setMeasure}>
      {(board) => <Members board={board} measure={measure} />}
    </BoardFrame>
  );
}

function Members({ board, measure }: { board: FitnessLeaderboard; measure: Measure }) {
  const userId = typedUseSelector((state) => state.user?.id);
  // The order of these rows is the ranking on screen: each row's rank is its index plus one.
  const rows = ranked(board.data, measure);
  // The index is -1 for somebody who is not on the board. `own` is then undefined, and the sticky
  // row and the bar both fall away.
  const position = rows.findIndex(({ id }) => sameId(id, userId));
  // The same object as in `rows`, which lets the list recognise the row by identity. `position`
  // also serves as the sticky index; that fits only while the list has no header component, which
  // would shift the indices by one.
  const own = rows[position];
  // The bar prefers the rank the server gives. If that is 0 or absent, the place in the list
  // stands in: position 4 becomes # 5.
  return (
    <>
      <FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        // The own row stays in sight above those further down.
        stickyHeaderIndices={own && [position]}
        ListEmptyComponent={<NoRows text="Nobody is on this board yet" />}
        renderItem={({ item, index }) => (
          <LeaderRow
            rank={index + 1}
            picture={item.img}
            name={item.name}
            figure={figureOf(item, measure)}
            isOwn={item === own}
          />
        )}
      />
      {own && (
        <View style={styles.bar}>
          <Portrait uri={own.img} size={40} />
          <View>
            <BoldText size={15} color={COLORS.blueDark}>
              {`# ${board.rank || position + 1}\u00a0You`}
            </BoldText>
            <DefaultText size={12} color={PALETTE.gray[500]}>
              {figureOf(own, measure)}
            </DefaultText>
          </View>
        </View>
      )}
      <HomeBarGap />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    marginHorizontal: SPACE.lg,
    marginVertical: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.pill,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
