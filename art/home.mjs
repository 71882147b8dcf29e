// The pictures of the homes, and those that the local server holds for them.
import { box, C, circle, figure, fill, light, put } from './kit.mjs';
import { cloud, heart, spark, sprig, sun, tree } from './props.mjs';
import { carousel, coat } from './scenes.mjs';

const T = C.tint,
  S = C.skin,
  H = C.hair;

/** A picture of w x h pixels whose drawing fills a box of the same shape. */
const frame = (w, h, parts, grid = [w, h]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${grid[0]} ${grid[1]}">${parts.flat().join('')}</svg>`;

// ---- the app's own pictures ---------------------------------------------------------------------
/** Evening hills behind white text; the figure keeps to the right fifth. */
function programs() {
  const who = figure({
    s: 53,
    hip: [948, 262],
    skin: S[1],
    top: { colour: C.coral, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0 },
    shoes: { kind: 'bare', front: true },
    nearLeg: { to: [940, 438] },
    farLeg: { mid: [1036, 310], to: [955, 342], foot: { turn: 98, front: false, dir: 1 } },
    nearArm: { mid: [898, 130], to: [941, 84], hand: 'flat', aim: -84 },
    farArm: { mid: [998, 130], to: [955, 84], hand: 'flat', aim: -96 },
    look: { hair: 'bob', hairColour: H.black, mouth: 'soft', eyes: 'closed' },
  });
  return frame(1080, 460, [
    box(0, 0, 1080, 460, 0, C.deep),
    circle(948, 170, 190, '#3563B5'),
    circle(948, 170, 130, '#4674C6'),
    circle(948, 170, 76, '#FFD88A'),
    fill('M0 330C180 250 360 300 560 340C760 380 900 330 1080 300V460H0Z', '#244B93'),
    fill('M0 400C260 340 520 390 760 410C900 420 1000 400 1080 390V460H0Z', '#1E4185'),
    sprig(842, 452, 96, { lean: -12, colour: '#58BF9C' }),
    sprig(1050, 456, 120, { lean: 8, colour: '#58BF9C' }),
    who.draw(
      'hairBack',
      'nearLeg',
      'pelvis',
      'farLeg',
      'farArm',
      'nearArm',
      'trunk',
      'neck',
      'head',
    ),
  ]);
}

/** Soft leaves and rings, to be seen through. */
const plansGround = () =>
  frame(1080, 500, [
    box(0, 0, 1080, 500, 0, '#2450A0'),
    circle(900, 300, 330, '#2F60B6'),
    circle(900, 300, 230, '#3B70C8'),
    circle(60, 520, 190, '#1F4690'),
    [
      [0, 470, 30],
      [90, 500, -14],
      [560, 500, -20],
    ].map(([x, y, a]) => sprig(x + 20, y + 20, 130, { lean: a, colour: '#3B70C8' })),
  ]);

/** A doctor from the waist up; her head stands out above the banner. */
function doctor() {
  const who = figure({
    s: 158,
    hip: [200, 610],
    skin: S[3],
    turn: -0.2,
    top: { colour: C.white, sleeve: 'long', extra: coat },
    nearArm: { to: [336, 730], bend: -1 },
    farArm: { mid: [64, 556], to: [72, 452], hand: 'open', wrist: -6, flip: false },
    look: { hair: 'curly', hairColour: H.black, mouth: 'laugh', tilt: -4 },
  });
  return frame(360, 592, [who.all, heart(326, 250, 40), spark(46, 330, 13)]);
}

/** A morning path. Text lies on its right half. */
const morning = () =>
  frame(1080, 560, [
    box(0, 0, 1080, 560, 0, '#FFF8EA'),
    sun(270, 190, 84, '#FFD98C'),
    cloud(560, 96, 110),
    cloud(900, 150, 90),
    fill('M0 400C160 330 300 350 470 400C700 460 880 440 1080 400V560H0Z', '#E3F5EA'),
    fill('M0 476C260 430 560 500 1080 470V560H0Z', '#CDEEDD'),
    tree(66, 462, 190),
    tree(476, 450, 130, '#8EDDC3'),
  ]);

function runner() {
  const who = figure({
    s: 104,
    hip: [268, 330],
    lean: 9,
    build: 'f',
    turn: 0.75,
    skin: S[4],
    top: { colour: C.coral, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0 },
    shoes: { colour: C.yellow },
    nearLeg: { to: [118, 482], foot: { turn: 62 } },
    farLeg: { mid: [420, 384], to: [398, 548], foot: { turn: -8 } },
    nearArm: { mid: [386, 262], to: [452, 166], hand: 'fist' },
    farArm: { mid: [176, 236], to: [122, 330], hand: 'fist' },
    look: { hair: 'pony', hairColour: H.black, mouth: 'smile', tilt: 4 },
  });
  return frame(540, 600, [who.all]);
}

/** Somebody from the shoulders up on a ground of one colour, in a box of 300. */
function portrait({ ground, top, build = 'f', turn = 0, extra, ...look }, size) {
  const who = figure({
    s: 138,
    hip: [150, 486],
    build,
    turn,
    skin: look.skin,
    top: { colour: top, sleeve: 'long', extra },
    nearArm: { mid: [60, 440], to: [60, 560], hand: null },
    farArm: { mid: [240, 440], to: [240, 560], hand: null },
    look,
  });
  return frame(
    size,
    size,
    [box(0, 0, 300, 300, 0, ground), circle(150, 140, 128, light(ground, 0.45)), who.all],
    [300, 300],
  );
}
const someone = () =>
  frame(
    150,
    150,
    [
      box(0, 0, 100, 100, 0, '#CFE0F7'),
      circle(50, 40, 18, '#fff'),
      fill('M14 100C14 76 30 64 50 64C70 64 86 76 86 100Z', '#fff'),
    ],
    [100, 100],
  );

/** Two bubbles in talk: one writes, then the other answers with a heart. `t` runs from 0 to 1. */
function talk(t) {
  const ease = (from, to) => {
    const k = Math.max(0, Math.min(1, (t - from) / (to - from)));
    return k * k * (3 - 2 * k);
  };
  const answer = ease(0.46, 0.56) * (1 - ease(0.94, 1));
  const dot = (i) =>
    circle(
      37 + i * 13,
      44 - 5 * Math.max(0, Math.sin((t * 6 - i * 0.16) * 2 * Math.PI)) * (t < 0.46 ? 1 : 0),
      4.4,
      '#fff',
    );
  return frame(
    144,
    144,
    [
      box(0, 0, 100, 100, 0, T.blue),
      fill(
        'M24 24H76Q84 24 84 32V54Q84 62 76 62H40L26 74V62H24Q16 62 16 54V32Q16 24 24 24Z',
        C.blue,
      ),
      [0, 1, 2].map(dot),
      put(70, 68, box(-20, -15, 40, 30, 13, C.white) + heart(0, 1, 19), {
        size: Math.max(0.001, answer),
      }),
    ],
    [100, 100],
  );
}

export const home = {
  'homeBack-min': programs,
  banner: plansGround,
  'plans-thumb': doctor,
  '3-min': morning,
  'challenges-home': runner,
  'default-user': someone,
};
export const chatFrames = Array.from({ length: 36 }, (_, i) => talk(i / 36));

// ---- what the local server holds ------------------------------------------------------------------
/**
 * A welcome picture, seen from nearer. Under the shade of its caption pale and warm grounds turn to
 * mud; strong cool ones turn to dusk.
 */
const tile =
  (name, tint, ground) =>
  (size = 480) =>
    frame(
      size,
      size,
      [
        box(0, 0, 900, 900, 0, ground),
        put(-180, -138, carousel[name]().replace(tint, light(ground, 0.12)), { size: 1.4 }),
      ],
      [900, 900],
    );

const people = {
  maya: {
    ground: T.yellow,
    top: C.coral,
    skin: S[1],
    hair: 'long',
    hairColour: H.blond,
    mouth: 'laugh',
  },
  noah: { ground: T.mint, top: C.blue, build: 'm', skin: S[4], hair: 'buzz', beard: true },
  ines: {
    ground: T.lavender,
    top: C.mint,
    skin: S[2],
    hair: 'bob',
    hairColour: H.brown,
    turn: 0.2,
  },
  tomas: {
    ground: T.blue,
    top: C.yellow,
    build: 'm',
    skin: S[2],
    hair: 'short',
    hairColour: H.black,
    glasses: C.navy,
  },
  amara: {
    ground: T.coral,
    top: C.deep,
    skin: S[3],
    hair: 'bun',
    hairColour: H.black,
    mouth: 'laugh',
  },
  jonas: {
    ground: T.blue,
    top: C.mint,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.auburn,
    beard: true,
  },
};
const therapists = [
  {
    ground: T.mint,
    top: C.lavender,
    skin: S[0],
    hair: 'bun',
    hairColour: H.auburn,
    glasses: C.navy,
  },
  {
    ground: T.yellow,
    top: C.deep,
    build: 'm',
    skin: S[3],
    hair: 'short',
    hairColour: H.grey,
    beard: true,
  },
  { ground: T.coral, top: C.blue, skin: S[2], hair: 'hijab', hairColour: C.royal, mouth: 'laugh' },
];
const drawn = (folder, looks) =>
  Object.entries(looks).map(([name, look]) => [`${folder}/${name}`, () => portrait(look, 240)]);

const tiles = {
  therapy: tile('carousel3', T.mint, '#12C2A4'),
  diabetes: tile('carousel-02', T.mint, '#3B8DFF'),
  fitness: tile('carousel-04', T.coral, '#F4558C'),
  yoga: tile('carousel-22', T.yellow, '#8C6CFF'),
  challenge: tile('carousel-05', T.yellow, '#12B0DE'),
};

export const served = Object.fromEntries([
  ...drawn('people', people),
  ...drawn('plan', Object.fromEntries(therapists.map((look, i) => [`therapist${i + 1}`, look]))),
  // The small ones show until the others have loaded.
  ...Object.entries(tiles).flatMap(([name, draw]) => [
    [`tiles/${name}`, () => draw()],
    [`tiles/${name}-small`, () => draw(32)],
  ]),
]);
