// The pictures of the media library: quiet landscapes, drawn anew for each request.

const SIDE = 400;

/** The same numbers each time, so that a picture stays what it is. */
function dice(seed: number) {
  // The seed must not be 0: the state would stay 0 and each roll would give from. The product
  // stays below 2^53, so no digit is lost. Seed 7 first gives 117649, which makes roll(0, 400)
  // about 0.02.
  let state = seed;
  // Each call moves the state on, so the order of rolls is part of the picture: one roll more in
  // the middle changes those that come after it.
  return (from: number, to: number) => {
    state = (state * 16807) % 2147483647;
    return from + (state / 2147483647) * (to - from);
  };
}
const many = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/**
 * Needs at least two colours, since one would divide 0 by 0. Three stand at 0, 0.5 and 1 from top
 * to bottom. It fills the whole square and so has to come first, and its fixed id allows one per
 * picture.
 */
const ground = (...colors: string[]) => {
  const stops = colors.map(
    (color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  return `<linearGradient id="ground" x2="0" y2="1">${stops.join('')}</linearGradient><rect width="${SIDE}" height="${SIDE}" fill="url(#ground)"/>`;
};
const glow = (x: number, y: number, radius: number, color: string, strength = 0.7) => {
  // Built from place and radius, so two glows in one picture must differ in at least one of them,
  // or they would share an id.
  const id = `glow-${x}-${y}-${radius}`;
  return `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="${y}" r="${radius}" fill="url(#${id})"/>`;
};
const disc = (x: number, y: number, radius: number, color: string) =>
  `${glow(x, y, radius * 3.5, color, 0.45)}<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

const stars = (count: number, lowest: number) => {
  // The seed is fixed, so the 60 stars of sea stand at the same x as the first 60 of the scene
  // stars; y is scaled by lowest.
  const roll = dice(7);
  return many(count, () => {
    const [x, y, size] = [roll(0, SIDE), roll(0, lowest), roll(0.4, 1.5)];
    return `<circle cx="${x}" cy="${y}" r="${size}" fill="white" opacity="${roll(0.3, 0.95)}"/>`;
  });
};
/** A ridge from side to side, and all beneath it. */
const hills = (y: number, height: number, color: string, seed: number) => {
  const roll = dice(seed);
  const [a, b, c] = [roll(0, 6), roll(0, 6), roll(1.5, 2.5)];
  const points = Array.from({ length: 41 }, (_, i) => {
    const x = (i / 40) * SIDE;
    // Two waves: the long one makes less than one full turn over the width, the short one about
    // 1.75. Together they stay within 0.85 either way, so a ridge with y 238 and height 34 runs
    // between about 209 and 267.
    const lift =
      Math.sin(a + (x / SIDE) * 6 * c * 0.4) * 0.6 + Math.sin(b + (x / SIDE) * 11) * 0.25;
    return `${x.toFixed(0)} ${(y - lift * height).toFixed(1)}`;
  });
  return `<path d="M0 ${SIDE}L${points.join('L')}L${SIDE} ${SIDE}Z" fill="${color}"/>`;
};
const firs = (y: number, height: number, color: string, seed: number) => {
  const roll = dice(seed);
  return many(22, (i) => {
    const [x, foot, tall] = [i * 19 + roll(-7, 7), y + roll(-6, 10), height * roll(0.6, 1.1)];
    // A triangle, with from and to as shares of the tree's height above its foot. The three tiers
    // overlap: at a height of 100 they span 0 to 55, 28 to 80 and 55 to 100, each narrower than
    // the one below.
    const tier = (from: number, to: number, half: number) =>
      `M${x} ${foot - tall * to}l${half} ${tall * (to - from)}h${-2 * half}z`;
    const wide = tall * 0.2;
    return `<path d="${tier(0, 0.55, wide)}${tier(0.28, 0.8, wide * 0.78)}${tier(0.55, 1, wide * 0.52)}" fill="${color}"/>`;
  });
};
/** Light that lies on water beneath a disc. */
const reflection = (x: number, from: number, color: string) => {
  const roll = dice(11);
  return many(16, (i) => {
    // The square of i lets the gaps grow downwards: with from at 214 the first strip lies at 220
    // and the last at about 344.
    const [y, half] = [from + 6 + i * i * 0.55, 9 + i * 3 + roll(0, 14)];
    return `<rect x="${x - half + roll(-6, 6)}" y="${y}" width="${2 * half}" height="${1 + i * 0.16}" rx="1" fill="${color}" opacity="${0.75 - i * 0.035}"/>`;
  });
};
const rings = (x: number, y: number, color: string, count = 5) =>
  many(
    count,
    (i) =>
      `<ellipse cx="${x}" cy="${y}" rx="${60 + i * 38}" ry="${10 + i * 7}" fill="none" stroke="${color}" stroke-width="1.5" opacity="${0.5 - i * 0.08}"/>`,
  );
/**
 * The opacity is on the group, so the three ellipses do not show through each other where they
 * overlap.
 */
const cloud = (x: number, y: number, size: number, color: string, opacity: number) =>
  `<g fill="${color}" opacity="${opacity}"><ellipse cx="${x}" cy="${y}" rx="${size}" ry="${size * 0.26}"/><ellipse cx="${x - size * 0.3}" cy="${y - size * 0.16}" rx="${size * 0.4}" ry="${size * 0.28}"/><ellipse cx="${x + size * 0.24}" cy="${y - size * 0.22}" rx="${size * 0.46}" ry="${size * 0.34}"/></g>`;
/**
 * Grows from the origin upwards and turns around it, so the caller must move the origin to the
 * flower's middle, as lotus does with translate(200 260).
 */
const petal = (turn: number, length: number, color: string) =>
  `<path d="M0 0C${-length * 0.34} ${-length * 0.4} ${-length * 0.2} ${-length * 0.85} 0 ${-length}C${length * 0.2} ${-length * 0.85} ${length * 0.34} ${-length * 0.4} 0 0Z" fill="${color}" transform="rotate(${turn})"/>`;
const stone = (y: number, half: number, height: number, color: string) =>
  `<ellipse cx="200" cy="${y}" rx="${half}" ry="${height}" fill="${color}"/><ellipse cx="${200 - half * 0.2}" cy="${y - height * 0.35}" rx="${half * 0.6}" ry="${height * 0.4}" fill="white" opacity=".12"/>`;

/**
 * Each scene is a function that joins its parts. SVG paints in the order of the text, so what is
 * far comes first and what is near comes last.
 */
const scenes = {
  sea: () =>
    ground('#0a1440', '#1d3a7a', '#3d6aa8', '#12306a', '#081a44') +
    stars(60, 170) +
    disc(200, 128, 27, '#fdf3d6') +
    `<rect y="214" width="400" height="186" fill="#0c2558" opacity=".75"/>` +
    reflection(200, 214, '#fdf3d6'),
  dawn: () =>
    ground('#355c9a', '#e79a8a', '#ffd9a0') +
    disc(205, 205, 30, '#fff2c8') +
    hills(238, 34, '#b4708a', 3) +
    hills(278, 38, '#80537f', 5) +
    hills(322, 34, '#4e3a66', 9),
  forest: () =>
    ground('#bfe0d2', '#7fb8a6', '#2f6b62') +
    glow(200, 90, 170, '#fffbe0', 0.8) +
    firs(232, 130, '#7fb0a2', 4) +
    firs(292, 160, '#4a8479', 6) +
    firs(408, 215, '#1f4f4b', 8),
  rain: () => {
    // One roll serves both parts: the 12 lights take the first 36 numbers, the drops those after
    // them. Changing the number of lights would move the drops as well.
    const roll = dice(21);
    const lights = ['#ffcf7d', '#ff9d7a', '#8fd0ff', '#ffe9b8'];
    return (
      ground('#0e1c3c', '#24406c', '#3a4a72') +
      many(12, (i) =>
        glow(roll(20, 380), roll(190, 390), roll(16, 46), lights[i % 4] ?? '', 0.55),
      ) +
      many(90, () => {
        const [x, y, long] = [roll(0, 400), roll(-20, 400), roll(10, 34)];
        return `<path d="M${x} ${y}l-3 ${long}" stroke="#cfe4ff" stroke-width="1.3" stroke-linecap="round" opacity="${roll(0.15, 0.6)}"/>`;
      })
    );
  },
  // Piled from the bottom up, each stone reaching a little into the one below: the second ends at
  // 267, while the first begins at 262.
  stones: () =>
    ground('#f2dcc4', '#cfd8d2', '#7fb0b2', '#3f7f8b') +
    rings(200, 300, '#ffffff') +
    stone(288, 74, 26, '#4c5a68') +
    stone(246, 54, 21, '#6b7783') +
    stone(211, 40, 17, '#8a8f95') +
    stone(183, 25, 13, '#b3aca4'),
  lotus: () =>
    ground('#0c2f4a', '#14596a', '#0b3c52') +
    glow(200, 210, 170, '#ffc7e0', 0.5) +
    rings(200, 262, '#a9e4e4') +
    `<g transform="translate(200 260)">${[-74, 74, -52, 52].map((turn) => petal(turn, 104, '#d9689e')).join('')}${[-30, 30].map((turn) => petal(turn, 116, '#ee8fb8')).join('')}${petal(0, 122, '#f9b9d2')}${[-15, 15].map((turn) => petal(turn, 84, '#fcd5e3')).join('')}</g>`,
  stars: () =>
    ground('#050a26', '#1b1f5c', '#4b3a86', '#8a5a94') +
    `<g transform="rotate(-32 200 160)">${glow(200, 150, 210, '#b79cff', 0.28)}${glow(120, 170, 120, '#9fd0ff', 0.25)}</g>` +
    stars(190, 300) +
    hills(304, 44, '#1a1440', 2) +
    hills(350, 30, '#0b0a26', 12),
  // The low ridge comes after the firs and in the same colour, so that their feet melt into it.
  aurora: () =>
    ground('#04122c', '#0b2b4a', '#123c54') +
    stars(80, 220) +
    many(
      3,
      (i) =>
        `<path d="M-20 ${170 - i * 34}C90 ${60 - i * 20} 150 ${230 - i * 40} 250 ${130 - i * 30}S380 ${90 - i * 10} 430 ${150 - i * 20}V${290 - i * 24}C330 ${210 - i * 20} 250 ${280 - i * 20} 160 ${240 - i * 20}S40 ${250 - i * 20} -20 ${290 - i * 20}Z" fill="${['#37e0a6', '#4fb8e8', '#8f7bea'][i]}" opacity=".24"/>`,
    ) +
    firs(342, 80, '#06182a', 15) +
    hills(338, 6, '#06182a', 4),
  desert: () =>
    ground('#2a2f6e', '#c9627a', '#ffb27a') +
    disc(238, 120, 22, '#fff3d9') +
    hills(250, 40, '#d9785a', 17) +
    hills(298, 46, '#a94f4e', 23) +
    hills(352, 34, '#6d3147', 29),
  snow: () => {
    const roll = dice(5);
    return (
      ground('#8fb3d9', '#d6e4f2', '#f4f8fc') +
      hills(214, 50, '#b9cfe6', 6) +
      firs(292, 90, '#5f86a6', 9) +
      hills(300, 24, '#e9f1f9', 3) +
      firs(410, 130, '#3b6587', 31) +
      many(
        80,
        () =>
          `<circle cx="${roll(0, 400)}" cy="${roll(0, 400)}" r="${roll(1, 3)}" fill="white" opacity="${roll(0.5, 1)}"/>`,
      )
    );
  },
  candle: () =>
    ground('#1a0d14', '#3a1c22', '#5a2c26') +
    glow(200, 176, 190, '#ffb45c', 0.6) +
    '<path d="M200 112C228 156 226 190 200 196C174 190 172 156 200 112Z" fill="#ffc65c"/><path d="M200 148C212 170 211 188 200 191C189 188 188 170 200 148Z" fill="#fff3cf"/><path d="M200 190v18" stroke="#3a1c22" stroke-width="3"/><rect x="166" y="206" width="68" height="130" rx="10" fill="#f0d9bd"/><rect x="166" y="206" width="22" height="130" rx="10" fill="white" opacity=".25"/><ellipse cx="200" cy="338" rx="98" ry="15" fill="#21110f"/>',
  // Six circles, from radius 172 down to 37, lie over each other, so the middle, where they all
  // meet, is lightest.
  breath: () =>
    ground('#5b6ee0', '#5fa6e8', '#7fd6d2') +
    many(
      6,
      (i) =>
        `<circle cx="200" cy="200" r="${172 - i * 27}" fill="white" opacity="${0.08 + i * 0.035}"/>`,
    ),
  clouds: () =>
    ground('#4a7fd0', '#f0b6c4', '#ffe6cf') +
    disc(206, 150, 24, '#fff6dd') +
    cloud(90, 226, 120, '#ffffff', 0.6) +
    cloud(318, 252, 130, '#ffffff', 0.7) +
    cloud(180, 300, 170, '#fff5f0', 0.85) +
    cloud(60, 358, 170, '#ffffff', 0.9) +
    cloud(330, 372, 190, '#ffffff', 0.95),
  // The ridges have different seeds and so different outlines, and each lower one covers the foot
  // of the one before.
  meadow: () =>
    ground('#7cc4ee', '#cdeaf2', '#f3f3cf') +
    disc(268, 110, 26, '#fff4b8') +
    hills(236, 36, '#a9d08a', 8) +
    hills(284, 40, '#74b06c', 14) +
    hills(336, 36, '#3f8758', 19),
};

/**
 * Taken from the keys, so renaming or removing a scene gives a type error wherever the library
 * still names it.
 */
export type Scene = keyof typeof scenes;

/** A scene, turned towards other colours by some degrees. */
export function drawScene(name: string, turn = 0): string | undefined {
  // The cast only quiets the compiler: a name like "moon" gives undefined, and && hands that on to
  // the caller.
  const scene = scenes[name as Scene];
  return (
    scene &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIDE} ${SIDE}" width="800" height="800"><g style="filter:hue-rotate(${turn}deg)">${scene()}</g></svg>`
  );
}
