import { bandText, scoreOf } from './bands';

const limits = { min_score: 5, max_score: 8, low_text: 'low', mid_text: 'mid', high_text: 'high' };
// Ids may come as text.
const entry = { parameter: [{ id: '7' as unknown as number, value: 0 }] };

test.each([
  [9, 'high'],
  [8, 'mid'],
  [5.5, 'mid'],
  [5, 'low'],
  [scoreOf(entry, 7), 'low'],
  // It was not asked for, which is no zero.
  [scoreOf(entry, 8), undefined],
])('a score of %p between 5 and 8 reads %p', (score, text) => {
  expect(bandText(score, limits)).toBe(text);
});

test('a score without limits is neither good nor bad', () => {
  expect(bandText(7, { ...limits, min_score: null, max_score: null })).toBeUndefined();
});
