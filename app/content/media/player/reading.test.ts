/*
 * Pins down that the last of a repeated parameter wins, that an unusable id becomes undefined, and
 * that seconds are cut off, not rounded up.
 */
import { formatTime } from './formatTime';
import { parsePathwayParams } from './pathwayParams';

test.each([
  ['?upa_id=12&uid=ab', 12, 'ab'],
  ['upa_id=7&uid=a+b&upa_id=9', 9, 'a b'],
  ['?upa_id=0&uid=', undefined, undefined],
  ['?upa_id=soon&uid=ab', undefined, 'ab'],
  [undefined, undefined, undefined],
])('the activity of %s', (url, upaId, uid) => {
  expect(parsePathwayParams(url)).toEqual({ upaId, uid });
});

test.each([
  [59.9, '00:59'],
  [3725, '62:05'],
])('%d seconds are %s', (seconds, text) => expect(formatTime(seconds)).toBe(text));
