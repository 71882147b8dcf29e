// The pictures of the health trackers.
import { C, circle, dark, fill, frame, light, line, oval, put, solid } from './kit.mjs';
import { drop, flower, heart, spark, sprig } from './props.mjs';

/**
 * Draws two pictures, a glass of water and a winner's cup, by composing shapes from the kit and
 * props. Each picture is a function that hands a list of shapes to a frame, the small one through
 * a helper that puts a tinted disc behind them. Shapes are listed from back to front, so moving an
 * entry changes what covers what.
 */
const T = C.tint;

/** Beside a tip: seen at 72 points. */
const small = (...parts) =>
  frame(216, 216, [circle(150, 150, 132, T.blue), parts.flat()], [300, 300]);

/**
 * The glass outline appears twice with the same path: first as a white fill, then as a line over
 * the water, so that the water cannot hide the rim. Change both together.
 */
const waterGlass = () =>
  small(
    oval(150, 244, 74, 10, '#b9d2f3', 'opacity=".75"'),
    fill('M92 66H208L194 232Q193 242 183 242H117Q107 242 106 232Z', C.white),
    solid('M99 122C124 108 176 136 202 122L192 226Q191 234 183 234H117Q109 234 108 226Z', C.blue, {
      extra: fill('M99 122C124 108 176 136 202 122L200 140C172 150 124 126 100 140Z', C.sky),
    }),
    line('M92 66H208L194 232Q193 242 183 242H117Q107 242 106 232Z', light(C.blue, 0.45), 6),
    line('M116 92L122 168', C.white, 9, 'opacity=".8"'),
    drop(238, 96, 44),
    drop(70, 176, 30, C.sky),
  );

/**
 * The wave runs from 0,0 to 68,0, so x and y place its start, not its middle.
 */
const ribbon = (x, y, colour, turn) =>
  put(x, y, line('M0 0C14 -12 20 12 34 0C48 -12 54 12 68 0', colour, 8), { turn });

/** A cup with what flies about when somebody wins it. Shown as a disc. */
const celebration = () =>
  frame(
    660,
    660,
    [
      circle(300, 300, 300, T.yellow),
      circle(300, 300, 216, light(C.yellow, 0.45)),
      sprig(158, 470, 190, { lean: -22 }),
      sprig(442, 470, 190, { lean: 22 }),
      oval(300, 478, 130, 14, dark(C.yellow, 0.2), 'opacity=".35"'),
      line('M214 196C150 180 146 276 226 290M386 196C450 180 454 276 374 290', dark(C.yellow), 18),
      solid('M206 168H394C394 286 362 342 300 346C238 342 206 286 206 168Z', C.yellow, { by: 12 }),
      solid('M284 340H316L322 410H278Z', dark(C.yellow, 0.08)),
      solid('M236 406H364Q374 406 374 416V472H226V416Q226 406 236 406Z', C.deep, { by: 8 }),
      heart(300, 246, 84, C.coral),
      line('M234 196C236 230 242 258 254 280', C.white, 10, 'opacity=".75"'),
      spark(300, 94, 34, C.yellow),
      spark(132, 190, 24, C.coral),
      spark(470, 176, 28, C.blue),
      ribbon(168, 110, C.lavender, 24),
      ribbon(382, 106, C.mint, -18),
      ribbon(82, 300, C.blue, -62),
      ribbon(496, 352, C.coral, -74),
      flower(112, 388, 24, C.lavender),
      [
        [226, 96, C.coral],
        [446, 112, C.lavender],
        [520, 222, C.yellow],
      ].map(([x, y, colour]) => circle(x, y, 10, colour)),
    ],
    [600, 600],
  );

/**
 * Holds the functions themselves; nothing is drawn until one is called.
 */
export const trackers = { waterGlass, celebration };
