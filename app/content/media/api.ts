import { call, post } from '../../core/http/call';
import { ServerError } from '../../core/http/errors';
import { listOf } from '../../core/http/listOf';
import { path, query } from '../../core/http/path';

export interface MediaItem {
  id: number;
  title: string;
  subtitle?: string | null;
  /** The address of a picture. */
  image?: string | null;
  /** In minutes. */
  duration?: number | null;
  media_type: 'audio' | 'video';
  is_liked?: boolean | null;
}

/** A collection is a category, too, and opens as one. */
export interface MediaCategorySummary {
  id: number;
  name: string;
  image?: string | null;
}

export interface MediaCategories {
  data: (MediaCategorySummary & { subCategories: MediaCategorySummary[] })[];
  popular: MediaCategorySummary[];
}

export interface FeaturedMediaReply {
  media: MediaItem[];
  /** Collections. */
  data: MediaCategorySummary[];
}

export interface MediaCategoryDetail {
  name: string;
  /** The category's own. */
  mediaList: MediaItem[];
  childCategoryList: { id: number; name: string; mediaList: MediaItem[] }[];
}

/** A media in one language. */
export interface MediaVersion {
  language_code: string;
  language_name: string;
  /** Where the server keeps its file. */
  path: string;
}

export interface MediaDetail extends Omit<MediaItem, 'duration'> {
  /** Stands behind sounds. */
  bg_image?: string | null;
  preferred_language_code?: string | null;
  media_versions: MediaVersion[];
}

/** Query keys. The server answers in the language that is chosen, so each language has its own entries. */
export const mediaKeys = {
  categories: (language: string) => ['mediaCategories', language],
  category: (id: number, language: string) => ['mediaCategory', id, language],
  featured: (language: string) => ['featuredMediaData', language],
  byTime: (minutes: number, language: string) => ['mediaByTime', minutes, language],
  allLiked: ['likedMedia'],
  liked: (language: string) => ['likedMedia', language],
  media: (id: number, language: string) => ['mediaData', id, language],
  address: (id: number, version: string, language: string) => ['mediaUrl', id, version, language],
};

const named = <Item extends { id: number; name: string }>(list: Item[] | null | undefined) =>
  listOf(list, 'id').map((item) => ({ ...item, name: item.name ?? '' }));

export const fetchMediaCategories = async (): Promise<MediaCategories> => {
  const answer = await call<Partial<MediaCategories>>('/media/category', {
    failure: 'Failed to load media categories',
  });
  return {
    data: named(answer?.data).map((category) => ({
      ...category,
      subCategories: named(category.subCategories),
    })),
    popular: named(answer?.popular),
  };
};

export const fetchCategory = async (id: number): Promise<MediaCategoryDetail> => {
  const answer = await call<Partial<MediaCategoryDetail>>(path`/media/category/${id}`, {
    failure: 'Failed to load media category',
  });
  return {
    name: answer?.name ?? '',
    mediaList: listOf(answer?.mediaList, 'id'),
    childCategoryList: named(answer?.childCategoryList).map((child) => ({
      ...child,
      mediaList: listOf(child.mediaList, 'id'),
    })),
  };
};

export const fetchFeaturedData = async (): Promise<FeaturedMediaReply> => {
  const answer = await call<Partial<FeaturedMediaReply>>('/media/featured', {
    failure: 'Failed to fetch featured data',
  });
  return { media: listOf(answer?.media, 'id'), data: named(answer?.data) };
};

const itemsOf = async (asked: Promise<{ data?: MediaItem[] | null } | null>) =>
  listOf((await asked)?.data, 'id');

export const fetchLikedMedia = () =>
  itemsOf(call('/media/liked', { failure: 'Failed to fetch liked media' }));

export const fetchMediaByTime = (minutes: number) =>
  itemsOf(call(path`/media/time/${minutes}`, { failure: 'Failed to fetch media by time' }));

export const fetchData = async (id: number): Promise<MediaDetail> => {
  const failure = 'Failed to fetch media data';
  const answer = await call<MediaDetail>(path`/media/${id}`, { failure });
  if (!answer) throw new Error(failure);
  const versions = listOf(answer.media_versions, 'language_code').map((version) => ({
    ...version,
    language_name: version.language_name ?? version.language_code.toUpperCase(),
  }));
  return { ...answer, id, title: answer.title ?? '', media_versions: versions };
};

/** An address that plays the file for some hours. */
export const fetchMediaUrl = async (key: string | undefined): Promise<string> => {
  // Asking again would not help.
  if (!key) throw new ServerError('No media path provided', 404);
  const failure = 'Failed to fetch media URL';
  const answer = await call<{ url?: string }>(`/media/presign${query({ key })}`, {
    failure,
  });
  if (!answer?.url) throw new Error(failure);
  return answer.url;
};

const LIKE_FAILURE = 'Failed to update like status';

/** Gives what it has sent. */
export const likeMutationFn = async (media_id: number, is_liked: boolean): Promise<boolean> => {
  await post('/media/like', { media_id, is_liked }, LIKE_FAILURE);
  return is_liked;
};

/** After a medium that a pathway asked for was played to its end. */
export const completePathwayActivity = ({ upaId: upa_id, uid }: { upaId: number; uid: string }) =>
  post('/media/pathway/complete', { upa_id, uid }, 'Failed to complete activity');
