// The seven answers to a message, all by one hand: a warm disc lit from above, and dark round lines.
const LINE = '#5b3a12';

/**
 * The ids skin, anger, love and tear are what the fills refer to through url(), so an id and its
 * users must change together. Every picture carries all four gradients, whichever it paints with,
 * and content follows them on a square of 84 units.
 */
const picture = (
  content,
) => `<svg xmlns="http://www.w3.org/2000/svg" width="84" height="84" viewBox="0 0 84 84">
  <defs>
    <radialGradient id="skin" cx="42%" cy="30%" r="75%">
      <stop offset="0" stop-color="#ffe58a"/><stop offset="0.65" stop-color="#ffcd45"/><stop offset="1" stop-color="#f6a723"/>
    </radialGradient>
    <radialGradient id="anger" cx="42%" cy="30%" r="78%">
      <stop offset="0" stop-color="#ffb066"/><stop offset="0.6" stop-color="#fb7c48"/><stop offset="1" stop-color="#e2473b"/>
    </radialGradient>
    <linearGradient id="love" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ff7183"/><stop offset="1" stop-color="#e52d4f"/></linearGradient>
    <linearGradient id="tear" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#a5dcff"/><stop offset="1" stop-color="#3c9df0"/></linearGradient>
  </defs>${content}</svg>`;

/**
 * The disc runs from 5 to 79 on both axes and is drawn first, so that the features lie on it.
 * paint has to be the id of a gradient defined in picture.
 */
const face = (features, paint = 'skin') =>
  picture(`<circle cx="42" cy="42" r="37" fill="url(#${paint})"/>${features}`);

const stroke = (d, width = 4.5) =>
  `<path d="${d}" fill="none" stroke="${LINE}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const eye = (x, y, rx = 4.4, ry = 5.6) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${LINE}"/>`;
/**
 * Each control point is 9 above the ends of its curve, which bows the lid upwards. The pair
 * mirrors about x 42: 19 to 32 on the left, 52 to 65 on the right.
 */
const closedEyes = stroke('M19 35q6-9 13 0') + stroke('M52 35q6-9 13 0');

/** An open mouth with teeth above and a tongue below. */
const laughter = (top, depth) => `
  <clipPath id="mouth"><path d="M21 ${top}h42q0 ${depth} -21 ${depth}t-21 -${depth}z"/></clipPath>
  <g clip-path="url(#mouth)"><rect width="84" height="84" fill="#7a2331"/>
  <rect x="18" y="${top}" width="48" height="6" fill="#fff"/>
  <ellipse cx="42" cy="${top + depth}" rx="14" ry="9" fill="#f4717f"/></g>`;

/**
 * The shape reaches from its tip at y -10 down to y 11, so x and y give roughly its middle, not
 * its tip. Size applies first, then the turn, then the move, and neither of the first two shifts
 * the place.
 */
const drop = (x, y, size, turn = 0) =>
  `<path transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" d="M0-10c5 7 7 10 7 14a7 7 0 0 1-14 0c0-4 2-7 7-14z" fill="url(#tear)"/>`;

export const reactions = {
  thumbs_up: () =>
    picture(`
      <rect x="8" y="38" width="17" height="36" rx="6" fill="#4a8df0"/>
      <path d="M29 42c7-5 11-12 12-23 .5-6 3-9 7-9 6 0 9 5 8 12l-2 12h14c6 0 9 4 8 9-.4 2-1.500 3.600-3 4.600 2 1.600 2.800 4 2 6.800-.6 2.200-2 3.800-4 4.600 1.200 1.600 1.500 3.600.8 5.600-.8 2.400-2.600 3.800-5 4.200.4 5-3 8.200-8 8.200H46c-7 0-11-2-17-5z" fill="url(#skin)"/>
      <path d="M60 47.600h13M59 59h12M58 68.800h8" fill="none" stroke="#e2901c" stroke-width="3" stroke-linecap="round"/>`),
  heart: () =>
    picture(`
      <path d="M42 75C20 60 6 47 6 29.500 6 18 14.500 10 25 10c7 0 13 3.500 17 9.500C46 13.500 52 10 59 10c10.500 0 19 8 19 19.500C78 47 64 60 42 75z" fill="url(#love)"/>
      <path d="M16 29c0-6 4-10 10-10.500" fill="none" stroke="#fff" stroke-opacity=".65" stroke-width="5" stroke-linecap="round"/>`),
  // Turns of 38 and -38 lean both tips inwards, towards the closed eyes, with the drops mirrored
  // at x 12 and 72. The mouth opens at y 43 and is 24 deep, so its lowest point is at 67.
  tears_of_joy: () =>
    face(`${closedEyes}${laughter(43, 24)}${drop(12, 49, 1.1, 38)}${drop(72, 49, 1.1, -38)}`),
  laugh: () => face(`${eye(28, 31)}${eye(56, 31)}${laughter(42, 26)}`),
  surprise: () =>
    face(`${stroke('M21 21q6-5 12-2', 3.6)}${stroke('M63 21q-6-5-12-2', 3.6)}${eye(28, 34, 4.8, 6.4)}${eye(56, 34, 4.8, 6.4)}
      <ellipse cx="42" cy="58" rx="8.500" ry="11" fill="#7a2331"/>`),
  cry: () =>
    face(`${stroke('M19 27q6-1 11-6', 3.6)}${stroke('M65 27q-6-1-11-6', 3.6)}${eye(28, 37)}${eye(56, 37)}
      ${stroke('M30 63q12-11 24 0')}${drop(25, 55, 1.15)}`),
  // The inner ends of the brows are the low ones, y 35 against 27; in cry they are the high ones,
  // 21 against 27.
  angry: () =>
    face(
      `${stroke('M18 27l15 8', 5)}${stroke('M66 27l-15 8', 5)}${eye(29, 42, 4.4, 5)}${eye(55, 42, 4.4, 5)}
      ${stroke('M29 63q13-9 26 0')}`,
      'anger',
    ),
};
