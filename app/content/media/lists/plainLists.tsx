/*
 * Three screens that differ only in their query, title and text for an empty list: liked media,
 * featured media and media of one length. Each hands its query to Loaded, which shows the shared
 * waiting and failed stages until there is data for MediaList.
 */
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { useParams } from '../../../core/navigation/useParams';
import { Loaded } from '../../../ui/Loaded';
import { MediaList, MediaListWaiting } from '../MediaList';
import { failedOnDark, MediaScreen } from '../MediaScreen';
import { useFeatured, useLiked, useMediaByTime } from '../queries';
import { mediaTexts } from '../texts';

/**
 * Made once for the module and spread into each Loaded, so the three screens wait and fail alike.
 */
const stages = { waiting: <MediaListWaiting />, failed: failedOnDark };

/** What the user likes. */
export function AllLikedMedia() {
  const t = usePageTexts(mediaTexts);
  return (
    <MediaScreen title={t['your-liked-media']}>
      <Loaded query={useLiked()} {...stages}>
        {(media) => (
          <MediaList media={media} empty={t['you-have-not-liked-any-media-yet']} hasSilentHearts />
        )}
      </Loaded>
    </MediaScreen>
  );
}

/** All that the front page features. */
export function FeaturedMedia() {
  const t = usePageTexts(mediaTexts);
  // The front page, from where most come, has just read it.
  const featured = useFeatured(true);
  // The reply holds collections beside the media; this page takes only the media.
  return (
    <MediaScreen title={t['featured-media']}>
      <Loaded query={featured} {...stages}>
        {({ media }) => (
          <MediaList media={media} empty={t['no-featured-media-found']} hasSilentHearts />
        )}
      </Loaded>
    </MediaScreen>
  );
}

/** Media of one length. */
export function MediaByTime() {
  // The length comes from the route and serves both as the title and as the argument of the query:
  // 10 gives '10 min'.
  const { time } = useParams<'MediaByTime'>();
  return (
    <MediaScreen title={`${time} min`}>
      <Loaded query={useMediaByTime(time)} {...stages}>
        {(media) => <MediaList media={media} hasSilentHearts />}
      </Loaded>
    </MediaScreen>
  );
}
