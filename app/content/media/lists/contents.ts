import type { MediaCategories, MediaCategoryDetail, MediaItem } from '../api';

/** Each once, at its first place. */
function once<Item extends { id: number }>(items: Item[]): Item[] {
  const seen = new Set<number>();
  return items.filter(({ id }) => !seen.has(id) && seen.add(id));
}

/** All categories and, after them, those within them, whose name holds the text. */
export function findCategories({ data }: MediaCategories, text: string) {
  const wanted = text.toLowerCase();
  return once([...data, ...data.flatMap(({ subCategories }) => subCategories)]).filter(({ name }) =>
    name.toLowerCase().includes(wanted),
  );
}

/** Stands for all child categories together. */
export const ALL = 0;

/** What a category shows when this child of it is chosen. */
export function mediaOf({ mediaList, childCategoryList }: MediaCategoryDetail, chosen: number) {
  if (childCategoryList.length === 0) return mediaList;
  if (chosen === ALL)
    return once(childCategoryList.flatMap((child): MediaItem[] => child.mediaList));
  return childCategoryList.find(({ id }) => id === chosen)?.mediaList ?? [];
}
