/*
 * Checks that half the goal, one glass before it and the goal itself get their own messages, and
 * that counts beyond the goal do not.
 */
import { getFooterTextIndex, waterFooterText } from './tips';

test.each([
  [5, 10, 'Half-way there!'],
  [9, 10, 'Almost there!'],
  [10, 10, 'You did it!'],
  [1, 2, 'Half-way there!'],
  [1, 1, 'You did it!'],
])('%i of %i glasses: %s', (count, target, title) => {
  expect(waterFooterText[getFooterTextIndex(count, target)]?.title).toBe(title);
});

test('otherwise there is praise, but never for a goal that is not reached', () => {
  for (let count = 11; count < 60; count += 1) {
    expect(getFooterTextIndex(count, 10)).toBeLessThan(waterFooterText.length - 3);
  }
});
