// The scene kit: one hand for every picture. Lengths of a figure are in heads (`s` pixels each),
// places are in picture pixels. Light always falls from the upper left.

export const C = {
  sky: '#00C0FF',
  blue: '#3996fb',
  royal: '#0F67FE',
  deep: '#2954a1',
  navy: '#043570',
  coral: '#FF8E7C',
  yellow: '#FFC95C',
  mint: '#74D3B5',
  lavender: '#B3A4F2',
  white: '#ffffff',
  tint: {
    blue: '#E3F0FF',
    coral: '#FFE9E3',
    yellow: '#FFF3D6',
    mint: '#DFF6EE',
    lavender: '#ECE8FF',
    grey: '#E8EDF5',
  },
  skin: ['#FBD2BA', '#EFB691', '#CC8D64', '#99623F', '#70452F'],
  hair: {
    black: '#2A2540',
    brown: '#5A3A30',
    auburn: '#9A5238',
    blond: '#DFAE63',
    grey: '#BFC5D6',
  },
};

// ---- colour and geometry ----------------------------------------------------------------------
const rgb = (c) => [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
/**
 * Blends channel by channel: t 0 gives a, t 1 gives b. Both must be written as # and six digits,
 * since rgb cuts at fixed places. Half way from black to white each channel is 127.5, rounded to
 * 128, which gives #808080; padStart keeps the zero of a channel below 16.
 */
const mix = (a, b, t) =>
  `#${rgb(a)
    .map((v, i) =>
      Math.round(v + (rgb(b)[i] - v) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
/**
 * Darkens towards indigo instead of black, so that shadows stay coloured.
 */
export const dark = (c, t = 0.15) => mix(c, '#2a2f7a', t);
export const light = (c, t = 0.3) => mix(c, '#ffffff', t);
/**
 * Skin goes towards red, since the indigo of dark would turn it grey. At 0 the colour stays as it
 * is.
 */
const skinShade = (c, t = 0.2) => mix(c, '#a33b3b', t);

/**
 * One decimal is enough for a path and keeps it short. It belongs to the output; geometry is
 * reckoned with unrounded values.
 */
const n = (v) => Math.round(v * 10) / 10;
const rad = (deg) => (deg * Math.PI) / 180;
/**
 * Works on as many members as a has, so points [x, y] and samples [x, y, r] both pass, the radius
 * being blended along with the place.
 */
const lerp = (a, b, t) => a.map((v, i) => v + (b[i] - v) * t);
const dist = (a, b) => Math.hypot(b[0] - a[0], b[1] - a[1]);
/**
 * In degrees, and clockwise when positive because y points down, which is also how rotate in SVG
 * counts.
 */
const angle = (a, b) => (Math.atan2(b[1] - a[1], b[0] - a[0]) * 180) / Math.PI;

/** A smooth curve through points. */
export function curve(pts, closed = true) {
  // A closed curve wraps round to the other end. An open one repeats its first or last point, so
  // the ends have a neighbour to take their direction from.
  const at = (i) =>
    closed ? pts[(i + pts.length) % pts.length] : pts[Math.max(0, Math.min(pts.length - 1, i))];
  let d = `M${n(pts[0][0])} ${n(pts[0][1])}`;
  // One piece for each gap between points; a closed curve has one more, from the last point back
  // to the first.
  for (let i = 0; i < pts.length - (closed ? 0 : 1); i++) {
    const [a, b, c, e] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    // The handles of each piece lie a sixth of the way along the line joining the neighbours, so
    // two pieces meet in one direction. With a 0,0, b 30,0 and c 60,30 the first handle is 30 +
    // 60/6 and 0 + 30/6, that is 40,5.
    d += `C${n(b[0] + (c[0] - a[0]) / 6)} ${n(b[1] + (c[1] - a[1]) / 6)} ${n(c[0] - (e[0] - b[0]) / 6)} ${n(c[1] - (e[1] - b[1]) / 6)} ${n(c[0])} ${n(c[1])}`;
  }
  return d + (closed ? 'Z' : '');
}

/**
 * Two half circles, because an arc that ends where it starts draws nothing. Being path data, many
 * discs can share one fill.
 */
const disc = (x, y, r) =>
  `M${n(x - r)} ${n(y)}a${n(r)} ${n(r)} 0 1 1 ${n(2 * r)} 0a${n(r)} ${n(r)} 0 1 1 ${n(-2 * r)} 0Z`;

/** Samples [x, y, r] along a line whose inner corners are rounded over `soft` pixels. */
function trail(pts, soft) {
  const out = [];
  const run = (a, b) => {
    // Steps are at most 4 pixels long, and there is at least one even between equal points. The
    // end of the stretch is left out, as the next one begins with it.
    const k = Math.max(1, Math.ceil(dist(a, b) / 4));
    for (let i = 0; i < k; i++) out.push(lerp(a, b, i / k));
  };
  let from = pts[0];
  for (let i = 1; i < pts.length - 1; i++) {
    const [p, q, r] = [pts[i - 1], pts[i], pts[i + 1]];
    // The cut goes no further than half way to the neighbour, so the roundings of two close
    // corners cannot overlap. Equal points have distance 0, for which 1 stands in to avoid
    // dividing by it.
    const a = lerp(q, p, Math.min(0.5, soft / (dist(q, p) || 1)));
    const b = lerp(q, r, Math.min(0.5, soft / (dist(q, r) || 1)));
    run(from, a);
    // The corner becomes a quadratic curve from a to b with q as its handle, in eight samples. The
    // point b itself comes with the next stretch.
    for (let t = 0; t < 1; t += 0.125) out.push(lerp(lerp(a, q, t), lerp(q, b, t), t));
    from = b;
  }
  run(from, pts.at(-1));
  out.push(pts.at(-1));
  // Only the radius is averaged, over up to six samples on either side; the places stay as they
  // are. At the ends the window is simply shorter.
  const calm = Math.min(6, Math.floor(out.length / 6)); // even out the thickness, so that no muscle shows a corner
  return out.map(([x, y], i) => {
    const near = out.slice(Math.max(0, i - calm), i + calm + 1);
    return [x, y, near.reduce((sum, p) => sum + p[2], 0) / near.length];
  });
}

/** The outline of a limb of changing thickness; `flat` cuts the ends straight, as cloth does. */
function hull(way, flat = [false, false]) {
  const rim = [[], []],
    last = way.length - 1;
  // Tells whether a rim point lies inside the circle of another sample. On the inner side of a
  // bend such points would tie a loop into the outline, so they are dropped. Direct neighbours are
  // left out because their circles overlap anyway, and the 0.4 spares points that merely touch.
  const covered = (x, y, i) =>
    way.some(([u, v, r], j) => Math.abs(i - j) > 1 && Math.hypot(x - u, y - v) < r - 0.4);
  // The direction at a sample is taken from the one before to the one after, and at the ends from
  // the single neighbour there is.
  const heading = (i) =>
    Math.atan2(
      way[Math.min(last, i + 1)][1] - way[Math.max(0, i - 1)][1],
      way[Math.min(last, i + 1)][0] - way[Math.max(0, i - 1)][0],
    );
  way.forEach(([x, y, r], i) => {
    [-1, 1].forEach((k, side) => {
      const h = heading(i) + (k * Math.PI) / 2,
        p = [x + r * Math.cos(h), y + r * Math.sin(h)];
      if (!covered(...p, i)) rim[side].push(p);
    });
  });
  // A round end of 11 points, 15 degrees apart. They run from 15 to 165 degrees of the half
  // circle, as 0 and 180 are already the last points of the two rims.
  const cap = (i, from) =>
    Array.from({ length: 11 }, (_, k) => {
      const h = heading(i) + from + ((k + 1) * Math.PI) / 12;
      return [way[i][0] + way[i][2] * Math.cos(h), way[i][1] + way[i][2] * Math.sin(h)];
    });
  // Up one side, round the far end, back down the other and round the near end: the order makes a
  // single closed outline. flat holds the near end first and the far end second.
  const all = [
    ...rim[0],
    ...(flat[1] ? [] : cap(last, -Math.PI / 2)),
    ...rim[1].reverse(),
    ...(flat[0] ? [] : cap(0, Math.PI / 2)),
  ];
  return `M${all.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}Z`;
}
const tube = (pts, soft = 10, flat) => hull(trail(pts, soft), flat);

// ---- paint ------------------------------------------------------------------------------------
let ids = 0;
/** A filled shape with a crisp soft shadow on its lower right side. */
export function solid(d, fill, { shade = dark(fill), by = 5, extra = '' } = {}) {
  // The counter runs through the whole module, so two shapes never share a clip, even across
  // pictures. It also means that the ids in a picture depend on how many shapes were made before
  // it.
  const id = `c${ids++}`;
  // The whole shape is painted in the shade, then again in its colour, moved up and to the left
  // but clipped to the unmoved outline. What stays uncovered is the shadow at the lower right:
  // with by 5 the move is -5, -4. extra is clipped as well but not moved, so it cannot spill over
  // the edge.
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><path d="${d}" fill="${shade}"/><g clip-path="url(#${id})"><path d="${d}" fill="${fill}" transform="translate(${-by} ${-by * 0.8})"/>${extra}</g>`;
}
/**
 * more is put into the tag as it stands and has to be finished attributes; the same holds for the
 * helpers below.
 */
export const fill = (d, c, more = '') => `<path d="${d}" fill="${c}" ${more}/>`;
export const line = (d, c, w = 3, more = '') =>
  `<path d="${d}" fill="none" stroke="${c}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const circle = (x, y, r, c, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}" ${more}/>`;
export const oval = (x, y, rx, ry, c, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${c}" ${more}/>`;
export const box = (x, y, w, h, r, c, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${c}" ${more}/>`;
/**
 * The body is scaled first, then turned, then moved, so its own origin lands on x, y. flip mirrors
 * left and right only and happens before the turn.
 */
export const put = (x, y, body, { turn = 0, size = 1, flip = false } = {}) =>
  `<g transform="translate(${n(x)} ${n(y)}) rotate(${n(turn)}) scale(${flip ? -size : size} ${size})">${body}</g>`;

/** A picture of w x h pixels whose drawing fills a box of the same shape. */
export const frame = (w, h, parts, grid = [w, h]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${grid[0]} ${grid[1]}">${parts.flat().join('')}</svg>`;
/**
 * The drawing always lives on a grid of 900; size changes only the pixels it is shown at.
 */
export const picture = (body, size = 900) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 900 900">${body}</svg>`;

// ---- hands and feet (drawn for a head of 100) ---------------------------------------------------
// A hand starts at the wrist and points right, thumb up.
const finger = (...p) =>
  tube(
    p.map(([x, y, r]) => [x, y, r]),
    6,
  );
/**
 * Each pose is a list of parts, and each part a list of [x, y, radius] for finger. They start at x
 * -5, behind the wrist, to overlap the arm, with a radius of 7.4 close to the 7.8 at which a plain
 * arm ends. lines holds the creases and may be empty.
 */
const HANDS = {
  relax: {
    d: [
      [
        [-5, 0, 7.4],
        [12, 1, 11],
        [30, 2, 15],
      ],
      [
        [28, -8, 6],
        [46, -7, 5.6],
        [59, -1, 4.6],
      ],
      [
        [30, -1, 6],
        [50, 1, 5.6],
        [64, 7, 4.6],
      ],
      [
        [30, 6, 6],
        [48, 9, 5.4],
        [60, 15, 4.4],
      ],
      [
        [26, 11, 5.6],
        [40, 15, 5],
        [50, 21, 4.2],
      ],
      [
        [8, -6, 7],
        [24, -17, 6],
        [39, -18, 4.8],
      ],
    ],
    lines: 'M40 -4L55 1M40 4L57 11M36 11L49 18',
  },
  open: {
    d: [
      [
        [-5, 0, 7.4],
        [12, 0, 11.5],
        [30, 0, 16],
      ],
      [
        [28, -10, 6],
        [48, -16, 5.5],
        [60, -19, 4.6],
      ],
      [
        [32, -4, 6],
        [52, -6, 5.6],
        [67, -7, 4.7],
      ],
      [
        [32, 4, 6],
        [52, 5, 5.4],
        [65, 6, 4.6],
      ],
      [
        [28, 11, 5.6],
        [44, 16, 5],
        [54, 19, 4.2],
      ],
      [
        [6, -6, 7],
        [20, -22, 6],
        [33, -31, 4.8],
      ],
    ],
    lines: '',
  },
  flat: {
    d: [
      [
        [-5, 0, 7.4],
        [14, 1, 9.5],
        [32, 3, 8.5],
        [50, 5, 6],
        [64, 6, 4],
      ],
      [
        [12, 4, 6],
        [28, 9, 5],
        [40, 9, 4],
      ],
    ],
    lines: 'M18 6L34 6',
  },
  fist: {
    d: [
      [
        [-5, 0, 7.4],
        [10, 0, 11],
        [26, 0, 17],
      ],
      [
        [28, -12, 7],
        [38, -10, 6.6],
      ],
      [
        [30, -3, 7],
        [41, -3, 6.6],
      ],
      [
        [30, 5, 7],
        [40, 5, 6.4],
      ],
      [
        [27, 13, 6.2],
        [36, 12, 5.8],
      ],
      [
        [10, -10, 6.5],
        [24, -15, 6.2],
        [34, -8, 5.2],
      ],
    ],
    lines: 'M32 -6.6L45 -6.6M32 1.2L46 1.2M31 9L44 9',
  },
  point: {
    d: [
      [
        [-5, 0, 7.4],
        [10, 0, 11],
        [26, 1, 16],
      ],
      [
        [28, -9, 6.2],
        [48, -10, 5.6],
        [66, -10, 4.7],
      ],
      [
        [28, -1, 7],
        [39, -1, 6.4],
      ],
      [
        [28, 7, 7],
        [38, 7, 6.2],
      ],
      [
        [25, 14, 6],
        [33, 13, 5.6],
      ],
      [
        [8, -6, 7],
        [22, -17, 6],
        [36, -20, 4.8],
      ],
    ],
    lines: 'M31 3L44 3M30 10.6L42 10.6',
  },
};
export function hand(
  x,
  y,
  { turn = 0, pose = 'relax', flip = false, s = 100, skin = C.skin[0] } = {},
) {
  // pose must be one of the keys above; any other name fails here.
  const { d, lines } = HANDS[pose];
  // All parts go into one path, so the shadow follows the hand as a whole instead of marking every
  // finger. For a pose without creases M0 0 merely moves the pen, which keeps the path valid and
  // draws nothing.
  const body =
    solid(d.map((f) => finger(...f)).join(''), skin, { shade: skinShade(skin), by: 2.5 }) +
    line(lines || 'M0 0', skinShade(skin, 0.3), 1.6);
  // flip mirrors up and down here, unlike in put: the hand keeps pointing the same way and the
  // thumb changes sides.
  return `<g transform="translate(${n(x)} ${n(y)}) rotate(${n(turn)}) scale(${s / 100} ${(flip ? -s : s) / 100})">${body}</g>`;
}

// A foot starts at the ankle; its sole is 22 below; seen from the side it points right.
function foot(
  x,
  y,
  { kind = 'shoe', turn = 0, dir = 1, front = false, s = 100, skin, colour = C.white } = {},
) {
  // Only a shoe gets a sole; the branches for bare feet never read it.
  const sole = kind === 'shoe' ? C.tint.grey : null;
  let body;
  if (front) {
    const d = 'M-13 -8C-14 6 -20 12 -19 20C-18 27 18 27 19 20C20 12 14 6 13 -8Z';
    body =
      kind === 'shoe'
        ? solid(d, colour) +
          fill('M-20 19H20C20 29 14 29 0 29C-14 29 -20 29 -20 19Z', sole) +
          line('M-7 4H7M-8 10H8', dark(colour, 0.25), 2.4)
        : solid(d, skin, { shade: skinShade(skin), by: 3 }) +
          line('M-8 24V19M-1 25V20M5 25V20M11 24V20', skinShade(skin, 0.35), 1.6);
  } else if (kind === 'shoe') {
    body =
      solid(
        'M-14 -10C-15 0 -22 8 -22 16L-20 22H70C74 12 64 6 50 3C34 0 22 -4 14 -12C6 -8 -6 -7 -14 -10Z',
        colour,
      ) +
      fill('M-22 15C0 19 40 18 72 15C75 22 72 27 66 27H-16C-23 27 -24 21 -22 15Z', sole) +
      line('M22 -3L17 4M31 0L26 7M40 2L36 9', dark(colour, 0.3), 2.6);
  } else {
    const d =
      'M-11 -12C-12 0 -20 6 -20 14C-20 21 -14 22 -8 22C10 22 12 18 26 20C40 22 56 23 64 22C70 21 70 14 64 12C46 9 24 2 12 -12Z';
    body =
      solid(d, skin, { shade: skinShade(skin), by: 3 }) +
      line('M58 13C60 15 60 18 58 20', skinShade(skin, 0.35), 1.6);
  }
  // dir -1 mirrors the foot before it is turned, so a positive turn is clockwise on the page
  // whichever way the foot points.
  return `<g transform="translate(${n(x)} ${n(y)}) rotate(${n(turn)}) scale(${(dir * s) / 100} ${s / 100})">${body}</g>`;
}

// ---- heads --------------------------------------------------------------------------------------
// Chin at the origin, crown at y -100. `turn` -0.6..0.6 looks to a side, -1 and 1 are profiles.
const INK = '#2b2a4c';
/**
 * The front view reaches 37 to either side. SIDE is drawn looking right only, and head mirrors it
 * for the left.
 */
const FACE =
  'M-37 -60C-37 -88 -20 -101 0 -101C20 -101 37 -88 37 -60C37 -38 31 -19 15 -5C7 2 -7 2 -15 -5C-31 -19 -37 -38 -37 -60Z';
const SIDE =
  'M10 2C20 3 27 0 28 -8C28.5 -13 26 -15 28 -19C31 -21 30 -23 29.5 -24.5C32 -26 31 -29 30 -31C34 -32 39 -33 39 -36C38 -41 33 -46 33 -52C33 -58 35 -62 34 -69C31 -90 14 -101 -6 -101C-30 -101 -44 -84 -44 -62C-44 -44 -38 -32 -28 -22L-16 -18C-8 -10 0 0 10 2Z';
/**
 * A third value scales the radius of that one curl: [0, -80, 2] with r 19 gives a disc of 38,
 * which fills the middle behind the ring.
 */
const curls = (pts, r, c) => fill(pts.map(([x, y, k = 1]) => disc(x, y, r * k)).join(''), c);

const HAIR = {
  // [behind, in front] from the front (t = turn); the same in profile, looking right
  short: (c) => [
    [
      '',
      fill(
        'M-38 -48C-46 -72 -44 -100 -18 -108C8 -115 44 -104 40 -66L38 -48L34.5 -56C34 -66 32 -73 25 -78C8 -74 -12 -76 -24 -84C-31 -76 -34 -66 -34.5 -56Z',
        c,
      ),
    ],
    [
      '',
      fill(
        'M34 -72C40 -90 26 -110 -4 -109C-36 -108 -51 -84 -49 -60C-48 -46 -42 -34 -32 -27C-27 -32 -22 -38 -19 -48C-16 -58 -9 -58 -6 -50C0 -54 2 -62 4 -70C14 -72 26 -76 34 -72Z',
        c,
      ),
    ],
  ],
  // The parting follows the look: its point at y -87 stands at x 8 + 16 t, so at 8 straight ahead
  // and at 16 for t 0.5. bun, pony, long and bob pick their front hair out of this result by
  // position, so its nesting must stay as it is.
  cap: (c, t) => [
    [
      '',
      fill(
        `M-39 -44C-47 -84 -26 -108 0 -108C26 -108 47 -84 39 -44L35 -50C36 -66 ${n(24 + t * 8)} -74 ${n(8 + t * 16)} -87C${n(-6 + t * 14)} -74 -32 -72 -35 -50Z`,
        c,
      ),
    ],
    [
      '',
      fill(
        'M33 -76C33 -96 14 -109 -8 -108C-38 -107 -51 -84 -49 -60C-48 -46 -42 -34 -32 -26C-26 -32 -21 -38 -18 -46C-14 -56 -6 -58 0 -56C8 -62 14 -74 33 -76Z',
        c,
      ),
    ],
  ],
  // The knot shifts against the turn, as something on the back of the head does, and being in the
  // layer behind it shows only where it rises over the head.
  bun: (c, t) => [
    [circle(-t * 16, -114, 19, dark(c)), HAIR.cap(c, t)[0][1]],
    [circle(-42, -101, 19, dark(c)), HAIR.cap(c)[1][1]],
  ],
  // The tail hangs on the side away from the look. At t 0 neither side is favoured by the turn,
  // and the test t > 0 then sends it to the right.
  pony: (c, t) => [
    [
      fill(
        `M${t > 0 ? -24 : 24} -92C${t > 0 ? -62 : 62} -104 ${t > 0 ? -74 : 74} -70 ${t > 0 ? -64 : 64} -44C${t > 0 ? -58 : 58} -26 ${t > 0 ? -66 : 66} -14 ${t > 0 ? -74 : 74} -8C${t > 0 ? -44 : 44} -8 ${t > 0 ? -36 : 36} -44 ${t > 0 ? -34 : 34} -66Z`,
        dark(c),
      ),
      HAIR.cap(c, t)[0][1],
    ],
    [
      fill(
        'M-34 -98C-66 -108 -82 -82 -76 -56C-72 -38 -80 -24 -92 -18C-62 -14 -48 -38 -50 -60C-50 -72 -44 -78 -38 -82Z',
        dark(c),
      ),
      HAIR.cap(c)[1][1],
    ],
  ],
  long: (c, t) => [
    [
      fill(
        'M0 -106C-34 -106 -47 -82 -46 -54C-46 -28 -58 -8 -56 24C-40 38 -20 36 0 34C20 36 40 38 56 24C58 -8 46 -28 46 -54C47 -82 34 -106 0 -106Z',
        dark(c, 0.1),
      ),
      HAIR.cap(c, t)[0][1],
    ],
    [
      fill(
        'M-8 -107C-44 -106 -52 -78 -50 -54C-50 -26 -64 -6 -58 30C-40 38 -20 34 -8 22C-12 0 -14 -20 -14 -44Z',
        dark(c, 0.1),
      ),
      HAIR.cap(c)[1][1],
    ],
  ],
  bob: (c, t) => [
    [
      fill(
        'M0 -107C-36 -107 -50 -80 -49 -52C-49 -34 -54 -18 -46 -4C-32 4 -20 0 0 0C20 0 32 4 46 -4C54 -18 49 -34 49 -52C50 -80 36 -107 0 -107Z',
        dark(c, 0.1),
      ),
      HAIR.cap(c, t)[0][1],
    ],
    [
      '',
      fill(
        'M33 -76C33 -96 14 -109 -8 -108C-40 -107 -53 -84 -52 -58C-52 -38 -56 -20 -48 -8C-32 0 -14 -4 -6 -12C-6 -30 -8 -44 0 -56C8 -62 14 -74 33 -76Z',
        c,
      ),
    ],
  ],
  curly: (c) => [
    [
      curls(
        [
          [-42, -50],
          [-48, -70],
          [-40, -92],
          [-22, -108],
          [0, -114],
          [22, -108],
          [40, -92],
          [48, -70],
          [42, -50],
          [0, -80, 2],
          [-44, -34, 0.8],
          [44, -34, 0.8],
        ],
        19,
        dark(c, 0.1),
      ),
      curls(
        [
          [-33, -74, 0.8],
          [-26, -88],
          [-9, -95],
          [9, -95],
          [26, -88],
          [33, -74, 0.8],
        ],
        14,
        c,
      ),
    ],
    [
      '',
      curls(
        [
          [20, -92],
          [4, -100],
          [-14, -102],
          [-32, -94],
          [-44, -78],
          [-48, -60],
          [-42, -42],
          [-28, -54],
          [-24, -74, 1.3],
          [2, -84],
          [-32, -30, 0.7],
          [28, -80, 0.7],
        ],
        17,
        c,
      ),
    ],
  ],
  buzz: (c) => [
    [
      '',
      fill(
        'M-37.5 -54C-42 -86 -22 -104 0 -104C22 -104 42 -86 37.5 -54L34 -60C32 -76 22 -82 0 -82C-22 -82 -32 -76 -34 -60Z',
        c,
      ),
    ],
    [
      '',
      fill(
        'M32 -76C28 -94 12 -104 -6 -104C-34 -104 -48 -84 -46.5 -60C-46 -46 -40 -36 -32 -28C-26 -34 -22 -40 -18 -50C-12 -58 -4 -56 -2 -52C2 -62 12 -76 32 -76Z',
        c,
      ),
    ],
  ],
  // The rule evenodd makes the inner outline a hole, through which the face drawn beneath it
  // shows. In profile the cloth is one open-fronted shape instead, and no hole is needed.
  hijab: (c) => [
    [
      fill(
        'M0 -110C-38 -110 -50 -80 -47 -50C-46 -20 -54 4 -60 26C-30 48 30 48 60 26C54 4 46 -20 47 -50C50 -80 38 -110 0 -110Z',
        dark(c, 0.1),
      ),
      `<path fill-rule="evenodd" fill="${c}" d="M0 -110C-38 -110 -50 -80 -46 -48C-44 -24 -50 0 -56 18C-34 44 26 46 50 24C52 0 44 -24 46 -48C50 -80 38 -110 0 -110ZM0 -90C20 -90 31 -76 31 -56C31 -32 20 -3 0 -3C-20 -3 -31 -32 -31 -56C-31 -76 -20 -90 0 -90Z"/>${line('M-30 -26C-24 10 14 22 44 12M-40 -10C-30 20 4 34 34 28', dark(c, 0.22), 2.4)}`,
    ],
    [
      '',
      `<path fill="${c}" d="M30 -84C22 -104 6 -110 -10 -109C-42 -108 -54 -80 -50 -54C-48 -28 -52 -6 -56 18C-34 40 16 38 30 16C26 6 24 4 16 2C4 -4 -2 -20 0 -44C2 -66 12 -80 30 -84Z"/>${line('M-8 -20C-6 4 8 16 26 16M-30 -30C-28 4 -8 26 14 28', dark(c, 0.22), 2.4)}`,
    ],
  ],
  none: () => [
    ['', ''],
    ['', ''],
  ],
};

function face({
  skin,
  turn: t,
  nod = 0,
  eyes = 'open',
  mouth = 'smile',
  // Lowers the brows towards the nose; below 0 it raises them, as worry does.
  frown = 0,
  glasses,
  beard,
  hairColour,
  brows = dark(hairColour, 0.1),
  hair,
}) {
  // With the hair covered the brows are black, even where others were asked for.
  if (hair === 'hijab') brows = C.hair.black;
  // A skin counts as dusky when its channels add up to less than 360: #99623F makes 153 + 98 + 63
  // = 314 and does, #CC8D64 makes 445 and does not. Lips and blush are chosen by it, to stay
  // visible.
  const deep = skinShade(skin, 0.38),
    dusky = rgb(skin).reduce((a, b) => a + b) < 360;
  // A profile is a drawing of its own. It knows one mouth and takes no account of nod or frown,
  // and any value of eyes other than open gives a closed one.
  if (Math.abs(t) > 0.8) {
    const eye =
      eyes === 'open'
        ? oval(23.5, -50, 2.8, 4.4, INK) + line('M19 -55C22 -57 26 -56 28 -53', INK, 2.2)
        : line('M18 -50C21 -46 25 -46 28 -49', INK, 2.6);
    return (
      solid(SIDE, skin, { shade: skinShade(skin), by: 3 }) +
      (beard
        ? fill(
            'M-14 -44C-12 -22 -2 -2 12 3C22 5 30 0 29 -8L28 -17L20 -21L30 -28C18 -32 8 -28 0 -34C-6 -38 -8 -44 -8 -50Z',
            hairColour,
          )
        : '') +
      oval(-11, -47, 6.5, 10, skin) +
      line('M-13 -51C-9 -53 -7 -47 -11 -43', deep, 2) +
      eye +
      line('M18 -62C22 -66 28 -66 31 -63', brows, 3) +
      line('M29 -22C26 -19 22 -18 19 -20', beard ? '#e39a8c' : dusky ? '#5e2029' : '#b4524f', 2.6) +
      oval(15, -34, 6, 4.5, C.coral, 'opacity=".35"') +
      (glasses
        ? line('M17 -50a7.5 8 0 1 0 15 0a7.5 8 0 1 0 -15 0M17 -52L-8 -54', glasses, 2.4)
        : '')
    );
  }
  // The features slide by up to 16 units with the turn, while nod lowers them by 7 for each unit.
  // far shortens the half that turns away.
  const cx = t * 20,
    dy = nod * 7,
    far = 1 - Math.abs(t) * 0.35;
  // k is -1 for the left eye and 1 for the right. At a turn of 0.6 cx is 12 and far 0.79, so the
  // right eye stands at 12 + 12.2 = 24.2 and the left at 12 - 15.5 = -3.5, which brings the far
  // one nearer to the nose.
  const gap = (k) => cx + k * 15.5 * (k * t > 0 ? far : 1);
  const eye = (x) =>
    eyes === 'open'
      ? oval(x, -47 + dy, 3.1, 4.5, INK) +
        line(
          `M${x - 5} ${-51 + dy}C${x - 2} ${-54 + dy} ${x + 2} ${-54 + dy} ${x + 5} ${-51 + dy}`,
          INK,
          2.2,
        )
      : line(
          `M${x - 5.5} ${-47 + dy}C${x - 2} ${(eyes === 'happy' ? -52 : -43) + dy} ${x + 2} ${(eyes === 'happy' ? -52 : -43) + dy} ${x + 5.5} ${-47 + dy}`,
          INK,
          2.6,
        );
  // The ear on the side the head turns to disappears beyond 0.2. The ears are drawn before the
  // face, which covers their inner halves.
  const ear = (k) =>
    k * t > 0.2
      ? ''
      : oval(k * (37 - Math.abs(t) * 4), -46, 6.5, 10, skin) +
        line(`M${k * 37} -50c${k * 4} 1 ${k * 4} 6 0 9`, deep, 1.8);
  const m = cx * 1.05,
    lip = beard ? '#e39a8c' : dusky ? '#5e2029' : '#b4524f';
  // All five are built and one is picked by name, so mouth has to be one of these keys.
  const mouths = {
    smile: line(
      `M${m - 9} ${-20 + dy}C${m - 4} ${-14 + dy} ${m + 4} ${-14 + dy} ${m + 9} ${-20 + dy}`,
      lip,
      2.8,
    ),
    sad: line(
      `M${m - 7} ${-16 + dy}C${m - 3} ${-20 + dy} ${m + 3} ${-20 + dy} ${m + 7} ${-16 + dy}`,
      lip,
      2.6,
    ),
    flat: line(`M${m - 6} ${-18 + dy}H${m + 6}`, lip, 2.6),
    soft: line(
      `M${m - 6} ${-19 + dy}C${m - 3} ${-16 + dy} ${m + 3} ${-16 + dy} ${m + 6} ${-19 + dy}`,
      lip,
      2.6,
    ),
    laugh:
      fill(
        `M${m - 10} ${-22 + dy}C${m - 4} ${-20 + dy} ${m + 4} ${-20 + dy} ${m + 10} ${-22 + dy}C${m + 8} ${-10 + dy} ${m - 8} ${-10 + dy} ${m - 10} ${-22 + dy}Z`,
        '#9d3f48',
      ) +
      fill(
        `M${m - 8} ${-21 + dy}C${m - 3} ${-19.5 + dy} ${m + 3} ${-19.5 + dy} ${m + 8} ${-21 + dy}L${m + 6} ${-17 + dy}H${m - 6}Z`,
        '#fff',
      ),
  };
  // Handed to solid as extra, so that the cheeks are clipped at the edge of the face when a turn
  // pushes them outwards.
  const blush = [-1, 1]
    .map((k) =>
      oval(
        cx + k * 22 * (k * t > 0 ? far : 1),
        -32 + dy,
        7,
        5,
        C.coral,
        `opacity="${dusky ? 0.22 : 0.35}"`,
      ),
    )
    .join('');
  return (
    ear(-1) +
    ear(1) +
    solid(FACE, skin, { shade: skinShade(skin, 0.14), by: 4, extra: blush }) +
    (beard
      ? fill(
          `M-36 -48C-35 -16 -18 5 0 5C18 5 35 -16 36 -48C32 -34 ${22 + cx / 2} -31 ${m + 10} ${-29 + dy}C${m + 4} ${-31 + dy} ${m - 4} ${-31 + dy} ${m - 10} ${-29 + dy}C${-22 + cx / 2} -31 -32 -34 -36 -48Z`,
          hairColour,
        )
      : '') +
    eye(gap(-1)) +
    eye(gap(1)) +
    [-1, 1]
      .map((k) =>
        line(
          `M${gap(k) - 6.5} ${-60 + dy + (k < 0 ? 1.5 - frown : frown - 0.5)}C${gap(k) - 2} ${-64 + dy} ${gap(k) + 2} ${-64 + dy} ${gap(k) + 6.5} ${-60 + dy + (k > 0 ? 1.5 - frown : frown - 0.5)}`,
          brows,
          2.8,
        ),
      )
      .join('') +
    line(
      `M${cx * 1.25} ${-44 + dy}C${cx * 1.25 + (t < 0 ? -5 : 5)} ${-36 + dy} ${cx * 1.25 + (t < 0 ? -5 : 5)} ${-32 + dy} ${cx * 1.25 - (t < 0 ? -1 : 1)} ${-32 + dy}`,
      deep,
      2.2,
    ) +
    mouths[mouth] +
    (glasses
      ? [-1, 1]
          .map(
            (k) =>
              `<circle cx="${gap(k)}" cy="${-47 + dy}" r="11" fill="none" stroke="${glasses}" stroke-width="2.4"/>`,
          )
          .join('') + line(`M${gap(-1) + 11} ${-48 + dy}L${gap(1) - 11} ${-48 + dy}`, glasses, 2.4)
      : '')
  );
}

/** { back, front } of a head whose chin is at x, y. */
export function head(
  x,
  y,
  {
    s = 100,
    turn = 0,
    tilt = 0,
    hair = 'short',
    hairColour = C.hair.black,
    skin = C.skin[0],
    away,
    ...look
  } = {},
) {
  // The same bound of 0.8 as in face; the two have to change together, or hair in profile would
  // sit on a face seen from the front.
  const side = Math.abs(turn) > 0.8;
  const [back, front] = HAIR[hair](hairColour, side ? 0 : turn)[side ? 1 : 0];
  // A look to the left is the right-hand profile mirrored. Other turns are not mirrored, as face
  // moves the features itself.
  const place = (body) =>
    `<g transform="translate(${n(x)} ${n(y)}) rotate(${n(tilt)}) scale(${(side && turn < 0 ? -s : s) / 100} ${s / 100})">${body}</g>`;
  if (away) {
    // seen from behind: only ears and hair
    const nape = solid(
      'M0 -108C-30 -108 -45 -86 -42 -56C-41 -36 -30 -18 -20 -8C-8 -2 8 -2 20 -8C30 -18 41 -36 42 -56C45 -86 30 -108 0 -108Z',
      hairColour,
      { by: 4 },
    );
    // From behind, hair that usually hangs at the back is the nearest thing, so it goes over the
    // nape and back stays empty. Short hair is the nape alone.
    return {
      back: '',
      front: place(
        oval(-40, -46, 6, 10, skin) +
          oval(40, -46, 6, 10, skin) +
          nape +
          (hair === 'short' ? '' : back),
      ),
    };
  }
  // Hair comes in two layers so that a figure can put its trunk between them; the front one goes
  // over the face.
  return {
    back: place(back),
    front: place(face({ skin, turn, hair, hairColour, ...look }) + front),
  };
}

// ---- figures --------------------------------------------------------------------------------------
const STATIONS = [-0.06, 0.12, 0.42, 0.7, 0.88, 0.97, 1.03];
/**
 * Every table has seven values, one for each of STATIONS, and width reads the two side by side.
 * All are in heads.
 */
const BUILD = {
  // half widths of the trunk at each station: from the front, and in profile to the front and back
  f: {
    wide: [0.5, 0.52, 0.37, 0.46, 0.56, 0.4, 0.17],
    fore: [0.27, 0.28, 0.25, 0.39, 0.25, 0.14, 0.08],
    aft: [0.34, 0.39, 0.24, 0.3, 0.33, 0.27, 0.17],
    shoulder: 0.44,
    hip: 0.25,
    arm: 1,
    leg: 1,
  },
  m: {
    wide: [0.47, 0.48, 0.44, 0.55, 0.68, 0.48, 0.2],
    fore: [0.28, 0.29, 0.28, 0.35, 0.26, 0.15, 0.09],
    aft: [0.33, 0.37, 0.27, 0.34, 0.36, 0.28, 0.18],
    shoulder: 0.54,
    hip: 0.23,
    arm: 1.18,
    leg: 1,
  },
};
/**
 * In heads as well: an arm reaches 2.36 and a leg 3.36 from its root.
 */
const UPPER = 1.26,
  FORE = 1.1,
  THIGH = 1.74,
  SHIN = 1.62;

/** Where the middle joint lies between a and b; `bend` picks the side. Too far a target is cut short. */
function joint(a, b, l1, l2, bend) {
  // The distance is capped just below the two lengths together, since beyond it no triangle
  // exists. k keeps the real distance, for the direction.
  const d = Math.min(dist(a, b), l1 + l2 - 0.01),
    k = dist(a, b) || 1;
  const u = [(b[0] - a[0]) / k, (b[1] - a[1]) / k];
  // x is how far along the line from a to b the joint stands, h how far beside it. Lengths of 126
  // and 110 with a target 200 away give x 109.4 and h 62.4. The 0 in max guards the root when
  // rounding takes it below.
  const x = (d * d + l1 * l1 - l2 * l2) / (2 * d),
    h = Math.sqrt(Math.max(0, l1 * l1 - x * x)) * bend;
  return [
    [a[0] + u[0] * x - u[1] * h, a[1] + u[1] * x + u[0] * h],
    [a[0] + u[0] * d, a[1] + u[1] * d],
  ];
}

/**
 * A person. hip: middle of the hips; lean: degrees from upright; bow: bend of the spine; turn: 0 front .. +-1 profile.
 * near/far arms and legs: { to, bend, mid } - mid fixes the elbow or knee by hand (for foreshortening).
 * Returns its layers, to be mixed with props, and `all`, in the usual order.
 */
export function figure(o) {
  const {
    s = 100,
    hip,
    lean = 0,
    bow = 0,
    turn = 0,
    build = 'f',
    skin = C.skin[0],
    top = {},
    pants = {},
    shoes = {},
    look = {},
  } = o;
  // At a turn of 0 dir is 1, so a figure seen from the front counts as turned to the right, and
  // its near side is the left of the picture.
  const B = BUILD[build],
    a = Math.abs(turn),
    dir = turn < 0 ? -1 : 1;
  const up = [Math.sin(rad(lean)), -Math.cos(rad(lean))],
    across = [-up[1], up[0]];
  // The neck stands 1.95 heads from the hips in a straight line, whatever the bow; bending the
  // spine does not move it.
  const neck = [hip[0] + up[0] * 1.95 * s, hip[1] + up[1] * 1.95 * s];
  const mid = [
    (hip[0] + neck[0]) / 2 + across[0] * bow * s,
    (hip[1] + neck[1]) / 2 + across[1] * bow * s,
  ];
  // mid is the handle of a quadratic curve, so the spine itself bends half as far: a bow of 0.4 at
  // s 100 shifts mid by 40 and the back by 20. t may run slightly outside 0 to 1, as the trunk
  // needs from below the hips to above the neck.
  const spine = (t) => lerp(lerp(hip, mid, t), lerp(mid, neck, t), t);
  const normal = (t) => {
    const p = spine(t - 0.01),
      q = spine(t + 0.01),
      k = dist(p, q);
    // For an upright figure this points to the right of the picture, so a positive u is to the
    // right.
    return [-(q[1] - p[1]) / k, (q[0] - p[0]) / k];
  };
  /** A point on the trunk: t along the spine, u heads to the right of it. */
  const on = (t, u = 0) => {
    const p = spine(t),
      q = normal(t);
    return [p[0] + q[0] * u * s, p[1] + q[1] * u * s];
  };
  const width = (table, t) => {
    // Finds the two stations around t and blends between them with a smooth step, so the outline
    // has no corner at a station. For build f, t 0.27 is midway between 0.12 and 0.42 and gives
    // 0.445 from 0.52 and 0.37. Beyond the ends the outermost value holds.
    let i = 1;
    while (i < STATIONS.length - 1 && STATIONS[i] < t) i++;
    const k = Math.max(0, Math.min(1, (t - STATIONS[i - 1]) / (STATIONS[i] - STATIONS[i - 1])));
    return table[i - 1] + (table[i] - table[i - 1]) * k * k * (3 - 2 * k);
  };
  // k is 1 for the right edge and -1 for the left. The front width fades into the profile's as a
  // grows, and there the edge on the side looked to takes fore, the other one aft.
  const edge = (t, k, grow = 0) =>
    on(t, k * (width(B.wide, t) * (1 - a) + width(k === dir ? B.fore : B.aft, t) * a + grow));
  // Up the right edge and down the left in 13 samples each. slice drops the M of the second curve,
  // so that L joins it to the first and the outline remains one shape.
  const trunk = (t0, t1 = 1.03, grow = 0) => {
    const ts = Array.from({ length: 13 }, (_, i) => t0 + ((t1 - t0) * i) / 12);
    return `${curve(
      ts.map((t) => edge(t, 1, grow)),
      false,
    )}L${curve(
      ts.reverse().map((t) => edge(t, -1, grow)),
      false,
    ).slice(1)}Z`;
  };

  const limb = (from, spec, l1, l2, radii, bend) => {
    // With mid given, joint and end are used just as they stand and no length is enforced, which
    // is what lets a limb look shortened. Otherwise joint may stop short of a target too far away.
    const [elbow, end] = spec.mid
      ? [spec.mid, spec.to]
      : joint(from, spec.to, l1 * s, l2 * s, spec.bend ?? bend);
    const r = radii.map((v) => v * s);
    const pts = [
      [...from, r[0]],
      [...lerp(from, elbow, 0.45), r[1]],
      [...elbow, r[2]],
      [...lerp(elbow, end, 0.32), r[3]],
      [...end, r[4]],
    ];
    const way = trail(pts, 0.13 * s);
    // Cloth is the same limb between two shares of its length, made thicker by grow and, towards
    // the end, by flare. The far end is cut straight, as a round one would reach past the hem.
    const cloth = (t0, t1, grow, flare = 0) => {
      const part = way.slice(
        Math.floor(t0 * (way.length - 1)),
        Math.ceil(t1 * (way.length - 1)) + 1,
      );
      return hull(
        part.map(([x, y, w], i) => [x, y, w + (grow + (flare * i) / part.length) * s]),
        [false, t1 < 1.01],
      );
    };
    return { end, elbow, d: hull(way), cloth, turn: angle(elbow, end) };
  };

  // From the front the shoulders stand apart by the full width; in profile both come within 0.04
  // of the spine.
  const reach = B.shoulder * (1 - a) + 0.04 * a;
  const side = { near: -dir, far: dir };
  const arm = (which) => {
    const spec = o[`${which}Arm`];
    // A figure without this arm gets an empty layer, so draw and order need no special case.
    if (!spec) return '';
    const from = on(0.845, side[which] * reach),
      k = B.arm;
    // The bend defaults to opposite signs from the front, so that the elbows mirror each other.
    // Past a turn of 0.35 both take dir and bend the same way.
    const l = limb(
      from,
      spec,
      UPPER,
      FORE,
      [0.17 * k, 0.15 * k, 0.115 * k, 0.118 * k, 0.078 * k],
      a > 0.35 ? dir : -side[which],
    );
    const shadeFar = which === 'far' && a > 0.35 ? 0.1 : 0;
    const tone = skinShade(skin, shadeFar),
      cloth = dark(top.colour ?? C.blue, shadeFar);
    const sleeve = { none: 0, cap: 0.2, short: 0.42, elbow: 0.6, long: 0.97 }[
      top.sleeve ?? 'short'
    ];
    // hand null leaves the hand away, while leaving it out gives relax. aim is an angle on the
    // page; without it the hand follows the forearm and wrist is added to that.
    const h =
      spec.hand === null
        ? ''
        : hand(l.end[0], l.end[1], {
            turn: spec.aim ?? l.turn + (spec.wrist ?? 0),
            pose: spec.hand ?? 'relax',
            flip: spec.flip ?? side[which] > 0,
            s,
            skin: tone,
          });
    // The hand comes before the sleeve, so a long cuff covers the wrist.
    return (
      solid(l.d, tone, { shade: skinShade(tone), by: 4 }) +
      h +
      (sleeve
        ? solid(
            l.cloth(0, sleeve, sleeve > 0.9 ? 0.025 : 0.035, sleeve > 0.9 ? 0.01 : 0.02),
            top.sleeves ?? cloth,
            { by: 5 },
          )
        : '') +
      (sleeve && a < 0.7
        ? circle(n(from[0]), n(from[1]), n((0.17 * k + 0.036) * s), top.sleeves ?? cloth)
        : '')
    ); // the sleeve grows out of the shoulder without an edge
  };
  const leg = (which) => {
    const spec = o[`${which}Leg`];
    if (!spec) return '';
    const from = on(0, side[which] * (B.hip * (1 - a) + 0.03 * a)),
      k = B.leg;
    // Once turned, knees take -dir, the opposite of the elbows, since the two joints fold in
    // opposite directions.
    const l = limb(
      from,
      spec,
      THIGH,
      SHIN,
      [(0.28 + a * 0.05) * k, 0.255 * k, 0.175 * k, 0.18 * k, 0.1 * k],
      a > 0.35 ? -dir : -side[which],
    );
    const far = which === 'far' && a > 0.5 ? 0.14 : a > 0.15 && which === 'far' ? 0.07 : 0;
    const tone = skinShade(skin, far),
      cloth = dark(pants.colour ?? C.deep, far);
    // A leg's own foot settings win over those in shoes, but colour, size and skin come last and
    // cannot be changed there, so the foot always matches its leg.
    const f =
      spec.foot === null
        ? ''
        : foot(l.end[0], l.end[1], {
            dir,
            ...shoes,
            ...spec.foot,
            colour: dark(shoes.colour ?? C.white, far),
            s,
            skin: tone,
          });
    // Trousers go over the foot, to cover the ankle. At the default looseness they start 0.02
    // heads wider than the leg and gain up to 0.05 more towards the hem; loose 0 makes them fit
    // closely.
    return (
      solid(l.d, tone, { shade: skinShade(tone), by: 4 }) +
      f +
      solid(
        l.cloth(0, pants.length ?? 0.94, (pants.loose ?? 0.2) * 0.1, (pants.loose ?? 0.2) * 0.25),
        cloth,
        { by: 5 },
      )
    );
  };

  const base = on(0.965, a * dir * 0.02),
    chin = o.chin ?? [0, 1].map((i) => neck[i] + (up[i] * 0.21 + across[i] * dir * a * 0.12) * s);
  // Unless told otherwise the head follows only 0.6 of the lean: at 10 degrees it tilts by 6.
  const tilt = look.tilt ?? lean * 0.6;
  const crown = [Math.sin(rad(tilt)), -Math.cos(rad(tilt))];
  // The neck ends inside the head, about a third of the way up and somewhat to the back in
  // profile. Because it follows the tilt, no gap opens under a bent head.
  const inside = [
    chin[0] + (crown[0] * 0.34 + crown[1] * dir * a * 0.1) * s,
    chin[1] + (crown[1] * 0.34 - crown[0] * dir * a * 0.1) * s,
  ];
  // look is spread after skin and turn, so a head may look elsewhere than the body. tilt comes
  // last because it already holds look's own value or the one from the lean.
  const h = head(chin[0], chin[1], { s, skin, turn, ...look, tilt });
  const colour = top.colour ?? C.blue,
    k = build === 'm' ? 1.15 : 1;
  const throat = tube(
    [
      [...base, 0.2 * s * k],
      [...on(1.02), 0.175 * s * k],
      [...inside, 0.17 * s * k],
    ],
    10,
  );
  const collar = on(0.985);
  // Skin at the collar, handed to the trunk as extra: the clip cuts it to the cloth, and the
  // throat drawn later joins it.
  const neckline = put(
    ...collar,
    oval(0, 0, n(0.28 * s * k * (1 - a * 0.35)), n(0.16 * s), skinShade(skin, 0.1)),
    { turn: lean + bow * 20 },
  );
  // All layers are finished strings, made whether or not they get used. A top's own extra receives
  // on, so that it can place lapels or the like along the spine, and is clipped to the trunk too.
  const layers = {
    hairBack: h.back,
    farArm: arm('far'),
    farLeg: leg('far'),
    nearLeg: leg('near'),
    nearArm: arm('near'),
    pelvis: fill(
      curve([
        edge(0.16, 1, -0.05),
        edge(0.08, 1, -0.01),
        edge(0, 1),
        on(-0.1, 0.12),
        on(-0.1, -0.12),
        edge(0, -1),
        edge(0.08, -1, -0.01),
        edge(0.16, -1, -0.05),
      ]),
      pants.colour ?? C.deep,
    ),
    trunk: solid(trunk(top.hem ?? 0.02, 1.03, 0.025), colour, {
      by: 7,
      extra: (top.extra?.(on) ?? '') + neckline,
    }),
    neck: solid(throat, skinShade(skin, 0.1), { shade: skinShade(skin, 0.18), by: 3 }),
    head: h.front,
  };
  const arms = ['farArm', 'nearArm'],
    bare = top.sleeve === 'none'; // a vest lies over the shoulders, sleeves over the vest
  // An order given by the caller wins. Past a turn of 0.6 the near arm comes last, in front of
  // trunk and head; nearer to the front the neck and head close the list.
  const order =
    o.order ??
    (a > 0.6
      ? ['farArm', 'farLeg', 'hairBack', 'pelvis', 'nearLeg', 'trunk', 'neck', 'head', 'nearArm']
      : [
          'hairBack',
          ...(a > 0.35 ? ['farArm'] : []),
          'farLeg',
          'nearLeg',
          'pelvis',
          ...(bare ? arms : []),
          'trunk',
          ...(bare ? [] : a > 0.35 ? ['nearArm'] : arms),
          'neck',
          'head',
        ]);
  // on, chin and neck are in pixels of the picture, so props can be fixed to the body.
  return {
    ...layers,
    on,
    chin,
    neck,
    // A name that is no layer is passed through as it is, which lets finished drawings stand
    // between the layers; a misspelt name would likewise end up in the picture as text.
    draw: (...names) => names.map((x) => layers[x] ?? x).join(''),
    all: order.map((x) => layers[x]).join(''),
  };
}
