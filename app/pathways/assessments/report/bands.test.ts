/*
 * Checks which text a score gets at, between and beyond its two limits, and that numbers arriving
 * as text are still compared as numbers.
 */
import { bandText, scoreOf } from './bands';

const limits = { min_score: 5, max_score: 8, low_text: 'low', mid_text: 'mid', high_text: 'high' };
// Numbers may come as text.
const text = (number: string) => number as unknown as number;
/**
 * Both the id and the value are texts: the lookup with the number 7 must still match, and "0" must
 * count as a score of 0, which lies below 5.
 */
const entry = { parameter: [{ id: text('7'), value: text('0') }] };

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

test('a score of 10 is higher than one of 8, also as a text', () => {
  // Compared as texts, "10" would come before "8" and the result would not be 'high'.
  const written = { ...limits, min_score: text('5'), max_score: text('8') };
  expect(bandText(scoreOf({ parameter: [{ id: 7, value: text('10') }] }, 7), written)).toBe('high');
});

test('a score without limits is neither good nor bad', () => {
  expect(bandText(7, { ...limits, min_score: undefined, max_score: undefined })).toBeUndefined();
});
