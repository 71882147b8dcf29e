/*
 * Reads the lists of media through React Query. The language from the store is part of the cache
 * keys, so switching it leads to another entry instead of showing texts in the old language. Most
 * lists are read again when a screen mounts; the categories are reused until their stale time has
 * passed.
 */
import { useQuery } from '@tanstack/react-query';
import { MINUTE } from '../../core/dates/dates';
import { typedUseSelector } from '../../core/store';
import {
  fetchCategory,
  fetchFeaturedData,
  fetchLikedMedia,
  fetchMediaByTime,
  fetchMediaCategories,
  mediaKeys,
} from './api';

export const useLanguage = () => typedUseSelector((state) => state.language.prefix);

/** Each screen that opens reads it anew, and shows what is there meanwhile. Coming back reads nothing. */
const onOpening = { staleTime: Number.POSITIVE_INFINITY, refetchOnMount: 'always' } as const;

/**
 * The argument stands after the spread and so overrides it: with false, a mount is content with
 * what is cached.
 */
export const useFeatured = (refetchOnMount: boolean | 'always' = 'always') => {
  const language = useLanguage();
  return useQuery({
    queryKey: mediaKeys.featured(language),
    queryFn: fetchFeaturedData,
    ...onOpening,
    refetchOnMount,
  });
};

export const useCategories = (staleTime = 5 * MINUTE) => {
  const language = useLanguage();
  return useQuery({
    queryKey: mediaKeys.categories(language),
    queryFn: fetchMediaCategories,
    staleTime,
  });
};

export const useLiked = () => {
  const language = useLanguage();
  return useQuery({ queryKey: mediaKeys.liked(language), queryFn: fetchLikedMedia, ...onOpening });
};

export const useMediaByTime = (minutes: number) => {
  const language = useLanguage();
  return useQuery({
    queryKey: mediaKeys.byTime(minutes, language),
    queryFn: () => fetchMediaByTime(minutes),
    ...onOpening,
  });
};

/**
 * A failure shows at once, as this query is not tried again.
 */
export const useCategory = (id: number) => {
  const language = useLanguage();
  return useQuery({
    queryKey: mediaKeys.category(id, language),
    queryFn: () => fetchCategory(id),
    retry: false,
    ...onOpening,
  });
};
