import { memo, useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { alert } from '../../core/platform/alert';
import { SPACE } from '../../ui/theme';
import type { UserActivity } from '../records';
import { pathwayTexts } from '../texts';
import { ActivityCard } from './ActivityCard';
import { Celebration } from './Celebration';
import { completeActivity } from './completions';
import { openActivity } from './openActivity';

/** How many a list shows that does not show all. */
export const FIRST_ACTIVITIES = 5;

interface Props {
  userActivities: UserActivity[];
  /** It then scrolls by itself, and only what is in sight is drawn: there may be hundreds. */
  showAll?: boolean;
  /** False where the activities are somebody else's. */
  canCompleteActivity?: boolean;
  /** For a dark ground. */
  darkMode?: boolean;
}

/**
 * Activities in their order. A press on one opens it, which also completes it; some can be skipped.
 * What the user has done is celebrated here.
 */
export const ActivityList = memo(
  ({ userActivities, showAll = false, canCompleteActivity = true, darkMode = false }: Props) => {
    const t = usePageTexts(pathwayTexts);
    const shown = showAll ? userActivities : userActivities.slice(0, FIRST_ACTIVITIES);

    const open = useCallback((entry: UserActivity) => openActivity(entry, t), [t]);
    const askToSkip = useCallback(
      ({ id }: UserActivity) => {
        const skip = () => void completeActivity({ userActivityId: id, skip: true }, t);
        alert(t['skip-activity'], t['skip-activity-confirm'], [
          { text: t.no, style: 'cancel' },
          { text: t.yes, style: 'destructive', onPress: skip },
        ]);
      },
      [t],
    );

    const draw = (entry: UserActivity, index: number) => (
      <ActivityCard
        key={entry.id}
        userActivity={entry}
        index={index}
        totalActivity={shown.length}
        translation={t}
        darkMode={darkMode}
        handleActivityClick={canCompleteActivity ? open : undefined}
        handleActivityComplete={canCompleteActivity ? askToSkip : undefined}
      />
    );
    return (
      <View style={showAll && styles.fill}>
        {showAll ? (
          <FlatList
            data={shown}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item, index }) => draw(item, index)}
            windowSize={5}
            contentContainerStyle={styles.all}
          />
        ) : (
          shown.map(draw)
        )}
        {canCompleteActivity && <Celebration />}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  all: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xxl },
});
