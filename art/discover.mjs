// What two homes show from the servers: the reading of the PCOS home, and specialists from afar.
import { box, C, circle, fill, light, line, oval, put, solid } from './kit.mjs';
import { bubble, dumbbell, heart, leaf, moon, mug, spark, sprig, steam, sun } from './props.mjs';
import { coat } from './scenes.mjs';
import { baby, bust, crop, fitness, humBrain, square } from './selfCare.mjs';

/**
 * Skins are indexed from the lightest, S[0], to the darkest, S[4].
 */
const T = C.tint,
  S = C.skin,
  H = C.hair;
/**
 * Besides the ovary and the womb it colours the icing in the sugar tip, so a new shade changes all
 * of them.
 */
const PINK = '#F59BB4';

/** An ovary with its follicles. */
const ovary = (x, y, size, colour = PINK, dots = 5) =>
  put(
    x,
    y,
    solid('M-50 0C-52 -40 -14 -52 18 -42C50 -32 58 10 34 34C8 56 -46 44 -50 0Z', colour, {
      by: 6,
    }) +
      Array.from({ length: dots }, (_, i) => {
        // The follicles share out a full turn, starting on the right: 5 dots stand 72 degrees
        // apart, 4 stand 90 apart. Their ring is 27 wide and 24 high and sits 2 above the origin,
        // to stay inside the uneven outline.
        const turn = (i / dots) * 2 * Math.PI;
        return circle(Math.cos(turn) * 27, Math.sin(turn) * 24 - 2, 9, light(colour, 0.65));
      }).join(''),
    { size },
  );

/**
 * A finished string, built once at load, whereas the pictures that hold it are drawn on call. The
 * tubes come first, so that the ovaries and the body cover their ends. Tubes and ovaries mirror
 * about x 150, with the ovaries at 62 and 238.
 */
const womb =
  line('M112 116C86 78 62 84 60 122M188 116C214 78 238 84 240 122', '#E26F8F', 14) +
  ovary(62, 146, 0.62) +
  ovary(238, 146, 0.62) +
  solid(
    'M100 106C120 90 180 90 200 106C206 148 184 172 172 190V232H128V190C116 172 94 148 100 106Z',
    PINK,
    { by: 8 },
  ) +
  solid(
    'M128 122C140 116 160 116 172 122C174 146 162 160 150 178C138 160 126 146 128 122Z',
    '#FFD3DE',
    {
      by: 3,
    },
  );

/**
 * Drawn around the origin, like the cross, so that put can place and scale it; the bubble shows it
 * at 0.66.
 */
const question =
  line('M-20 -18C-20 -46 24 -46 24 -18C24 2 2 2 2 24', C.royal, 12) + circle(2, 46, 8, C.royal);
const cross = line('M-22 -22L22 22M22 -22L-22 22', C.coral, 13);

/** For the lines that say what to do without. */
const never = line('M62 238L238 62', C.coral, 15);

/**
 * The keys become names once the prefix is put before them, so sugar ends up as images/tip-sugar.
 * Where something is to be avoided, never comes last in the list: the bar must lie over everything
 * else.
 */
const tips = {
  // The hole of the doughnut is not cut out but painted as a disc in a lightened tint of the
  // ground. If the ground gets another colour, this disc has to follow, or the hole will look
  // filled.
  sugar: () =>
    square(
      T.yellow,
      circle(150, 154, 82, '#E0A562'),
      fill(
        'M66 150C62 88 112 66 150 68C196 66 240 96 234 154C222 176 214 156 200 170C186 186 176 168 158 178C140 190 130 170 112 178C92 184 84 158 66 150Z',
        PINK,
      ),
      circle(150, 150, 28, light(T.yellow, 0.4)),
      line(
        'M98 110l12 8M140 88l4 14M190 104l-10 10M208 142l-14 2M92 146l14 -4M186 160l-8 -10',
        C.white,
        7,
      ),
      never,
    ),
  // Everything is centred on x 150: the body runs from 56 to 244, and the two footprints stand 46
  // to either side. The white dial overlaps the top of the body and therefore follows it.
  weight: () =>
    square(
      T.mint,
      solid(
        'M76 96H224Q244 96 244 116V214Q244 234 224 234H76Q56 234 56 214V116Q56 96 76 96Z',
        C.royal,
        {
          by: 8,
        },
      ),
      fill('M102 96C102 52 198 52 198 96V126H102Z', C.white, 'stroke="#CBDCF2" stroke-width="5"'),
      line('M150 120L166 90', C.coral, 8),
      [104, 196].map((x) => oval(x, 180, 26, 34, light(C.royal, 0.35))),
    ),
  exercise: () => square(T.coral, dumbbell(150, 150, 210, -18)),
  // The label starts at x 106 and is 88 wide, exactly the width of the bottle's belly, 106 to 194.
  // It has square corners and no clip, so a slimmer bottle would leave it standing out.
  plastic: () =>
    square(
      T.blue,
      solid(
        'M128 76H172V100C172 112 194 118 194 144V226Q194 244 176 244H124Q106 244 106 226V144C106 118 128 112 128 100Z',
        '#8CC4FF',
        { by: 7 },
      ),
      box(122, 54, 56, 24, 7, C.deep),
      box(106, 158, 88, 40, 0, C.white),
      never,
    ),
  // The three boxes share y and height and meet end to end at x 112 and 224. Lengthening one means
  // moving those to its right, and the smoke, which rises from x 236 over the tip.
  smoking: () =>
    square(
      T.lavender,
      box(52, 150, 60, 30, 6, C.yellow),
      box(112, 150, 112, 30, 0, C.white),
      box(224, 150, 24, 30, 6, C.coral),
      line('M236 132C236 108 210 112 212 88C214 70 232 72 230 54', '#A9A3CF', 9),
      never,
    ),
};

/** Pictures beside what there is to read, to watch and to hear from others. */
const reading = {
  'pcos-guide': () => crop('carousel-13', T.coral, '#FFD5CB', [-60, -70, 1.12]),
  'pcos-simple': () => square(T.lavender, womb),
  'pcos-what': () =>
    square(
      T.mint,
      bust(118, { skin: S[2], top: C.lavender, hair: 'bob', hairColour: H.black, turn: 0.25 }).all,
      bubble(174, 38, 104, 92, C.white, -1),
      put(224, 86, question, { size: 0.66 }),
    ),
  'pcos-tips': () =>
    square(
      T.yellow,
      solid(
        'M110 206C110 178 84 166 84 124C84 84 114 60 150 60C186 60 216 84 216 124C216 166 190 178 190 206Z',
        C.yellow,
        {
          by: 8,
        },
      ),
      line('M130 204V150L150 166L170 150V204', C.white, 7),
      box(112, 208, 76, 16, 8, C.navy),
      box(122, 228, 56, 14, 7, C.navy),
      sprig(52, 250, 92, { lean: -12 }),
      spark(246, 78, 15, C.coral),
      spark(52, 90, 11, C.mint),
    ),
  'pcos-lifestyle': () => crop('carousel-14', T.mint, '#BDEBDD', [-120, -140, 1.25]),
  'pcos-types': () =>
    square(
      T.blue,
      ovary(98, 102, 0.86, PINK, 6),
      ovary(206, 102, 0.86, C.yellow, 4),
      ovary(98, 206, 0.86, C.mint, 5),
      ovary(206, 206, 0.86, C.lavender, 7),
    ),
  'pcos-daily-life': () => crop('carousel-18', T.mint, '#BFE9DC', [-60, -130, 1.2]),
  'pcos-myths': () =>
    square(
      T.coral,
      bubble(40, 52, 156, 118, C.white),
      put(118, 112, cross, { size: 1.2 }),
      bubble(140, 160, 124, 88, C.mint, -1),
      line('M176 204L196 222L230 186', C.white, 12),
    ),
  'yoga-tree': () => crop('carousel-22', T.yellow, '#FFE3A3', [-140, -110, 1.3]),
  'yoga-warrior': () => crop('carousel-23', T.lavender, '#D6CEFA', [-10, -70, 1.04]),
  'yoga-morning': () => crop('carousel-24', T.blue, '#CFE5FF', [-80, -140, 1.18]),
  'exercise-at-home': () => crop('carousel-04', T.coral, '#FFD5CB', [-150, -130, 1.28]),
  'calm-evening': () =>
    square(
      '#CFC8F5',
      moon(236, 66, 26),
      spark(60, 70, 11, C.white),
      spark(96, 40, 8, C.white),
      bust(140, {
        skin: S[3],
        top: C.mint,
        hair: 'bun',
        hairColour: H.black,
        eyes: 'closed',
        mouth: 'soft',
      }).all,
      mug(216, 272, 62, C.coral),
      steam(216, 206, 34),
    ),
  'story-own-life': () =>
    square(
      T.yellow,
      bust(150, { skin: S[1], top: C.coral, hair: 'long', hairColour: H.auburn, mouth: 'laugh' })
        .all,
      heart(244, 76, 40),
    ),
  'story-on-stage': () =>
    square(
      '#37407F',
      fill('M60 0H130L250 300H50Z', '#FFFFFF', 'opacity=".13"'),
      bust(150, { skin: S[4], top: C.yellow, hair: 'curly', hairColour: H.black, mouth: 'laugh' })
        .all,
      spark(52, 86, 17),
      spark(250, 62, 14, C.coral),
      spark(262, 148, 10, C.white),
    ),
  'story-every-day': () =>
    square(
      T.blue,
      sun(238, 70, 28),
      bust(142, { skin: S[2], top: C.mint, hair: 'hijab', hairColour: C.lavender, mouth: 'smile' })
        .all,
      leaf(40, 270, 66, -20, C.mint),
    ),
  'story-family': () =>
    square(
      T.mint,
      bust(140, {
        skin: S[2],
        top: C.blue,
        turn: 0.2,
        hair: 'bun',
        hairColour: H.brown,
        mouth: 'smile',
        tilt: 8,
      }).all,
      baby(186, 244, 1.1),
      heart(56, 78, 34),
    ),
};

/**
 * look is spread last, so a caller can replace not only hair or skin but also the size, the place,
 * the white top and the coat. The bust is built inside the returned function, at each call.
 */
const doctor = (ground, look) => () =>
  square(ground, bust(150, { s: 112, y: 402, top: C.white, extra: coat, ...look }).all);

/**
 * Gives pairs of name and function for Object.fromEntries and draws nothing itself. Number keys
 * turn into text, so 1 under plan/consultation becomes plan/consultation1.
 */
const named = (prefix, pictures) =>
  Object.entries(pictures).map(([name, draw]) => [`${prefix}${name}`, draw]);

/**
 * All groups end in one flat object, where a later pair would silently replace an earlier one of
 * the same name; the prefixes keep equal keys of different groups apart. nutrition and sport hand
 * on entries of fitness as they are, without a wrapper.
 */
export const discover = Object.fromEntries([
  ...named('uploads/', reading),
  ...named('images/tip-', tips),
  ...named('images/speciality-', {
    mind: () => square(T.lavender, put(58, 66, humBrain(), { size: 1.02 })),
    nutrition: fitness.vegetables,
    // The handle is drawn first and ends at y 112, just under the case's top edge at 110, so the
    // case hides its round ends. The clasp comes last, over the dark band.
    work: () =>
      square(
        T.yellow,
        line('M118 112V92Q118 78 132 78H168Q182 78 182 92V112', C.navy, 11),
        solid(
          'M76 110H224Q238 110 238 124V212Q238 226 224 226H76Q62 226 62 212V124Q62 110 76 110Z',
          C.royal,
          {
            by: 8,
          },
        ),
        box(62, 158, 176, 8, 0, C.deep),
        box(136, 148, 28, 28, 7, C.yellow),
      ),
    sport: fitness.weights,
  }),
  ...named('plan/consultation', {
    1: doctor(T.blue, { skin: S[3], hair: 'bun', hairColour: H.black, mouth: 'laugh' }),
    2: doctor(T.mint, {
      build: 'm',
      skin: S[1],
      hair: 'short',
      hairColour: H.grey,
      glasses: C.navy,
    }),
  }),
]);
