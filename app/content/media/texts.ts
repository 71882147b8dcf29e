/*
 * Holds the wording of the media pages under the keys by which components look it up. Key and text
 * may differ: 'featured-categories' reads "Featured Collections", so search by key before changing
 * either.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

export const mediaTexts = pageTexts('meditationPage', {
  discover: 'Discover',
  'featured-on-Quelmo': 'Featured on Quelmo',
  'see-all': 'See All',
  'browse-by-categories': 'Browse By Categories',
  'popular-categories': 'Popular Categories',
  'browse-by-time': 'Browse by Time',
  'featured-categories': 'Featured Collections',
  'your-favorites': 'Your Favorites',
  'search-here': 'Search here',
  all: 'All',
  'your-liked-media': 'Your Liked Media',
  'you-have-not-liked-any-media-yet': 'You have not liked any media yet.',
  'featured-media': 'Featured Media',
  'no-featured-media-found': 'No featured media found.',
});
