/*
 * Draws two sections from the parts of one featured reply: media as two large cards that open the
 * player, and collections as a row of category cards. Both take their data ready from the caller
 * and fetch nothing themselves. Each cuts its list to a single row and disappears when the list is
 * empty.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Picture } from '../../../core/platform/picture';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, RADIUS, SPACE } from '../../../ui/theme';
import type { FeaturedMediaReply } from '../api';
import { MEDIA } from '../look';
import { mediaTexts } from '../texts';
import { CategoryCard } from './CategoryCard';
import { Grid } from './Grid';
import { Section } from './Section';

/** The first of the featured media. */
export function FeaturedMediaStrip({ data }: { data: FeaturedMediaReply['media'] }) {
  const t = usePageTexts(mediaTexts);
  const navigation = useNavigation();
  // Comes after the hooks, since React needs the same hooks in the same order on every render,
  // also when the list goes from empty to filled.
  if (data.length === 0) return null;
  // The line under the title joins what there is: a subtitle "Calm" and a duration of 12 give
  // "Calm | 12 min", and without a subtitle just "12 min". A duration of 0 is dropped with the bar
  // before it. The no-break space keeps number and unit on one line.
  return (
    <Section title={t['featured-on-Quelmo']} onSeeAll={() => navigation.navigate('FeaturedMedia')}>
      <Grid items={data.slice(0, 2)} columns={2}>
        {({ id, title, subtitle, image, duration }) => (
          <Press
            onPress={() => navigation.navigate('MediaPlayer', { mediaId: id })}
            style={styles.card}
          >
            <Picture source={image} recyclingKey={String(id)} style={styles.picture} />
            <BoldText size={15} color="white" numberOfLines={2}>
              {title}
            </BoldText>
            {/* A third line keeps the length in view on narrow phones. */}
            <DefaultText size={13} color={COLORS.lightText} numberOfLines={3}>
              {[subtitle, duration && `${duration}\xa0min`].filter(Boolean).join(' | ')}
            </DefaultText>
          </Press>
        )}
      </Grid>
    </Section>
  );
}

/**
 * Up to three collections in a row. No handler goes to the section, so its heading has no link.
 */
export function FeaturedCollections({ data }: { data: FeaturedMediaReply['data'] }) {
  const t = usePageTexts(mediaTexts);
  if (data.length === 0) return null;
  return (
    <Section title={t['featured-categories']}>
      <Grid items={data.slice(0, 3)} columns={3}>
        {(collection) => <CategoryCard {...collection} />}
      </Grid>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2 },
  picture: {
    width: '100%',
    aspectRatio: 0.8,
    marginBottom: SPACE.sm,
    borderWidth: 1,
    borderColor: MEDIA.border,
    borderRadius: RADIUS.lg,
    backgroundColor: MEDIA.card,
  },
});
