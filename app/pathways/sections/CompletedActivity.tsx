/*
 * Draws one entry of the history: name and date on the left, points and category on the right, in
 * green with a check when it was completed and in grey when it was not. The row gets a press
 * handler when the caller gave one and the activity has somewhere to lead. It is memoised, so a
 * parent that draws again does not redraw the row as long as the entry, the handler and the texts
 * are the same references.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, utcDate } from '../../core/dates/dates';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { plainDestinationOf } from '../activities/destination';
import type { CompletedActivity as Completed } from '../records';
import type { PathwayTexts } from '../texts';

interface Props {
  completedActivity: Completed;
  openCompletedActivity?: (entry: Completed) => unknown;
  translation: PathwayTexts;
}

/** A row of the history: what it was, when, and what it was worth. */
export const CompletedActivity = memo(
  ({ completedActivity: entry, openCompletedActivity, translation: t }: Props) => {
    // A missing completed_at leaves the date blank instead of being formatted, and a missing
    // point_earned is shown as 0.
    const { completed, completed_at, point_earned, activity } = entry;
    // Serves as a yes or no here; useOpenCompletedActivityHandler works the destination out again
    // from the entry that it is given.
    const canOpen = openCompletedActivity && plainDestinationOf(activity);
    // With || an empty category name falls back to the type as well, which ?? would let through as
    // a blank.
    const category = activity.PathwayActivityCategory?.name || activity.type;
    return (
      <Press
        isRow
        onPress={canOpen && (() => void openCompletedActivity(entry))}
        style={styles.row}
      >
        <View style={styles.fill}>
          <BoldText
            size={14}
            numberOfLines={1}
            color={completed ? PALETTE.green[700] : COLORS.textColorMid}
          >
            {activity.name}
          </BoldText>
          <View style={styles.when}>
            <Disc size={14} color={completed ? PALETTE.green[600] : PALETTE.gray[200]}>
              {completed ? (
                <Ionicons name="checkmark" size={10} color="white" />
              ) : (
                <MaterialIcons name="not-interested" size={12} color={PALETTE.gray[500]} />
              )}
            </Disc>
            <DefaultText size={12} color={PALETTE.gray[500]}>
              {completed_at ? formatDate(utcDate(completed_at), 'Do MMMM YYYY') : ''}
            </DefaultText>
          </View>
        </View>
        <View style={styles.worth}>
          <BoldText size={13} color={PALETTE.amber[700]}>
            {`${point_earned ?? 0} ${t.points}`}
          </BoldText>
          <DefaultText
            size={12}
            numberOfLines={1}
            color={PALETTE.gray[500]}
            style={styles.category}
          >
            {category}
          </DefaultText>
        </View>
      </Press>
    );
  },
);

/**
 * worth may take 40% of the row at most and fill gets the rest, so a long category is cut short
 * before it can squeeze out the name.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, gap: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 56,
    paddingVertical: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.lightGrey,
  },
  when: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  category: { textTransform: 'capitalize' },
  worth: { maxWidth: '40%', alignItems: 'flex-end', gap: 2 },
});
