// Photos that the demo people send each other, and the pictures of what is on offer.
import { box, C, circle, dark, fill, frame, light, line, oval, put, solid } from './kit.mjs';
import {
  armchair,
  bubble,
  dumbbell,
  heart,
  leaf,
  moon,
  potted,
  spark,
  sprig,
  sun,
  tree,
} from './props.mjs';

const T = C.tint;
/**
 * Cuts the range into count equal slices and hands draw the middle of each with its index, so
 * neither end is hit: around(4, 0, 360, ...) gives 45, 135, 225 and 315. On a full circle the
 * spacing stays even across 360, with no doubled first item. The results come back as one string.
 */
const around = (count, from, to, draw) =>
  Array.from({ length: count }, (_, i) => draw(from + ((to - from) * (i + 0.5)) / count, i)).join(
    '',
  );
/**
 * Math.cos and Math.sin want radians. As y grows downwards in a picture, the angles here run
 * clockwise: 0 is right, 90 below, 180 left and 270 above.
 */
const rad = (deg) => (deg * Math.PI) / 180;

/**
 * The dark box goes down first and shows through as a gap of 3 pixels under each board: with h =
 * 540 a board takes 108 and is 105 high. The grain starts wrap with % w, so for w = 720 the first
 * line of the fifth board begins at 40, not 760. The shift from board to board keeps the lines
 * from standing in columns.
 */
const planks = (w, h, colour) =>
  box(0, 0, w, h, 0, dark(colour, 0.35)) +
  [0, 1, 2, 3, 4]
    .map(
      (i) =>
        box(0, (i * h) / 5, w, h / 5 - 3, 0, i % 2 ? colour : light(colour, 0.08)) +
        line(
          `M${(i * 190) % w} ${(i * h) / 5 + 30}q90 14 190 0M${(i * 310 + 200) % w} ${(i * h) / 5 + 66}q60 -10 130 0`,
          dark(colour, 0.16),
          2,
          'opacity=".5"',
        ),
    )
    .join('');

// ---- food, seen from above ------------------------------------------------------------------------
const tomato = (x, y, r) =>
  circle(x, y, r, '#E8503F') +
  circle(x, y, r * 0.78, '#F47C68') +
  around(4, 0, 360, (a) =>
    oval(x, y - r * 0.42, r * 0.17, r * 0.26, '#FBD08C', `transform="rotate(${a} ${x} ${y})"`),
  );
/**
 * Drawn around 0, 0 and then moved and turned as one, shadow included. r is half the length and r
 * * 0.76 half the height, so r = 50 gives an egg of 100 by 76.
 */
const egg = (x, y, r, turn) =>
  put(
    x,
    y,
    oval(3, 5, r, r * 0.76, '#7d5a3a', 'opacity=".25"') +
      oval(0, 0, r, r * 0.76, '#FFFDF6') +
      circle(r * 0.08, 0, r * 0.42, '#FFB52E') +
      circle(-r * 0.02, -r * 0.1, r * 0.14, '#FFD67C'),
    { turn },
  );
/**
 * x, y is the middle of the first slice, not of the fan. Each later slice lies 17 further along, 5
 * lower and 6 degrees more turned, on top of the one before, so the fifth sits at 68, 20 with a
 * turn of 24.
 */
const avocado = (x, y, turn) =>
  put(
    x,
    y,
    [0, 1, 2, 3, 4]
      .map((i) =>
        put(
          i * 17,
          i * 5,
          fill('M0 -46C26 -34 26 34 0 46C12 20 12 -20 0 -46Z', '#5B9B4A') +
            fill('M0 -40C20 -30 20 30 0 40C10 18 10 -18 0 -40Z', '#DDEB9A'),
          { turn: i * 6 },
        ),
      )
      .join(''),
    { turn },
  );

function lunch() {
  // Middle and radius of the plate. The food is placed from these through at, so it follows when
  // the plate moves. Sizes given in plain pixels, such as 12 for the peas or 31 for the tomatoes,
  // do not grow with r.
  const [x, y, r] = [380, 282, 205];
  // Polar coordinates on the plate: far is a share of r, with 0 the middle and 1 the edge of the
  // pale inner circle. at(88, 0.08) gives about 381, 298, just below the middle.
  const at = (deg, far) => [x + Math.cos(rad(deg)) * r * far, y + Math.sin(rad(deg)) * r * far];
  // Each leaf is rooted at 0.34 of the radius and is 0.42 of it long, so the tips stay within
  // 0.76. i % 3 turns neighbours by -20, 2 or 24 degrees off the straight line outwards and varies
  // their green.
  const greens = around(17, 150, 300, (a, i) =>
    leaf(
      ...at(a, 0.34),
      r * 0.42,
      a + (i % 3) * 22 - 20,
      ['#4C9A55', '#6DB65C', '#8CCB6A'][i % 3],
      0.36,
    ),
  );
  // Only the index counts here: around serves as a loop to 30 that joins the strings, and its
  // angle is dropped.
  const peas = around(30, 0, 360, (_, i) => {
    // Five arcs of six: i % 6 picks an angle from 332 to 387, which is 27 past the full turn, and
    // Math.floor(i / 6) a distance from 0.3 to 0.76. Pea 13 lands at 343 degrees and 0.53. As six
    // is even, peas behind each other share a colour.
    const [u, v] = at(332 + (i % 6) * 11, 0.3 + Math.floor(i / 6) * 0.115);
    return (
      circle(u + 2, v + 3, 12, '#8a6434', 'opacity=".3"') +
      circle(u, v, 12, i % 2 ? '#E5BE79' : '#EDCB8C') +
      circle(u - 3, v - 3, 3.4, '#F8E3B6')
    );
  });
  // Thirteen sticks, about 4.6 degrees apart. The outer end swings by -4, 0 or 4 degrees in turn,
  // so they lie loosely instead of as exact rays.
  const carrot = around(13, 62, 122, (a, i) =>
    line(
      `M${at(a, 0.3).join(' ')}L${at(a + (i % 3) * 4 - 4, 0.78).join(' ')}`,
      i % 2 ? '#F28C38' : '#F7A556',
      11,
    ),
  );
  const seeds = around(26, 0, 360, (a, i) => {
    // The scatter comes from the index, not from Math.random, so each run gives the same picture.
    // 37 and 60 share no factor, so the 26 distances all differ: seed 2 gets 74 % 60 = 14 and lies
    // at 0.29. Multiplying a by 3.7 puts successive seeds about 51 degrees apart.
    const [u, v] = at(a * 3.7, 0.15 + ((i * 37) % 60) / 100);
    return oval(u, v, 4.4, 2.6, '#FFF6DF', `transform="rotate(${a * 5} ${u} ${v})"`);
  });
  // Later parts cover earlier ones, so the order of this list is the stacking order: the table,
  // what lies beside the plate, the plate's shadow, the plate, then the food, with seeds and herb
  // on top.
  return frame(720, 540, [
    planks(720, 540, '#C99564'),
    put(
      96,
      280,
      box(-70, -190, 140, 380, 6, '#7d5a3a', 'opacity=".18" transform="translate(8 10)"') +
        box(-70, -190, 140, 380, 6, '#E9EEF2') +
        [-50, -40, 40, 50].map((u) => line(`M${u} -190V190`, '#9DB6CF', 3)).join(''),
      { turn: -7 },
    ),
    put(
      100,
      280,
      line('M0 10V150', '#AEB8C4', 13) +
        fill(
          'M-21 -120H-13V-58H-4V-120H4V-58H13V-120H21V-48Q21 -16 0 -8Q-21 -16 -21 -48Z',
          '#BBC5D0',
        ),
      { turn: -7 },
    ),
    circle(632, 108, 74, '#7d5a3a', 'opacity=".25"') +
      circle(624, 98, 72, '#DDF0F7') +
      circle(624, 98, 60, '#BFE2F0') +
      oval(606, 84, 20, 12, '#F2FBFE', 'transform="rotate(-30 606 84)"') +
      circle(640, 112, 24, '#F5DE62') +
      circle(640, 112, 18, '#FBEE9B'),
    circle(x + 12, y + 18, r + 26, '#6b4a2c', 'opacity=".3"'),
    circle(x, y, r + 24, '#2F6F7E') + circle(x, y, r + 12, '#3C8798') + circle(x, y, r, '#F3EEE2'),
    greens,
    carrot,
    peas,
    avocado(...at(196, 0.5), 30),
    [
      [262, 0.66],
      [285, 0.76],
      [308, 0.64],
      [284, 0.42],
    ].map(([a, f]) => tomato(...at(a, f), 31)),
    egg(...at(140, 0.56), 52, 24) + egg(...at(88, 0.08), 50, -30),
    seeds,
    sprig(x + 20, y + 26, 60, { colour: '#3F8F4E', lean: 50, pairs: 2 }),
  ]);
}

/**
 * A wave is 16 wide: the q arch takes 8 and t8 0 mirrors it below the line. The width is rounded
 * down to whole waves, so 130 gives 8 of them, 128 pixels long, and less than 16 draws no stroke.
 * One arch in three is taller, like a letter among low ones.
 */
const written = (x, y, w) =>
  line(
    `M${x} ${y}${Array.from({ length: Math.floor(w / 16) }, (_, i) => `q4 ${i % 3 ? -9 : -15} 8 0t8 0`).join('')}`,
    '#35527E',
    2.6,
  );
/** A page of a notebook: the nights of a week. */
function sleepDiary() {
  // Hours slept, one row for each night. A bar has 34 pixels an hour, so 7.8 hours run from -138
  // to 127 and the heart's middle follows at 151. The ruled lines stop at 196, which leaves room
  // for a little under 9 hours.
  const nights = [5.2, 4.6, 5, 7.4, 5.6, 7.8, 6.9];
  return frame(600, 600, [
    planks(600, 600, '#8A6B54'),
    put(
      300,
      300,
      [
        box(-206, -256, 440, 536, 12, '#3d2c20', 'opacity=".35"'),
        box(-220, -268, 440, 536, 12, '#2F4B7C') + box(-212, -260, 424, 520, 8, '#FFFDF5'),
        Array.from({ length: 15 }, (_, i) =>
          line(`M-196 ${-190 + i * 29}H196`, '#DCE6F2', 1.6),
        ).join(''),
        line('M-158 -260V260', '#F2B8B0', 2),
        moon(150, -216, 24) + spark(110, -232, 7) + spark(184, -196, 6),
        line(
          'M-140 -208q10 -20 20 0t20 0q6 -26 14 0t16 0q10 -14 18 0t18 0q8 -22 16 0',
          '#23406E',
          5,
        ),
        nights
          .map((hours, i) => {
            // Rows are 44 apart and do not follow the ruled lines, which are 29 apart. The seventh
            // starts at 114, clear of the written lines from 186 on. The green bar and the heart
            // need more than 7 hours; exactly 7 would get neither.
            const y = -150 + i * 44;
            return (
              written(-198, y + 12, 32) +
              box(-138, y - 4, hours * 34, 20, 10, hours > 7 ? '#63BF9B' : '#B9CBE8') +
              (hours > 7 ? heart(-138 + hours * 34 + 24, y + 6, 20) : '')
            );
          })
          .join(''),
        written(-138, 186, 240) + written(-138, 215, 300) + written(-138, 244, 130),
        put(
          206,
          150,
          box(-9, -150, 18, 250, 6, '#F2B441') +
            box(-9, -150, 18, 26, 4, '#E5806F') +
            fill('M-9 100H9L0 132Z', '#F6DDB6') +
            fill('M-3 121H3L0 132Z', '#2A2540'),
          { turn: 14 },
        ),
      ].join(''),
      { turn: -4 },
    ),
  ]);
}

/** The sky after dinner, over a path between trees. */
const eveningWalk = () =>
  frame(720, 540, [
    '<defs><linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#2B3A78"/><stop offset=".55" stop-color="#C9688C"/><stop offset="1" stop-color="#FFC27A"/></linearGradient></defs>',
    box(0, 0, 720, 540, 0, 'url(#dusk)'),
    [
      [80, 60, 4],
      [190, 110, 3],
      [310, 44, 5],
      [420, 96, 3],
      [660, 52, 4],
    ].map(([x, y, r]) => spark(x, y, r * 1.6, '#FFF3D6')),
    moon(560, 96, 30, '#FFF0C4'),
    sun(356, 330, 42, '#FFDD9A'),
    fill('M0 330C150 270 260 320 380 318C520 314 610 268 720 300V540H0Z', '#5A4A86'),
    fill('M0 386C190 340 330 376 470 366C590 358 660 350 720 362V540H0Z', '#40386F'),
    fill('M330 366C340 410 210 450 150 540H520C470 460 372 410 366 366Z', '#E7A987'),
    fill(
      'M338 366C346 410 250 450 214 540H300C312 450 356 410 352 366Z',
      '#F4C4A0',
      'opacity=".6"',
    ),
    tree(96, 470, 250, '#2F2C5C') +
      tree(628, 480, 290, '#2F2C5C') +
      tree(208, 404, 110, '#39346A') +
      tree(508, 398, 96, '#39346A'),
    // Two who walk, far off.
    put(
      352,
      424,
      [
        [-13, '#231F48'],
        [13, '#2D2856'],
      ]
        .map(
          ([x, c]) =>
            circle(x, -46, 8, c) +
            box(x - 9, -38, 18, 30, 8, c) +
            line(`M${x - 4} -12L${x - 7} 10M${x + 4} -12L${x + 8} 8`, c, 6),
        )
        .join(''),
    ),
  ]);

// ---- what is on offer -------------------------------------------------------------------------------
const service = (ground, ...parts) =>
  frame(
    240,
    240,
    [box(0, 0, 300, 300, 0, ground), circle(150, 150, 122, light(ground, 0.5)), ...parts],
    [300, 300],
  );

/**
 * The numbers are ids that photos turns into names such as service-10. Each entry is a function,
 * so nothing is drawn before it is called. Parts are placed in a square of 300 whose pale disc has
 * its middle at 150, 150 and is painted before them.
 */
const services = {
  // Therapy
  1: () =>
    service(
      T.mint,
      oval(150, 246, 110, 9, '#A9D8C6'),
      armchair(30, 250, 96, C.coral),
      put(270, 0, armchair(0, 250, 96, C.blue), { flip: true }),
      bubble(72, 46, 92, 56, C.white, 1),
      heart(118, 74, 30),
      bubble(176, 76, 64, 42, C.yellow, -1),
    ),
  // Nutrition
  4: () =>
    service(
      T.yellow,
      put(
        150,
        132,
        line('M0 -52C2 -70 8 -78 16 -86', '#8A6A55', 8) +
          solid(
            'M0 -48C34 -70 82 -46 76 8C70 62 34 92 0 80C-34 92 -70 62 -76 8C-82 -46 -34 -70 0 -48Z',
            C.coral,
            { by: 8 },
          ) +
          oval(-38, -10, 10, 20, '#FFC2B6', 'transform="rotate(20 -38 -10)"'),
      ),
      leaf(162, 54, 56, -14, '#58BF9C', 0.34),
      leaf(62, 240, 62, -28, C.mint, 0.32) + leaf(238, 240, 62, 208, C.mint, 0.32),
    ),
  // Fitness
  10: () =>
    service(
      T.coral,
      dumbbell(150, 158, 210, -24),
      spark(84, 76, 13),
      spark(226, 214, 11),
      heart(222, 84, 40),
    ),
  // Coaching
  28: () =>
    service(
      T.blue,
      fill('M20 262L128 112L168 166L206 122L286 262Z', '#7FA9E8') +
        fill('M128 112L150 142L134 150L122 138L106 144Z', C.white),
      line('M128 112V62', C.navy, 6) + fill('M130 62H176L164 76L176 92H130Z', C.coral),
      line(
        'M92 262C120 236 190 240 170 212C154 190 118 200 132 166',
        C.white,
        7,
        'stroke-dasharray="2 15"',
      ),
      sun(226, 74, 20),
    ),
  // Somebody who listens
  30: () =>
    service(
      T.lavender,
      bubble(52, 78, 136, 88, C.lavender, 1),
      circle(92, 122, 9, C.white),
      circle(120, 122, 9, C.white),
      circle(148, 122, 9, C.white),
      bubble(140, 152, 112, 74, C.white, -1),
      heart(196, 190, 44),
    ),
};

/** A flower of people, for a group. */
const sleepCircle = () =>
  frame(
    240,
    240,
    [
      box(0, 0, 300, 300, 0, '#2F3F86'),
      circle(150, 150, 104, '#3C4F9F'),
      around(8, 0, 360, (a, i) =>
        circle(
          150 + Math.cos(rad(a)) * 104,
          150 + Math.sin(rad(a)) * 104,
          17,
          [C.coral, C.yellow, C.mint, C.lavender][i % 4],
        ),
      ),
      moon(150, 150, 46),
      spark(196, 112, 9) + spark(112, 196, 7),
    ],
    [300, 300],
  );

/**
 * The same square of 300 as in service, without the pale disc.
 */
const logo = (ground, ...parts) =>
  frame(240, 240, [box(0, 0, 300, 300, 0, ground), ...parts], [300, 300]);
/** A wind rose that leans north-west. */
const northwind = () =>
  logo(
    '#10324F',
    put(
      150,
      150,
      fill('M0 -104L24 -20L0 0Z', '#fff') +
        fill('M0 -104L-24 -20L0 0Z', '#9FD3E8') +
        fill('M0 104L-24 20L0 0Z', '#4E7FA0') +
        fill('M0 104L24 20L0 0Z', '#2F5C7C') +
        line('M-96 -8H-40M40 8H96M-80 22H-44M44 -22H80', '#9FD3E8', 9),
      { turn: -32 },
    ),
  );
/**
 * The light box is the doorway, from 124 to 180. The dark leaf over it hangs at 124, and its free
 * edge at 162 sits 12 lower at the top and 8 lower at the bottom, which makes it look swung
 * towards the viewer. The knob belongs near that free edge.
 */
const openHouse = () =>
  logo(
    '#FFF1DD',
    fill('M48 146L150 62L252 146V158H232V242H68V158H48Z', '#E4663F'),
    box(124, 160, 56, 82, 4, '#FFE3B8'),
    fill('M124 160L162 172V250L124 242Z', '#A93F22'),
    circle(153, 210, 4, '#FFE3B8'),
    potted(222, 246, 56, { colour: '#7A3A22' }),
  );

/** A heart in all colours. */
const rainbow = () =>
  service(
    T.lavender,
    `<clipPath id="rainbow"><path d="M150 244C20 166 30 60 92 60C124 60 144 84 150 104C156 84 176 60 208 60C270 60 280 166 150 244Z"/></clipPath><g clip-path="url(#rainbow)">${[
      '#F2685F',
      '#F9A24B',
      '#FFD25E',
      '#5DC593',
      '#4B8FF0',
      '#9A7BE6',
    ]
      .map((colour, i) => box(0, 56 + i * 32, 300, 33, 0, colour))
      .join('')}</g>`,
  );

/**
 * Names mapped to functions that each return a finished picture. The evening walk and the rainbow
 * carry the fixed ids dusk and rainbow, so two pictures that use the same id must not end up in
 * one document.
 */
export const photos = {
  rainbow,
  lunch,
  'sleep-diary': sleepDiary,
  'evening-walk': eveningWalk,
  'sleep-circle': sleepCircle,
  northwind,
  'open-house': openHouse,
  ...Object.fromEntries(Object.entries(services).map(([id, draw]) => [`service-${id}`, draw])),
};
