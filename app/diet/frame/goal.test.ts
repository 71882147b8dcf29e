/*
 * Checks the calorie formula, the fallback to the usual goal and the percentage shown for it, with
 * one plain body that the cases vary.
 */
import { calculateIdealCalorieIntake, goalOf, goalToShow } from './goal';
import { percentOf } from './ProgressBar';

/**
 * 10 * 70 + 6.25 * 175 - 5 * 30 + 5 is 1648.75 at rest; times 1.5 that is 2473.125, hence the 2473
 * below.
 */
const body = { weight: 70, height: 175, age: 30, sex: 'male', activity: 'medium' };

// The half is 1730 * 1.75 = 3027.5, which has to round up to 3028.
test.each([
  ['a man', body, 2473],
  ['a woman', { weight: 60, height: 165, age: 25, sex: 'female', activity: 'low' }, 1614],
  ['half a kcal', { weight: 80, height: 180, age: 40, sex: 'male', activity: 'high' }, 3028],
  ['words as forms have them', { ...body, sex: 'Male ', activity: 'MEDIUM' }, 2473],
  ['an unknown activity', { ...body, activity: '' }, 2473],
  ['another sex', { ...body, sex: 'other' }, 0],
])('the intake of %s', (_, vitals, intake) => {
  expect(calculateIdealCalorieIntake(vitals)).toBe(intake);
});

test('a goal needs the whole body; until then the usual one is shown', () => {
  // Only the first record counts, so the heavier second body must change nothing.
  expect(goalToShow([body, { ...body, weight: 90 }])).toBe(2473);
  const unknown = [{ height: 0 }, { weight: 0 }, { age: 0 }, { sex: '' }].map((missing) => [
    { ...body, ...missing },
  ]);
  for (const vitals of [...unknown, [], undefined]) {
    expect([goalOf(vitals), goalToShow(vitals)]).toEqual([undefined, 1800]);
  }
});

// 1817.99 is just under 101 percent and has to give 100: the fraction is cut off, not rounded.
test.each([
  [0, 0],
  [522, 29],
  [1817.99, 100],
  [1818, 101],
])('%d of 1800 kcal are %d percent', (eaten, percent) => {
  expect(percentOf(eaten, 1800)).toBe(percent);
});
