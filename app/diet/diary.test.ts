import { type SentMeal, storeOnce } from './diary';
import type { PlannedMeal } from './records';

const soup: SentMeal = { name: 'Soup ', quantity: 1, type_id: 'lunch' };
const bread: SentMeal = { name: 'Bread', quantity: 2, type_id: 'lunch' };

/** A diary that takes what it is sent, and whose connection then breaks. */
function diary() {
  const stored: PlannedMeal[] = [];
  const line = { isBroken: false, breaks: true };
  const reach = () => {
    if (line.isBroken) throw new Error('Unable to reach services');
  };
  const add = ({ name, quantity, type_id = '' }: SentMeal) =>
    stored.push({
      id: stored.length + 1,
      name: name.trim(),
      quantity,
      mealType: type_id,
    } as PlannedMeal);
  const store = (...meals: SentMeal[]) =>
    storeOnce(
      ['test'],
      meals,
      async (missing) => {
        missing.forEach(add);
        line.isBroken = line.breaks;
        reach();
      },
      async () => {
        reach();
        return [...stored];
      },
    );
  const names = () => stored.map(({ name }) => name);
  return { add, line, store, names };
}

test('meals whose answer got lost with the connection are not sent again, and later ones are', async () => {
  const { line, store, names } = diary();
  await expect(store(soup)).rejects.toThrow('Unable to reach services');
  line.isBroken = false;
  // Taken out of the queue meanwhile, and chosen again.
  const queue = [{ ...soup }, bread];
  await expect(store(...queue)).rejects.toThrow('Unable to reach services');
  Object.assign(line, { isBroken: false, breaks: false });
  await store(...queue);
  expect(names()).toEqual(['Soup', 'Bread']);
  // Who eats the same once more has eaten it twice.
  await store(soup);
  expect(names()).toEqual(['Soup', 'Bread', 'Soup']);
});

test.each([
  ['meal', { type_id: 'dinner' }],
  ['size', { quantity: 3 }],
])('the same food of another %s does not pass for a meal that never arrived', async (_, other) => {
  const { add, line, store, names } = diary();
  const lost = storeOnce(
    ['test'],
    [soup],
    () => Promise.reject(new Error('No')),
    async () => [],
  );
  await expect(lost).rejects.toThrow('No');
  add({ ...soup, ...other });
  line.breaks = false;
  await store(soup);
  expect(names()).toEqual(['Soup', 'Soup']);
});
