// The product's mark: a Z made of two hands that hold each other. Drawn in a 100x100 box.
const Z = 'M20 21 H65 C82 21 87 33 72 40 L28 60 C13 67 18 79 35 79 H80';
/**
 * Looks the same after a half turn about 50 50, as Z does: 0 73 lands on 100 27. Both hands can
 * therefore share one mask, and a change to one end of either path needs its mirror at the other.
 */
const SEAM = 'M0 73 C28 73 38 57 50 50 C62 43 72 27 100 27';
/**
 * Keeps what lies above the seam. The black stroke takes 2.3 units off this side, and the turned
 * hand loses as much, which leaves a gap of 4.6 between them.
 */
const HAND = `<mask id="half" maskUnits="userSpaceOnUse" x="0" y="0" width="100" height="100"><path d="${SEAM} V0 H0 Z" fill="#fff"/><path d="${SEAM}" fill="none" stroke="#000" stroke-width="4.6"/></mask>`;
/**
 * The mask and the gradient turn along with the group, so 180 gives the lower hand.
 */
const arm = (paint, turn) =>
  `<g transform="rotate(${turn} 50 50)" mask="url(#half)"><path d="${Z}" fill="none" stroke="${paint}" stroke-width="23" stroke-linecap="round" stroke-linejoin="round"/></g>`;

const INK = {
  colour: ['url(#a)', 'url(#b)'],
  white: ['#fff', '#fff'],
};
const DEFS = `<defs>${HAND}
<linearGradient id="a" gradientUnits="userSpaceOnUse" x1="14" y1="20" x2="84" y2="62"><stop offset="0" stop-color="#00C0FF"/><stop offset="1" stop-color="#3996fb"/></linearGradient>
<linearGradient id="b" gradientUnits="userSpaceOnUse" x1="10" y1="20" x2="84" y2="50"><stop offset="0" stop-color="#0F67FE"/><stop offset="1" stop-color="#2350a8"/></linearGradient>
<linearGradient id="sky" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#2FA4FF"/><stop offset="1" stop-color="#0F57E6"/></linearGradient>
<linearGradient id="navy" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#0B4A96"/><stop offset="1" stop-color="#03264F"/></linearGradient></defs>`;

const mark = (ink, x, y, size) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">${arm(INK[ink][0], 0)}${arm(INK[ink][1], 180)}</g>`;
const svg = (w, h, body) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${DEFS}${body}</svg>`;
/**
 * Part is the mark's box relative to the picture, centred: 1024 at 0.72 gives 737.28 with 143.36
 * on each side. Without a ground the rest stays transparent.
 */
const square = (size, ink, part, ground = '') => {
  const m = size * part;
  return svg(
    size,
    size,
    (ground && `<rect width="${size}" height="${size}" fill="${ground}"/>`) +
      mark(ink, (size - m) / 2, (size - m) / 2, m),
  );
};

export const brand = {
  'app-logo': () => square(144, 'colour', 1),
  icon: () => square(1024, 'white', 0.72, 'url(#sky)'),
  'icon-foreground': () => square(1024, 'white', 0.56),
  'icon-partner': () => square(1024, 'white', 0.72, 'url(#navy)'),
  'icon-partner-foreground': () => square(1024, 'white', 0.56),
  splash: () => square(600, 'colour', 0.9),
  // More than 1 is possible because the strokes end some 7 units inside their box; only empty
  // margin is cut off.
  notification: () => square(96, 'white', 1.08),
  favicon: () => square(48, 'colour', 1.12),
};
