/*
 * Draws placeholders in the outline of an expert's card, to fill the screen until the list is
 * there. The outline follows `ProviderCard` by hand: picture, three lines beside it, rating,
 * chips, description and two buttons. Nothing ties the two together, so a change to the real
 * card's layout has to be repeated here, or the content jumps when it arrives.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { PALETTE, SPACE } from '../../ui/theme';

/** The place of a `ProviderCard` while the list loads. */
const ProviderCardSkeleton = () => (
  <Card style={styles.card}>
    <View style={styles.row}>
      <Skeleton style={styles.picture} />
      <View style={styles.lines}>
        <Skeleton style={{ width: '60%', height: 20 }} />
        <Skeleton style={{ width: '90%', height: 14 }} />
        <Skeleton style={{ width: '40%', height: 14 }} />
      </View>
      <View style={styles.rating}>
        <Skeleton style={{ width: 44, height: 12 }} />
        <View style={styles.stars}>
          {[0, 1, 2, 3, 4].map((star) => (
            <Ionicons key={star} name="star-outline" size={14} color={PALETTE.slate[200]} />
          ))}
        </View>
      </View>
    </View>
    <View style={styles.chips}>
      {[0, 1, 2].map((chip) => (
        <Skeleton key={chip} style={{ width: 64, height: 18 }} />
      ))}
    </View>
    <Skeleton style={{ height: 14 }} />
    <Skeleton style={{ width: '80%', height: 14 }} />
    <View style={styles.row}>
      <Skeleton style={styles.button} />
      <Skeleton style={styles.button} />
    </View>
  </Card>
);

/**
 * The card is written once, and `count` asks for five of it.
 */
export const ProviderCardSkeletons = () => (
  <Skeletons count={5} style={styles.all}>
    <ProviderCardSkeleton />
  </Skeletons>
);

/**
 * A radius of 36 is half of 72 and makes the picture a circle; 72 is also the portrait's size in
 * `ProviderCard`. `lines` takes the width left between picture and rating, and the percentages of
 * its bars count from that, not from the whole card.
 */
const styles = StyleSheet.create({
  all: { gap: SPACE.md },
  card: { gap: SPACE.md },
  row: { flexDirection: 'row', gap: SPACE.md },
  picture: { width: 72, height: 72, borderRadius: 36 },
  lines: { flex: 1, gap: SPACE.sm },
  rating: { alignItems: 'flex-end', gap: SPACE.xs },
  stars: { flexDirection: 'row' },
  chips: { flexDirection: 'row', gap: SPACE.xs },
  button: { flex: 1, height: 48 },
});
