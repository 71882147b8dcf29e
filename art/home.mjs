// The pictures of the homes.
import { box, C, circle, figure, fill, frame } from './kit.mjs';
import { cloud, heart, spark, sprig, sun, tree } from './props.mjs';
import { coat } from './scenes.mjs';

const _T = C.tint,
  S = C.skin,
  H = C.hair;

// ---- the app's own pictures ---------------------------------------------------------------------
/** Evening hills behind white text; the figure keeps to the right fifth. */
function programs() {
  // The standing leg gets only a target, so its knee is worked out. The far leg and both arms have
  // their middle joints set by hand, as they are bent towards the viewer or out to the side. The
  // wrists meet 14 apart around x 948, and aims of -84 and -96 tilt the raised hands towards each
  // other.
  const who = figure({
    s: 53,
    hip: [948, 262],
    skin: S[1],
    top: { colour: C.coral, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0 },
    shoes: { kind: 'bare', front: true },
    nearLeg: { to: [940, 438] },
    farLeg: { mid: [1036, 310], to: [955, 342], foot: { turn: 98, front: false, dir: 1 } },
    nearArm: { mid: [898, 130], to: [941, 84], hand: 'flat', aim: -84 },
    farArm: { mid: [998, 130], to: [955, 84], hand: 'flat', aim: -96 },
    look: { hair: 'bob', hairColour: H.black, mouth: 'soft', eyes: 'closed' },
  });
  // The layers are named one by one because the usual order would put the bent leg behind the
  // standing one. Here farLeg follows nearLeg and pelvis, so its foot rests visibly against the
  // other leg. The arms stay before the trunk, as a sleeveless top lies over the shoulders.
  return frame(1080, 460, [
    box(0, 0, 1080, 460, 0, C.deep),
    circle(948, 170, 190, '#3563B5'),
    circle(948, 170, 130, '#4674C6'),
    circle(948, 170, 76, '#FFD88A'),
    fill('M0 330C180 250 360 300 560 340C760 380 900 330 1080 300V460H0Z', '#244B93'),
    fill('M0 400C260 340 520 390 760 410C900 420 1000 400 1080 390V460H0Z', '#1E4185'),
    sprig(842, 452, 96, { lean: -12, colour: '#58BF9C' }),
    sprig(1050, 456, 120, { lean: 8, colour: '#58BF9C' }),
    who.draw(
      'hairBack',
      'nearLeg',
      'pelvis',
      'farLeg',
      'farArm',
      'nearArm',
      'trunk',
      'neck',
      'head',
    ),
  ]);
}

/** Soft leaves and rings, to be seen through. */
const plansGround = () =>
  frame(1080, 500, [
    box(0, 0, 1080, 500, 0, '#2450A0'),
    circle(900, 300, 330, '#2F60B6'),
    circle(900, 300, 230, '#3B70C8'),
    circle(60, 520, 190, '#1F4690'),
    [
      [0, 470, 30],
      [90, 500, -14],
      [560, 500, -20],
    ].map(([x, y, a]) => sprig(x + 20, y + 20, 130, { lean: a, colour: '#3B70C8' })),
  ]);

/** A doctor from the waist up; her head stands out above the banner. */
function doctor() {
  // The hips are at y 610, below the lower edge of the picture at 592, so no legs are given and
  // figure leaves those layers empty. A turn below 0 makes the right side of the picture the near
  // one.
  const who = figure({
    s: 158,
    hip: [200, 610],
    skin: S[3],
    turn: -0.2,
    top: { colour: C.white, sleeve: 'long', extra: coat },
    nearArm: { to: [336, 730], bend: -1 },
    farArm: { mid: [64, 556], to: [72, 452], hand: 'open', wrist: -6, flip: false },
    look: { hair: 'curly', hairColour: H.black, mouth: 'laugh', tilt: -4 },
  });
  // No ground is laid, so all around the figure stays transparent.
  return frame(360, 592, [who.all, heart(326, 250, 40), spark(46, 330, 13)]);
}

/** A morning path. Text lies on its right half. */
const morning = () =>
  frame(1080, 560, [
    box(0, 0, 1080, 560, 0, '#FFF8EA'),
    sun(270, 190, 84, '#FFD98C'),
    cloud(560, 96, 110),
    cloud(900, 150, 90),
    fill('M0 400C160 330 300 350 470 400C700 460 880 440 1080 400V560H0Z', '#E3F5EA'),
    fill('M0 476C260 430 560 500 1080 470V560H0Z', '#CDEEDD'),
    tree(66, 462, 190),
    tree(476, 450, 130, '#8EDDC3'),
  ]);

function runner() {
  // A turn of 0.75 is past the 0.6 at which figure draws the near arm last, across the body, yet
  // below the 0.8 at which the head becomes a profile. The near leg has no mid: its knee is worked
  // out from hip and target.
  const who = figure({
    s: 104,
    hip: [268, 330],
    lean: 9,
    build: 'f',
    turn: 0.75,
    skin: S[4],
    top: { colour: C.coral, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0 },
    shoes: { colour: C.yellow },
    nearLeg: { to: [118, 482], foot: { turn: 62 } },
    farLeg: { mid: [420, 384], to: [398, 548], foot: { turn: -8 } },
    nearArm: { mid: [386, 262], to: [452, 166], hand: 'fist' },
    farArm: { mid: [176, 236], to: [122, 330], hand: 'fist' },
    look: { hair: 'pony', hairColour: H.black, mouth: 'smile', tilt: 4 },
  });
  return frame(540, 600, [who.all]);
}

/**
 * The grid of 100 is shown at 150 pixels, 1.5 to a unit. The shoulders end at y 100, flush with
 * the lower edge.
 */
const someone = () =>
  frame(
    150,
    150,
    [
      box(0, 0, 100, 100, 0, '#CFE0F7'),
      circle(50, 40, 18, '#fff'),
      fill('M14 100C14 76 30 64 50 64C70 64 86 76 86 100Z', '#fff'),
    ],
    [100, 100],
  );

/**
 * Values are functions, to be called when a picture is wanted. The keys differ from the function
 * names, so renaming a function is harmless while renaming a key changes the picture's name.
 */
export const home = {
  'homeBack-min': programs,
  banner: plansGround,
  'plans-thumb': doctor,
  '3-min': morning,
  'challenges-home': runner,
  'default-user': someone,
};
