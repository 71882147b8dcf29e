// Where it hurts: the same few people, seen where the pain is. Shown round, at 70 points. They wear
// pale clothes, on which the red stays red.
import { box, C, circle, figure, frame, light, put } from './kit.mjs';

const T = C.tint,
  H = C.hair;

/** Their hips lie at the origin; a head is 100 high. */
const person = (o) =>
  figure({
    hip: [0, 0],
    top: { colour: C.white, sleeve: 'cap' },
    pants: { colour: '#D3DEEE', length: 0.2 },
    shoes: { kind: 'bare' },
    ...o,
  }).all;

/**
 * Mirrored about x = 0, with y growing downwards. Poses spread it first, so a limb named after it
 * replaces the whole entry, as the far arm does in raised.
 */
const standing = {
  nearArm: { mid: [-84, -62], to: [-96, 46] },
  farArm: { mid: [84, -62], to: [96, 46] },
  nearLeg: { mid: [-30, 172], to: [-32, 332] },
  farLeg: { mid: [30, 172], to: [32, 332] },
};
/**
 * Limbs at positive x are the far ones, and the front areas off the midline all aim there.
 */
const front = () =>
  person({
    ...standing,
    skin: C.skin[1],
    look: { hair: 'bun', hairColour: H.brown, mouth: 'flat', frown: -1 },
  });
/**
 * Turned away, so points on the midline with negative y fall on the spine above the hips.
 */
const back = () =>
  person({
    ...standing,
    build: 'm',
    skin: C.skin[3],
    look: { away: true, hair: 'short', hairColour: H.black },
  });
/**
 * Faces positive x: the toes lie ahead of the ankle, the heel and hamstring at negative x.
 */
const side = () =>
  person({
    turn: 1,
    skin: C.skin[2],
    nearArm: { mid: [34, -64], to: [70, 30] },
    nearLeg: { mid: [8, 172], to: [0, 332] },
    look: { hair: 'short', hairColour: H.black, mouth: 'flat' },
  });
/** Holds up an arm. */
const raised = () =>
  person({
    ...standing,
    skin: C.skin[0],
    farArm: { mid: [96, -66], to: [128, -172], hand: 'open', wrist: -4, flip: false },
    look: { hair: 'bob', hairColour: H.auburn, mouth: 'flat' },
  });

/**
 * Shifts the figure so that the scaled point lands on the centre, 150, 150: for the neck, y is 150
 * + 192 * 1.3 = 399.6. The red circles come last to lie over the figure, and their reach isn't
 * scaled by size.
 */
const area =
  (draw, [x, y], size, ground, reach = 44) =>
  () =>
    frame(
      210,
      210,
      [
        box(0, 0, 300, 300, 0, ground),
        circle(150, 150, 124, light(ground, 0.45)),
        put(150 - x * size, 150 - y * size, draw(), { size }),
        circle(150, 150, reach * 1.5, '#F0412E', 'opacity=".22"'),
        circle(150, 150, reach, '#F0412E', 'opacity=".38"'),
      ],
      [300, 300],
    );

/**
 * Points are in the figure's own units, so they must follow any change of pose: elbow and wrist
 * repeat the raised arm's joints, and forearm lies about midway.
 */
export const pain = {
  neck: area(front, [0, -192], 1.3, T.blue, 30),
  'upper-back': area(back, [0, -138], 1.15, T.yellow),
  'lower-back': area(back, [0, -36], 1.15, T.mint),
  foot: area(side, [34, 346], 2.1, T.lavender, 36),
  ankle: area(side, [0, 330], 1.9, T.coral, 34),
  elbow: area(raised, [96, -66], 1.5, T.yellow, 32),
  forearm: area(raised, [113, -122], 1.6, T.blue, 34),
  hand: area(raised, [138, -206], 1.7, T.mint, 40),
  hamstring: area(side, [-16, 92], 1.2, T.blue, 36),
  heel: area(side, [-16, 344], 2.2, T.yellow, 28),
  shoulder: area(front, [44, -164], 1.3, T.lavender, 36),
  hip: area(front, [46, 0], 1.2, T.coral, 36),
  thigh: area(front, [30, 92], 1.25, T.mint, 36),
  'upper-arm': area(front, [66, -116], 1.5, T.blue, 34),
  wrist: area(raised, [128, -172], 1.8, T.coral, 28),
};
