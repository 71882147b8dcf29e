// Small pictures of the things that pathways ask for. They are seen at 48 points, round or nearly so.
import { box, C, circle, dark, fill, frame, light, line, put } from './kit.mjs';
import {
  bubble,
  card,
  drop,
  dumbbell,
  flower,
  heart,
  mat,
  moon,
  mug,
  spark,
  sprig,
  steam,
  sun,
  text,
  tick,
} from './props.mjs';

/**
 * Pale grounds come from here, while the things drawn on them mostly take their full colours from
 * C.
 */
const T = C.tint;

const small =
  (ground, ...parts) =>
  () =>
    frame(
      192,
      192,
      [box(0, 0, 300, 300, 0, ground), circle(150, 150, 118, light(ground, 0.5)), parts],
      [300, 300],
    );

/**
 * One line of a checklist around the height y, as a string that can be joined with others. The
 * open ring has radius 13 and half of its 4 wide stroke outside, which makes 15, the size given to
 * the tick. An open row ignores the colour, so it can be left out.
 */
const row = (y, isDone, colour) =>
  (isDone
    ? tick(108, y, 15, colour)
    : circle(108, y, 13, 'none', 'stroke="#B9CBE8" stroke-width="4"')) +
  text(136, y - 5, [isDone ? 62 : 48], '#CBD9EC', 20, 10);

/** The app's own, for what has no picture. */
export const activities = small(
  T.blue,
  sprig(232, 250, 104, { lean: 14 }),
  card(
    74,
    66,
    146,
    168,
    [row(106, true, C.mint), row(150, true, C.blue), row(194, false)].join(''),
  ),
);

/** For the local server. */
export const steps = {
  breath: small(
    T.mint,
    [
      [118, 150, 86],
      [150, 108, 70],
      [182, 176, 78],
    ].map(([y, x, w], i) =>
      line(
        `M${x - 44} ${y}h${w}c26 0 26 -34 2 -34c-12 0 -18 8 -17 16`,
        [C.mint, C.blue, C.deep][i],
        11,
      ),
    ),
  ),
  journal: small(
    T.coral,
    put(0, 0, box(86, 72, 132, 162, 14, C.coral) + box(98, 80, 116, 146, 8, C.white)),
    text(116, 104, [74, 82, 56, 78], '#E9CFC7', 26, 9),
    put(206, 190, line('M0 0L34 -58', C.navy, 11) + fill('M-6 -4L8 4L-7 14Z', C.yellow)),
  ),
  walk: small(
    T.yellow,
    sun(200, 104, 30),
    fill('M0 220C80 156 190 164 300 208V300H0Z', light(C.mint, 0.25)),
    fill('M112 300C128 252 190 226 152 180C184 222 224 252 216 300Z', C.white),
    sprig(84, 222, 92, { lean: -6 }),
  ),
  tea: small(
    T.lavender,
    steam(140, 128, 52, dark(T.lavender, 0.25)),
    mug(146, 182, 112, C.coral),
    sprig(226, 226, 60, { lean: 10 }),
  ),
  stretch: small(T.mint, mat(72, 196, 150, C.lavender), dumbbell(150, 150, 104, -16)),
  sleep: small('#DCE3FA', moon(150, 148, 66), spark(218, 92, 13), spark(88, 210, 10)),
  water: small(T.blue, drop(150, 150, 138)),
  thanks: small(T.coral, heart(150, 146, 112), flower(214, 208, 20, C.yellow)),
  talk: small(T.yellow, bubble(72, 86, 118, 74, C.blue), bubble(126, 146, 106, 66, C.white, -1)),
  plate: small(
    T.mint,
    circle(150, 152, 84, C.white),
    circle(150, 152, 62, '#EEF4FB'),
    fill('M150 152V90A62 62 0 0 1 150 214Z', C.mint),
    fill('M150 152H88A62 62 0 0 1 150 90Z', C.yellow),
    fill('M150 152V214A62 62 0 0 1 88 152Z', C.coral),
  ),
  profile: small(
    T.blue,
    card(
      78,
      80,
      144,
      140,
      circle(150, 126, 26, C.blue) + text(112, 166, [76, 52], '#CBD9EC', 22, 10),
    ),
    spark(226, 84, 15),
  ),
};
