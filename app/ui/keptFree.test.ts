/*
 * Checks how far a message bar rises to clear what lies at the foot, with a gap of 12 between
 * them.
 */
import { riseOver } from './keptFree';

const bar = { top: 700, bottom: 750 };
const at = (top: number, height = 40) => ({ top, bottom: top + height });

// For the single button at 720 the bar's foot must reach 720 - 12 = 708, and 750 - 708 gives 42.
test.each([
  ['stays at the foot when nothing lies there', [at(200), at(600)], 0, 0],
  ['rises over a button', [at(720)], 0, 42],
  ['rises over it and the one above it', [at(640), at(700)], 0, 122],
  ['rises over a low sheet with its button', [at(500, 300), at(720)], 0, 262],
  ['covers a sheet that fills the screen, not its button', [at(20, 780), at(720)], 0, 42],
  ['stays where it is when a button comes to the foot', [at(720)], 100, 100],
])('a message %s', (_, things, from, rise) => {
  expect(riseOver(things, bar, from)).toBe(rise);
});

test('a message stays at the foot where the keyboard of a phone on its side leaves no room', () => {
  // The rise of 52 exceeds the bar's top, so the only thing is dropped and the empty list gives 0.
  expect(riseOver([at(10)], { top: -8, bottom: 50 })).toBe(0);
});
