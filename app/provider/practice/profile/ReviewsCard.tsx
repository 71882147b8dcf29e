/*
 * Draws a card with the average rating and one row for each review, or "No reviews" when the list
 * is missing or empty. The rating comes whole from the caller, so a change of service simply
 * renders another one.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Disc } from '../../../ui/Disc';
import { Portrait } from '../../../ui/Portrait';
import { Ratings } from '../../../ui/Ratings';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import type { Rating, Review } from './api';
import { CardTitle, Section } from './cards';

/** What clients say of the expert in one service. */
export function ReviewsCard({ rating }: { rating?: Rating }) {
  // A missing rating and a rating without reviews both end as an empty list, so the code below can
  // read length and map without further checks. The average also needs a count above 0; the length
  // of this list stands in when no count was sent.
  const reviews = rating?.reviews ?? [];
  return (
    <Section>
      <View style={styles.head}>
        <Ionicons name="star" size={18} color={PALETTE.yellow[400]} />
        <CardTitle text="Reviews" />
      </View>
      {rating?.avg !== undefined && (rating.count ?? reviews.length) > 0 ? (
        <DefaultText size={13} color={PALETTE.gray[600]}>
          {`Avg. ${rating.avg.toFixed(1)} (${reviews.length})`}
        </DefaultText>
      ) : null}
      {reviews.length === 0 && (
        <DefaultText size={14} color={PALETTE.gray[500]}>
          No reviews
        </DefaultText>
      )}
      {reviews.map((review, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no ids, and keep their places
        <ReviewRow key={i} {...review} />
      ))}
    </Section>
  );
}

/**
 * An empty username is treated like a missing one, hence || and not ??: the disc then shows "CN"
 * and the name reads "Client Name". Otherwise the disc takes the first two characters, so "maria"
 * gives "MA". A rating of 0 still draws its stars, as only undefined leaves them out.
 */
const ReviewRow = ({ username, image, rating, comment }: Review) => (
  <View style={styles.review}>
    {image ? (
      <Portrait uri={image} size={45} />
    ) : (
      <Disc size={45}>
        <BoldText size={15} color="white">
          {(username || 'CN').slice(0, 2).toUpperCase()}
        </BoldText>
      </Disc>
    )}
    <View style={styles.words}>
      <View style={styles.who}>
        <BoldText size={14} color={COLORS.textColorDark} style={styles.name}>
          {username || 'Client Name'}
        </BoldText>
        {rating !== undefined && <Ratings value={rating} width={110} />}
      </View>
      {comment ? (
        <DefaultText size={14} color={COLORS.textColorMid}>
          {comment}
        </DefaultText>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  review: { flexDirection: 'row', gap: SPACE.md, paddingTop: SPACE.sm },
  words: { flex: 1 },
  who: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.sm },
  name: { flexShrink: 1 },
});
