/*
 * Draws the review section of an expert's profile: heading, average, the rows it is given, then
 * `children`. PartnerProfile passes only as many reviews as have been revealed so far, so `count`
 * can exceed the rows on screen. ReviewRow is shared with MyRating, which adds a larger picture, a
 * note and the Edit button.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoRows } from '../../ui/NoRows';
import { Portrait } from '../../ui/Portrait';
import { Ratings } from '../../ui/Ratings';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { FullProviderProfile, ProviderReview } from './api';
import { Band } from './CollapsibleSection';

/**
 * Follows the record in api.ts, where `avg` and `count` may be missing. An average of 4 reads
 * "4.0" and a count of 0 reads "(0)", while a missing value leaves its place blank.
 */
type Props = FullProviderProfile['profile']['rating'] & {
  /** The viewer's own, after the others'. */
  children: ReactNode;
};

/** What clients say of the expert. */
export const Reviews = ({ avg, count, reviews, children }: Props) => (
  <Band>
    <View style={styles.head}>
      <MaterialIcons name="rate-review" size={25} color={COLORS.blueLight} />
      <BoldText size={18} accessibilityRole="header">
        {'\u00a0Review'}
      </BoldText>
    </View>
    <Small poppins color={PALETTE.gray[500]}>
      {`Avg. ${avg?.toFixed(1) ?? ''}\u00a0 ${count === undefined ? '' : `(${count})`}`}
    </Small>
    {reviews.length === 0 && (
      <View style={styles.none}>
        <NoRows text="Nothing here" />
      </View>
    )}
    {reviews.map((review, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a client may have written several
      <ReviewRow key={i} review={review} size={40} />
    ))}
    {children}
  </Band>
);

interface RowProps {
  review: ProviderReview;
  /** Of the picture. */
  size: number;
  /** After the name. */
  note?: string;
  /** At the end of the name's line. */
  aside?: ReactNode;
}

/**
 * `memo` compares props by identity, so rows already drawn are skipped when more are revealed.
 * MyRating builds a new `aside` on each render, so its row is drawn again.
 */
export const ReviewRow = memo(({ review, size, note, aside }: RowProps) => (
  <View style={styles.review}>
    <Portrait uri={review.image} size={size} />
    <View style={styles.words}>
      <View style={styles.who}>
        <BoldText size={14} color={COLORS.blueDark} style={styles.name}>
          {review.username}
          {note && <Small poppins>{note}</Small>}
        </BoldText>
        {aside}
      </View>
      {review.comment ? (
        <Small poppins size={13} color={COLORS.textColorMid}>
          {review.comment}
        </Small>
      ) : null}
      <Ratings value={review.rating} width={130} style={styles.stars} />
    </View>
  </View>
));

/**
 * `name` may shrink, so a long username wraps instead of pushing `aside` off the line.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  none: { height: 100, justifyContent: 'center' },
  review: { flexDirection: 'row', gap: SPACE.md },
  words: { flex: 1, gap: 2 },
  who: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flexShrink: 1 },
  stars: { alignSelf: 'flex-start' },
});
