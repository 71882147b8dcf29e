/*
 * Checks the rise of a bar that stands between 700 and 750.
 */
import { riseOver } from './snackbarPlace';

const bar = { top: 700, bottom: 750 };
const at = (top: number) => ({ top, bottom: top + 40 });

// Two things add up: 750 - (700 - 12) = 62, then 688 - (640 - 12) = 60.
test.each([
  ['stays at the foot when nothing lies there', [at(200), at(600)], 0],
  ['rises over the button that was pressed', [at(720)], 42],
  ['rises over it and the field above it', [at(640), at(700)], 122],
  ['stays when they fill the screen', [at(20), at(80), { top: 100, bottom: 800 }], 0],
])('the snackbar %s', (_, things, rise) => {
  expect(riseOver(things, bar)).toBe(rise);
});
