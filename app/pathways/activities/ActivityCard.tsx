/*
 * Draws one row of a list: a status mark on a vertical line at the left, and a card with picture,
 * name, category and points at the right. The entry comes in through props, while the store in
 * `completions` tells whether a request for it is under way. During such a request the skip button
 * gives way to an hourglass over the card. Both handlers are given the entry, so a list can pass
 * the same two functions to each card and `memo` can pass over cards whose props are unchanged.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { PathwayPicture } from '../PathwayPicture';
import { isOpen, type UserActivity } from '../records';
import type { PathwayTexts } from '../texts';
import { isUnderWay, onUnderWay } from './completions';

interface Props {
  /**
   * Compared by reference in `memo`, so a changed entry has to be a new object. An entry altered
   * in place would leave the old card on show.
   */
  userActivity: UserActivity;
  /** Its place in the list, which the line at the left joins. */
  index: number;
  /**
   * The number of cards drawn, not of activities known. Of 12 activities a short list draws 5 and
   * passes 5, so the card with index 4 ends the line; with 12 the line would run on beneath it.
   */
  totalActivity: number;
  translation: PathwayTexts;
  darkMode: boolean;
  /** Without them the card only shows what there is. */
  handleActivityClick?: (entry: UserActivity) => void;
  /** Skips it. */
  handleActivityComplete?: (entry: UserActivity) => void;
}

/** One activity of a plan: whether it is done, what it is, and the way to skip it. */
export const ActivityCard = memo(
  ({
    userActivity,
    index,
    totalActivity,
    translation: t,
    darkMode,
    handleActivityClick,
    handleActivityComplete,
  }: Props) => {
    // Props do not change when a request starts or ends, so the card subscribes by itself. The
    // snapshot is a boolean for this id alone: when the store tells of another activity, it stays
    // the same and this card is not drawn again.
    const isBusy = useSyncExternalStore(onUnderWay, () => isUnderWay(userActivity.id));
    // The category may be missing, hence the `?.` below. The activity's own picture goes first,
    // then the category's, and `||` passes over an empty address too. The name gets two lines at
    // normal letter size; at a font scale of 1.3 it gets ceil(2.6) = 3.
    const { name, img_url, PathwayActivityCategory: category } = userActivity.activity;
    // Large letters say as much, on more lines.
    const { fontScale } = useWindowDimensions();
    const ink = darkMode ? dark : light;
    // An activity without points counts as 0. With 10 points and the word "points" this gives "10
    // points", and a bullet goes before it only when a category chip precedes it.
    const points = `${userActivity.activity.engagement_point ?? 0} ${t.points}`;
    return (
      <View style={styles.row}>
        <View style={styles.side}>
          {totalActivity > 1 && (
            <View
              style={[
                styles.line,
                { backgroundColor: ink.line },
                index === 0 && styles.fromHere,
                index === totalActivity - 1 && styles.toHere,
              ]}
            />
          )}
          <Status entry={userActivity} idle={ink.idle} />
        </View>
        <View style={styles.fill}>
          <Press
            isBusy={isBusy}
            onPress={handleActivityClick && (() => handleActivityClick(userActivity))}
            style={[
              styles.card,
              { backgroundColor: ink.card },
              !handleActivityClick && styles.viewOnly,
            ]}
          >
            <PathwayPicture uri={img_url || category?.img_url} style={styles.picture} />
            <View style={styles.fill}>
              <BoldText
                size={14}
                numberOfLines={Math.ceil(2 * fontScale)}
                color={ink.text}
                style={styles.name}
              >
                {name}
              </BoldText>
              <View style={styles.facts}>
                {category?.name ? (
                  <DefaultText
                    size={11}
                    numberOfLines={1}
                    color={ink.chipText}
                    style={[styles.chip, { backgroundColor: ink.chip }]}
                  >
                    {category.name}
                  </DefaultText>
                ) : null}
                <DefaultText size={12} color={ink.faint}>
                  {category?.name ? `• ${points}` : points}
                </DefaultText>
              </View>
            </View>
          </Press>
          {handleActivityComplete &&
            userActivity.activity.skippable &&
            isOpen(userActivity) &&
            !isBusy && (
              <ToolButton
                label={`${t['skip-activity']}: ${name}`}
                onPress={() => handleActivityComplete(userActivity)}
                style={styles.skip}
              >
                <Ionicons name="close-circle" size={18} color={ink.skip} />
              </ToolButton>
            )}
          {isBusy && (
            <View style={[styles.busy, { backgroundColor: ink.veil }]}>
              <Ionicons name="hourglass-outline" size={22} color={ink.text} />
            </View>
          )}
        </View>
      </View>
    );
  },
);

/**
 * The mark on the line. `completed` is tested first, so an entry that is also skipped or replaced
 * still shows the tick.
 */
function Status({ entry, idle }: { entry: UserActivity; idle: string }) {
  if (entry.completed) {
    return (
      <View
        accessible
        accessibilityLabel="Completed"
        style={[styles.status, { backgroundColor: COLORS.blueDark }]}
      >
        <Ionicons name="checkmark" size={14} color="white" />
      </View>
    );
  }
  // A replaced entry looks and reads like a skipped one.
  const isOut = entry.skipped || entry.replaced;
  // An entry that is still open is a bare disc without a label, so it is no stop of its own for a
  // screen reader.
  return (
    <View
      accessible={isOut}
      accessibilityLabel={isOut ? 'Skipped' : undefined}
      style={[styles.status, { backgroundColor: isOut ? PALETTE.slate[500] : idle }]}
    >
      {isOut && <MaterialIcons name="not-interested" size={14} color="white" />}
    </View>
  );
}

/**
 * Colours for a light ground. The veil ends in an alpha of `b0`, about 69%, so the card stays
 * faintly visible beneath the hourglass.
 */
const light = {
  card: 'white',
  text: COLORS.textColorDark,
  faint: PALETTE.gray[500],
  chip: PALETTE.blue[50],
  chipText: PALETTE.blue[700],
  line: PALETTE.gray[200],
  idle: PALETTE.gray[300],
  skip: PALETTE.slate[500],
  veil: '#ffffffb0',
};
/**
 * Typed by the keys of `light`, so a colour added there fails to compile until it has its
 * counterpart here. The card, chip and line are translucent white and take their tint from the
 * ground behind them.
 */
const dark: Record<keyof typeof light, string> = {
  card: '#ffffff1f',
  text: 'white',
  faint: PALETTE.slate[300],
  chip: '#ffffff24',
  chipText: PALETTE.sky[100],
  line: '#ffffff33',
  idle: PALETTE.slate[500],
  skip: PALETTE.slate[300],
  veil: '#0b1736b0',
};

/**
 * Width of the left column and diameter of the mark; half of it, 11, makes the mark round.
 */
const STATUS = 22;
/**
 * Distance between two cards. Each row pads itself by half of it above and below, and the line
 * reaches out by the same half, so the lines of neighbouring rows meet. Change the padding and the
 * line together.
 */
const GAP = SPACE.sm;

/**
 * `fromHere` and `toHere` come after `line` in the style array and each replace one edge: the
 * first row's line starts at half its height and the last row's ends there, behind the mark.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The distance belongs to the row, so that the line goes through.
  row: { flexDirection: 'row', gap: SPACE.sm, paddingVertical: GAP / 2 },
  side: { width: STATUS, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', width: 2, top: -GAP / 2, bottom: -GAP / 2 },
  fromHere: { top: '50%' },
  toHere: { bottom: '50%' },
  status: {
    width: STATUS,
    height: STATUS,
    borderRadius: STATUS / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 72,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    ...SHADOW.card,
  },
  viewOnly: { borderWidth: 1, borderColor: PALETTE.gray[300] },
  picture: { width: 48, height: 48, borderRadius: RADIUS.md },
  // Leaves the corner to the mark that skips.
  name: { lineHeight: 19, paddingRight: SPACE.md },
  facts: {
    flexDirection: 'row',
    // Large letters need a line for each.
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.xs,
    marginTop: SPACE.xs,
  },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: 6,
    borderRadius: RADIUS.sm,
    overflow: 'hidden',
    textTransform: 'capitalize',
  },
  // Small, but with room for a finger.
  skip: { position: 'absolute', top: -SPACE.sm, right: -SPACE.sm },
  busy: { ...FILL, alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.md },
});
