// Things that surround the people: grounds, plants, devices, furniture, small signs.
import { box, C, circle, curve, dark, fill, light, line, oval, put, solid } from './kit.mjs';

/**
 * Shared by blob, phone, pane and badge, which each take the next number for a clip path.
 * url(#...) finds its target by id across the whole document, so a repeated id would cut a shape
 * with the wrong outline. The count is never reset, so drawing the same thing twice gives
 * different text.
 */
let ids = 0;
const rad = (deg) => (deg * Math.PI) / 180;

/** The soft organic shape behind a scene; `seed` changes its outline, `inside` is cut off at its edge. */
export function blob(colour, seed = 1, inside = '', [x, y, rx, ry] = [450, 450, 400, 380]) {
  // Sixteen points, 22.5 degrees apart. The first is not repeated at the end; closing the outline
  // is left to curve.
  const d = curve(
    Array.from({ length: 16 }, (_, i) => {
      // Two waves and three waves per turn are added to the radius. Both are whole numbers, so the
      // outline meets itself after a full turn; a fraction would leave a step there. k stays
      // between 0.855 and 1.045, so an rx of 400 can reach 418. seed only shifts the waves, and
      // the same seed gives the same shape.
      const a = (i / 16) * 2 * Math.PI,
        k = 0.95 + 0.055 * Math.sin(2 * a + seed * 1.7) + 0.04 * Math.sin(3 * a + seed * 2.9);
      return [x + rx * k * Math.cos(a), y + ry * k * Math.sin(a)];
    }),
  );
  // The number is used up even when inside is empty and no clip path is written. inside has its
  // place in picture coordinates, not relative to the middle of the blob.
  const id = `g${ids++}`;
  return (
    fill(d, colour) +
    (inside &&
      `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${inside}</g>`)
  );
}
/**
 * The height follows the width at 6 percent but does not drop below 9: rx = 100 still gets 9,
 * while rx = 200 gets 12.
 */
export const ground = (x, y, rx, colour = '#b9d2f3') =>
  oval(x, y, rx, Math.max(9, rx * 0.06), colour, 'opacity=".75"');

/**
 * x, y is the foot of the leaf and len the way to its tip; turn 0 points right and -90 up. plump
 * sets the width through the control points, which the curve does not reach: len = 100 with 0.26
 * comes out about 24 wide on either side of the midrib. The strip below the midrib is darker.
 */
export const leaf = (x, y, len, turn, colour, plump = 0.26) =>
  put(
    x,
    y,
    solid(
      `M0 0C${len * 0.2} ${-len * plump * 1.3} ${len * 0.7} ${-len * plump * 1.2} ${len} 0C${len * 0.7} ${len * plump * 1.2} ${len * 0.2} ${len * plump * 1.3} 0 0Z`,
      colour,
      { by: 0, extra: fill(`M0 0H${len}V${len}H0Z`, dark(colour, 0.1)) },
    ) + line(`M0 0H${len * 0.85}`, dark(colour, 0.25), 1.6, 'opacity=".6"'),
    { turn },
  );

/** A stem with pairs of leaves, growing up from x, y. */
export function sprig(
  x,
  y,
  h,
  { colour = C.mint, lean = 0, pairs = 4, plump = 0.26, size = 0.36 } = {},
) {
  // Point at share t of the way up. The angle grows with t as well, so the stem bends instead of
  // tilting as a whole. With h = 100 and lean = 60 the middle is 25 right and 43 up, the top 87
  // right and 50 up. A negative lean bends to the left.
  const at = (t) => [x + Math.sin(rad(lean * t)) * h * t, y - Math.cos(rad(lean * t)) * h * t];
  const top = at(1),
    mid = at(0.5);
  // mid is the control point, so the stroke is pulled towards it without passing through. The
  // leaves stand on at(t) itself, which matches the stroke when lean is 0 and drifts slightly from
  // it as lean grows.
  let out = line(`M${x} ${y}Q${mid[0]} ${mid[1]} ${top[0]} ${top[1]}`, dark(colour, 0.25), 4);
  for (let i = 0; i < pairs; i++) {
    // For four pairs t is 0.25, 0.42, 0.59 and 0.76, which keeps the foot bare and leaves space
    // below the leaf at the tip. Leaves shrink on the way up, by 35 percent of t. With pairs = 0
    // only the stem and its last leaf remain.
    const t = 0.25 + (0.68 * i) / pairs,
      [u, v] = at(t),
      len = h * size * (1 - t * 0.35);
    // -90 makes a leaf point up, lean * t follows the bend, and 52 degrees to either side opens
    // the pair.
    out +=
      leaf(u, v, len, -90 + lean * t - 52, colour, plump) +
      leaf(u, v, len, -90 + lean * t + 52, colour, plump);
  }
  // The last leaf starts at the top of the stem, so the plant is taller than h: by default h *
  // 0.36 * 0.75 is added, which makes about 127 out of 100 when lean is 0.
  return out + leaf(...top, h * size * 0.75, -90 + lean, colour, plump);
}
/**
 * x is the middle and y the underside. The rim is 1.1 times w wide and is painted last, over the
 * upper edge of the pot.
 */
const pot = (x, y, w, colour = C.coral) =>
  solid(
    `M${x - w / 2} ${y - w * 0.85}H${x + w / 2}L${x + w * 0.38} ${y - 6}Q${x + w * 0.37} ${y} ${x + w * 0.3} ${y}H${x - w * 0.3}Q${x - w * 0.37} ${y} ${x - w * 0.38} ${y - 6}Z`,
    colour,
    { by: 8 },
  ) + box(x - w * 0.55, y - w * 0.95, w * 1.1, w * 0.2, 5, dark(colour, 0.08));
/**
 * The stems start 0.8 * w above y, behind the rim, which spans 0.75 to 0.95 * w; the pot therefore
 * has to be painted after them. h must exceed w, or the stems get no length. rest is spread last
 * and goes to all three sprigs, so a lean passed in bends them all the same way. colour is the
 * pot's, leaves that of the plant.
 */
export const potted = (x, y, h, { w = h * 0.32, colour, leaves = C.mint, ...rest } = {}) =>
  sprig(x - w * 0.12, y - w * 0.8, (h - w) * 0.8, {
    colour: dark(leaves, 0.1),
    lean: -26,
    pairs: 2,
    ...rest,
  }) +
  sprig(x + w * 0.12, y - w * 0.8, (h - w) * 0.75, {
    colour: leaves,
    lean: 28,
    pairs: 2,
    ...rest,
  }) +
  sprig(x, y - w * 0.8, h - w, { colour: leaves, pairs: 3, ...rest }) +
  pot(x, y, w, colour);

/**
 * The path is about 110 wide around 0, 0, hence the division: w = 110 leaves it at its drawn size.
 * heart, spark, moon, drop and others below scale in the same way, each by its own number.
 */
export const cloud = (x, y, w, colour = C.white) =>
  put(
    x,
    y,
    fill(
      'M-50 20C-66 20 -68 -2 -50 -4C-50 -24 -24 -30 -14 -16C-4 -36 32 -32 32 -8C56 -12 60 20 40 20Z',
      colour,
    ),
    { size: w / 110 },
  );
export const heart = (x, y, w, colour = C.coral, turn = 0) =>
  put(
    x,
    y,
    solid(
      'M0 42C-54 8 -50 -38 -24 -38C-10 -38 -2 -28 0 -20C2 -28 10 -38 24 -38C50 -38 54 8 0 42Z',
      colour,
      { by: 6 },
    ),
    { size: w / 92, turn },
  );
/**
 * The points of the star reach 10 from the middle, so r is the reach of a point and r = 5 halves
 * the drawing.
 */
export const spark = (x, y, r, colour = C.yellow) =>
  put(
    x,
    y,
    fill(
      'M0 -10C1.5 -3 3 -1.5 10 0C3 1.5 1.5 3 0 10C-1.5 3 -3 1.5 -10 0C-3 -1.5 -1.5 -3 0 -10Z',
      colour,
    ),
    { size: r / 10 },
  );
/**
 * The halo goes 45 percent beyond r: with r = 42 it takes up 61 on each side, which matters when
 * something is placed close by.
 */
export const sun = (x, y, r, colour = C.yellow) =>
  circle(x, y, r * 1.45, light(colour, 0.5), 'opacity=".45"') + circle(x, y, r, colour);
/**
 * The first arc takes the long way round, anticlockwise from the top, close to a circle of radius
 * 92. The second, of radius 76, comes back and cuts the bite out of the upper right.
 */
export const moon = (x, y, r, colour = C.yellow) =>
  put(x, y, solid('M20 -90A92 92 0 1 0 88 34A76 76 0 0 1 20 -90Z', colour, { by: 6 }), {
    size: r / 92,
  });
export const drop = (x, y, h, colour = C.blue) =>
  put(
    x,
    y,
    solid(
      'M0 -50C14 -22 34 -4 34 18C34 38 18 50 0 50C-18 50 -34 38 -34 18C-34 -4 -14 -22 0 -50Z',
      colour,
      { by: 6 },
    ) + line('M-18 20C-18 28 -13 34 -6 36', '#fff', 6, 'opacity=".7"'),
    { size: h / 100 },
  );
export const tick = (x, y, r, colour = C.mint) =>
  circle(x, y, r, colour) +
  line(
    `M${x - r * 0.42} ${y + r * 0.02}L${x - r * 0.1} ${y + r * 0.34}L${x + r * 0.45} ${y - r * 0.3}`,
    '#fff',
    r * 0.24,
  );
/** Lines that stand for text. */
export const text = (x, y, widths, colour = '#CBD9EC', step = 20, h = 8) =>
  widths.map((w, i) => box(x, y + i * step, w, h, h / 2, colour)).join('');

/** A speech bubble; its tail points down to the left (1) or right (-1). */
export const bubble = (x, y, w, h, colour, tail = 1) => {
  // The tail starts 4 above the lower edge so that no seam shows between the two shapes. Its size
  // is fixed: it ends 26 below y + h however small the bubble is. A negative tail moves it from
  // 0.26 to 0.74 of the width and mirrors it.
  const tip = put(
    x + w * (tail > 0 ? 0.26 : 0.74),
    y + h - 4,
    fill('M-16 0H18C12 16 -6 28 -24 30C-14 20 -14 10 -16 0Z', colour),
    { flip: tail < 0 },
  );
  const body = box(x, y, w, h, Math.min(w, h) * 0.34, colour) + tip;
  return (
    put(4, 7, `<g opacity=".3">${box(x, y, w, h, Math.min(w, h) * 0.34, '#86a6d6')}</g>`) + body
  );
};
/**
 * body is painted on top as it stands: it is neither moved to x, y nor cut off at the edge, so the
 * caller has to place it in picture coordinates and keep it inside.
 */
export const card = (x, y, w, h, body = '', { r = 22, colour = C.white } = {}) =>
  box(x + 5, y + 9, w, h, r, '#9db9e0', 'opacity=".35"') +
  box(x, y, w, h, r, colour, 'stroke="#DCE7F6" stroke-width="2.5"') +
  body;

/** A phone with its upper left corner at x, y; `screen` is drawn inside it, in picture pixels. */
export function phone(
  x,
  y,
  w,
  h,
  screen = '',
  { colour = C.navy, ground: under = '#F4F9FF' } = {},
) {
  // Edge and corner both come from the width, so a taller phone keeps the same frame. w = 200
  // gives an edge of 8.4 and a corner of 26.
  const e = w * 0.042,
    r = w * 0.13,
    id = `p${ids++}`;
  // Used for the clip path and for the visible ground, so that both have the same outline. The bar
  // at the top is painted after the screen and hides what lies under it, down to 3.4 edges below
  // y, or about 29 pixels for w = 200.
  const inner = `x="${x + e}" y="${y + e}" width="${w - 2 * e}" height="${h - 2 * e}" rx="${r - e * 0.6}"`;
  return (
    box(x + 8, y + 10, w, h, r, '#8fb0de', 'opacity=".4"') +
    box(x, y, w, h, r, colour) +
    `<clipPath id="${id}"><rect ${inner}/></clipPath><rect ${inner} fill="${under}"/><g clip-path="url(#${id})">${screen}</g>` +
    box(x + w * 0.36, y + e * 1.9, w * 0.28, e * 1.5, e * 0.75, colour)
  );
}
/** A small phone as it lies in a hand. */
export const handset = (x, y, size, turn = 0, colour = C.navy) =>
  put(
    x,
    y,
    solid('M-12 -32Q-17 -32 -17 -27V27Q-17 32 -12 32H12Q17 32 17 27V-27Q17 -32 12 -32Z', colour, {
      by: 3,
    }) + circle(-9, -24, 3, light(colour, 0.4)),
    { turn, size: size / 64 },
  );
/**
 * The handle goes first, so that the body covers its ends.
 */
export const mug = (x, y, w, colour = C.coral) =>
  put(
    x,
    y,
    line('M14 -18C32 -20 32 6 12 4', dark(colour, 0.1), 6) +
      solid('M-18 -26H18V4Q18 14 8 14H-8Q-18 14 -18 4Z', colour, { by: 4 }),
    { size: w / 40 },
  );
/**
 * Two relative curves, the second h * 0.3 to the right, each ending h * 0.9 straight above its
 * start. h must not be negative: the minus signs are part of the path's text, and a second one
 * would break it.
 */
export const steam = (x, y, h, colour = '#fff') =>
  line(
    `M${x} ${y}c-${h * 0.2} -${h * 0.3} ${h * 0.2} -${h * 0.5} 0 -${h * 0.9}M${x + h * 0.3} ${y}c-${h * 0.2} -${h * 0.3} ${h * 0.2} -${h * 0.5} 0 -${h * 0.9}`,
    colour,
    4,
    'opacity=".9"',
  );
/**
 * x, y and w describe the far edge. The near edge is 22 to 26 wider on both sides and 32 lower,
 * whatever w is.
 */
export const mat = (x, y, w, colour = C.lavender) =>
  solid(
    `M${x} ${y}H${x + w}L${x + w + 22} ${y + 24}Q${x + w + 24} ${y + 32} ${x + w + 14} ${y + 32}H${x - 14}Q${x - 26} ${y + 32} ${x - 22} ${y + 24}Z`,
    colour,
    { by: 5 },
  );
/**
 * Here y is the upper edge and x the middle, unlike armchair, where y is the floor and x the left
 * edge.
 */
export const pouf = (x, y, w, h, colour = C.yellow) =>
  solid(
    `M${x - w * 0.42} ${y}H${x + w * 0.42}C${x + w * 0.54} ${y + h * 0.1} ${x + w * 0.54} ${y + h * 0.9} ${x + w * 0.42} ${y + h}H${x - w * 0.42}C${x - w * 0.54} ${y + h * 0.9} ${x - w * 0.54} ${y + h * 0.1} ${x - w * 0.42} ${y}Z`,
    colour,
    { by: 10 },
  ) + line(`M${x - w * 0.49} ${y + h * 0.5}H${x + w * 0.49}`, dark(colour, 0.18), 3);

export const armchair = (x, y, w, colour = C.blue) => {
  // x: the back's left edge, y: the floor
  const d = dark(colour, 0.12);
  // The legs come first because they begin at y - 34, behind the seat, which ends at y - 26.
  // Distances to the floor such as 26, 34 and 60 are pixels, while the rest grows with w, so the
  // proportions change with the size.
  return (
    line(
      `M${x + w * 0.2} ${y - 34}L${x + w * 0.14} ${y - 4}M${x + w * 0.84} ${y - 34}L${x + w * 0.9} ${y - 4}`,
      C.navy,
      11,
    ) +
    solid(
      `M${x + w * 0.1} ${y - 60}C${x - w * 0.06} ${y - w * 0.7} ${x - w * 0.05} ${y - w * 1.22} ${x + w * 0.12} ${y - w * 1.24}C${x + w * 0.4} ${y - w * 1.28} ${x + w * 0.5} ${y - w * 1.2} ${x + w * 0.5} ${y - w * 0.9}V${y - 60}Z`,
      colour,
      { by: 9 },
    ) +
    box(x + w * 0.4, y - w * 0.72, w * 0.58, w * 0.5, 34, d) +
    solid(
      `M${x + w * 0.06} ${y - w * 0.42}H${x + w * 0.94}Q${x + w * 1.03} ${y - w * 0.42} ${x + w * 1.03} ${y - w * 0.32}V${y - 46}Q${x + w * 1.03} ${y - 26} ${x + w * 0.94} ${y - 26}H${x + w * 0.12}Q${x + w * 0.04} ${y - 26} ${x + w * 0.04} ${y - 46}Z`,
      light(colour, 0.12),
      { by: 9 },
    )
  );
};
/**
 * y is the ground that the cat lies on. Tail and head follow the body because they lie over it.
 */
export const cat = (x, y, w, colour = C.yellow) =>
  put(
    x,
    y,
    solid('M-60 0C-74 -40 -30 -62 10 -58C52 -54 72 -24 60 0Z', colour, { by: 6 }) +
      line('M56 -6C40 6 -2 4 -22 -4', dark(colour, 0.2), 12) +
      solid(
        'M-66 -40L-62 -68L-46 -54C-40 -56 -32 -56 -26 -54L-12 -66L-10 -38C-8 -14 -24 -6 -38 -6C-54 -6 -68 -16 -66 -40Z',
        light(colour, 0.18),
        { by: 4 },
      ) +
      line(
        'M-56 -32C-53 -28 -49 -28 -46 -32M-30 -32C-27 -28 -23 -28 -20 -32M-41 -24L-38 -21L-35 -24',
        '#5a4330',
        2.6,
      ) +
      line('M18 -56C16 -48 18 -42 22 -38M34 -52C33 -45 35 -40 38 -36', dark(colour, 0.18), 5),
    { size: w / 130 },
  );
/** A window on a bright day. */
export const pane = (x, y, w, h, view = '', frame = '#8DB9F0') => {
  // view is given in picture coordinates and cut off at the window. The bars and the frame come
  // after it, outside the clipped group, so that they stay whole. The sill adds 16 on each side
  // and 14 below y + h.
  const id = `w${ids++}`;
  return (
    `<clipPath id="${id}"><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="18"/></clipPath><g clip-path="url(#${id})">${box(x, y, w, h, 0, '#D6EAFF')}${view}</g>` +
    line(`M${x + w / 2} ${y}V${y + h}M${x} ${y + h / 2}H${x + w}`, frame, 7) +
    box(x, y, w, h, 18, 'none', `stroke="${frame}" stroke-width="11"`) +
    box(x - 16, y + h, w + 32, 14, 7, frame)
  );
};
/** A round picture with its own ground. */
export const badge = (x, y, r, colour, body) => {
  // body is drawn in picture coordinates around x, y and cut off at r. The white ring lies outside
  // that, so the badge takes up r + 8.
  const id = `b${ids++}`;
  return `${circle(x + 4, y + 7, r + 8, '#86a6d6', 'opacity=".3"') + circle(x, y, r + 8, C.white)}<clipPath id="${id}"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath><g clip-path="url(#${id})">${circle(x, y, r, colour)}${body}</g>`;
};
export const wateringCan = (x, y, w, colour = C.blue) =>
  put(
    x,
    y, // its handle at the origin, its spout to the left
    line('M-34 40C-52 30 -58 10 -74 0', dark(colour, 0.12), 10) +
      fill('M-84 10L-70 -12L-66 -2L-76 12Z', dark(colour, 0.2)) +
      line('M-22 10C-20 -14 30 -14 36 14C40 36 42 40 34 56', dark(colour, 0.2), 7) +
      solid('M-34 14H28L34 68Q34 74 28 74H-34Q-40 74 -40 68Z', colour, { by: 6 }),
    { size: w / 120, turn: -16 },
  );
export const tree = (x, y, h, colour = C.mint) => {
  // The crown's measures. Its top stays below the control points at 1.04 * h and comes to about
  // 0.965 * h, or 193 for h = 200. The trunk is painted before the crown and a second, thinner
  // branch after it, so wood shows in front of the leaves too.
  const r = h * 0.24;
  return (
    line(
      `M${x} ${y}V${y - h * 0.62}M${x} ${y - h * 0.3}L${x + r * 0.6} ${y - h * 0.46}M${x} ${y - h * 0.38}L${x - r * 0.5} ${y - h * 0.52}`,
      '#8A6A55',
      h * 0.035,
    ) +
    solid(
      `M${x - r} ${y - h * 0.42}C${x - r * 1.9} ${y - h * 0.44} ${x - r * 1.7} ${y - h * 0.72} ${x - r * 0.9} ${y - h * 0.74}C${x - r * 0.8} ${y - h * 1.04} ${x + r * 0.8} ${y - h * 1.04} ${x + r * 0.9} ${y - h * 0.74}C${x + r * 1.7} ${y - h * 0.72} ${x + r * 1.9} ${y - h * 0.44} ${x + r} ${y - h * 0.42}Z`,
      colour,
      { by: h * 0.03 },
    ) +
    line(
      `M${x} ${y - h * 0.42}V${y - h * 0.6}M${x} ${y - h * 0.46}L${x + r * 0.4} ${y - h * 0.56}`,
      '#8A6A55',
      h * 0.025,
    )
  );
};
/**
 * From -54 to 54 the drawing is 108 wide, so w is its full length before it is turned. The outer
 * weights overlap the inner ones by 2, which leaves no gap.
 */
export const dumbbell = (x, y, w, turn = 0, colour = C.navy) =>
  put(
    x,
    y,
    box(-34, -5, 68, 10, 5, '#9FB3CF') +
      box(-44, -19, 15, 38, 6, colour) +
      box(29, -19, 15, 38, 6, colour) +
      box(-54, -13, 12, 26, 5, dark(colour, 0.2)) +
      box(42, -13, 12, 26, 5, dark(colour, 0.2)),
    { size: w / 108, turn },
  );
/** A sofa seen from the front: its back, to be followed by the people, and its seat and arms. */
export const sofa = (x, y, w, colour) => ({
  back:
    solid(
      `M${x + 30} ${y - 40}V${y - 240}Q${x + 30} ${y - 290} ${x + 84} ${y - 290}H${x + w - 84}Q${x + w - 30} ${y - 290} ${x + w - 30} ${y - 240}V${y - 40}Z`,
      dark(colour, 0.1),
      { by: 8 },
    ) + line(`M${x + w / 2} ${y - 284}V${y - 130}`, dark(colour, 0.25), 4),
  front:
    line(`M${x + 60} ${y - 30}V${y - 6}M${x + w - 60} ${y - 30}V${y - 6}`, C.navy, 14) +
    box(x + 40, y - 140, w - 80, 112, 20, light(colour, 0.1)) +
    box(x + 40, y - 74, w - 80, 46, 14, dark(colour, 0.06)) +
    solid(
      `M${x} ${y - 176}Q${x} ${y - 206} ${x + 36} ${y - 206}Q${x + 72} ${y - 206} ${x + 72} ${y - 176}V${y - 38}Q${x + 72} ${y - 24} ${x + 58} ${y - 24}H${x + 14}Q${x} ${y - 24} ${x} ${y - 38}Z`,
      colour,
      { by: 6 },
    ) +
    solid(
      `M${x + w - 72} ${y - 176}Q${x + w - 72} ${y - 206} ${x + w - 36} ${y - 206}Q${x + w} ${y - 206} ${x + w} ${y - 176}V${y - 38}Q${x + w} ${y - 24} ${x + w - 14} ${y - 24}H${x + w - 58}Q${x + w - 72} ${y - 24} ${x + w - 72} ${y - 38}Z`,
      colour,
      { by: 6 },
    ),
});
/**
 * One petal above the middle, turned about x, y in steps of 72 degrees. It spans 0.1 to 1.1 of r,
 * so the flower is slightly larger than r and the yellow middle, at 0.3, hides where the petals
 * meet.
 */
export const flower = (x, y, r, colour = C.coral) =>
  [0, 72, 144, 216, 288]
    .map((a) =>
      oval(x, y - r * 0.6, r * 0.36, r * 0.5, colour, `transform="rotate(${a} ${x} ${y})"`),
    )
    .join('') + circle(x, y, r * 0.3, C.yellow);
