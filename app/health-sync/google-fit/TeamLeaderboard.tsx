/*
 * Lists the teams, best total first, and unfolds each into its members. `useLeaders` gets the
 * answer, `BoardFrame` hands it on as `board`, and `rankedTeams` orders it for the chosen measure.
 * A change of measure therefore ranks the same answer anew and needs no request of its own. The
 * measure and the open teams are kept at the top, and the rows get them as props.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { plainValue } from '../../core/numbers';
import type { Id } from '../../core/store/sameId';
import { Fold } from '../../ui/Fold';
import { LeaderRow } from '../../ui/LeaderRow';
import { NoRows } from '../../ui/NoRows';
import { SPACE } from '../../ui/theme';
import { type FitnessCorp, fetchCorpLeaderboardData, type Measure } from './api';
import { BoardFrame } from './BoardFrame';
import { figureOf } from './measures';
import { type RankedTeam, rankedTeams } from './ranks';
import { useLeaders } from './useLeaders';

/** The teams of the company's event, each with its members. */
export function TeamLeaderboard({ corp }: { corp: FitnessCorp }) {
  const [measure, setMeasure] = useState<Measure>('steps');
  // Ids rather than places, so a team stays open when another measure moves it. Kept outside the
  // rows because a `FlatList` may unmount those that are scrolled far away, and their own state
  // would go with them.
  const [open, setOpen] = useState<Id[]>([]);
  const query = useLeaders(() => fetchCorpLeaderboardData(corp.id));
  return (
    <BoardFrame query={query} measure={measure} onMeasure={setMeasure}>
      {(board) => (
        <FlatList
          data={rankedTeams(board, measure)}
          extraData={open}
          keyExtractor={({ team }) => String(team.id)}
          ListEmptyComponent={<NoRows text="There are no teams yet" />}
          renderItem={({ item, index }) => (
            <Team
              {...item}
              rank={index + 1}
              measure={measure}
              isOpen={open.includes(item.team.id)}
              onToggle={(isOpen) =>
                setOpen((ids) =>
                  isOpen ? [...ids, item.team.id] : ids.filter((id) => id !== item.team.id),
                )
              }
            />
          )}
        />
      )}
    </BoardFrame>
  );
}

interface TeamProps extends RankedTeam {
  /**
   * The place in the list, from 1. Teams with equal totals still get different numbers, such as 1
   * and 2.
   */
  rank: number;
  measure: Measure;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
}

/**
 * `fold` gathers what is left of the props, `isOpen` and `onToggle`, for `Fold`.
 */
const Team = ({ team, total, members, rank, measure, ...fold }: TeamProps) => (
  <Fold
    {...fold}
    headStyle={styles.head}
    head={
      <LeaderRow
        isTeam
        rank={rank}
        picture={team.img}
        pictureSize={50}
        name={team.name}
        figure={`Total Score: ${plainValue(total)}`}
      />
    }
  >
    {members.map((member, index) => (
      <TeamMember key={member.row.id} {...member} place={index + 1} measure={measure} />
    ))}
  </Fold>
);

type MemberProps = RankedTeam['members'][number] & { place: number; measure: Measure };

/**
 * `place` counts within the team and `rank` among all people, so a team's second best may have 2
 * in front and “Individual rank: 5” behind. The no-break spaces keep that label and its number on
 * one line.
 */
const TeamMember = ({ row, rank, place, measure }: MemberProps) => (
  <LeaderRow
    rank={place}
    picture={row.img}
    name={row.name}
    figure={`${figureOf(row, measure)}   Individual\u00a0rank:\u00a0${rank}`}
    style={styles.member}
  />
);

const styles = StyleSheet.create({
  head: { paddingRight: SPACE.lg },
  member: { paddingLeft: SPACE.xl },
});
