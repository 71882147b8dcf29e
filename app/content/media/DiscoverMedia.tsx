/*
 * Puts the sections of the media library together on one scrolling screen. Failures of the
 * featured, categories and liked queries are gathered in a single line at the top, which is why
 * the featured strip shows nothing of its own when it fails.
 */
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Loaded } from '../../ui/Loaded';
import { FailedSections, nothing } from './FailedSections';
import { MediaScreen } from './MediaScreen';
import { useCategories, useFeatured, useLiked } from './queries';
import { BrowseByTime } from './sections/BrowseByTime';
import { FeaturedCollections, FeaturedMediaStrip } from './sections/featured';
import { PopularCategories } from './sections/PopularCategories';
import { SectionWaiting } from './sections/Section';
import { YourFavorites } from './sections/YourFavorites';
import { mediaTexts } from './texts';

/** The front page of the library. */
export function DiscoverMedia() {
  const t = usePageTexts(mediaTexts);
  // One result serves three places: its error the line at the top, its media the strip, its data
  // the collections, which stay away until it has loaded.
  const featured = useFeatured();
  return (
    <MediaScreen title={t.discover} active="DiscoverMedia" scrolls>
      <FailedSections queries={[featured, useCategories(), useLiked()]} />
      <Loaded query={featured} waiting={<SectionWaiting isTall />} failed={nothing}>
        {({ media }) => <FeaturedMediaStrip data={media} />}
      </Loaded>
      <PopularCategories title={t['browse-by-categories']} />
      <BrowseByTime />
      {featured.data ? <FeaturedCollections data={featured.data.data} /> : null}
      <YourFavorites />
    </MediaScreen>
  );
}
