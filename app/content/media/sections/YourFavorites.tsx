/*
 * Shows a short row of liked media, each a round picture with its title, that opens in the player.
 * The query result passes through Loaded, which gets a waiting form and a failure form and calls
 * the inner function with the liked list. From there the list is cut to one row, while the
 * heading's link leads to the screen with the full list.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Picture } from '../../../core/platform/picture';
import { Loaded } from '../../../ui/Loaded';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { RADIUS, SPACE } from '../../../ui/theme';
import { nothing } from '../FailedSections';
import { MEDIA } from '../look';
import { useLiked } from '../queries';
import { mediaTexts } from '../texts';
import { Grid } from './Grid';
import { Section, SectionWaiting } from './Section';

/**
 * Fills one row of the grid, whose three columns are written apart from this number, so change
 * both together. Of five liked media the first three appear; with two, slice gives just those two.
 */
const SHOWN = 3;

/** The first few of what the user likes. */
export function YourFavorites() {
  const t = usePageTexts(mediaTexts);
  const navigation = useNavigation();
  // An empty list makes the inner expression false, which React draws as nothing, so no heading
  // stands over an empty grid.
  return (
    <Loaded query={useLiked()} waiting={<SectionWaiting />} failed={nothing}>
      {(liked) =>
        liked.length > 0 && (
          <Section
            title={t['your-favorites']}
            onSeeAll={() => navigation.navigate('AllLikedMedia')}
          >
            <Grid items={liked.slice(0, SHOWN)} columns={3}>
              {({ id, title, image }) => (
                <Press
                  onPress={() => navigation.navigate('MediaPlayer', { mediaId: id })}
                  style={styles.cell}
                >
                  <Picture source={image} recyclingKey={String(id)} style={styles.picture} />
                  <DefaultText size={13} color="white" numberOfLines={2} style={styles.title}>
                    {title}
                  </DefaultText>
                </Press>
              )}
            </Grid>
          </Section>
        )
      }
    </Loaded>
  );
}

/**
 * A square side and a pill radius make the picture round.
 */
const styles = StyleSheet.create({
  cell: { gap: SPACE.xs, alignItems: 'center' },
  picture: {
    width: '88%',
    aspectRatio: 1,
    borderWidth: 2,
    borderColor: MEDIA.border,
    borderRadius: RADIUS.pill,
    backgroundColor: MEDIA.card,
  },
  title: { textAlign: 'center' },
});
