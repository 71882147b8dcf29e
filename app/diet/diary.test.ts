/*
 * Checks that areThere matches sent meals to stored ones by type, size and day, and counts
 * repeats.
 */
import { areThere, type SentMeal } from './diary';

const soup = { name: 'Soup ', quantity: 1, type_id: 'lunch', date: '2024-05-10' } as const;
/**
 * Plays the server: trims the name and files type_id under mealType.
 */
const storedAs = ({ name, type_id = '', ...meal }: SentMeal) => ({
  ...{ ...meal, name: name.trim(), mealType: type_id },
});

test.each<[string, Partial<SentMeal>[], boolean]>([
  ['it', [{}], true],
  ['another meal', [{ type_id: 'dinner' }], false],
  ['another size', [{ quantity: 3 }], false],
  ['another day', [{ date: '2024-05-11' }], false],
])('a soup that was sent has arrived where there is %s', (_, there, isThere) => {
  const stored = there.map((one) => storedAs({ ...soup, ...one }));
  expect(areThere([soup], stored)).toBe(isThere);
  // Two are there twice.
  expect(areThere([soup, soup], stored)).toBe(false);
  // The added soup serves one of the two sent, so the first row must match the other.
  expect(areThere([soup, soup], [...stored, storedAs(soup)])).toBe(isThere);
});
