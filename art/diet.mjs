// Food, and what offers a diet.
import { box, C, circle, dark, fill, frame, light, line, oval, put, solid } from './kit.mjs';
import { card, dumbbell, heart, leaf, spark, sprig, text, tick } from './props.mjs';

/**
 * The pale tints serve as grounds and plates, while the full colours of C paint the things that
 * lie on them.
 */
const T = C.tint;

/**
 * Drawn around its own origin, from about 56 left to 56 right, and then moved and scaled by put.
 * Stalk and leaf come after the body and so lie over its notch at y -26. Without a size, undefined
 * reaches put and its default of 1 applies.
 */
export const apple = (x, y, size) =>
  put(
    x,
    y,
    solid(
      'M0 -26C20 -44 58 -34 56 4C54 40 30 62 14 56C4 52 -4 52 -14 56C-30 62 -54 40 -56 4C-58 -34 -20 -44 0 -26Z',
      C.coral,
      { by: 6 },
    ) +
      line('M0 -26C0 -40 4 -48 10 -56', '#8A6A55', 6) +
      leaf(4, -42, 38, -24, C.mint),
    { size },
  );

/**
 * The stem comes first because the crown has to hide its top: the stem starts at y 10, and the
 * crown's lower edge sags to 16.5 in the middle. Swapping the two would lay a flat stem end across
 * the crown.
 */
export const broccoli = (x, y, size = 1, turn = 0) =>
  put(
    x,
    y,
    solid('M-16 56V10H18V56Q1 64 -16 56Z', '#9BD9A8', { by: 5 }) +
      solid(
        'M-50 0C-62 -28 -36 -46 -22 -38C-18 -66 22 -66 26 -38C44 -46 64 -24 50 0C44 22 -42 22 -50 0Z',
        C.mint,
        { by: 7 },
      ),
    { size, turn },
  );

/** Half of one. */
export const avocado = (x, y, size = 1, turn = 0) =>
  put(
    x,
    y,
    solid(
      'M0 -74C22 -74 30 -40 42 -12C58 26 36 62 0 62C-36 62 -58 26 -42 -12C-30 -40 -22 -74 0 -74Z',
      '#4E9F7C',
      { by: 5 },
    ) +
      fill(
        'M0 -60C16 -60 22 -34 32 -8C44 24 28 50 0 50C-28 50 -44 24 -32 -8C-22 -34 -16 -60 0 -60Z',
        '#E8F3B8',
      ) +
      circle(0, 18, 20, '#A8744F'),
    { size, turn },
  );

/**
 * Unlike its neighbours it takes a radius in the units of the picture and does without put, so
 * every part is a share of r. With r 40 the gleam sits 12 left of and 14 above the middle and is
 * 7.2 in radius. The two leaves start at one point, 0.8 r up, and their angles of -20 and -160
 * mirror about the vertical.
 */
const tomato = (x, y, r) =>
  circle(x, y, r, C.coral) +
  circle(x - r * 0.3, y - r * 0.35, r * 0.18, light(C.coral, 0.5)) +
  leaf(x, y - r * 0.8, r * 0.7, -20, C.mint) +
  leaf(x, y - r * 0.8, r * 0.7, -160, C.mint);

/**
 * The yolk lies at 0, -2, so the place given is that of the yolk rather than the middle of the
 * white. Its gleam is moved to the upper left, where the light of every picture comes from.
 */
const egg = (x, y, size = 1) =>
  put(
    x,
    y,
    fill('M-44 4C-48 -34 -10 -46 14 -38C48 -28 54 10 32 30C6 50 -40 40 -44 4Z', C.white) +
      circle(0, -2, 19, C.yellow) +
      circle(-6, -8, 5, light(C.yellow, 0.6)),
    { size },
  );

/** On a coloured card, so without a ground. */
const banner1 = () =>
  frame(
    390,
    390,
    [
      sprig(92, 216, 150, { lean: -24 }),
      sprig(306, 216, 140, { lean: 26, colour: '#9BD9A8' }),
      avocado(268, 142, 0.95, 18),
      broccoli(136, 160, 1.1, -10),
      tomato(202, 186, 40),
      apple(206, 118, 0.72),
      solid('M36 206H354C354 300 288 350 195 350C102 350 36 300 36 206Z', C.white, {
        shade: '#D9E6F6',
        by: 12,
      }),
      line('M60 236C72 284 106 314 146 326', '#EEF4FB', 9),
      box(26, 194, 338, 24, 12, light(C.yellow, 0.35)),
    ],
    [390, 390],
  );

/**
 * The list is the order of painting, so the food, the heart and the spark, coming last, may
 * overlap the card. The three rows stand 62 apart, with ticks at y 104, 166 and 228 and their text
 * 10 higher. Width and grid are equal here, which makes one unit one pixel.
 */
const banner2 = () =>
  frame(
    380,
    360,
    [
      card(78, 34, 206, 268, '', { r: 24 }),
      box(142, 20, 78, 30, 12, C.deep),
      ...[0, 1, 2].map(
        (row) => tick(118, 104 + row * 62, 17) + text(150, 94 + row * 62, [104, 74], '#CBD9EC', 18),
      ),
      avocado(300, 236, 0.95, 14),
      apple(92, 278, 0.92),
      heart(292, 104, 62, C.coral, 12),
      spark(48, 96, 18),
    ],
    [380, 360],
  );

/**
 * Stripes 40 wide repeat every 88 units; the seventh begins at 528 and would end at 568, but the
 * edge of the picture cuts it at 560. The plate is built from below: a faint oval 18 lower as its
 * shadow, the white rim of radius 188, the blue inside of 146, and then the food. Fork and knife
 * stand to either side, beyond the rim, which reaches from x 92 to 468.
 */
const nodietPlan = () =>
  frame(
    560,
    500,
    [
      box(0, 0, 560, 500, 0, T.yellow),
      ...[0, 1, 2, 3, 4, 5, 6].map((i) => box(i * 88, 0, 40, 500, 0, light(C.yellow, 0.72))),
      oval(284, 268, 196, 190, dark(C.yellow, 0.1), 'opacity=".3"'),
      circle(280, 250, 188, C.white),
      circle(280, 250, 146, T.blue),
      sprig(196, 236, 110, { lean: -40 }),
      broccoli(222, 214, 1, -14),
      avocado(342, 224, 1.05, 24),
      egg(252, 316, 1.05),
      tomato(334, 326, 28),
      tomato(376, 300, 22),
      // Fork and knife
      line('M44 96V404M28 96V150Q28 170 44 170Q60 170 60 150V96', C.deep, 9),
      solid('M508 96C534 120 536 210 518 250H508Z', '#B9CBE8', { by: 3 }),
      line('M512 250V404', C.deep, 11),
    ],
    [560, 500],
  );

/** Lies over the card's colour. */
const pattern = () =>
  frame(
    720,
    298,
    [
      circle(600, 20, 190, C.white, 'opacity=".13"'),
      circle(650, 260, 130, C.white, 'opacity=".12"'),
      circle(40, 300, 120, C.white, 'opacity=".1"'),
      circle(300, -40, 90, C.white, 'opacity=".08"'),
    ],
    [720, 298],
  );

/** Any food, as a disc or blurred over a whole screen. */
const foodPlaceholder = () =>
  frame(
    600,
    600,
    [
      box(0, 0, 400, 400, 0, light(C.mint, 0.35)),
      oval(204, 212, 160, 156, dark(C.mint, 0.2), 'opacity=".35"'),
      circle(200, 200, 156, C.white),
      circle(200, 200, 122, T.blue),
      sprig(132, 186, 96, { lean: -38 }),
      broccoli(152, 168, 0.92, -12),
      avocado(254, 176, 0.92, 20),
      egg(178, 258, 0.92),
      tomato(248, 264, 28),
    ],
    [400, 400],
  );

/** Behind the form for a food of one's own, whose panel covers the lower half. */
const customMeal = () =>
  frame(
    780,
    1400,
    [
      box(0, 0, 390, 700, 0, light(C.yellow, 0.45)),
      ...[0, 1, 2, 3, 4].map((i) => box(i * 88, 0, 40, 700, 0, light(C.yellow, 0.6))),
      oval(200, 214, 142, 138, dark(C.yellow, 0.1), 'opacity=".35"'),
      circle(196, 202, 138, C.white),
      circle(196, 202, 108, T.blue),
      sprig(134, 190, 84, { lean: -38 }),
      broccoli(152, 172, 0.8, -12),
      avocado(244, 178, 0.82, 20),
      egg(178, 250, 0.8),
      tomato(240, 258, 24),
      apple(346, 58, 0.62),
      tomato(42, 72, 28),
      broccoli(40, 392, 0.9, -16),
      avocado(346, 398, 0.8, 16),
      apple(196, 470, 0.7),
      tomato(82, 560, 32),
      egg(306, 572, 0.9),
    ],
    [390, 700],
  );

/** One for each question about the body, shown as a disc. */
const vital =
  (colour, ...parts) =>
  () =>
    frame(400, 400, [circle(150, 150, 150, colour), parts.flat()], [300, 300]);

/**
 * The parts are arguments of vital and so are built once, when the module loads; only frame runs
 * at each call. Clip ids inside them therefore stay the same from call to call, while a banner
 * takes new ones every time. Places are on a grid of 300 that frame shows at 400 pixels, and the
 * coloured disc of radius 150 fills that grid. On the scale the five dots form an arc: the middle
 * one is at y 116 and the outer ones at 116 + 44 * 0.28, about 128. The marks of the ruler are 20
 * apart, the even ones 24 long and the odd ones 14.
 */
const vitals = {
  weight: vital(
    T.blue,
    oval(150, 240, 92, 10, '#b9d2f3'),
    solid('M82 76H218Q240 76 240 98V210Q240 232 218 232H82Q60 232 60 210V98Q60 76 82 76Z', C.blue, {
      by: 8,
    }),
    fill('M94 138C106 84 194 84 206 138Z', C.white),
    line('M150 134L170 108', C.coral, 7),
    ...[-44, -22, 0, 22, 44].map((x) => circle(150 + x, 116 + Math.abs(x) * 0.28, 3, C.deep)),
    box(92, 164, 116, 12, 6, light(C.blue, 0.35)),
    box(92, 190, 116, 12, 6, light(C.blue, 0.35)),
  ),
  height: vital(
    T.yellow,
    box(176, 40, 44, 220, 10, C.yellow),
    ...Array.from({ length: 10 }, (_, i) => box(176, 56 + i * 20, i % 2 ? 14 : 24, 5, 2, C.deep)),
    line('M116 70V232M92 94L116 66L140 94M92 208L116 236L140 208', C.coral, 11),
  ),
  age: vital(
    T.coral,
    oval(150, 238, 94, 10, dark(C.yellow, 0.1), 'opacity=".4"'),
    solid('M68 158H232V226Q232 236 222 236H78Q68 236 68 226Z', C.coral, { by: 7 }),
    fill(
      'M68 150Q68 138 80 138H220Q232 138 232 150V172Q218 190 204 172Q190 190 177 172Q163 190 150 172Q136 190 123 172Q109 190 96 172Q82 190 68 172Z',
      C.white,
    ),
    ...[108, 150, 192].map(
      (x, i) =>
        box(x - 6, 96, 12, 44, 4, [C.blue, C.mint, C.lavender][i]) +
        fill(
          `M${x} 66C${x + 14} 84 ${x + 8} 94 ${x} 94C${x - 8} 94 ${x - 14} 84 ${x} 66Z`,
          C.yellow,
        ),
    ),
  ),
  gender: vital(
    T.lavender,
    circle(112, 128, 38, 'none', `stroke="${C.coral}" stroke-width="14"`),
    line('M112 168V232M84 204H140', C.coral, 14),
    circle(186, 164, 38, 'none', `stroke="${C.blue}" stroke-width="14"`),
    line('M214 136L246 104M214 100H248V134', C.blue, 14),
  ),
  activity: vital(
    T.mint,
    oval(150, 232, 92, 9, dark(C.mint, 0.1), 'opacity=".4"'),
    dumbbell(150, 176, 180, -16, C.deep),
    heart(150, 96, 66, C.coral),
    line('M112 96H134L143 80L156 112L165 96H188', C.white, 6),
  ),
};

/** Those that the server holds as well have its names. */
export const diet = {
  banner1,
  banner2,
  nodietPlan,
  pattern,
  customMeal,
  'food-placeholder': foodPlaceholder,
  ...vitals,
};
