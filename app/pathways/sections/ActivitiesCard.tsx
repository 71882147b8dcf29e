/*
 * Shows activities inside a card that folds, and picks the content from the state of a query that
 * the caller owns. Without data there is a spinner or an error with a retry, for an empty array
 * two lines of text, and otherwise the list. Data is tested before anything else, so activities
 * that were read once stay on show when a later refetch fails.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { Fold } from '../../ui/Fold';
import { NotLoaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { ActivityList, FIRST_ACTIVITIES } from '../activities/ActivityList';
import type { UserActivity } from '../records';
import { SectionHead, sectionCard } from './SectionCard';

interface Props {
  title: string;
  text: string;
  /**
   * Should be the full list, not a cut one: the link to the others appears when its length is
   * above FIRST_ACTIVITIES, and stays away when it is exactly that.
   */
  activities: UseQueryResult<UserActivity[]>;
  /** Two lines for a day without any. */
  empty: [string, string];
  /** False where the activities are somebody else's. */
  canCompleteActivity?: boolean;
  /** Leads to the others where there are more than the card shows. */
  viewAll?: { label: string; onPress: () => void };
}

/** Activities under a head that folds them away. */
export const ActivitiesCard = ({
  title,
  text,
  activities: query,
  empty,
  canCompleteActivity,
  viewAll,
}: Props) => (
  <Fold startsOpen head={<SectionHead title={title} text={text} />} style={styles.card}>
    <View style={styles.body}>
      {!query.data ? (
        <NotLoaded
          query={query}
          waiting={<Spinner size="large" />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        />
      ) : query.data.length === 0 ? (
        <NoActivities lines={empty} />
      ) : (
        <ActivityList userActivities={query.data} canCompleteActivity={canCompleteActivity} />
      )}
      {viewAll && query.data && query.data.length > FIRST_ACTIVITIES && (
        <Press accessibilityRole="link" onPress={viewAll.onPress} style={styles.all}>
          <BoldText size={14} color={COLORS.blueDark}>
            {viewAll.label}
          </BoldText>
        </Press>
      )}
    </View>
  </Fold>
);

/**
 * The order of the pair matters: the first line is the bold one, the second the quieter
 * explanation.
 */
export const NoActivities = ({ lines: [first, second] }: { lines: [string, string] }) => (
  <View style={styles.empty}>
    <BoldText size={15} color={COLORS.textColorMid} style={styles.centred}>
      {first}
    </BoldText>
    <DefaultText size={13} color={PALETTE.gray[500]} style={styles.centred}>
      {second}
    </DefaultText>
  </View>
);

/**
 * The gap of 0 must follow the spread to override the one in sectionCard; body sets the distance
 * with its padding instead.
 */
const styles = StyleSheet.create({
  card: { ...sectionCard, gap: 0 },
  body: { paddingTop: SPACE.md },
  empty: { gap: SPACE.xs, paddingVertical: SPACE.lg },
  centred: { textAlign: 'center' },
  all: { minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
