// The welcome pictures and the error picture. Every scene is 900x900.
import {
  box,
  C,
  circle,
  dark,
  figure,
  fill,
  hand,
  head,
  light,
  line,
  oval,
  picture,
  put,
  solid,
} from './kit.mjs';
import {
  armchair,
  badge,
  blob,
  bubble,
  card,
  cat,
  cloud,
  drop,
  dumbbell,
  flower,
  ground,
  handset,
  heart,
  leaf,
  mat,
  moon,
  mug,
  pane,
  phone,
  potted,
  pouf,
  sofa,
  spark,
  sprig,
  steam,
  sun,
  text,
  tick,
  tree,
  wateringCan,
} from './props.mjs';

/**
 * Short names for three palettes. S is a list picked by index, while T and H are looked up by
 * colour name. A figure and any loose hand drawn for it must use the same S entry, or the fingers
 * will not match the arm.
 */
const T = C.tint,
  S = C.skin,
  H = C.hair;
/**
 * Returns a function, so loading the module builds no picture: the markup is made on each call. A
 * part may be a ready string or a function that is run at that moment, and a list of parts is
 * opened one level deep. The order of the parts is the paint order, since SVG draws later elements
 * over earlier ones.
 */
const scene =
  (...parts) =>
  () =>
    picture(
      parts
        .flat()
        .map((p) => (typeof p === 'function' ? p() : p))
        .join(''),
    );

/** An open jacket over a white shirt; `on` finds places on the trunk. */
export const jacket = (on, colour) =>
  fill(
    `M${on(1.1, -0.9)}L${on(1.02, -0.16)}L${on(0.42, 0)}L${on(-0.1, -0.02)}L${on(-0.1, -1)}ZM${on(1.1, 0.9)}L${on(1.02, 0.16)}L${on(0.42, 0)}L${on(-0.1, 0.02)}L${on(-0.1, 1)}Z`,
    colour,
  ) +
  line(
    `M${on(0.99, -0.2)}L${on(0.42, 0)}L${on(0.99, 0.2)}M${on(0.42, 0)}L${on(-0.1, 0)}`,
    dark(colour, 0.3),
    4,
  );
/** A doctor's open coat over a blue shirt, with a stethoscope. */
export const coat = (on) =>
  fill(`M${on(1.04, -0.2)}L${on(0.5, 0)}L${on(1.04, 0.2)}Z`, C.blue) +
  line(`M${on(1, -0.22)}L${on(0.5, 0)}L${on(1, 0.22)}M${on(0.5, 0)}L${on(-0.1, 0)}`, '#BACBE4', 3) +
  line(
    `M${on(1, -0.26)}C${on(0.7, -0.3)} ${on(0.62, -0.2)} ${on(0.6, -0.14)}M${on(1, 0.26)}C${on(0.8, 0.34)} ${on(0.7, 0.3)} ${on(0.56, 0.26)}`,
    C.navy,
    4,
  ) +
  circle(...on(0.54, 0.26), 6, C.navy);

// ---- the wellbeing app ----
function expertByPhone() {
  // The trunk is white and the sleeves are C.deep, the same colour given to jacket(), so that
  // sleeves and open jacket read as one garment over a shirt; change the two together. The hip at
  // y 745 falls behind the white call bar, which starts at y 655, so no pants are set. The near
  // arm runs down to y 860 for the same reason.
  const expert = figure({
    s: 150,
    hip: [590, 745],
    skin: S[1],
    turn: -0.25,
    top: { colour: C.white, sleeve: 'long', sleeves: C.deep, extra: (on) => jacket(on, C.deep) },
    nearArm: { to: [720, 860], bend: -1 },
    farArm: { mid: [462, 690], to: [478, 596], hand: 'open', wrist: -6, flip: false },
    look: { hair: 'bob', hairColour: H.brown, mouth: 'laugh', tilt: -4 },
  });
  // The headset is drawn around its own origin and placed on the chin point the figure reports, so
  // it follows when the expert is moved. Its turn of -4 repeats the head's tilt, and its size of
  // 1.5 goes with the figure's s of 150. If either figure value changes, adjust the headset too or
  // it slides off the ears.
  const headset = put(
    ...expert.chin,
    line('M-47 -52C-52 -124 52 -124 47 -52', C.navy, 7) +
      box(-56, -66, 17, 32, 8, C.royal) +
      box(40, -66, 17, 32, 8, C.royal) +
      line('M-48 -36C-46 -14 -34 -8 -24 -8', C.navy, 4) +
      circle(-22, -8, 5, C.navy),
    { turn: -4, size: 1.5 },
  );
  // The near arm ends without a hand (hand: null) because the handset has to lie between arm and
  // fingers. The hand is added as the last part of the scene, at almost the same point: the arm
  // ends at 176, 382 and the hand sits at 177, 384. It repeats this figure's s and skin, so keep
  // both places in step.
  const caller = figure({
    s: 98,
    hip: [205, 588],
    lean: 3,
    bow: -0.08,
    turn: 0.55,
    skin: S[3],
    top: { colour: C.coral, sleeve: 'long' },
    pants: { colour: C.navy },
    nearLeg: { to: [352, 742], bend: -1 },
    farLeg: { to: [398, 738], bend: -1 },
    farArm: { to: [318, 545], bend: 1 },
    nearArm: { mid: [140, 505], to: [176, 382], hand: null },
    look: { hair: 'curly', mouth: 'smile', tilt: 4 },
  });
  // What goes inside the phone is given in scene coordinates, not relative to the phone, so moving
  // the phone means moving its contents as well. Within it the order is mint disc, expert,
  // headset, white bar, buttons: the bar must follow the expert to cover the lap. The caller comes
  // after the pouf to sit on it, then the handset, then the gripping hand.
  return [
    blob(T.blue, 1),
    ground(430, 775, 350),
    sprig(795, 770, 190, { lean: 12 }),
    sprig(762, 772, 120, { lean: -18, colour: C.blue }),
    phone(
      405,
      95,
      360,
      675,
      circle(590, 380, 250, T.mint) +
        expert.all +
        headset +
        box(421, 655, 328, 120, 0, C.white) +
        circle(515, 706, 24, T.grey) +
        circle(655, 706, 24, T.grey) +
        circle(585, 706, 29, C.coral) +
        line('M573 710C579 703 591 703 597 710', '#fff', 6),
    ),
    bubble(692, 146, 130, 92, C.white),
    heart(757, 192, 46),
    bubble(92, 118, 170, 92, C.blue, -1),
    text(120, 146, [112, 78], '#fff', 24, 10),
    pouf(190, 612, 190, 160, C.yellow),
    caller.all,
    handset(184, 340, 62, 8),
    hand(177, 384, { turn: -78, pose: 'fist', s: 98, skin: S[3] }),
  ];
}

function smallActivities() {
  // Both arms end near the watering can's place at 522, 440. The near hand is a fist so that it
  // can close over the handle once the can has been painted underneath.
  const who = figure({
    s: 98,
    hip: [640, 425],
    build: 'm',
    turn: -0.5,
    lean: -3,
    skin: S[2],
    top: { colour: C.mint },
    pants: { colour: C.deep },
    nearLeg: { to: [668, 748] },
    farLeg: { to: [606, 748] },
    nearArm: { to: [528, 436], bend: -1, hand: 'fist' },
    farArm: { to: [556, 470], bend: -1 },
    look: { hair: 'short', hairColour: H.brown, nod: 0.6, tilt: -6 },
  });
  // One line of the checklist: a coloured tile, its sign, two grey text bars, and a tick or an
  // empty ring. The tile is 66 high, so y + 33 is its middle; for y = 196 the tick lands at 229.
  // The sign comes ready drawn at fixed coordinates, so shifting a row means changing both y and
  // the sign's own position.
  const row = (y, colour, sign, done) =>
    box(146, y, 66, 66, 20, colour) +
    sign +
    text(232, y + 18, [104, 68], '#D5E0F0', 20, 9) +
    (done
      ? tick(382, y + 33, 19)
      : `<circle cx="382" cy="${y + 33}" r="17" fill="none" stroke="#D5E0F0" stroke-width="5"/>`);
  // Rows start at 196, 286 and 376, 90 apart, and the last tile ends at 442, inside the card's
  // lower edge at 480. The can is painted before the whole figure so that the fist covers its
  // handle. The drops come last and have fixed places, so they need moving if the can moves.
  return [
    blob(T.yellow, 2),
    ground(470, 776, 330, '#EBD9A8'),
    sun(745, 190, 44),
    card(
      118,
      128,
      310,
      352,
      box(146, 160, 130, 14, 7, C.blue) +
        row(196, T.blue, drop(179, 229, 42), true) +
        row(286, T.coral, heart(179, 321, 38), true) +
        row(376, T.mint, leaf(162, 424, 42, -45, C.mint), false),
      { r: 32 },
    ),
    potted(330, 772, 210, { w: 88, colour: C.coral }),
    who.draw('farArm'),
    potted(790, 772, 150, { w: 62, colour: C.lavender }),
    wateringCan(522, 440, 130, C.blue),
    who.all,
    drop(418, 506, 20),
    drop(404, 538, 22),
    drop(424, 560, 16),
  ];
}

function calmMoment() {
  // Both hands are left off. The mug is painted over the two bare arm ends, and a single loose
  // fist then covers the join, so the mug looks held rather than pasted on top.
  const who = figure({
    s: 108,
    hip: [350, 572],
    lean: -12,
    bow: -0.06,
    turn: 0.5,
    skin: S[0],
    top: { colour: C.coral, sleeve: 'long' },
    pants: { colour: C.navy },
    shoes: { kind: 'bare' },
    nearLeg: { to: [552, 746], bend: -1 },
    farLeg: { to: [612, 738], bend: -1 },
    farArm: { to: [440, 470], bend: 1, hand: null },
    nearArm: { to: [420, 478], bend: 1, hand: null },
    look: { hair: 'bun', hairColour: H.auburn, eyes: 'closed', tilt: -4 },
  });
  // The green hill outside the window runs from x 470 to 710 and down to y 400, ten units past the
  // pane at both sides and below, so no gap can show along the frame. The armchair comes before
  // the figure, who sits in it. Mug, hand and steam follow in that order, with the steam starting
  // above the mug's rim.
  return [
    blob(T.mint, 4),
    pane(
      480,
      150,
      220,
      240,
      sun(645, 212, 30) +
        cloud(545, 240, 76) +
        fill('M470 390C530 320 610 335 710 362V400H470Z', C.mint),
    ),
    ground(450, 778, 350, '#B7DFD3'),
    potted(770, 775, 270, { w: 96, colour: C.yellow }),
    armchair(205, 775, 330, C.blue),
    who.all,
    mug(456, 464, 54, C.yellow),
    hand(424, 474, { turn: -14, pose: 'fist', s: 108, skin: S[0] }),
    steam(450, 420, 34, '#fff'),
  ];
}

// ---- diabetes care ----
/** A desk whose front hides whoever sits behind it. */
const counter = (y, colour) =>
  box(150, y + 20, 600, 96, 14, dark(colour, 0.18)) +
  solid(
    `M110 ${y}H790Q804 ${y} 804 ${y + 14}V${y + 20}Q804 ${y + 34} 790 ${y + 34}H110Q96 ${y + 34} 96 ${y + 20}V${y + 14}Q96 ${y} 110 ${y}Z`,
    colour,
    { by: 6 },
  );
function glucose() {
  // The hip at y 800 lies behind the desk front, which covers y 726 to 822, so no legs are
  // described here. The far arm has no hand yet, because the meter must come between the wrist and
  // the fingers that grip it.
  const who = figure({
    s: 146,
    hip: [420, 800],
    turn: 0.12,
    skin: S[1],
    top: { colour: C.lavender, sleeve: 'long' },
    nearArm: { mid: [306, 690], to: [402, 660], hand: 'point', aim: -16, flip: false },
    farArm: { mid: [556, 690], to: [606, 640], hand: null },
    look: { hair: 'long', hairColour: H.black, nod: 1, tilt: 5 },
  });
  // The casing, screen, trace and button are drawn around 0, 0 and then placed and turned as one
  // piece. Change the meter's position through the two numbers at the top, and move the loose
  // gripping hand by the same amount.
  const meter = put(
    614,
    560,
    solid(
      'M-44 -70Q-60 -70 -58 -54L-46 62Q-44 78 -28 78H28Q44 78 46 62L58 -54Q60 -70 44 -70Z',
      C.white,
      { by: 5 },
    ) +
      box(-40, -52, 80, 66, 12, C.tint.mint) +
      line('M-28 -14L-12 -26L4 -14L26 -36', C.mint, 7) +
      circle(0, 42, 13, C.blue),
    { turn: 8 },
  );
  // The figure is drawn part by part, leaving out pelvis and legs. The head comes after both arms
  // so that it stays in front of them. The counter must come later than the figure, the meter and
  // the hand, since it is what hides the cut at the waist; the plant standing on it comes last.
  return [
    blob(T.lavender, 2),
    card(
      606,
      170,
      190,
      150,
      drop(656, 232, 56, C.coral) +
        text(700, 212, [68, 46], '#D5E0F0', 22, 9) +
        line('M632 294H770', '#E3EBF6', 6) +
        line('M632 294H716', C.mint, 6),
    ),
    spark(250, 250, 16),
    spark(176, 430, 12, C.coral),
    heart(216, 330, 46, C.coral, -12),
    who.draw('hairBack', 'trunk', 'neck', 'farArm', 'nearArm', 'head'),
    meter,
    hand(604, 648, { turn: -76, pose: 'fist', s: 146, skin: S[1], flip: true }),
    drop(506, 596, 26, C.coral),
    counter(706, C.blue),
    potted(196, 708, 170, { w: 64, colour: C.yellow }),
  ];
}

/**
 * A plate seen from above, with its contents placed in fractions of the radius r around the centre
 * x, y. With r = 160 at 450, 665 the first tomato slice, at -0.5 and -0.42, lands on 370, 597.8.
 * Food therefore keeps its place when the plate is resized, though line widths are fixed numbers
 * and do not scale.
 */
const platter = (x, y, r) => {
  // Fills the sector from angle a to angle b in colour c. The arc flags are fixed at small arc and
  // clockwise, so b must be greater than a and the span may be at most half a turn (P). A wider
  // sector would be drawn as the short way round.
  const wedge = (a, b, c) => {
    // Turns an angle into a point on the food circle, at 0.78 of the plate's radius. Because y
    // grows downward, angles run clockwise on screen: for r = 160 at 450, 665, angle 0 gives
    // 574.8, 665 and P / 2 gives 450, 789.8, the bottom.
    const p = (t) => `${x + r * 0.78 * Math.cos(t)} ${y + r * 0.78 * Math.sin(t)}`;
    return fill(`M${x} ${y}L${p(a)}A${r * 0.78} ${r * 0.78} 0 0 1 ${p(b)}Z`, c);
  };
  // Tomato slices, built beforehand as one string so they can be laid over the leaves below. The
  // outer disc is 0.12 of r and the paler inner one 0.075, which makes 19.2 and 12 for r = 160.
  const P = Math.PI,
    rings = [
      [-0.5, -0.42],
      [-0.34, 0.42],
      [-0.6, 0.08],
    ]
      .map(
        ([u, v]) =>
          circle(x + u * r, y + v * r, r * 0.12, C.coral) +
          circle(x + u * r, y + v * r, r * 0.075, light(C.coral, 0.45)),
      )
      .join('');
  // Order matters from here down: shadow, plate, inner rim, the three sectors, then the food on
  // them. The left half is green, the upper right yellow and the lower right pink. In the lists, u
  // and v are offsets in radii. Odd and even entries alternate in colour, and grain number i is
  // rotated by i * 40 degrees about its own centre so that the grains look scattered. The pale
  // dividing lines are painted last, over the edges of the sectors.
  return (
    circle(x + 5, y + 10, r, '#7f9ccb', 'opacity=".35"') +
    circle(x, y, r, C.white) +
    circle(x, y, r * 0.86, '#EDF3FB') +
    wedge(P / 2, P * 1.5, '#BFE9D8') +
    wedge(-P / 2, 0, '#FFE2A3') +
    wedge(0, P / 2, '#FFD0C4') +
    [
      [-0.14, -0.5, 200],
      [-0.2, -0.12, 160],
      [-0.12, 0.3, 130],
      [-0.45, -0.16, 215],
      [-0.5, 0.32, 60],
      [-0.08, 0.62, 170],
      [-0.3, 0.16, 250],
    ]
      .map(([u, v, t], i) =>
        leaf(x + u * r, y + v * r, r * 0.36, t, i % 2 ? C.mint : '#58BF9C', 0.34),
      )
      .join('') +
    rings +
    [
      [0.14, -0.6],
      [0.3, -0.5],
      [0.16, -0.38],
      [0.44, -0.34],
      [0.3, -0.24],
      [0.56, -0.16],
      [0.14, -0.14],
      [0.42, -0.1],
    ]
      .map(([u, v], i) =>
        oval(
          x + u * r,
          y + v * r,
          r * 0.06,
          r * 0.04,
          i % 2 ? '#E9A93C' : '#F3BE5A',
          `transform="rotate(${i * 40} ${x + u * r} ${y + v * r})"`,
        ),
      )
      .join('') +
    put(
      x + r * 0.34,
      y + r * 0.32,
      solid('M-46 -16C-30 -40 30 -34 46 -6C40 26 -20 36 -44 16Z', '#FF9F86', { by: 4 }) +
        line(
          'M-24 -18C-18 -4 -18 6 -24 18M0 -24C6 -6 6 8 0 24M22 -18C26 -6 26 6 20 18',
          '#FFD3C6',
          4,
        ),
      { size: r / 185, turn: 20 },
    ) +
    line(`M${x} ${y - r * 0.78}V${y + r * 0.78}M${x} ${y}H${x + r * 0.78}`, '#EDF3FB', 6)
  );
};
function healthyPlate() {
  // The elbows, at x 262 and 638, and the wrists, at 300 and 600, mirror each other about x = 450,
  // the plate's centre. Both hands are left off so that they can be drawn over the plate's rim.
  // The lap needs no clothes of its own because the plate covers y 505 to 825.
  const who = figure({
    s: 140,
    hip: [450, 740],
    build: 'm',
    skin: S[3],
    top: { colour: C.blue },
    nearArm: { mid: [262, 610], to: [300, 704], hand: null },
    farArm: { mid: [638, 610], to: [600, 704], hand: null },
    look: { hair: 'buzz', beard: true, mouth: 'smile' },
  });
  // Skin, flesh and stone are nested outlines around the same origin, painted from the outside in.
  // Working around 0, 0 also makes the turn spin the fruit about its own middle instead of
  // swinging it across the scene.
  const avocado = put(
    160,
    300,
    solid(
      'M0 -62C22 -62 26 -30 40 -6C58 30 34 62 0 62C-34 62 -58 30 -40 -6C-26 -30 -22 -62 0 -62Z',
      '#4FAE86',
      { by: 4 },
    ) +
      fill(
        'M0 -50C16 -50 20 -24 32 0C44 28 26 50 0 50C-26 50 -44 28 -32 0C-20 -24 -16 -50 0 -50Z',
        '#E9F4B8',
      ) +
      circle(0, 20, 19, '#A8714C'),
    { turn: -24 },
  );
  // The green crown starts at 0, -34, the dip in the top of the red outline. If the outline's dip
  // is moved, the crown's first point has to go with it.
  const tomato = put(
    738,
    300,
    solid(
      'M0 -34C30 -48 56 -26 54 4C52 36 26 50 0 50C-26 50 -52 36 -54 4C-56 -26 -30 -48 0 -34Z',
      C.coral,
      { by: 6 },
    ) + fill('M0 -34L-24 -44L-8 -28L-14 -12L0 -24L14 -12L8 -28L24 -44Z', '#4FAE86'),
    { turn: 12 },
  );
  // Person, plate and both hands are enlarged together so that the grip stays aligned. Scaling by
  // 1.15 from the origin would carry the middle from x 450 to 517.5, and the shift of -67 brings
  // it back to 450.5. The fruit, leaf and sparks stay outside this group and keep their own scale.
  return [
    blob(T.mint, 1),
    avocado,
    tomato,
    leaf(250, 190, 70, -60, C.mint),
    spark(660, 190, 16),
    spark(120, 450, 12, C.blue),
    spark(800, 450, 12, C.blue),
    put(
      -67,
      -122,
      who.all +
        platter(450, 665, 160) +
        hand(296, 698, { turn: 40, pose: 'fist', s: 140, skin: S[3] }) +
        hand(604, 698, { turn: 140, pose: 'fist', s: 140, skin: S[3], flip: true }),
      { size: 1.15 },
    ),
  ];
}

function guidedWalk() {
  // The figure is built at full length but is meant for the badge, centred at y 300. Its hip is at
  // 516 and its wrists at 560, well below the badge, so the hands are left out and no pants are
  // chosen.
  const doctor = figure({
    s: 96,
    hip: [640, 516],
    skin: S[2],
    turn: -0.2,
    top: { colour: C.white, sleeve: 'long', extra: (on) => coat(on) },
    nearArm: { to: [716, 560], hand: null },
    farArm: { to: [564, 560], hand: null },
    look: { hair: 'hijab', hairColour: C.blue },
  });
  // The legs end on opposite sides of the hip, at x 226 and 424, with the feet turned by 26 and
  // -12 degrees, which gives the stride: one foot lifts its heel and the other its toes. The near
  // hand is left off for the phone it holds.
  const who = figure({
    s: 94,
    hip: [330, 432],
    build: 'm',
    lean: 4,
    turn: 1,
    skin: S[0],
    top: { colour: C.yellow, sleeve: 'long' },
    pants: { colour: C.deep },
    nearLeg: { to: [226, 722], foot: { turn: 26 } },
    farLeg: { to: [424, 734], foot: { turn: -12 } },
    nearArm: { to: [418, 372], hand: null },
    farArm: { to: [258, 412] },
    look: { hair: 'short', hairColour: H.grey, beard: true },
  });
  // The meadow handed to blob() runs out to the edges of the 900 square, so its visible outline
  // comes from the blob. The loose hand here is given no skin and takes the default; if the walker
  // is changed from S[0], pass the new skin to this hand as well.
  return [
    blob(
      T.blue,
      5,
      fill('M0 650C200 560 330 610 470 600C620 590 740 560 900 640V900H0Z', '#CDEFE2'),
    ),
    tree(150, 650, 270),
    tree(760, 640, 190, '#8EDDC3'),
    ground(340, 772, 200, '#9FD8C4'),
    badge(640, 300, 128, T.coral, doctor.all),
    who.all,
    handset(448, 340, 58, 16),
    hand(418, 372, { turn: -34, pose: 'fist', s: 94 }),
    line('M470 316C478 308 488 304 498 304', C.blue, 6, 'stroke-dasharray="1 14"'),
    heart(742, 420, 50),
    sprig(600, 770, 90, { lean: 14 }),
    sprig(630, 772, 66, { lean: 26, colour: '#58BF9C' }),
  ];
}

// ---- fitness ----
function homeWorkout() {
  // A low lunge. The far knee is fixed at 370, 700, nearly level with its ankle at 212, 698, so
  // the shin lies along the floor. That leg needs mid, because the end point alone would not say
  // where the knee rests. The front leg gives just its end and leaves the knee to figure().
  const who = figure({
    s: 104,
    hip: [400, 520],
    turn: 1,
    lean: 2,
    skin: S[2],
    top: { colour: C.coral, sleeve: 'none', hem: 0.1 },
    pants: { colour: C.navy, loose: 0, length: 0.96 },
    shoes: { colour: C.yellow },
    nearLeg: { to: [572, 720] },
    farLeg: { mid: [370, 700], to: [212, 698], foot: { turn: 56 } },
    nearArm: { to: [488, 430], hand: 'fist' },
    farArm: { to: [520, 400], hand: 'fist' },
    look: { hair: 'pony', hairColour: H.black },
  });
  // The mat's y of 744 is 24 below the front ankle at 720, which leaves room for the shoe. Keep
  // that distance when moving either one, or the figure will float above the mat or sink into it.
  return [
    blob(T.coral, 2),
    pane(150, 170, 190, 220, sun(290, 230, 26) + cloud(210, 260, 70)),
    potted(770, 748, 240, { w: 86, colour: C.blue }),
    mat(140, 744, 560, C.lavender),
    who.all,
  ];
}

function running() {
  // Elbows and knees are all set by hand through mid, as the pose depends on opposite arm and leg
  // swinging together. The ankles stop at y 660 and 674 while the ground is at 758, so both feet
  // are in the air.
  const who = figure({
    s: 98,
    hip: [430, 452],
    lean: 9,
    turn: 1,
    skin: S[1],
    top: { colour: C.mint, sleeve: 'long', hem: -0.04 },
    pants: { colour: C.navy, loose: 0 },
    shoes: { colour: C.coral },
    nearLeg: { mid: [394, 618], to: [242, 660], foot: { turn: 74 } },
    farLeg: { mid: [588, 516], to: [582, 674], foot: { turn: -8 } },
    nearArm: { mid: [452, 412], to: [556, 366], hand: 'fist' },
    farArm: { mid: [352, 356], to: [372, 458], hand: 'fist' },
    look: { hair: 'hijab', hairColour: C.royal, tilt: 2 },
  });
  // Sun, houses, hills and path are passed to blob() as its contents, and their fills reach x 0
  // and 900 so the blob's edge is filled right across. Trees and runner stand outside it and may
  // overlap its outline. The small, narrow ground patch well below the feet reads as the shadow of
  // a jump.
  return [
    blob(
      T.yellow,
      6,
      sun(690, 220, 50) +
        cloud(250, 230, 110) +
        box(120, 440, 70, 230, 8, '#F7E3B0') +
        box(200, 380, 84, 290, 8, '#F9E8BD') +
        box(620, 430, 76, 240, 8, '#F7E3B0') +
        box(706, 490, 66, 180, 8, '#F9E8BD') +
        fill('M0 640C200 600 360 640 500 620C640 600 760 620 900 640V900H0Z', '#CDEFE2') +
        fill('M0 740C300 716 600 716 900 734V786C600 800 300 800 0 790Z', '#F3F7FC'),
    ),
    tree(150, 672, 210),
    tree(762, 664, 170, '#8EDDC3'),
    ground(420, 758, 130, '#C2D3EA'),
    who.all,
    line('M270 322H190M290 282H240', '#fff', 8),
  ];
}

function coachPlan() {
  // The far arm reaches to 470, 330, just right of the phone, whose edge is at x 430. The pointing
  // hand therefore has to be painted after the phone.
  const who = figure({
    s: 98,
    hip: [640, 421],
    build: 'm',
    turn: -0.3,
    skin: S[4],
    top: {
      colour: C.coral,
      // A cord and a name tag that move with the trunk, because their places come from on(). It
      // returns an x, y pair: inside a template string the pair prints as "x,y", which a path
      // accepts, but box() needs separate numbers, hence the [0] and [1]. Subtracting 9 roughly
      // centres the 20 wide tag under the cord's lowest point.
      extra: (on) =>
        line(`M${on(1, -0.2)}L${on(0.66, -0.02)}L${on(1, 0.2)}`, C.navy, 4) +
        box(on(0.66, -0.02)[0] - 9, on(0.66, -0.02)[1], 20, 13, 6, C.yellow),
    },
    pants: { colour: C.navy },
    nearLeg: { to: [680, 750] },
    farLeg: { to: [604, 750] },
    farArm: { to: [470, 330], hand: 'point', bend: -1 },
    nearArm: { to: [728, 462], bend: -1 },
    look: { hair: 'buzz', mouth: 'laugh' },
  });
  // Works like a table row on its own card, 92 high, so y + 46 is the middle. The sign is drawn by
  // the caller in scene coordinates: for the row at 336 the dumbbell is given y 382, and for the
  // row at 548 the sun gets 594.
  const row = (y, colour, sign, done) =>
    card(
      152,
      y,
      246,
      92,
      box(166, y + 14, 64, 64, 18, colour) +
        sign +
        text(246, y + 30, [78, 52], '#D5E0F0', 20, 9) +
        (done
          ? tick(366, y + 46, 16)
          : `<circle cx="366" cy="${y + 46}" r="14" fill="none" stroke="#D5E0F0" stroke-width="5"/>`),
      { r: 20 },
    );
  // The progress ring is a faint full circle under a white arc. Both have centre 275, 232 and
  // radius 56. The arc starts at the top, 275, 176, and runs clockwise the long way to the left
  // point, 219, 232, which is three quarters of the turn. To show another share, move the end
  // point and set the large-arc flag to 0 for half a turn or less. Rows are 106 apart, leaving 14
  // between cards.
  return [
    blob(T.coral, 5),
    ground(470, 778, 340, '#F2CFC5'),
    phone(
      120,
      100,
      310,
      672,
      fill('M120 100H430V300C340 330 220 330 120 300Z', C.blue) +
        `<circle cx="275" cy="232" r="56" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="13"/>` +
        line('M275 176A56 56 0 1 1 219 232', '#fff', 13) +
        heart(275, 234, 44, C.white) +
        row(336, T.coral, dumbbell(198, 382, 50, -35), true) +
        row(442, T.mint, leaf(182, 504, 44, -45, C.mint), true) +
        row(548, T.yellow, sun(198, 594, 14), false) +
        box(200, 668, 150, 44, 22, C.royal),
    ),
    potted(790, 776, 170, { w: 66, colour: C.yellow }),
    who.all,
    spark(500, 180, 16),
    spark(770, 250, 14, C.coral),
  ];
}

// ---- mind ----
function meditation() {
  // Crossed legs, set almost as a mirror about x = 450: the knees are at 262 and 638, the wrists
  // at 284 and 616. The near ankle ends at 470 and the far one at 430, each past the middle, and
  // this is what makes the shins cross.
  const who = figure({
    s: 118,
    hip: [450, 606],
    build: 'm',
    skin: S[2],
    top: { colour: C.white },
    pants: { colour: C.deep, loose: 0.5, length: 0.9 },
    shoes: { kind: 'bare' },
    nearLeg: { mid: [262, 668], to: [470, 716], foot: { turn: 4, dir: 1 } },
    farLeg: { mid: [638, 668], to: [430, 716], foot: { turn: -4, dir: -1 } },
    nearArm: { to: [284, 636], hand: 'relax', aim: 140 },
    farArm: { to: [616, 636], hand: 'relax', aim: 40 },
    look: { hair: 'short', hairColour: H.black, eyes: 'closed', mouth: 'soft' },
  });
  // The pelvis is not drawn from the figure. An oval stands in for it between trunk and legs,
  // closing the gap that the wide knees would leave. It has to keep the colour of the pants,
  // C.deep. The cushion is two ovals ten units apart, the lower one darker, which gives it a thick
  // edge.
  return [
    blob(T.lavender, 4),
    circle(450, 380, 250, '#DCD4FF', 'opacity=".6"'),
    circle(450, 380, 180, '#FFF3D6'),
    cloud(200, 240, 120),
    cloud(700, 300, 100),
    sprig(160, 760, 210, { lean: -14 }),
    sprig(206, 764, 130, { lean: 10, colour: '#58BF9C' }),
    sprig(750, 760, 190, { lean: 12 }),
    sprig(706, 764, 120, { lean: -12, colour: '#58BF9C' }),
    oval(450, 752, 290, 34, C.coral),
    oval(450, 742, 290, 32, light(C.coral, 0.2)),
    who.draw('trunk'),
    oval(450, 665, 120, 62, C.deep),
    who.draw('farLeg', 'nearLeg', 'farArm', 'nearArm', 'neck', 'head'),
    leaf(300, 180, 44, 20, C.mint),
    leaf(610, 170, 40, 150, C.mint),
    spark(330, 300, 12),
    spark(580, 270, 12),
  ];
}

function sleeping() {
  // A head without a body, since the quilt hides the rest. The tilt of -72 degrees lays it nearly
  // flat on the pillow. head() gives separate back and front pieces, and here they are painted one
  // directly after the other.
  const face = head(322, 556, {
    s: 124,
    tilt: -72,
    skin: S[3],
    hair: 'curly',
    hairColour: H.black,
    eyes: 'closed',
    mouth: 'soft',
  });
  // Stars share one pale yellow, which stands out on the dark sky; change it here for all of them.
  const star = (x, y, r) => spark(x, y, r, '#FFE2A3');
  // The quilt comes after the head so that it covers the neck, and the cat after the quilt so that
  // it lies on top. The pale turned-down part repeats the quilt's left outline exactly, from 312,
  // 664 to 400, 546 and again from 350, 722 back to the start. Edit those curves in both paths, or
  // blue will show along the edge. The halo inside the blob shares the moon's centre, 600, 240.
  return [
    blob('#27427F', 3, circle(600, 240, 105, '#3A5A9E') + oval(450, 800, 420, 60, '#1E3568')),
    moon(600, 240, 64),
    star(250, 190, 18),
    star(390, 130, 12),
    star(180, 330, 12),
    star(470, 210, 15),
    star(764, 400, 14),
    star(330, 280, 9),
    cloud(470, 330, 110, '#4A6AAD'),
    cloud(690, 300, 90, '#4A6AAD'),
    solid('M110 470Q110 440 140 440H160Q186 440 186 470V770H110Z', C.yellow, { by: 6 }),
    box(720, 600, 60, 170, 20, dark(C.yellow, 0.08)),
    box(140, 640, 620, 96, 26, C.white),
    box(140, 690, 620, 46, 20, C.tint.grey),
    solid(
      'M180 610C170 570 200 540 250 548C320 536 400 544 430 566C450 590 440 640 410 648H210C190 648 184 630 180 610Z',
      '#DCE9FB',
      { by: 6 },
    ),
    face.back,
    face.front,
    solid(
      'M312 664C300 610 330 556 400 546C500 528 560 566 620 560C680 552 740 586 750 640C756 690 752 716 740 724C620 738 460 736 350 722C322 704 314 684 312 664Z',
      C.blue,
      { by: 10 },
    ),
    line('M470 560C460 610 480 660 520 690M620 580C600 630 620 680 650 700', dark(C.blue, 0.2), 4),
    fill(
      'M312 664C300 610 330 556 400 546C424 570 392 650 404 726C384 725 366 723 350 722C322 704 314 684 312 664Z',
      light(C.blue, 0.55),
    ),
    cat(640, 566, 130, C.coral),
  ];
}

function journalling() {
  // The near hand is left off because it must close around the pen, which in turn lies over the
  // book. The far hand stays on the figure: it ends at 452, 566, under the book, and looks as if
  // it supports it.
  const who = figure({
    s: 112,
    hip: [330, 668],
    lean: -16,
    bow: -0.1,
    build: 'm',
    turn: 0.7,
    skin: S[0],
    top: { colour: C.mint, sleeve: 'long' },
    pants: { colour: C.deep },
    shoes: { kind: 'bare' },
    nearLeg: { to: [598, 728] },
    farLeg: { to: [640, 722] },
    farArm: { to: [452, 566] },
    nearArm: { to: [424, 560], hand: null },
    look: { hair: 'short', hairColour: H.auburn, glasses: C.navy, turn: 0.5, nod: 1, tilt: 8 },
  });
  // The cover is painted first and the white pages over it. The pages stay a little inside the
  // cover at left and right, so a coral rim remains visible. The piece is turned as a whole about
  // the middle of the spine.
  const book = put(
    470,
    548,
    solid('M-66 4L0 14L70 -8L66 -18L0 2L-62 -8Z', C.coral, { by: 3 }) +
      fill('M-60 -8C-40 -16 -16 -12 0 0C16 -16 42 -24 64 -20L0 6Z', '#fff'),
    { turn: -18 },
  );
  // Draw order builds the depth: far leg, far arm, body, near leg, trunk, head, then the book in
  // front of the body, the near arm over the book, the pen, and the hand last. The near arm is
  // left out of the draw() call and added by itself for this reason; naming it in both places
  // would paint it under the book too.
  return [
    blob(T.coral, 4),
    ground(440, 764, 330, '#F2CFC5'),
    solid(
      'M130 750C90 640 130 470 230 452C320 440 350 560 380 640C470 650 470 760 420 762H170C150 762 136 764 130 750Z',
      C.yellow,
      { by: 12 },
    ),
    bubble(500, 180, 120, 96, C.white, 1),
    heart(560, 230, 46),
    bubble(650, 270, 120, 96, C.white, 1),
    sun(710, 318, 20),
    potted(760, 764, 220, { w: 80, colour: C.blue }),
    who.draw('farLeg', 'hairBack', 'farArm', 'pelvis', 'nearLeg', 'trunk', 'neck', 'head'),
    book,
    who.nearArm,
    line('M452 556L474 506', C.navy, 7),
    hand(424, 562, { turn: -18, pose: 'fist', s: 112, skin: S[0] }),
  ];
}

// ---- women's health ----
function cycleCalendar() {
  // Four weeks of seven days, made as one string for the card. The index i counts from 0, so it is
  // one less than the day's place in the month.
  const days = Array.from({ length: 28 }, (_, i) => {
    // The remainder gives the column and the whole part gives the week. For i = 15 the column is 1
    // and the row 2, so the dot is at 459, 446. Centres run from 405 to 729 across and from 322 to
    // 508 down, which stays within the card at 358 to 778 and 176 to 576.
    const x = 405 + (i % 7) * 54,
      y = 322 + Math.floor(i / 7) * 62;
    // Both tests leave out their limits: coral covers i from 2 to 6, mint 13 to 17, and other days
    // are grey. Each coloured run is five days long, and the coral one ends at the last column of
    // the first week.
    const colour = i > 1 && i < 7 ? C.coral : i > 12 && i < 18 ? C.mint : '#DFE8F4';
    // The marked day, i = 15, is the middle of the mint run. It gets a larger dot and a white
    // heart painted on top. Its radius of 23 plus a neighbour's 18 makes 41, under the column
    // distance of 54, so the dots do not touch.
    return circle(x, y, i === 15 ? 23 : 18, colour) + (i === 15 ? heart(x, y, 24, C.white) : '');
  }).join('');
  // The far hand points at 372, 366, just inside the calendar's left edge at 358, so this figure
  // must be painted after the card.
  const who = figure({
    s: 98,
    hip: [235, 421],
    turn: 0.3,
    skin: S[4],
    top: { colour: C.yellow },
    pants: { colour: C.deep, loose: 0.7 },
    nearLeg: { to: [198, 750] },
    farLeg: { to: [270, 750] },
    nearArm: { to: [150, 464] },
    farArm: { to: [372, 366], hand: 'point', bend: 1, flip: false, wrist: 8 },
    look: { hair: 'bun', hairColour: H.black, mouth: 'laugh' },
  });
  // The header is made of two coral boxes: a rounded one for the top corners and a square one from
  // y 220 to 260 that covers its lower rounding and gives a straight edge. The days come last
  // inside the card. The flowers follow the pot so that they stand in front of its plant.
  return [
    blob(T.coral, 1),
    ground(440, 778, 340, '#F2CFC5'),
    card(
      358,
      176,
      420,
      400,
      box(358, 176, 420, 84, 30, C.coral) +
        box(358, 220, 420, 40, 0, C.coral) +
        text(400, 212, [130], '#fff', 0, 13) +
        box(440, 152, 14, 50, 7, C.navy) +
        box(682, 152, 14, 50, 7, C.navy) +
        days,
      { r: 30 },
    ),
    potted(700, 776, 170, { w: 72, colour: C.lavender }),
    flower(690, 616, 30),
    flower(736, 650, 24, C.lavender),
    flower(662, 660, 22, C.yellow),
    who.all,
    spark(320, 150, 14),
    spark(820, 330, 13, C.coral),
  ];
}

function nourishing() {
  // This figure is drawn in two rounds with the table between them, so it is never placed as a
  // whole. The near hand is left off for the fork.
  const who = figure({
    s: 112,
    hip: [310, 560],
    turn: 0.6,
    lean: 2,
    skin: S[0],
    top: { colour: C.lavender },
    pants: { colour: C.navy },
    nearLeg: { to: [482, 740] },
    farLeg: { to: [520, 736] },
    farArm: { to: [506, 470], hand: 'flat', aim: 8 },
    nearArm: { to: [446, 396], hand: null },
    look: { hair: 'long', hairColour: H.blond, mouth: 'smile', tilt: 4, brows: H.brown },
  });
  // Leaves and fruit come first and the white bowl last, hiding whatever reaches below its rim at
  // y -8. That is why the pieces can be placed loosely. The bowl's lowest point is 58, which puts
  // it at 510 in the scene, just over the table top that begins at 508.
  const bowl = put(
    590,
    452,
    [
      [-52, -12, 190],
      [-24, -18, 230],
      [10, -18, 270],
      [40, -14, 320],
      [60, -8, 350],
      [-8, -8, 250],
    ]
      .map(([x, y, t], i) => leaf(x, y, 48, t, i % 2 ? C.mint : '#58BF9C', 0.36))
      .join('') +
      circle(-34, -12, 15, C.coral) +
      circle(18, -16, 15, C.coral) +
      circle(46, -10, 10, C.lavender) +
      circle(-8, -14, 11, C.yellow) +
      solid('M-84 -8H84C84 38 46 58 0 58C-46 58 -84 38 -84 -8Z', C.white, { by: 7 }),
  );
  // Stool first, then legs and trunk, then the table leg and top so that they cover the knees,
  // then the food. Neck, head and near arm follow, since they belong in front of the table, and
  // the fork and hand finish the grip. The glass ends at y 508, exactly on the table's upper edge;
  // move the table and the bowl and glass must follow.
  return [
    blob(T.mint, 6),
    ground(440, 772, 340, '#B7DFD3'),
    box(520, 226, 240, 14, 7, '#8DB9F0'),
    potted(580, 226, 92, { w: 40, colour: C.coral }),
    mug(668, 212, 34, C.yellow),
    potted(724, 226, 76, { w: 34, colour: C.blue }),
    line('M236 610V768M392 610V768', C.deep, 12) +
      box(210, 590, 206, 24, 12, C.coral) +
      solid('M190 400Q190 380 208 380Q224 380 226 400L240 592H212Z', C.coral, { by: 4 }),
    who.draw('farArm', 'farLeg', 'hairBack', 'pelvis', 'nearLeg', 'trunk'),
    box(606, 520, 22, 250, 8, C.deep),
    box(540, 758, 154, 14, 7, C.deep),
    solid(
      'M440 508H800Q812 508 812 520Q812 532 800 532H440Q428 532 428 520Q428 508 440 508Z',
      C.blue,
      { by: 5 },
    ),
    bowl,
    solid('M712 428H764L758 500Q757 508 750 508H726Q719 508 718 500Z', '#CBE7FF', { by: 4 }) +
      fill('M715 452H761L757 500Q756 506 750 506H726Q720 506 719 500Z', C.yellow) +
      line('M742 452L756 400', C.coral, 5),
    who.draw('neck', 'head', 'nearArm'),
    put(
      470,
      384,
      line('M-44 0H46', '#8FA3C2', 6) +
        line('M74 -9H58Q46 -9 46 0Q46 9 58 9H74M50 0H74', '#8FA3C2', 4),
      { turn: -26 },
    ),
    hand(446, 396, { turn: -24, pose: 'fist', s: 112 }),
  ];
}

function together() {
  // This figure and the next are mirror images about x = 450, apart from looks and clothes. An x
  // here becomes 900 - x there, as with the hips at 322 and 578 and the raised wrists at 424 and
  // 476. The lowered fists are the near exception, at 430 and 472.
  const a = figure({
    s: 92,
    hip: [322, 442],
    lean: 10,
    bow: -0.12,
    turn: 0.2,
    skin: S[3],
    top: { colour: C.coral, sleeve: 'cap' },
    pants: { colour: C.navy, loose: 0, length: 0.96 },
    shoes: { kind: 'bare' },
    nearLeg: { to: [282, 752] },
    farLeg: { to: [366, 752] },
    nearArm: { mid: [318, 158], to: [424, 128], hand: 'relax', aim: 14, flip: true },
    farArm: { to: [430, 452], hand: 'fist', bend: 1 },
    look: { hair: 'curly', tilt: 10, mouth: 'laugh', eyes: 'happy' },
  });
  // The mirrored partner: lean, bow, turn and tilt change sign, flip is reversed, and an aim of 14
  // degrees becomes 180 - 14 = 166. When one pose is changed, carry the change over in this way or
  // the raised hands no longer meet.
  const b = figure({
    s: 92,
    hip: [578, 442],
    lean: -10,
    bow: 0.12,
    turn: -0.2,
    skin: S[1],
    top: { colour: C.blue, sleeve: 'cap' },
    pants: { colour: C.deep, loose: 0, length: 0.96 },
    shoes: { kind: 'bare' },
    nearLeg: { to: [618, 752] },
    farLeg: { to: [534, 752] },
    nearArm: { mid: [582, 158], to: [476, 128], hand: 'relax', aim: 166, flip: false },
    farArm: { to: [472, 452], hand: 'fist', bend: -1 },
    look: { hair: 'bob', hairColour: H.brown, tilt: -10, mouth: 'smile' },
  });
  // The mats follow the same symmetry, 190 to 410 and 490 to 710, with an 80 wide gap in the
  // middle. The heart hangs on the centre line, between the two leaning bodies.
  return [
    blob(T.lavender, 5),
    ground(450, 776, 300, '#CFC6F5'),
    mat(190, 764, 220, C.mint),
    mat(490, 764, 220, C.yellow),
    heart(450, 330, 54),
    potted(130, 776, 180, { w: 66, colour: C.blue }),
    potted(776, 776, 150, { w: 58, colour: C.coral }),
    a.all,
    b.all,
  ];
}

// ---- physiotherapy ----
function backStretch() {
  // On hands and knees: a lean of 77 degrees brings the trunk almost level and the strong bow
  // rounds the back. The knees are fixed at y 708 and the hands end near 720, so both rest on the
  // mat at 736. The near and far limbs are set about 30 apart so that the far ones remain visible.
  const who = figure({
    s: 112,
    hip: [300, 528],
    lean: 77,
    bow: -0.62,
    turn: 1,
    skin: S[1],
    top: { colour: C.blue, hem: 0.0 },
    pants: { colour: C.navy, loose: 0 },
    shoes: { kind: 'bare' },
    nearLeg: { mid: [318, 708], to: [142, 722], foot: { turn: 176, dir: 1 } },
    farLeg: { mid: [350, 708], to: [176, 722], foot: { turn: 176 } },
    nearArm: { to: [500, 722], hand: 'flat', aim: 2 },
    farArm: { to: [530, 718], hand: 'flat', aim: 2 },
    look: { hair: 'bun', hairColour: H.brown, tilt: 132, eyes: 'closed' },
  });
  // Three arcs follow the rounded back and suggest its upward movement. Going up they get thinner,
  // 9, 7 and 5, and fainter, from full strength to 0.55 and 0.3. They are fixed paths that do not
  // follow the figure, so a change of hip, lean or bow means redrawing them.
  return [
    blob(T.blue, 2),
    pane(560, 170, 180, 200, sun(692, 226, 24) + cloud(615, 250, 64)),
    potted(780, 740, 230, { w: 80, colour: C.coral }),
    mat(90, 736, 620, C.mint),
    who.all,
    line('M262 456C300 410 356 392 420 396', C.coral, 9) +
      line('M262 416C300 376 356 360 414 364', C.coral, 7, 'opacity=".55"') +
      line('M276 372C310 344 356 332 402 334', C.coral, 5, 'opacity=".3"'),
  ];
}

function kneeExercise() {
  // The near leg is held out almost straight: knee at 434, 492 and ankle at 590, 462, with the
  // foot turned by -78 degrees so that the toes point up. The hip at y 504 sits just above the
  // bench, whose top is at 530.
  const patient = figure({
    s: 100,
    hip: [262, 504],
    turn: 0.75,
    lean: -6,
    build: 'm',
    skin: S[0],
    top: { colour: C.yellow },
    pants: { colour: C.deep, length: 0.5, loose: 0.5 },
    farLeg: { to: [440, 664], foot: { turn: 8 } },
    nearLeg: { mid: [434, 492], to: [590, 462], foot: { turn: -78 } },
    nearArm: { to: [190, 516], hand: 'flat', aim: 170, bend: -1 },
    farArm: { to: [322, 470], hand: 'relax' },
    look: { hair: 'short', hairColour: H.grey, turn: 0.5 },
  });
  // The two arms reach for the raised leg from either side. The far one goes under the knee, to
  // 470, 520, and the near one to the ankle, at 592, 484. Both ends are tied to the patient's pose
  // and must move with it.
  const therapist = figure({
    s: 100,
    hip: [728, 590],
    turn: -0.75,
    lean: -8,
    skin: S[3],
    top: { colour: C.mint },
    pants: { colour: C.navy },
    nearLeg: { to: [580, 744] },
    farLeg: { to: [548, 740] },
    nearArm: { to: [592, 484], hand: null },
    farArm: { to: [470, 520], hand: 'relax', aim: 190 },
    look: { hair: 'bun', turn: -0.5, tilt: -6 },
  });
  // The therapist is split so that the patient's leg passes between the arms: far arm first, then
  // the whole patient, then the pouf and the rest of the therapist. The loose hand is last and
  // closes over the ankle. Drawing the therapist in one go would put both arms on the same side of
  // the leg.
  return [
    blob(T.yellow, 4),
    ground(450, 776, 350, '#EBD9A8'),
    card(
      560,
      130,
      170,
      120,
      line('M590 220L630 190L660 204L702 160', C.mint, 8) + circle(702, 160, 9, C.mint),
    ),
    line('M170 560V768M392 560V768', C.deep, 12),
    solid(
      'M120 530H430Q444 530 444 544V556Q444 570 430 570H120Q106 570 106 556V544Q106 530 120 530Z',
      C.blue,
      { by: 6 },
    ),
    therapist.draw('farArm'),
    patient.all,
    pouf(736, 620, 130, 152, C.coral),
    therapist.draw('farLeg', 'hairBack', 'pelvis', 'nearLeg', 'trunk', 'neck', 'head', 'nearArm'),
    hand(594, 484, { turn: 196, pose: 'fist', s: 100, skin: S[3], flip: true }),
  ];
}

function deskPosture() {
  // Both wrists end at y 488 and 484, a little above the desk's surface at 498, which leaves room
  // for the flat hands on the keyboard.
  const who = figure({
    s: 106,
    hip: [300, 548],
    turn: 1,
    skin: S[2],
    top: { colour: C.coral, sleeve: 'long' },
    pants: { colour: C.navy },
    nearLeg: { to: [478, 742] },
    farLeg: { to: [510, 740] },
    nearArm: { to: [452, 488], hand: 'flat', aim: 4 },
    farArm: { to: [474, 484], hand: 'flat', aim: 4 },
    look: { hair: 'bob', hairColour: H.black },
  });
  // The figure is drawn in three steps to weave it through the furniture. The chair cushion covers
  // the pelvis but not the trunk, the desk covers the knees and the far arm, and the near arm lies
  // on top of the desk. The dashed line marks the posture, with its last dot on the hip at 300,
  // 548. The level line at y 262 runs from the head towards the screen, which begins at 228. These
  // marks are fixed and need moving with the figure.
  return [
    blob(T.mint, 3),
    ground(450, 774, 350, '#B7DFD3'),
    potted(150, 772, 190, { w: 70, colour: C.yellow }),
    line('M300 620V730M300 730L236 762M300 730L364 762', C.deep, 12) +
      circle(236, 766, 9, C.navy) +
      circle(364, 766, 9, C.navy),
    solid(
      'M214 350Q214 330 232 330Q248 330 250 350L262 570Q262 584 246 584H236Q222 584 220 570Z',
      C.blue,
      { by: 5 },
    ),
    who.draw('farArm', 'farLeg', 'hairBack', 'pelvis', 'nearLeg'),
    box(220, 590, 180, 30, 15, C.blue),
    who.draw('trunk', 'neck', 'head'),
    box(720, 516, 18, 254, 8, C.deep),
    box(440, 498, 346, 20, 10, C.yellow),
    box(486, 490, 90, 9, 4, C.navy),
    box(690, 482, 90, 16, 8, C.deep) +
      box(728, 360, 16, 130, 6, C.deep) +
      solid(
        'M688 240Q688 228 700 228L716 232Q726 234 726 244V416Q726 426 716 428L700 432Q688 432 688 420Z',
        C.navy,
        { by: 4 },
      ) +
      fill('M688 244L680 250V410L688 416Z', '#9CCBFF'),
    who.nearArm,
    line('M304 262L296 390L300 548', C.royal, 5, 'stroke-dasharray="2 13"') +
      [
        [304, 262],
        [296, 390],
        [300, 548],
      ]
        .map(([x, y]) => circle(x, y, 10, '#fff', `stroke="${C.royal}" stroke-width="5"`))
        .join('') +
      line('M396 262H664', C.royal, 5, 'stroke-dasharray="2 14"'),
    tick(540, 180, 28),
    spark(440, 150, 13),
  ];
}

// ---- therapy ----
function videoSession() {
  // The hip at y 640 is far below the screen's lower edge at 494, so the body is cut there and no
  // pants are given. As with an open jacket elsewhere, the sleeves repeat its colour, here mint.
  const therapist = figure({
    s: 132,
    hip: [490, 640],
    build: 'm',
    skin: S[2],
    turn: 0.12,
    top: { colour: C.white, sleeve: 'long', sleeves: C.mint, extra: (on) => jacket(on, C.mint) },
    nearArm: { to: [392, 700] },
    farArm: { mid: [616, 560], to: [596, 462], hand: 'open', aim: -74, flip: true },
    look: { hair: 'short', hairColour: H.grey, glasses: C.navy, beard: true, mouth: 'smile' },
  });
  // Seen from behind (away). The hip at y 900 and the hands at 960 lie at or beyond the picture's
  // bottom edge on purpose, as the clip in the scene cuts the body at 780 and the chair hides the
  // cut.
  const client = figure({
    s: 132,
    hip: [310, 900],
    skin: S[0],
    top: { colour: C.coral },
    nearArm: { mid: [250, 840], to: [260, 960] },
    farArm: { mid: [370, 840], to: [360, 960] },
    look: { hair: 'bun', hairColour: H.auburn, away: true },
  });
  // Two clips are at work. The first equals the yellow background, 18 inside the dark frame on
  // each side, and trims therapist and plant to the screen. The second keeps what is above y 780;
  // its group is opened and closed by separate strings, so the client must stay between them. The
  // chair back, y 714 to 816, comes later and covers that cut. The ids must be unique in the page
  // if the picture is placed inline with others.
  return [
    blob(T.blue, 6),
    box(166, 120, 568, 392, 28, C.navy),
    `<clipPath id="screen"><rect x="184" y="138" width="532" height="356" rx="14"/></clipPath><g clip-path="url(#screen)">${box(184, 138, 532, 356, 0, T.yellow)}${box(590, 160, 90, 110, 10, '#fff')}${leaf(622, 250, 70, -70, C.mint)}${potted(246, 494, 230, { w: 80, colour: C.coral })}${therapist.all}</g>`,
    box(420, 512, 60, 40, 0, dark(C.navy, 0.1)),
    box(350, 546, 200, 16, 8, C.navy),
    box(90, 560, 720, 24, 12, C.yellow),
    box(130, 584, 18, 190, 6, dark(C.yellow, 0.2)),
    box(752, 584, 18, 190, 6, dark(C.yellow, 0.2)),
    mug(690, 546, 54, C.coral),
    steam(682, 500, 34, '#fff'),
    '<clipPath id="seat"><rect width="900" height="780"/></clipPath><g clip-path="url(#seat)">',
    client.draw('trunk', 'nearArm', 'farArm', 'neck', 'head'),
    '</g>',
    box(300, 800, 20, 44, 4, C.deep),
    box(240, 838, 140, 14, 7, C.deep),
    solid(
      'M216 714Q310 692 404 714Q436 722 436 750V780Q436 816 400 816H220Q184 816 184 780V750Q184 722 216 714Z',
      C.royal,
      { by: 8 },
    ),
  ];
}

function comfort() {
  // The sofa comes in a back and a front piece, so the couple can be placed between the two.
  const s = sofa(120, 778, 660, C.blue);
  // The far arm goes around the partner: elbow at 520, 440 and wrist at 612, 458, beyond the
  // partner's middle at x 530. Its hand is left off because arm and hand lie on opposite sides of
  // that partner.
  const a = figure({
    s: 128,
    hip: [360, 640],
    lean: 3,
    turn: 0.2,
    build: 'm',
    skin: S[4],
    top: { colour: C.yellow, sleeve: 'long' },
    farArm: { mid: [520, 440], to: [612, 458], hand: null },
    nearArm: { mid: [268, 570], to: [392, 612], hand: 'relax', aim: 8 },
    look: { hair: 'short', beard: true, tilt: 8, mouth: 'soft', eyes: 'closed' },
  });
  // The negative lean and the tilt of -16 bring this head towards the other one, which tilts by 8
  // the opposite way. The far arm is not described, as the scene does not draw it.
  const b = figure({
    s: 122,
    hip: [530, 650],
    lean: -7,
    turn: -0.15,
    skin: S[0],
    top: { colour: C.lavender, sleeve: 'long' },
    nearArm: { mid: [622, 580], to: [508, 622], hand: 'relax', aim: 170 },
    look: { hair: 'cap', hairColour: H.auburn, tilt: -16, mouth: 'soft', eyes: 'closed' },
  });
  // Four loose feet in place of drawn legs, the first two navy and the others mint, so one pair
  // for each person. Each shape spans -34 to 26 around y 752, that is 718 to 778: the tops are
  // tucked under the blanket and the soles reach the ground line.
  const feet = [300, 372, 500, 566]
    .map((x, i) =>
      put(
        x,
        752,
        solid('M-18 -34V4C-24 20 -22 26 0 26C22 26 24 20 18 4V-34Z', i < 2 ? C.navy : C.mint, {
          by: 4,
        }),
      ),
    )
    .join('');
  // Covers both laps, which are not drawn at all. The lower edge runs between y 738 and about 752,
  // below the tops of the feet at 718. If it is raised, the feet will show their cut ends. The
  // stripes and the fold go in as extra so that they belong to the same piece.
  const blanket = solid(
    'M232 640C280 596 350 600 420 612C490 598 590 596 640 640C660 670 656 720 648 738C560 752 330 752 240 738C226 716 222 672 232 640Z',
    C.mint,
    {
      by: 8,
      extra:
        line('M210 700H690', light(C.mint, 0.5), 10) +
        line('M210 718H690', light(C.mint, 0.5), 4) +
        line('M436 616C430 650 432 700 436 740', dark(C.mint, 0.15), 4),
    },
  );
  // The embrace depends on this order: the first person's far arm, then the partner's trunk in
  // front of it, and much later the hand on the partner's shoulder. The first trunk follows the
  // partner's, so it lies in front where they touch. Sofa front, feet and blanket come next, and
  // the near arms and heads last, resting above the blanket.
  return [
    blob(T.coral, 3),
    ground(450, 778, 360, '#F2CFC5'),
    s.back,
    a.draw('hairBack', 'farArm'),
    b.draw('hairBack', 'trunk', 'neck'),
    a.draw('trunk'),
    s.front,
    feet,
    blanket,
    a.draw('nearArm', 'neck', 'head'),
    b.draw('nearArm', 'head'),
    hand(606, 458, { turn: 110, s: 128, skin: S[4] }),
    heart(450, 190, 60),
    heart(520, 150, 30, C.lavender, 14),
    spark(380, 150, 13),
  ];
}

function lighterMind() {
  // The legs are stretched forward, to x 584 and 640, and the near hand is propped behind the hip
  // at 318, 520. The far hand is raised to 618, 300, below the floating hearts.
  const who = figure({
    s: 104,
    hip: [430, 500],
    turn: 0.5,
    lean: -6,
    skin: S[3],
    top: { colour: C.yellow },
    pants: { colour: C.navy },
    shoes: { kind: 'bare' },
    nearLeg: { to: [584, 668], foot: { turn: 14 } },
    farLeg: { to: [640, 650], foot: { turn: 6 } },
    nearArm: { to: [318, 520], hand: 'flat', aim: 172, bend: -1 },
    farArm: { to: [618, 300], hand: 'open', bend: 1 },
    look: { hair: 'curly', eyes: 'closed', tilt: -8, mouth: 'smile' },
  });
  // The large cloud serves as the seat. It is painted after the far arm but before the rest of the
  // body, so that hip, legs and the propping hand rest on it. The sun and the small clouds are
  // contents of the blob and belong to the background.
  return [
    blob(
      '#CFE5FF',
      1,
      sun(230, 240, 50) + cloud(270, 280, 120) + cloud(740, 430, 110) + cloud(330, 740, 110),
    ),
    who.draw('farArm'),
    cloud(440, 590, 450),
    who.draw('farLeg', 'hairBack', 'pelvis', 'nearLeg', 'trunk', 'neck', 'head', 'nearArm'),
    heart(676, 214, 44, C.coral, 10),
    heart(610, 160, 30, C.lavender, -12),
    heart(716, 144, 24, C.yellow, 14),
    spark(560, 210, 12),
    spark(760, 230, 12, C.white),
  ];
}

// ---- yoga ----
function treePose() {
  // The bent knee is fixed far out at 598, 538 and its foot brought back to 463, 588, against the
  // standing leg. The shoes face front, but that foot needs front: false to show its side. The
  // arms mirror about x = 450, and the aims of -84 and -96 lean the palms 6 degrees from upright
  // towards each other.
  const who = figure({
    s: 88,
    hip: [450, 456],
    skin: S[1],
    top: { colour: C.coral, sleeve: 'none' },
    pants: { colour: C.deep, loose: 0, length: 0.94 },
    shoes: { kind: 'bare', front: true },
    nearLeg: { to: [436, 750] },
    farLeg: { mid: [598, 538], to: [463, 588], foot: { turn: 98, front: false, dir: 1 } },
    nearArm: { mid: [366, 236], to: [438, 160], hand: 'flat', aim: -84 },
    farArm: { mid: [534, 236], to: [462, 160], hand: 'flat', aim: -96 },
    look: { hair: 'bob', hairColour: H.black, mouth: 'soft', eyes: 'closed' },
  });
  // The order differs from a plain standing figure. The standing leg comes before the pelvis and
  // the bent leg after it, so the raised foot lies over the thigh. Both arms come before the
  // trunk, which then covers their shoulder ends.
  return [
    blob(
      T.yellow,
      1,
      sun(450, 300, 130) +
        fill('M0 640C180 540 300 600 450 590C620 580 720 520 900 620V900H0Z', '#CDEFE2') +
        fill('M0 740C240 690 640 700 900 730V900H0Z', '#B5E6D4'),
    ),
    tree(180, 680, 280),
    tree(730, 670, 220, '#8EDDC3'),
    ground(446, 776, 110, '#8FCFB9'),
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
    sprig(300, 790, 80, { lean: -10 }),
    sprig(620, 786, 70, { lean: 12 }),
  ];
}

function warriorPose() {
  // Arms are level, both at y 366, and hands continue their line: aim is an angle on screen, 180
  // to the left and 0 to the right. The bent knee stands straight above its ankle, both at x 612,
  // while the other leg stretches out to 124.
  const who = figure({
    s: 100,
    hip: [420, 530],
    build: 'm',
    skin: S[4],
    top: { colour: C.mint, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0.1 },
    shoes: { kind: 'bare' },
    nearLeg: { to: [124, 728], foot: { dir: -1, turn: -6 } },
    farLeg: { mid: [612, 572], to: [612, 732], foot: { dir: 1 } },
    nearArm: { to: [130, 366], hand: 'flat', aim: 180 },
    farArm: { to: [710, 366], hand: 'flat', aim: 0 },
    look: { hair: 'buzz', turn: 1 },
  });
  // Both feet must fit on the mat, which runs from x 60 to 720. The ankles at 124 and 612 leave
  // space at each end for the feet that point outward.
  return [
    blob(T.lavender, 6),
    pane(540, 130, 190, 200, sun(684, 186, 24) + cloud(600, 210, 64)),
    potted(790, 750, 220, { w: 78, colour: C.yellow }),
    mat(60, 752, 660, C.coral),
    who.all,
  ];
}

function downwardDog() {
  // The hip is the highest point of the pose. A lean of 128 degrees is more than a right angle, so
  // the trunk slopes down from it towards the hands at x 662. The far hand and foot are offset by
  // 10 to 12 units to stay visible behind the near ones.
  const who = figure({
    s: 106,
    hip: [390, 400],
    lean: 128,
    turn: 1,
    skin: S[2],
    top: { colour: C.lavender, sleeve: 'none' },
    pants: { colour: C.navy, loose: 0 },
    shoes: { kind: 'bare' },
    nearLeg: { to: [204, 706] },
    farLeg: { to: [214, 718] },
    nearArm: { to: [662, 717], hand: 'flat', aim: 2 },
    farArm: { to: [674, 713], hand: 'flat', aim: 2 },
    look: { hair: 'bun', hairColour: H.brown, tilt: 142, eyes: 'closed' },
  });
  // The hills are painted from far to near, so the green field covers the foot of the blue ridge.
  // The mat spans x 120 to 780 and must hold both the feet, near 204, and the hands, near 674.
  return [
    blob(
      T.blue,
      4,
      sun(640, 230, 56) +
        fill('M0 600C160 440 260 470 380 560C500 470 640 430 900 600V900H0Z', '#BFD9F7') +
        fill('M0 640C240 580 600 600 900 630V900H0Z', '#CDEFE2'),
    ),
    cloud(250, 220, 120),
    tree(130, 690, 230),
    mat(120, 724, 660, C.coral),
    who.all,
  ];
}

/**
 * Maps picture names to functions; call an entry to get its markup. Names with a hyphen need
 * quotes, and carousel1 and carousel-01 are two different pictures. The numbers pass from 06 to
 * 10, so do not build names by counting up without checking that they exist.
 */
export const carousel = {
  carousel1: scene(expertByPhone),
  carousel2: scene(smallActivities),
  carousel3: scene(calmMoment),
  'carousel-01': scene(glucose),
  'carousel-02': scene(healthyPlate),
  'carousel-03': scene(guidedWalk),
  'carousel-04': scene(homeWorkout),
  'carousel-05': scene(running),
  'carousel-06': scene(coachPlan),
  'carousel-10': scene(meditation),
  'carousel-11': scene(sleeping),
  'carousel-12': scene(journalling),
  'carousel-13': scene(cycleCalendar),
  'carousel-14': scene(nourishing),
  'carousel-15': scene(together),
  'carousel-16': scene(backStretch),
  'carousel-17': scene(kneeExercise),
  'carousel-18': scene(deskPosture),
  'carousel-19': scene(videoSession),
  'carousel-20': scene(comfort),
  'carousel-21': scene(lighterMind),
  'carousel-22': scene(treePose),
  'carousel-23': scene(warriorPose),
  'carousel-24': scene(downwardDog),
};

/** A page of the web that is not there: it sleeps. Wider than high. */
export const down = () =>
  picture(
    blob(T.blue, 5, '', [450, 450, 420, 275]) +
      ground(450, 668, 250) +
      cloud(190, 300, 84) +
      moon(708, 290, 40) +
      put(
        450,
        470,
        card(
          -175,
          -130,
          350,
          250,
          fill('M-173 -84V-108Q-173 -128 -153 -128H153Q173 -128 173 -108V-84Z', C.deep) +
            circle(-146, -106, 8, C.coral) +
            circle(-120, -106, 8, C.yellow) +
            circle(-94, -106, 8, C.mint) +
            line('M-72 0C-60 14 -40 14 -28 0M28 0C40 14 60 14 72 0', C.navy, 9) +
            line('M-16 44C-8 54 8 54 16 44', C.navy, 8) +
            oval(-92, 36, 20, 13, C.coral, 'opacity=".5"') +
            oval(92, 36, 20, 13, C.coral, 'opacity=".5"'),
        ),
        { turn: -5, size: 1.15 },
      ) +
      line('M560 212H586L560 242H586', C.blue, 8) +
      line('M522 252H540L522 273H540', C.blue, 6) +
      spark(150, 470, 14, C.mint) +
      spark(770, 470, 16, C.coral) +
      spark(250, 222, 12),
    810,
  ).replace(
    'width="810" height="810" viewBox="0 0 900 900"',
    'width="810" height="540" viewBox="0 150 900 600"',
  );

/**
 * The second argument sets the output size to 810, while the drawing keeps its 900 unit
 * coordinates. The cables come first so that their ends disappear under the cloud, the plugs and
 * the phone: the left one starts at y 500, just inside the cloud's lower edge at 385 + 110 * 1.1 =
 * 506. The prongs end at x 404 and the socket begins at 440, and this gap of 36 shows the broken
 * connection.
 */
export const error = () =>
  picture(
    blob(T.blue, 3) +
      ground(450, 782, 290) +
      cloud(250, 180, 90) +
      line('M400 500C400 590 262 560 262 640C262 700 300 706 340 706', C.deep, 12) +
      line('M470 706C540 712 560 742 610 742H660', C.deep, 12) +
      put(
        420,
        385,
        solid(
          'M-170 110C-262 110 -268 -14 -176 -24C-172 -118 -62 -146 -12 -92C36 -156 158 -122 156 -24C262 -18 260 110 172 110Z',
          C.white,
          { shade: '#D3E3F8', by: 9 },
        ) +
          line('M-62 8C-52 20 -36 20 -26 8M26 8C36 20 52 20 62 8', C.navy, 8) +
          line('M-15 42C-8 51 8 51 15 42', C.navy, 7) +
          oval(-80, 38, 18, 12, C.coral, 'opacity=".5"') +
          oval(80, 38, 18, 12, C.coral, 'opacity=".5"'),
        { size: 1.1 },
      ) +
      put(
        362,
        706,
        solid('M-30 -28H8Q22 -28 22 -14V14Q22 28 8 28H-30Z', C.coral, { by: 5 }) +
          line('M24 -12H42M24 12H42', C.navy, 8),
      ) +
      put(
        462,
        706,
        solid('M30 -28H-8Q-22 -28 -22 -14V14Q-22 28 -8 28H30Z', C.yellow, { by: 5 }) +
          line('M-14 -12H-8M-14 12H-8', C.navy, 8),
      ) +
      phone(
        640,
        566,
        118,
        212,
        line(
          'M676 656C680 662 688 662 692 656M708 656C712 662 720 662 724 656M694 676C697 680 703 680 706 676',
          C.navy,
          5,
        ) +
          oval(672, 676, 8, 5, C.coral, 'opacity=".5"') +
          oval(728, 676, 8, 5, C.coral, 'opacity=".5"'),
      ) +
      spark(412, 645, 13) +
      spark(712, 430, 16, C.coral) +
      spark(170, 560, 14, C.mint),
    810,
  );
