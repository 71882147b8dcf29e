/*
 * Feeds small made-up plans and days through the app's own record readers, then checks which
 * planned meals markPlan counts as eaten and which entry of the day it ties them to. The cases pin
 * what makes two portions equal: meal type, food, serving and quantity.
 */
import { mealsByDate, plan as planOf } from '../records';
import { markPlan } from './markPlan';

const portion = { food_id: 7, name: 'Apple', serving_id: 70, quantity: 1 };

const marksOf = (eaten: object) => {
  // The planned meal has id 1 and the eaten ones 5 or 6, so a mark of 5 can only come from the
  // day.
  const plan = planOf({ breakfast: [{ ...portion, id: 1 }], lunch: null });
  const { foodTimeline } = mealsByDate({ foodTimeline: eaten });
  const [meal] = markPlan(plan, foodTimeline).breakfast;
  return [meal?.present, meal?.trackMealID];
};

test.each([
  ['the same', { breakfast: [{ ...portion, id: 5 }] }, [true, 5]],
  [
    'it twice',
    {
      breakfast: [
        { ...portion, id: 5 },
        { ...portion, id: 6 },
      ],
    },
    [true, 6],
  ],
  ['two of them', { breakfast: [{ ...portion, id: 5, quantity: 2 }] }, [false, undefined]],
  ['it for lunch', { lunch: [{ ...portion, id: 5 }] }, [false, undefined]],
  ['it, with its id as text', { breakfast: [{ ...portion, id: 5, food_id: '7' }] }, [true, 5]],
  ['nothing', { breakfast: null }, [false, undefined]],
])('who has eaten %s', (_, eaten, marks) => {
  expect(marksOf(eaten)).toEqual(marks);
});

test('what was just added counts until the day has been read again', () => {
  const plan = planOf({
    dinner: [
      { ...portion, id: 1 },
      { ...portion, id: 2 },
    ],
  });
  // No day is given, so the id in `added` alone marks the second dinner, and there is no entry to
  // point to.
  const marked = markPlan(plan, undefined, [2]).dinner;
  expect(marked.map(({ present, trackMealID }) => [present, trackMealID])).toEqual([
    [false, undefined],
    [true, undefined],
  ]);
});
