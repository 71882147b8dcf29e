/*
 * Checks the price text and the filling of grid rows, each with a table of inputs and expected
 * results.
 */
import { padToFillRows } from './padToFillRows';
import { pricesOf } from './profileTexts';

// '0.00' is a non-empty string and so truthy; it drops out only because the price is turned into a
// number first.
test.each([
  [{ chat: 15, video: 60 }, 'Chat - $15, Video - $60'],
  [{ chat: '12.50', video: '0.00' }, 'Chat - $12.50'],
  [{ chat: 0, video: 60 }, 'Video - $60'],
  [{ chat: 0, video: 0 }, ''],
])('the prices of %j read "%s"', (session_cost, text) => {
  expect(pricesOf({ session_cost })).toBe(text);
});

// Five cells in rows of four leave one over, so three are lacking. Undefined takes the default of
// three columns, where four cells lack two.
test.each([
  [0, 4, 0],
  [5, 4, 3],
  [8, 4, 0],
  [4, undefined, 2],
])('%i cells in rows of %s lack %i', (count, columns, lacking) => {
  const cells = Array.from({ length: count }, (_, id) => ({ id }));
  const filled = padToFillRows(cells, columns);
  expect(filled.slice(0, count)).toEqual(cells);
  expect(filled.slice(count)).toEqual(Array(lacking).fill({ empty: true }));
});
