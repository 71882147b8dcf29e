// The pictures of what is measured, and with what.
import { apple, avocado, broccoli } from './diet.mjs';
import {
  box,
  C,
  circle,
  dark,
  figure,
  fill,
  frame,
  light,
  line,
  oval,
  put,
  solid,
} from './kit.mjs';
import { blob, drop, moon, spark, sprig } from './props.mjs';

const T = C.tint,
  S = C.skin,
  H = C.hair;

/** For the main card of a tracker. */
const tall = (...parts) => frame(480, 460, [put(0, -70, parts.join(''))]);
/** Stands beside a tip. */
const small = (ground, ...parts) =>
  frame(216, 216, [circle(120, 120, 106, ground), ...parts], [240, 240]);

/** A display with two figures and the pulse. */
const monitor = (x, y, size = 1) =>
  put(
    x,
    y,
    box(-62, -78, 124, 104, 18, C.white, 'stroke="#CBDCF2" stroke-width="3"') +
      box(-48, -64, 96, 54, 9, T.blue) +
      box(-38, -54, 46, 12, 6, C.royal) +
      box(-38, -34, 36, 12, 6, C.blue) +
      line('M16 -30h6l4 -14l7 24l4 -10h6', C.coral, 4) +
      circle(-26, 8, 8, C.mint) +
      box(-6, 1, 46, 14, 7, '#D5E2F3'),
    { size },
  );

/**
 * The body reaches 120 below y. With y = 474 and the shift of -70 in tall it ends at 524, past the
 * picture's height of 460, so no lower edge shows.
 */
const table = (y) =>
  box(40, y, 400, 120, 0, '#CFE0F7') +
  box(16, y, 448, 24, 12, '#9DBBE6') +
  box(16, y + 12, 448, 12, 6, '#86A6D6');

function personCheckingBP() {
  // The hip at 590 and the near hand at 560 lie below the table's edge at 474 and get covered;
  // that hand is null because nobody would see it.
  const who = figure({
    s: 124,
    hip: [170, 590],
    skin: S[2],
    top: { colour: C.mint, sleeve: 'cap' },
    nearArm: { mid: [64, 470], to: [120, 560], hand: null },
    farArm: { mid: [290, 462], to: [372, 446], hand: 'open', aim: -6 },
    look: { hair: 'bob', hairColour: H.black, mouth: 'smile', tilt: 3 },
  });
  // The order carries the scene: the monitor and its tube come before the person, so the far hand
  // lies over them, the cuff comes after, because it goes round the upper arm, and the table is
  // last and hides what is under 474. Coordinates here are 70 larger than in the finished picture,
  // as tall moves the parts up.
  return tall(
    blob(T.blue, 2, '', [240, 300, 222, 216]),
    sprig(424, 470, 150, { lean: 6 }),
    monitor(386, 410, 0.92),
    line('M276 430C300 400 310 402 330 404', C.navy, 5),
    who.all,
    put(
      262,
      418,
      solid('M-32 -24Q0 -32 32 -24V24Q0 32 -32 24Z', C.royal, { by: 5 }) +
        box(-32, -5, 64, 9, 0, C.sky),
      { turn: -28 },
    ),
    table(474),
  );
}

/**
 * The near hand points from 190, 428 towards the drop at 284, 440, and the meter stands beyond it.
 * These places are tied together only by their numbers, so moving the arm means moving the drop as
 * well.
 */
function checkingSugarLevel() {
  const who = figure({
    s: 124,
    hip: [222, 590],
    build: 'm',
    skin: S[0],
    top: { colour: C.coral, sleeve: 'elbow' },
    nearArm: { mid: [96, 468], to: [190, 428], hand: 'point', aim: -10 },
    farArm: { mid: [340, 480], to: [300, 560], hand: null },
    look: { hair: 'short', hairColour: H.brown, mouth: 'smile', tilt: -3 },
  });
  // meter has to precede table: at size 0.78 its case ends near 471 and the strip goes on to about
  // 498, so the table covers most of the strip.
  return tall(
    blob(T.coral, 3, '', [240, 300, 222, 216]),
    sprig(56, 480, 130, { lean: -8 }),
    who.all,
    drop(284, 440, 34, '#E5484D'),
    meter(352, 406, 0.78, 6),
    table(474),
  );
}

/** A small meter with a strip for the drop. */
function meter(x, y, size, turn = 0) {
  // x, y is the middle of the case. The strip starts at 74 and the case ends at 84, so painting
  // the strip first tucks its upper 10 behind the case and leaves 34 to be seen.
  return put(
    x,
    y,
    box(-12, 74, 24, 44, 5, C.white, 'stroke="#CBDCF2" stroke-width="3"') +
      solid('M-44 -84H44Q58 -84 58 -68V40Q58 84 0 84Q-58 84 -58 40V-68Q-58 -84 -44 -84Z', C.royal, {
        by: 7,
      }) +
      box(-40, -66, 80, 62, 12, T.blue) +
      line('M-22 -50v30M-2 -50h16v30h-16z', C.navy, 8) +
      circle(0, 34, 17, light(C.royal, 0.55)),
    { size, turn },
  );
}

/**
 * The same meter as in checkingSugarLevel, tilted the other way. It needs no table here, so the
 * whole visible part of the strip shows.
 */
const glucoseMeter = () =>
  small(T.coral, meter(96, 112, 0.92, -10), drop(184, 150, 76, C.coral), spark(186, 60, 12));

/** A cuff with its pump and a dial. */
const sphygmomanometerBloodPressure = () =>
  small(
    T.blue,
    line('M92 150C86 196 130 204 152 186M150 96C176 96 176 150 178 158', C.navy, 7),
    solid('M30 92Q90 74 150 92V152Q90 170 30 152Z', C.royal, { by: 6 }),
    box(30, 114, 120, 14, 0, C.sky),
    circle(178, 84, 36, C.navy),
    circle(178, 84, 28, C.white),
    line('M178 84L194 70', C.coral, 6),
    line('M158 84h4M178 64v4M198 84h-4', C.navy, 4),
    solid(
      'M152 186C152 164 176 158 192 166C212 176 212 204 192 212C172 220 152 208 152 186Z',
      C.coral,
      { by: 5 },
    ),
  );

/**
 * Built around x = 120: the bells lie 46 to either side, the second one mirrored, and the legs 36.
 * The legs start at 190, inside the red circle, which is painted later and covers their ends. Both
 * hands are one stroke through the middle: the long one goes straight up and the short one about
 * 122 degrees round, so the clock says four.
 */
const alarmClock = () =>
  small(
    T.yellow,
    line('M84 190L72 208M156 190L168 208', C.navy, 11),
    put(74, 66, solid('M-26 14C-30 -14 2 -30 22 -12Z', C.coral, { by: 4 })),
    put(166, 66, solid('M-26 14C-30 -14 2 -30 22 -12Z', C.coral, { by: 4 }), { flip: true }),
    circle(120, 134, 72, C.coral),
    circle(120, 134, 56, C.white),
    line('M120 98V134L142 148', C.navy, 9),
    circle(120, 134, 7, C.coral),
    line('M120 84v5M120 179v5M70 134h5M165 134h5', '#B9CBE8', 5),
  );

/** On the dark card of the sleep tracker, so without a ground. */
const sleepingMoon = () =>
  frame(300, 300, [
    moon(140, 150, 112),
    // Its face looks at the stars.
    line('M72 142C80 152 92 152 100 142', dark(C.yellow, 0.5), 6),
    line('M84 188C92 196 104 196 110 188', dark(C.yellow, 0.5), 5),
    circle(66, 172, 10, C.coral, 'opacity=".45"'),
    ...[
      [190, 120, 34],
      [228, 82, 26],
      [258, 52, 18],
    ].map(([x, y, h]) => line(`M${x} ${y}h${h}l${-h} ${h}h${h}`, C.white, 6)),
    spark(262, 214, 14),
    spark(226, 262, 9),
    spark(40, 50, 10),
  ]);

/** A plate with what keeps a weight. */
const foodItems = () =>
  frame(420, 300, [
    oval(210, 236, 200, 44, '#CFE0F7'),
    oval(210, 222, 200, 46, C.white, 'stroke="#DCE7F6" stroke-width="4"'),
    oval(210, 220, 140, 28, T.blue),
    broccoli(112, 150),
    avocado(300, 166, 1, 16),
    apple(208, 168, 0.96),
  ]);

/**
 * The dial reaches from above the case down to 118, over the case's edge at 96, so it has to
 * follow the case, and the needle the dial. The two foot marks are 44 to either side of the middle
 * at 120.
 */
const weightMachine = () =>
  small(
    T.mint,
    solid(
      'M44 96H196Q212 96 212 112V186Q212 202 196 202H44Q28 202 28 186V112Q28 96 44 96Z',
      C.royal,
      { by: 7 },
    ),
    fill('M76 96C76 62 164 62 164 96V118H76Z', C.white, 'stroke="#CBDCF2" stroke-width="4"'),
    line('M94 104L100 98M120 88V94M146 104L140 98', C.navy, 5),
    line('M120 114L134 92', C.coral, 6),
    ...[76, 164].map((x) => oval(x, 160, 22, 30, light(C.royal, 0.35))),
  );

/**
 * render.mjs uses these keys both as names on the command line and as file names under
 * images/trackers. It spreads them after the trackers, so a key that both have would draw the one
 * from here.
 */
export const readings = {
  personCheckingBP,
  sphygmomanometerBloodPressure,
  checkingSugarLevel,
  glucoseMeter,
  sleepingMoon,
  alarmClock,
  foodItems,
  weightMachine,
};
