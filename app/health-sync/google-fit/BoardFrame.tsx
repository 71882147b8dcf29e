/*
 * Wraps a leaderboard in its measure picker once there is data, and shows a spinner or a retry
 * line in the middle until then. The caller owns both the query and the measure; this only reports
 * a new choice through onMeasure. Data is looked at first, so a board already loaded stays when a
 * later fetch fails.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotLoaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Select } from '../../ui/selects/Select';
import { SPACE } from '../../ui/theme';
import type { FitnessLeaderboard, Measure } from './api';
import { measures } from './measures';

interface Props {
  query: UseQueryResult<FitnessLeaderboard>;
  measure: Measure;
  onMeasure: (measure: Measure) => void;
  /**
   * Called only with loaded data, so a board need not handle a missing answer.
   */
  children: (board: FitnessLeaderboard) => ReactNode;
}

/**
 * Shown in place of the query's own error, whose text therefore never reaches the user here.
 */
const failure = new Error('Error: Something went wrong');

/** What the boards have in common: the choice of the measure, and how they wait and fail. */
export const BoardFrame = ({ query, measure, onMeasure, children }: Props) =>
  query.data ? (
    <View style={styles.fill}>
      <View style={styles.choice}>
        <Select label="Measure" options={measures} value={measure} onChange={onMeasure} />
      </View>
      {children(query.data)}
    </View>
  ) : (
    <View style={styles.middle}>
      <NotLoaded
        query={query}
        waiting={<Spinner size={40} />}
        failed={(_, retry) => <RetryLine error={failure} retry={retry} />}
      />
    </View>
  );

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
  choice: { padding: SPACE.lg },
});
