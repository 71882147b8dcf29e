// The pictures of the self-care pages: what troubles people, what helps, and what to read about it.

import { home } from './home.mjs';
import {
  box,
  C,
  circle,
  figure,
  fill,
  frame,
  hand,
  light,
  line,
  oval,
  put,
  solid,
} from './kit.mjs';
import {
  bubble,
  cloud,
  drop,
  dumbbell,
  flower,
  heart,
  mug,
  spark,
  sprig,
  steam,
  sun,
  text,
} from './props.mjs';
import { carousel } from './scenes.mjs';

/**
 * T and S and H are the kit's tints, skins and hair colours. Skins are picked by index, 0 to 4 in
 * these pictures, and hair colours by name.
 */
const T = C.tint,
  S = C.skin,
  H = C.hair;
const NIGHT = '#2B3A78';

/** Shown at 110 points. */
export const square = (ground, ...parts) =>
  frame(
    330,
    330,
    [box(0, 0, 300, 300, 0, ground), circle(150, 150, 126, light(ground, 0.4)), parts.flat()],
    [300, 300],
  );

/** Somebody from the chest up, who keeps to the lower part so that there is room for a thought. */
export function bust(
  x,
  { s = 104, y = 392, top = C.blue, extra, build = 'f', turn = 0, arms, ...look } = {},
) {
  // The skin stays inside look as well as being handed over by itself, since the rest pattern
  // gathers it with the hair and face settings. The spread of arms comes after the two default
  // arms and replaces an arm whole, so a caller must give mid, to and hand together. By default
  // the elbows sit at y - 40, or 352, and the wrists at y + 60, or 452, both below the 300 units
  // of a square, so no hands are needed.
  return figure({
    s,
    hip: [x, y],
    build,
    turn,
    skin: look.skin,
    top: { colour: top, sleeve: 'long', extra },
    nearArm: { mid: [x - 70, y - 40], to: [x - 60, y + 60], hand: null },
    farArm: { mid: [x + 70, y - 40], to: [x + 60, y + 60], hand: null },
    ...arms,
    look,
  });
}

/** A thread that has lost its end. */
const tangle = (x, y, size, colour = C.navy) =>
  put(
    x,
    y,
    line(
      'M-52 10C-60 -30 -8 -46 10 -22C28 2 -14 30 -30 8C-44 -14 4 -44 34 -26C62 -8 40 32 8 28C-18 24 -20 -8 6 -12C30 -16 44 10 60 2C72 -4 70 -18 82 -20',
      colour,
      5,
    ),
    { size },
  );
/**
 * The path runs from -50 to 50, so h / 100 makes h the finished height. A bolt at y 92 with h 64
 * reaches from 60 to 124.
 */
const bolt = (x, y, h, colour = C.yellow) =>
  put(x, y, fill('M6 -50L-26 8H-4L-12 50L26 -12H4L18 -50Z', colour), { size: h / 100 });
/**
 * Unlike bolt, this writes its coordinates straight into the path and takes no size. At x 150 the
 * four strokes start at 116, 142, 168 and 192, every other one 4 lower, and each falls 18 while it
 * drifts 7 to the left.
 */
const rain = (x, y, colour = C.blue) =>
  line(
    `M${x - 34} ${y}l-7 18M${x - 8} ${y + 4}l-7 18M${x + 18} ${y}l-7 18M${x + 42} ${y + 4}l-7 18`,
    colour,
    5,
  );

/**
 * Shows part of a welcome scene on a new ground. The tint is a plain string, so replace changes
 * its first occurrence alone, and a tint that is not in the scene leaves the old colour without an
 * error. A scene point p lands at p * size + x: with x -60 and size 1.2, the 900 units across show
 * the scene from 50 to 800. The ground box lies beneath, and fills whatever the moved scene leaves
 * bare.
 */
export const crop = (name, tint, ground, [x, y, size]) =>
  frame(
    330,
    330,
    [
      box(0, 0, 900, 900, 0, ground),
      put(x, y, carousel[name]().replace(tint, light(ground, 0.35)), { size }),
    ],
    [900, 900],
  );

/**
 * The face lies to the left of the origin, so x and y give the middle of the bundle and not the
 * head: at 186, 244 and size 1.1 the head is centred near 153, 220. The bundle comes first so that
 * the head lies on it, and the yellow goes last, over the top of the head. The skin is fixed.
 */
export const baby = (x, y, size) =>
  put(
    x,
    y,
    solid('M-46 -22C-60 20 -20 46 26 40C62 34 66 -4 40 -22C14 -38 -34 -50 -46 -22Z', C.white, {
      by: 5,
    }) +
      circle(-30, -22, 22, S[1]) +
      line('M-42 -20C-39 -16 -35 -16 -32 -20M-26 -20C-23 -16 -19 -16 -16 -20', '#5a4330', 2.6) +
      line('M-34 -10C-31 -7 -27 -7 -25 -10', '#b4524f', 2.4) +
      fill('M-52 -26C-50 -46 -12 -50 -8 -26C-20 -34 -40 -34 -52 -26Z', C.yellow),
    { size },
  );

/** What people look for help with. */
export const concerns = {
  // At y 414 the figure sits 22 lower than the default, which makes room for the cloud. The rain
  // comes after the cloud, so its strokes lie on top where they meet.
  depression: () =>
    square(
      '#D5E1F4',
      bust(150, {
        y: 414,
        skin: S[1],
        top: C.deep,
        hair: 'long',
        hairColour: H.brown,
        eyes: 'closed',
        mouth: 'sad',
        frown: -2,
        tilt: 6,
      }).all,
      cloud(150, 44, 112, '#8FA6CB'),
      rain(150, 68),
    ),
  // The tangle's path runs from -52 to 82 and is not centred on its origin. At 0.85 and x 140 its
  // ends fall near 96 and 210, so it still hangs about the middle of the tile.
  anxiety: () =>
    square(
      T.lavender,
      bust(150, {
        y: 418,
        skin: S[3],
        top: C.mint,
        build: 'm',
        hair: 'short',
        hairColour: H.black,
        mouth: 'flat',
        frown: -3,
      }).all,
      tangle(140, 54, 0.85, '#7A68D8'),
    ),
  // Both arms are replaced to bring the hands up to the head. The right side mirrors the left
  // about x 150: 54 and 246, 106 and 194. A mirrored aim is 180 minus the other, so -70 gives 250,
  // which is the same direction as -110.
  stress: () =>
    square(
      T.yellow,
      bust(150, {
        skin: S[0],
        top: C.coral,
        hair: 'bun',
        hairColour: H.auburn,
        eyes: 'closed',
        mouth: 'flat',
        frown: 3,
        arms: {
          nearArm: { mid: [54, 300], to: [106, 206], hand: 'flat', aim: -70 },
          farArm: { mid: [246, 300], to: [194, 206], hand: 'flat', aim: -110, flip: false },
        },
      }).all,
      bolt(56, 92, 64, C.coral),
      bolt(244, 92, 64, C.coral),
    ),
  adolescent: () => {
    // The figure is kept whole here, because the headphones need its chin as well as its drawing.
    const who = bust(150, {
      skin: S[2],
      top: C.yellow,
      hair: 'curly',
      hairColour: H.black,
      mouth: 'soft',
      tilt: -5,
    });
    // The headphones are drawn around the chin as their origin, so they follow the head if the
    // figure moves. Their turn of -5 repeats the tilt of the head and has to change with it. The
    // top of the band is about 110 above the chin before the scale of 1.04.
    return square(
      T.coral,
      who.all,
      put(
        ...who.chin,
        line('M-52 -52C-56 -130 56 -130 52 -52', C.royal, 9) +
          box(-64, -70, 22, 42, 10, C.deep) +
          box(42, -70, 22, 42, 10, C.deep),
        { turn: -5, size: 1.04 },
      ),
    );
  },
  // The two stand at 94 and 206, equally far from the middle, with opposite turns and tilts so
  // that they lean towards each other. A smaller s than the default lets both fit.
  relationship: () =>
    square(
      T.coral,
      bust(94, {
        s: 88,
        y: 376,
        skin: S[3],
        top: C.blue,
        build: 'm',
        turn: 0.3,
        hair: 'buzz',
        beard: true,
        tilt: 7,
      }).all,
      bust(206, {
        s: 88,
        y: 376,
        skin: S[0],
        top: C.mint,
        turn: -0.3,
        hair: 'bob',
        hairColour: H.blond,
        eyes: 'happy',
        tilt: -7,
      }).all,
      heart(150, 62, 52),
    ),
  workplace: () => crop('carousel-18', T.mint, '#BFE9DC', [-60, -130, 1.2]),
  // The colour to be replaced is the scene's own dark blue, written as a literal, so it has to
  // match the text of the scene letter for letter.
  sleep: () => crop('carousel-11', '#1F3372', NIGHT, [-90, -190, 1.2]),
  // The circles grow from 8 to 12 on the way from the head to the cloud and so make it a thought.
  // The bolt must follow the cloud, or the white would hide it.
  ptsd: () =>
    square(
      '#D9DEF6',
      bust(118, {
        skin: S[4],
        top: C.lavender,
        build: 'm',
        turn: 0.25,
        hair: 'short',
        hairColour: H.black,
        eyes: 'closed',
        mouth: 'flat',
        frown: -2,
      }).all,
      circle(196, 128, 8, C.white),
      circle(210, 108, 12, C.white),
      cloud(228, 62, 118, C.white),
      bolt(228, 66, 46, C.coral),
    ),
  // The child is the second figure, smaller at s 74 against 96, and is drawn last so that it
  // stands in front. Both share one skin.
  parenting: () =>
    square(
      T.mint,
      bust(108, {
        s: 96,
        y: 372,
        skin: S[2],
        top: C.deep,
        turn: 0.3,
        hair: 'hijab',
        hairColour: C.coral,
        tilt: 8,
      }).all,
      bust(204, {
        s: 74,
        y: 380,
        skin: S[2],
        top: C.yellow,
        turn: -0.25,
        hair: 'curly',
        hairColour: H.black,
        eyes: 'happy',
        mouth: 'laugh',
        tilt: -6,
      }).all,
    ),
  // The arrowheads are separate triangles set on the ends of the arcs, at 212, 92 and 90, 216, and
  // do not follow if an arc is changed. The second is the first turned half round about 151, 154.
  ocd: () =>
    square(
      T.blue,
      line('M96 84C126 50 186 52 212 92', C.blue, 9),
      fill('M226 72L220 112L190 92Z', C.blue),
      line('M204 226C174 258 116 256 90 216', C.blue, 9),
      fill('M76 236L82 196L112 216Z', C.blue),
      hand(98, 170, { turn: -14, pose: 'open', s: 136, skin: S[1] }),
      circle(120, 120, 11, C.white),
      circle(196, 196, 14, C.white),
      circle(92, 184, 8, C.white),
    ),
  // The order builds the light from the back: glow, yellow flame, coral core. The wick ends at
  // 136, exactly where the candle begins.
  grief: () =>
    square(
      '#E1DDF2',
      circle(150, 92, 46, '#FFE9B8'),
      fill('M150 52C166 74 172 88 172 100A22 22 0 0 1 128 100C128 88 134 74 150 52Z', C.yellow),
      fill('M150 78C158 90 160 96 160 102A10 10 0 0 1 140 102C140 96 142 90 150 78Z', C.coral),
      line('M150 124V136', C.navy, 5),
      solid('M118 136H182V236Q182 244 174 244H126Q118 244 118 236Z', C.white, { by: 8 }),
      sprig(74, 252, 96, { lean: -8, colour: '#8FBFAE' }),
      flower(222, 218, 34, C.lavender),
      line('M222 236V252', '#8FBFAE', 6),
    ),
  // The mouth is the same as for depression. The frown of 5 against -2, the open eyes and the
  // steam tell the two apart.
  anger: () =>
    square(
      '#FFD6CC',
      bust(150, {
        skin: S[0],
        top: C.navy,
        build: 'm',
        hair: 'short',
        hairColour: H.auburn,
        mouth: 'sad',
        frown: 5,
      }).all,
      steam(64, 122, 56, '#E5674F'),
      steam(224, 122, 56, '#E5674F'),
    ),
  // The sun comes before the figure and so stays behind the head. The hands end 44 apart on the
  // chest, and the aim of 192 is again 180 minus the other arm's -12.
  acceptance: () =>
    square(
      T.yellow,
      sun(150, 112, 84, '#FFE2A6'),
      bust(150, {
        skin: S[3],
        top: C.deep,
        hair: 'bun',
        hairColour: H.black,
        eyes: 'closed',
        mouth: 'smile',
        arms: {
          nearArm: { mid: [66, 292], to: [128, 262], hand: 'flat', aim: -12 },
          farArm: { mid: [234, 292], to: [172, 268], hand: 'flat', aim: 192, flip: false },
        },
      }).all,
      heart(240, 66, 40),
    ),
  // The baby follows the figure so that it lies on the chest. The skin here is the one that baby
  // always uses, so changing it parts the two.
  postpartum: () =>
    square(
      T.coral,
      bust(140, {
        skin: S[1],
        top: C.mint,
        turn: 0.2,
        hair: 'pony',
        hairColour: H.brown,
        eyes: 'closed',
        mouth: 'soft',
        nod: 1,
        tilt: 8,
      }).all,
      baby(186, 244, 1.1),
    ),
  'eating-disorder': () =>
    square(
      T.mint,
      oval(150, 164, 92, 88, '#B8DDD0', 'opacity=".6"'),
      circle(150, 154, 88, C.white),
      circle(150, 154, 62, '#EAF3F9'),
      heart(150, 154, 56),
      line('M38 96V132Q38 148 48 148Q58 148 58 132V96M48 96V222', C.navy, 6),
      line('M252 222V96C234 110 234 148 252 156', C.navy, 6),
    ),
};

/** A tall tile, shown at 110 by 130 points. */
const tall = (ground, ...parts) =>
  frame(
    330,
    390,
    [box(0, 0, 300, 354, 0, ground), circle(150, 172, 128, light(ground, 0.45)), parts.flat()],
    [300, 354],
  );

/**
 * One face for both masks. The mouth is a path in the mask's own coordinates, so it scales and
 * turns with the rest.
 */
const facet = (x, y, size, colour, mouth, turn) =>
  put(
    x,
    y,
    solid('M-58 -60Q0 -44 58 -60C62 10 40 62 0 76C-40 62 -62 10 -58 -60Z', colour, { by: 7 }) +
      line('M-34 -18C-28 -28 -18 -28 -12 -18M12 -18C18 -28 28 -28 34 -18', C.navy, 7) +
      line(mouth, C.navy, 7),
    { size, turn },
  );

/** What can be done about it. */
export const toDos = {
  // The tile is taller than a square, so y is 474 and s 118 gives a larger figure. The elbows, at
  // 434, are still below the lower edge at 354.
  awesome: () =>
    tall(
      T.yellow,
      sun(150, 168, 92, '#FFDF9C'),
      bust(150, {
        s: 118,
        y: 474,
        skin: S[4],
        top: C.coral,
        hair: 'curly',
        hairColour: H.black,
        eyes: 'happy',
        mouth: 'laugh',
      }).all,
      spark(66, 72, 22, C.coral),
      spark(150, 48, 28),
      spark(234, 72, 22, C.blue),
    ),
  // Both quotation marks are one path; the second is the first moved 76 to the right.
  crlHrts: () =>
    tall(
      T.coral,
      fill(
        'M56 132C56 92 78 72 110 68L114 84C96 90 88 100 88 112H114V158H56ZM132 132C132 92 154 72 186 68L190 84C172 90 164 100 164 112H190V158H132Z',
        C.coral,
      ),
      heart(214, 214, 78, C.coral, 12),
      heart(120, 250, 54, C.lavender, -12),
      heart(70, 204, 30, C.yellow, 8),
    ),
  // The face has fixed coordinates, mirrored about x 150, and does not move or scale with the
  // heart beneath it.
  smilHrt: () =>
    tall(
      T.mint,
      heart(150, 176, 190),
      line('M108 152C114 162 124 162 130 152M170 152C176 162 186 162 192 152', C.navy, 7),
      line('M124 186C136 204 164 204 176 186', C.navy, 7),
      oval(104, 182, 13, 9, C.white, 'opacity=".45"'),
      oval(196, 182, 13, 9, C.white, 'opacity=".45"'),
    ),
  // The order matters: the crown hides the ends of the branches, and the ground hides the foot of
  // the trunk. The hill is at about 236 in the middle while the trunk runs to 250. The roots come
  // last, or the ground would cover them, and start at 246 in the trunk's colour.
  Grounding: () =>
    tall(
      '#DDF1E0',
      line(
        'M150 250V120M150 190C120 176 108 160 104 140M150 172C178 160 190 144 194 126',
        '#8A6A55',
        15,
      ),
      solid(
        'M150 34C196 30 222 62 212 92C240 108 232 156 196 154C180 172 120 172 104 154C68 156 60 108 88 92C78 62 104 30 150 34Z',
        C.mint,
        { by: 9 },
      ),
      fill('M0 250Q150 222 300 250V354H0Z', '#C9A283'),
      line(
        'M150 246V318M150 262C126 272 112 290 104 316M150 262C174 272 188 290 196 316M130 276C102 282 80 292 62 304M170 276C198 282 220 292 238 304',
        '#8A6A55',
        8,
      ),
    ),
  handwsh: () =>
    tall(
      T.blue,
      line('M96 58H168Q196 58 196 86V106', '#9FB3CF', 20),
      box(78, 44, 26, 30, 6, C.navy),
      drop(196, 146, 40, C.sky),
      hand(66, 226, { turn: -8, pose: 'open', s: 150, skin: S[3] }),
      circle(206, 236, 22, C.white, 'opacity=".9"'),
      circle(232, 206, 13, C.white, 'opacity=".9"'),
      circle(176, 262, 15, C.white, 'opacity=".9"'),
      circle(98, 180, 10, C.white, 'opacity=".9"'),
    ),
  // The rungs are fitted by hand to the leaning rails. At y 274 the left rail is near 109 and the
  // rung starts at 110; at 138 they are both near 123. Moving a rail means working out each rung
  // again. The cloud comes later and covers the tops of the rails.
  lader: () =>
    tall(
      T.lavender,
      line('M104 320L128 92M196 320L172 92', C.deep, 12),
      line('M110 274H190M114 228H186M119 182H181M123 138H177', C.deep, 10),
      cloud(150, 76, 160),
      put(150, 42, line('M0 14V-26', C.navy, 5) + fill('M0 -28L32 -18L0 -6Z', C.coral)),
      spark(238, 166, 16),
      spark(58, 140, 12, C.coral),
    ),
  // The first mouth rises in the middle, from 40 to about 30, and looks sad; the second sinks from
  // 20 to about 36 and smiles. The smiling mask is drawn last and lies in front.
  mask: () =>
    tall(
      T.yellow,
      facet(186, 220, 1.06, C.lavender, 'M-20 40C-10 26 10 26 20 40', 12),
      facet(118, 132, 1.16, C.coral, 'M-24 20C-12 42 12 42 24 20', -10),
    ),
  // The screen is its frame drawn in by 10 on every side, so a change to one box needs the same
  // change to the other.
  wrkstrs: () =>
    tall(
      '#D9E7F7',
      tangle(140, 88, 1.15, C.coral),
      box(66, 148, 168, 112, 12, C.navy),
      box(76, 158, 148, 92, 5, '#EAF3FF'),
      text(92, 176, [92, 116, 64], '#B9CFEC', 22, 9),
      solid('M40 262H260L246 284H54Z', '#9FB3CF', { by: 4 }),
      steam(238, 222, 30, '#9DB4D3'),
      mug(244, 252, 40, C.yellow),
    ),
  affirmations: () =>
    tall(
      T.mint,
      bubble(44, 82, 212, 136, C.white),
      heart(104, 148, 58),
      text(146, 122, [82, 62, 74], '#BFDCD2', 24, 10),
      sprig(238, 324, 88, { lean: 12 }),
    ),
  // The box spans 70 to 230 and 92 to 252, and the arrows sit at the middles of its sides, each
  // turned 90 further, to lead clockwise. The map gives a nested array, which tall flattens by one
  // level; deeper nesting would stay an array.
  boxBreathing: () =>
    tall(
      T.blue,
      box(70, 92, 160, 160, 30, 'none', `stroke="${C.blue}" stroke-width="13"`),
      [
        [150, 92, 0],
        [230, 172, 90],
        [150, 252, 180],
        [70, 172, 270],
      ].map(([x, y, turn]) => put(x, y, fill('M-10 -20L18 0L-10 20Z', C.deep), { turn })),
      circle(150, 172, 44, '#BFDEFF'),
      circle(150, 172, 26, C.white),
    ),
};

/** White signs on a coloured tile, shown at 40 points. */
const sign = (...parts) => frame(120, 120, parts, [120, 120]);
const W = C.white;
/**
 * The signs have no ground, and sign does not flatten its parts as square and tall do, so each
 * part must be a piece of drawing and not a list. With a single colour, shapes that touch run
 * together, and details need gaps.
 */
export const mindfulness = {
  meditating: () =>
    sign(
      circle(60, 24, 13, W),
      fill('M60 42C72 42 78 50 79 60L84 82H36L41 60C42 50 48 42 60 42Z', W),
      line('M42 56L26 80M78 56L94 80', W, 9),
      line('M24 100C36 86 62 92 84 98M96 100C84 86 60 92 40 98', W, 11),
    ),
  // Two arcs between the same points make the crescent. Those points are about 78.4 apart, so the
  // inner radius of 40 is just over the least that can span them, 39.2; SVG enlarges a smaller
  // one.
  sleepSign: () =>
    sign(
      fill('M52 16A44 44 0 1 0 100 78A40 40 0 0 1 52 16Z', W),
      line('M74 22h18l-18 20h18M98 48h12l-12 13h12', W, 6),
    ),
  // A gap of 3 keeps the stones apart: the lowest has its top at 82 and the next ends at 79, and
  // so on upwards.
  stones: () =>
    sign(
      oval(60, 96, 46, 14, W),
      oval(62, 68, 33, 11, W),
      oval(58, 45, 23, 9, W),
      oval(61, 26, 14, 7, W),
    ),
  notes: () =>
    sign(
      line('M44 88V30L96 20V78', W, 8),
      line('M44 48L96 38', W, 8),
      oval(32, 90, 15, 12, W),
      oval(84, 80, 15, 12, W),
    ),
};

/**
 * The origin is the foot of the stem, so y is where it stands. The crown comes second and hides
 * the top of the stem.
 */
const stalk = (x, y, h) =>
  put(
    x,
    y,
    solid('M-13 0V-40H13V0Q0 7 -13 0Z', '#9BD9A8', { by: 4 }) +
      solid(
        'M-40 -44C-52 -68 -28 -84 -16 -78C-10 -104 22 -102 24 -78C40 -84 56 -64 42 -44C34 -26 -32 -26 -40 -44Z',
        '#4FB57F',
        { by: 6 },
      ),
    { size: h / 100 },
  );

/** Shown beside the titles of the articles on fitness. */
export const fitness = {
  weights: () => square(T.coral, dumbbell(150, 128, 190, -14), dumbbell(150, 206, 130, 8, C.royal)),
  jogging: () => crop('carousel-05', T.yellow, '#FFE3A3', [-120, -130, 1.3]),
  // The tape follows the case and the marks follow the tape. The marks rise from its lower edge,
  // 24 apart, by turns 18 and 26 long.
  tapeMeasure: () =>
    square(
      T.yellow,
      solid('M60 60H172Q212 60 212 100V212H100Q60 212 60 172Z', C.royal, { by: 8 }),
      circle(136, 136, 44, '#DCEAFF'),
      circle(136, 136, 16, C.navy),
      solid('M100 212H272V250H100Z', C.yellow, { by: 5 }),
      line('M124 250V232M148 250V224M172 250V232M196 250V224M220 250V232M244 250V224', C.navy, 5),
    ),
  vegetables: () =>
    square(
      T.mint,
      sprig(92, 250, 168, { lean: -10, plump: 0.36, size: 0.42, colour: '#5FC08F' }),
      stalk(204, 240, 150),
      put(136, 222, solid('M-64 0C-64 -22 64 -22 64 0C64 22 -64 22 -64 0Z', '#3F9E6C', { by: 6 }), {
        turn: -10,
      }),
    ),
  // Here x is positive, so the scene starts 30 units in from the left and the ground box can show
  // in that strip.
  walking: () => crop('carousel-03', T.blue, '#CFE5FF', [30, -70, 1.2]),
  // This reuses a whole picture of the home page at 0.44, so a change there shows here too. The
  // shadow goes first to lie under it.
  running: () =>
    square(
      T.lavender,
      oval(150, 268, 96, 8, '#B9B3E6'),
      put(26, 10, home['challenges-home'](), { size: 0.44 }),
    ),
};

/**
 * The folds are one path on top of the outline, and there is no ground box behind them as in
 * square and tall.
 */
export const humBrain = () =>
  frame(
    180,
    180,
    [
      solid(
        'M96 26C128 8 176 26 180 62C208 74 212 116 186 134C184 162 152 176 128 164C112 182 70 178 62 154C30 156 14 122 34 100C18 72 40 40 68 46C72 34 84 26 96 26Z',
        '#F59BA9',
        { by: 7 },
      ),
      line(
        'M112 34C104 54 116 66 106 84C96 100 112 112 106 132C102 146 112 156 118 164M68 50C82 56 84 70 76 78M36 100C54 94 68 104 66 118M180 64C164 66 156 78 162 90M184 132C168 132 158 122 162 110M130 60C140 62 146 70 142 80M84 126C80 138 70 142 62 152M134 122C130 134 138 144 148 146',
        '#D8697C',
        6,
      ),
    ],
    [216, 200],
  );
