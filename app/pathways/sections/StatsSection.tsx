/*
 * Shows the figures that come with the selected pathways, or a spinner with a line of
 * encouragement until they are there. It reads the query result that the caller passes in and
 * hands its stats on to PathwayStats.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Spinner } from '../../ui/loaders';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { SelectedPathways } from '../records';
import { pathwayTexts } from '../texts';
import { PathwayStats } from './PathwayStats';
import { SectionCard } from './SectionCard';

/** How far somebody is with the pathways that they have chosen. */
export function StatsSection({ selected }: { selected: UseQueryResult<SelectedPathways> }) {
  const t = usePageTexts(pathwayTexts);
  // Both can be set at once, after a refetch that failed; the figures read before then stay on
  // show. An answer without stats leaves the head of the card alone.
  const { data, error } = selected;
  // The focus area comes with the same answer, and offers to try again.
  if (!data && error) return null;
  return (
    <SectionCard
      icon={{ name: 'signal-cellular-alt', color: PALETTE.purple[500] }}
      title={t['your-stats']}
      text={t['complete-daily-activity-quelmo-points']}
    >
      {!data ? (
        <View style={styles.waiting}>
          <Spinner size="large" />
          <DefaultText size={13} color={PALETTE.gray[500]} style={styles.text}>
            {t['complete-daily-activity-to-get-stats']}
          </DefaultText>
        </View>
      ) : data.stats ? (
        <PathwayStats stats={data.stats} />
      ) : null}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', gap: SPACE.sm },
  text: { textAlign: 'center' },
});
