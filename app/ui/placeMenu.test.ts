/*
 * Tries `placeMenu` with a window of 390 by 844 and compares just the listed fields of each place.
 */
import { placeMenu } from './placeMenu';

const phone = { width: 390, height: 844 };
const kept = { top: 50, bottom: 30, keyboard: 0 };
const at = (x: number, y: number) => ({ x, y, width: 100, height: 40 });

// With the keyboard up, the usable foot is 844 - 336 - 8 = 500, so a menu 200 high starts at 300
// instead of 494.
test.each([
  ['under its trigger', at(20, 100), kept, { top: 144, maxHeight: 200 }],
  ['above it near the foot', at(20, 700), kept, { bottom: 148, maxHeight: 200 }],
  // The keyboard comes up once the search field of an open menu is pressed.
  [
    'over it when the keyboard comes',
    at(20, 450),
    { ...kept, keyboard: 336 },
    { top: 300, maxHeight: 200 },
  ],
])('a menu opens %s', (_, trigger, around, place) => {
  expect(placeMenu(trigger, phone, around, { maxHeight: 200 })).toMatchObject(place);
});

test('a menu ends where its trigger ends on the right half, and stays in the window', () => {
  // The trigger's centre, 330, is past 195, so the right edges align: 390 - 280 - 100 = 10.
  expect(placeMenu(at(280, 100), phone, kept, {})).toMatchObject({ right: 10, maxWidth: 372 });
  expect(placeMenu(at(150, 100), phone, kept, { matchWidth: true })).toMatchObject({
    left: 150,
    width: 100,
    minWidth: 0,
  });
});
