import { useIsMutating, useMutation } from '@tanstack/react-query';
import { changeCached } from '../../core/http/changeCached';
import { queryClient } from '../../core/http/queryClient';
import { likeMutationFn, mediaKeys } from './api';

interface Like {
  id: number;
  is_liked: boolean;
}

const LIKE = ['likeMedia'];

/** Where media stand in the cache. */
const holders = ['mediaCategory', 'featuredMediaData', 'mediaByTime', 'likedMedia', 'mediaData'];

/** The same data with the heart of one medium changed wherever it stands. */
export function withLike<Data>(data: Data, like: Like): Data {
  if (typeof data !== 'object' || data === null) return data;
  if (Array.isArray(data)) return data.map((item) => withLike(item, like)) as Data;
  // Categories have names, and numbers of their own.
  if ('title' in data && (data as Partial<Like>).id === like.id) {
    return { ...data, is_liked: like.is_liked };
  }
  const fields = Object.entries(data).map(([name, value]) => [name, withLike(value, like)]);
  return Object.fromEntries(fields);
}

/**
 * Sends a heart. It changes when the server has agreed, and then on every screen at once, also on
 * those beneath this one.
 */
export const useLike = ({ isSilent = false } = {}) =>
  useMutation({
    mutationKey: LIKE,
    mutationFn: ({ id, is_liked }: Like) => likeMutationFn(id, is_liked),
    onSuccess: (is_liked, { id }) => {
      void changeCached(
        { predicate: ({ queryKey }) => holders.includes(String(queryKey[0])) },
        (data) => withLike(data, { id, is_liked }),
        'ended',
      );
      void queryClient.invalidateQueries({ queryKey: mediaKeys.allLiked });
    },
    ...(isSilent && { onError: () => {} }),
  });

/** Whether the heart of this medium waits for the server, whichever screen has sent it. */
export const useIsLiking = (id: number): boolean =>
  useIsMutating({
    mutationKey: LIKE,
    predicate: ({ state }) => (state.variables as Like | undefined)?.id === id,
  }) > 0;
