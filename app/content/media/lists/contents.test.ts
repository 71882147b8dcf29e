/*
 * Checks which media a category shows for a chosen child and which categories a search finds, both
 * on small data built by hand.
 */
import { type MediaCategoryDetail, mediaCategories, mediaItem } from '../api';
import { ALL, findCategories, mediaOf } from './contents';

/**
 * Only the id is given; the reader has to supply the other fields.
 */
const aMedium = (id: number) => mediaItem({ id });
/**
 * Children get the ids 1, 2 and so on by position: in aCategory([9], [2, 1], [1, 3]), child 2
 * holds the media 1 and 3.
 */
const aCategory = (own: number[], ...children: number[][]): MediaCategoryDetail => ({
  name: '',
  mediaList: own.map(aMedium),
  childCategoryList: children.map((media, i) => ({
    id: i + 1,
    name: '',
    mediaList: media.map(aMedium),
  })),
});

test.each([
  ['all children, each medium at its first place', aCategory([9], [2, 1], [1, 3]), ALL, [2, 1, 3]],
  ['one child', aCategory([9], [2, 1], [1, 3]), 2, [1, 3]],
  ['a child that is gone', aCategory([9], [2, 1]), 7, []],
  ['its own where it has no children', aCategory([9, 8]), ALL, [9, 8]],
])('a category shows %s', (_, category, chosen, ids) => {
  expect(mediaOf(category, chosen).map(({ id }) => id)).toEqual(ids);
});

test('a search finds categories at any depth, whatever the letters', () => {
  const calm = { id: 3, name: 'Calm' };
  const categories = mediaCategories({
    data: [
      { id: 1, name: 'Sleep', subCategories: [calm] },
      { id: 2, name: 'calming music', subCategories: [calm] },
    ],
  });
  // Calm lies in both categories but is expected once, after the top level.
  const found = (text: string) => findCategories(categories, text).map(({ id }) => id);
  expect(found('')).toEqual([1, 2, 3]);
  expect(found('CALM')).toEqual([2, 3]);
});
