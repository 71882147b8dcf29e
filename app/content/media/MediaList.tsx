/*
 * Draws media as a scrolling column of rows. Pressing a row opens the player with the id of that
 * item, and its heart goes through useLike. A placeholder of the same layout is there for the time
 * before the media are known.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { RADIUS, SPACE } from '../../ui/theme';
import type { MediaItem } from './api';
import { MEDIA } from './look';
import { MediaListItem } from './MediaListItem';
import { NothingHere } from './MediaScreen';
import { useLike } from './useLike';

interface Props {
  /**
   * Must be loaded already: an empty array shows the text for nothing found, not the placeholder.
   */
  media: MediaItem[];
  /** Says that there is nothing. */
  empty?: string;
  /** A heart that is refused stays as it was, without a word. */
  hasSilentHearts?: boolean;
}

/** Media to choose from, one below the other. */
export function MediaList({ media, empty, hasSilentHearts }: Props) {
  const navigation = useNavigation();
  const { mutate } = useLike({ isSilent: hasSilentHearts });
  // Kept between renders, like the function for hearts below, so that rows are handed the same
  // functions each time.
  const open = useCallback(
    (mediaId: number) => navigation.navigate('MediaPlayer', { mediaId }),
    [navigation],
  );
  const like = useCallback((id: number, is_liked: boolean) => mutate({ id, is_liked }), [mutate]);
  return (
    <FlatList
      data={media}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <MediaListItem item={item} onPress={open} onLike={like} />}
      ListEmptyComponent={<NothingHere text={empty} />}
      contentContainerStyle={styles.rows}
    />
  );
}

/** In its place while it loads. */
export const MediaListWaiting = () => (
  <Skeletons count={6} style={styles.rows}>
    <Skeleton style={styles.row} />
  </Skeletons>
);

/**
 * List and placeholder share rows, so gaps and edges stay the same when the media arrive.
 */
const styles = StyleSheet.create({
  rows: { gap: SPACE.md, padding: SPACE.lg, paddingTop: SPACE.md },
  row: { height: 90, borderRadius: RADIUS.lg, backgroundColor: MEDIA.border },
});
