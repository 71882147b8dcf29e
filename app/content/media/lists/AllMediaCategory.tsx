/*
 * Shows the categories as a grid of three columns under a search field. The typed text is kept by
 * the screen, outside Loaded, so the field is there while the categories are still on their way
 * and what was typed then applies as soon as they come. Found does the filtering on the device, so
 * typing sends no request of its own.
 */
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Loaded } from '../../../ui/Loaded';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { SearchField } from '../../../ui/selects/SearchField';
import { RADIUS, SPACE } from '../../../ui/theme';
import type { MediaCategories } from '../api';
import { MEDIA } from '../look';
import { failedOnDark, MediaScreen, NothingHere } from '../MediaScreen';
import { useCategories } from '../queries';
import { CategoryCard } from '../sections/CategoryCard';
import { mediaTexts } from '../texts';
import { findCategories } from './contents';

/** Every category, to search through. */
export function AllMediaCategory() {
  const t = usePageTexts(mediaTexts);
  // Empty at first, which lets every category through, because each name includes the empty
  // string.
  const [text, setText] = useState('');
  return (
    <MediaScreen title={t.discover}>
      <SearchField
        isOnDark
        placeholder={t['search-here']}
        value={text}
        onChangeText={setText}
        style={styles.search}
      />
      <Loaded
        query={useCategories(Number.POSITIVE_INFINITY)}
        waiting={<Waiting />}
        failed={failedOnDark}
      >
        {(categories) => <Found categories={categories} text={text} />}
      </Loaded>
    </MediaScreen>
  );
}

/**
 * Text that matches nothing gives an empty array, and the list then shows NothingHere.
 */
function Found({ categories, text }: { categories: MediaCategories; text: string }) {
  // Filters again only when the categories or the text change, not on other renders.
  const found = useMemo(() => findCategories(categories, text), [categories, text]);
  return (
    <FlatList
      data={found}
      numColumns={3}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <CategoryCard {...item} />
        </View>
      )}
      ListEmptyComponent={<NothingHere />}
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.grid}
    />
  );
}

/**
 * Twelve cells at a third of the width make four rows in the same measures as the real grid, so
 * little moves when the categories arrive.
 */
const Waiting = () => (
  <Skeletons count={12} style={[styles.grid, styles.wrap]}>
    <View style={styles.cell}>
      <Skeleton style={styles.card} />
    </View>
  </Skeletons>
);

/**
 * The width of a cell belongs to numColumns={3}: a last row with one entry keeps it at a third of
 * the width. Change both together.
 */
const styles = StyleSheet.create({
  search: {
    marginHorizontal: SPACE.lg,
    marginBottom: SPACE.md,
  },
  grid: { paddingHorizontal: SPACE.sm, paddingBottom: SPACE.xl },
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 3}%`, paddingHorizontal: SPACE.sm, paddingBottom: SPACE.lg },
  card: { aspectRatio: 1, borderRadius: RADIUS.lg, backgroundColor: MEDIA.border },
});
