/*
 * Talks to the server about media: it fetches categories, lists, single media and playing
 * addresses, and sends likes and completed activities. Replies to the fetches pass through readers
 * built from the kinds helpers, and the exported types are derived from those readers, so a field
 * is added or changed in one place. Every request carries its own failure text. The key builders
 * name the cache entries under which such results can be kept.
 */
import { call, post } from '../../core/http/call';
import { ServerError } from '../../core/http/errors';
import { orNone } from '../../core/http/orNone';
import { path, query } from '../../core/http/path';
import {
  filled,
  flag,
  list,
  maybe,
  needed,
  number,
  oneOf,
  type Read,
  record,
  text,
} from '../../core/kinds';

/**
 * Shared by the entry in a list and the full detail, so both read these fields alike. The duration
 * is not among them: only the list entry has it.
 */
const itemFields = {
  id: number,
  title: text,
  subtitle: text,
  /** The address of a picture. */
  image: text,
  media_type: maybe(oneOf('audio', 'video')),
  is_liked: flag,
};
export const mediaItem = record({
  ...itemFields,
  /** In minutes. */
  duration: maybe(number),
});
export type MediaItem = Read<typeof mediaItem>;
const items = list(mediaItem, 'id');

/** A collection is a category, too, and opens as one. */
const summary = { id: number, name: text, image: text };
const mediaCategorySummary = record(summary);
export type MediaCategorySummary = Read<typeof mediaCategorySummary>;
const summaries = list(mediaCategorySummary, 'id');

/**
 * The subcategories are plain summaries without children of their own, so the tree is two levels
 * deep at most.
 */
export const mediaCategories = record({
  data: list(record({ ...summary, subCategories: summaries }), 'id'),
  popular: summaries,
});
export type MediaCategories = Read<typeof mediaCategories>;

const featuredMedia = record({
  media: items,
  /** Collections. */
  data: summaries,
});
export type FeaturedMediaReply = Read<typeof featuredMedia>;

/**
 * Child categories bring their media along, so changing between them needs no further request.
 */
const mediaCategory = record({
  name: text,
  /** The category's own. */
  mediaList: items,
  childCategoryList: list(record({ id: number, name: text, mediaList: items }), 'id'),
});
export type MediaCategoryDetail = Read<typeof mediaCategory>;

/** A media in one language. */
const mediaVersion = record({
  language_code: text,
  language_name: text,
  /** Where the server keeps its file. */
  path: text,
});
export type MediaVersion = Read<typeof mediaVersion>;

const mediaDetail = record({
  ...itemFields,
  /** Stands behind sounds. */
  bg_image: text,
  preferred_language_code: text,
  media_versions: list(mediaVersion, 'language_code'),
});
export type MediaDetail = Read<typeof mediaDetail>;

/** Query keys. The server answers in the language that is chosen, so each language has its own entries. */
export const mediaKeys = {
  categories: (language: string) => ['mediaCategories', language],
  category: (id: number, language: string) => ['mediaCategory', id, language],
  featured: (language: string) => ['featuredMediaData', language],
  byTime: (minutes: number, language: string) => ['mediaByTime', minutes, language],
  allLiked: ['likedMedia'],
  // Begins with the same word as allLiked, so a match by prefix on ['likedMedia'] reaches
  // ['likedMedia', 'en'] and the entry of any other language.
  liked: (language: string) => ['likedMedia', language],
  media: (id: number, language: string) => ['mediaData', id, language],
  address: (id: number, version: string, language: string) => ['mediaUrl', id, version, language],
};

export const fetchMediaCategories = async (): Promise<MediaCategories> =>
  mediaCategories(await call('/media/category', { failure: 'Failed to load media categories' }));

export const fetchCategory = async (id: number): Promise<MediaCategoryDetail> =>
  mediaCategory(
    await call(path`/media/category/${id}`, { failure: 'Failed to load media category' }),
  );

export const fetchFeaturedData = async (): Promise<FeaturedMediaReply> =>
  featuredMedia(await call('/media/featured', { failure: 'Failed to fetch featured data' }));

const rows = record({ data: items });

/**
 * Hands orNone the pending call, not its awaited reply as the other fetchers do, so a failed
 * request arrives there first.
 */
export const fetchLikedMedia = async () =>
  (await orNone(rows, call('/media/liked', { failure: 'Failed to fetch liked media' }))).data;

export const fetchMediaByTime = async (minutes: number) =>
  rows(await call(path`/media/time/${minutes}`, { failure: 'Failed to fetch media by time' })).data;

/**
 * The id in the result is the one asked for, whatever the reply holds. A version without a name is
 * named by its code in capitals: an empty name with the code 'de' becomes 'DE', so a list of
 * languages has no blank entry.
 */
export const fetchData = async (id: number): Promise<MediaDetail> => {
  const failure = 'Failed to fetch media data';
  const media = needed(mediaDetail, failure)(await call(path`/media/${id}`, { failure }));
  const versions = media.media_versions.map((version) => ({
    ...version,
    language_name: version.language_name || version.language_code.toUpperCase(),
  }));
  return { ...media, id, media_versions: versions };
};

const NO_ADDRESS = 'Failed to fetch media URL';
/**
 * The record and the url in it are both marked as needed, with one message for either case.
 */
const address = needed(record({ url: needed(filled, NO_ADDRESS) }), NO_ADDRESS);
/** An address that plays the file for some hours. */
export const fetchMediaUrl = async (key: string | undefined): Promise<string> => {
  // Asking again would not help.
  if (!key) throw new ServerError('No media path provided', 404);
  // Reached only with a key that is not empty; undefined and '' have already thrown above, before
  // any request.
  return address(await call(`/media/presign${query({ key })}`, { failure: NO_ADDRESS })).url;
};

const LIKE_FAILURE = 'Failed to update like status';

/** Gives what it has sent. */
export const likeMutationFn = async (media_id: number, is_liked: boolean): Promise<boolean> => {
  // Has to be awaited before the return: if the request fails, the caller gets the error and not a
  // value that was never stored.
  await post('/media/like', { media_id, is_liked }, LIKE_FAILURE);
  return is_liked;
};

/** After a medium that a pathway asked for was played to its end. */
export const completePathwayActivity = ({ upaId: upa_id, uid }: { upaId: number; uid: string }) =>
  post('/media/pathway/complete', { upa_id, uid }, 'Failed to complete activity');
