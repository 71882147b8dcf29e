/*
 * Draws the marks in two forms: as icon components for the app and as SVG texts for the pages of
 * providers. Both forms use the same outlines for the heart, the tick and the dot, so a change to
 * one of these shows in both. The colours are written into the drawings, and the exported
 * components hand on nothing but a size.
 */
import { type IconParams, icon } from './icon';

// The maker's mark, 744 wide and 654 high, with its corner at 12, 84.
const HEART =
  'M384 738C170 610 12 450 12 278C12 166 100 84 206 84C284 84 348 124 384 186C420 124 484 84 562 84C668 84 756 166 756 278C756 372 712 456 640 534C684 452 706 372 702 290C698 200 634 138 556 138C472 138 412 196 384 286C352 196 292 148 220 148C142 148 84 204 84 284C84 424 210 580 384 738Z';
/**
 * Uses the coordinates of the heart, so the two must be moved and scaled together.
 */
const TICK =
  'M196 330C264 344 334 416 380 510C440 372 540 268 690 214C566 330 480 470 420 640C410 668 372 668 360 640C324 540 270 420 196 330Z';
/**
 * A circle of radius 46 around 390 minus 4, 344, made of two half arcs, because a single arc
 * cannot end where it starts.
 */
const DOT = 'M340 344a46 46 0 1 0 92 0a46 46 0 1 0-92 0z';

const mark = icon({
  grid: '0 0 1200 1200',
  size: 20,
  shapes: [
    { d: HEART, fill: '#36b4ff' },
    { d: TICK + DOT, fill: '#293381' },
  ],
});

/**
 * The bare paths inherit the fill of the drawing, but a shape with `line` does not: without its
 * own `fill` the band would be black, so the blue is repeated. The `butt` ends replace the round
 * ones that `line` gives by default, which keeps the cross square.
 */
const handsMark = icon({
  grid: '0 0 1365.3 1365.3',
  size: 20,
  fill: '#2c5498',
  shapes: [
    'M399 838a26 26 0 0 1-2-52l158-20a40 40 0 1 1 3 80zm160 8a40 40 0 0 1-6-80l158-25a56 56 0 1 1 7 111zm184 1a56 56 0 0 1-50-100l157-86a62 62 0 1 1 56 111zm-81-86a36 36 0 1 1-49 53l-72-82a25 25 0 0 1 34-36z',
    'M637 186a26 26 0 0 1 2 52l-158 20a40 40 0 1 1-3-80zm-160-8a40 40 0 0 1 5 80l-157 25a56 56 0 1 1-7-111zm-184-1a56 56 0 0 1 50 100l-157 86a62 62 0 1 1-56-111zm81 86a36 36 0 1 1 49-53l72 82a25 25 0 0 1-34 36z',
    {
      d: 'M668 146A396 396 0 0 1 912 470M368 878a396 396 0 0 1-244-324',
      fill: '#2c5498',
      line: 62,
    },
    'M820 456L1004 440L922 570ZM216 568l-184 16 82-130z',
    { d: 'M518 372V652M378 512H658', fill: '#2ab0e5', line: 92, strokeLinecap: 'butt' },
  ],
});

type MarkParams = Pick<IconParams, 'size'>;

/**
 * A style or colour from code that treats this as an ordinary icon is dropped here.
 */
export const ZevanorIcon = ({ size }: MarkParams) => handsMark({ size });
export const ZevanorNewIcon = ({ size }: MarkParams) => mark({ size });

/**
 * Fills a box of 16 by 20 and is only moved, never scaled. In the first picture the heart, scaled
 * by .033, ends at about 756 × .033 + 1 = 26, just left of this letter at 29.
 */
const Z = 'M0 0H16V3.4L5.6 16.4H16V20H0V16.6L10.4 3.6H0Z';

/** Pictures that providers copy into their own pages: the wordmark, the round icon and the banner. */
export const GrowSvgCode = [
  `<svg width="189" height="61" viewBox="0 0 159 61" fill="none" xmlns="http://www.w3.org/2000/svg">
	<g transform="translate(1 -.5) scale(.033)">
		<path d="${HEART}" fill="#36B4FF"/>
		<path d="${TICK}" fill="#293381"/>
		<path d="${DOT}" fill="#293381"/>
	</g>
	<path transform="translate(29 3)" d="${Z}" fill="#293381"/>
</svg>`,
  `<svg width="38" height="38" viewBox="0 0 38 38" fill="none" xmlns="http://www.w3.org/2000/svg">
	<circle cx="19" cy="19" r="19" fill="#043570"/>
	<g transform="translate(6.7 6.4) scale(.032)" fill="white">
		<path d="${HEART}"/>
		<path d="${TICK}"/>
		<path d="${DOT}"/>
	</g>
</svg>`,
  `<svg width="193" height="92" viewBox="0 0 163 62" fill="none" xmlns="http://www.w3.org/2000/svg">
	<rect width="163" height="62" rx="6.2" fill="#043570"/>
	<path transform="translate(14 8)" d="${Z}" fill="white"/>
	<path transform="translate(9.3 29.5) scale(.033)" d="${HEART}" fill="white"/>
</svg>`,
];
