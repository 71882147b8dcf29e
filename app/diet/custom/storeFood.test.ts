/*
 * Checks that a food whose POST was stored but never answered is found again by name and figures,
 * and that a namesake with other figures is not taken for it.
 */
import { emptyForm, sentForm } from './form';
import { storeFood } from './storeFood';

test.each([
  // Only the answer gets lost.
  ['the same food', '300', 'stored'],
  ['a richer one of the name, described on another phone', '450', 'lost'],
])('after a lost answer %s tells what has become of it', async (_, calories, outcome) => {
  const typed = { calories: '300', fat: '10', serving: '1 Plate ', weight: '250' };
  const food = sentForm({ ...emptyForm('Dal '), ...typed });
  let isThere = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    if (init?.method === 'POST') {
      isThere = true;
      throw new TypeError('Network request failed');
    }
    if (String(url).includes('search/')) {
      return Response.json(isThere ? [{ id: 7, name: 'Dal' }] : []);
    }
    // Per 100 g: 300 / 2.5 = 120, which for 250 g makes 300 again and fits; 450 / 2.5 = 180 makes
    // 450, which is 150 off.
    return Response.json({
      details: { calories: Number(calories) / 2.5, fat: 4 },
      servings: [{ id: 1, description: '1 Plate', weight: 250 }],
    });
  });
  const told = storeFood({ food, client: Number(calories) }).catch(() => 'lost');
  expect(await told).toBe(outcome === 'stored' ? 7 : 'lost');
});
