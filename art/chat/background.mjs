// The paper under every conversation: things that do people good, faint enough to read over. What
// crosses an edge comes in again at the other, so that the tile repeats without a seam.
const SIDE = 320;

/**
 * Drawn around 0 0, the point that is moved into place and about which the mark turns.
 */
const marks = {
  leaf: 'M0 14C0 4 6-4 16-8c2 12-2 20-16 22zM0 14L9 2',
  heart: 'M0 11C-9 4-11 0-11-4c0-4 3-6 6-6s4 2 5 4c1-2 2-4 5-4s6 2 6 6c0 4-2 8-11 15z',
  cup: 'M-11-6h18v9a7 7 0 0 1-7 7h-4a7 7 0 0 1-7-7zM7-3h3a3.500 3.500 0 0 1 0 8H7M-6-15c3 3-2 3 0 6M1-15c3 3-2 3 0 6',
  moon: 'M6 8A11 11 0 1 1-3-12 9 9 0 0 0 6 8z',
  talk: 'M-12-9h24v15H1l-7 7V6h-6zM-6-3H6M-6 1h7',
  drop: 'M0-12c6 8 8 11 8 15a8 8 0 0 1-16 0c0-4 2-7 8-15z',
  star: 'M0-11l3 7 8 1-6 5 2 8-7-4-7 4 2-8-6-5 8-1z',
  wave: 'M-14 0q3.500-6 7 0t7 0 7 0 7 0M-14 7q3.500-6 7 0t7 0 7 0 7 0',
};

/**
 * Name, x and y of the mark's origin on the tile, and its turn in degrees.
 */
const places = [
  ['leaf', 34, 40, -12],
  ['talk', 112, 26, 8],
  ['moon', 196, 48, 10],
  ['heart', 280, 30, -10],
  ['drop', 70, 104, 12],
  ['star', 152, 98, -8],
  ['cup', 240, 112, 6],
  ['wave', 318, 96, -14],
  ['heart', 26, 172, 14],
  ['wave', 108, 176, 8],
  ['leaf', 188, 178, 30],
  ['talk', 276, 182, -8],
  ['cup', 66, 246, -10],
  ['moon', 148, 250, -16],
  ['drop', 226, 252, -14],
  ['star', 304, 258, 12],
  ['talk', 20, 316, 6],
  ['star', 104, 312, 16],
  ['heart', 190, 318, 8],
  ['leaf', 262, 316, -24],
];

/**
 * The places along one axis at which a mark is drawn: 160 stays alone, 20 also gives 340, and 318
 * also gives -2. A mark that reached farther than 24 from its origin would be cut off at the seam.
 */
const around = (at) => [
  at,
  ...(at < 24 ? [at + SIDE] : []),
  ...(at > SIDE - 24 ? [at - SIDE] : []),
];

/**
 * Both axes are combined, so a mark near a corner is drawn four times: the one at 20 316 also
 * stands at 340 316, 20 -4 and 340 -4. The viewBox cuts off what lies outside, and neighbouring
 * tiles complete each other.
 */
export const chatBackground =
  () => `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}" viewBox="0 0 ${SIDE} ${SIDE}">
  <rect width="${SIDE}" height="${SIDE}" fill="#dfe8f2"/>
  <g fill="none" stroke="#cbd8e6" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round">
  ${places
    .flatMap(([name, x, y, turn]) =>
      around(x).flatMap((left) =>
        around(y).map(
          (top) =>
            `<path transform="translate(${left} ${top}) rotate(${turn})" d="${marks[name]}"/>`,
        ),
      ),
    )
    .join('\n  ')}
  </g></svg>`;
