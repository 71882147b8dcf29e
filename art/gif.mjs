// An endless GIF of flat drawings: one palette for all frames, and of each frame only what changed.

/** The commonest colours, at most 127, and every pixel's place among them. */
function reduce(frames) {
  const counts = new Map();
  for (const frame of frames)
    for (const colour of frame) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  const palette = [...counts]
    .sort((a, b) => b[1] - a[1])
    .slice(0, 127)
    .map(([colour]) => colour);
  const part = (colour, i) => (colour >> (16 - 8 * i)) & 255;
  const far = (a, b) => [0, 1, 2].reduce((sum, i) => sum + (part(a, i) - part(b, i)) ** 2, 0);
  const nearest = new Map(
    [...counts.keys()].map((colour) => [
      colour,
      palette.reduce(
        (best, other, i) => (far(colour, other) < far(colour, palette[best]) ? i : best),
        0,
      ),
    ]),
  );
  return { palette, indexed: frames.map((frame) => frame.map((colour) => nearest.get(colour))) };
}

/** The LZW code of the format, in blocks of at most 255 bytes. */
function pack(pixels, bits) {
  const clear = 1 << bits,
    bytes = [];
  let codes,
    width,
    held = 0,
    filled = 0;
  const emit = (code) => {
    held |= code << filled;
    for (filled += width; filled >= 8; filled -= 8, held >>>= 8) bytes.push(held & 255);
  };
  const begin = () => {
    codes = new Map();
    width = bits + 1;
  };
  begin();
  emit(clear);
  let run = pixels[0];
  for (const pixel of pixels.slice(1)) {
    const key = run * 256 + pixel,
      known = codes.get(key);
    if (known !== undefined) {
      run = known;
      continue;
    }
    emit(run);
    const next = clear + 2 + codes.size;
    if (next < 4096) {
      codes.set(key, next);
      if (next === 1 << width) width += 1;
    } else {
      emit(clear);
      begin();
    }
    run = pixel;
  }
  emit(run);
  emit(clear + 1);
  if (filled) bytes.push(held & 255);
  const blocks = [bits];
  for (let i = 0; i < bytes.length; i += 255)
    blocks.push(Math.min(255, bytes.length - i), ...bytes.slice(i, i + 255));
  return [...blocks, 0];
}

/** frames: each an array of 0xRRGGBB; delay: hundredths of a second a frame. */
export function gif(frames, width, height, delay) {
  const { palette, indexed } = reduce(frames);
  const word = (v) => [v & 255, v >> 8],
    same = 127;
  const colours = Array.from({ length: 128 }, (_, i) => palette[i] ?? 0).flatMap((c) => [
    c >> 16,
    (c >> 8) & 255,
    c & 255,
  ]);
  const out = [
    ...Buffer.from('GIF89a'),
    ...word(width),
    ...word(height),
    0xf6,
    0,
    0,
    ...colours,
    0x21,
    0xff,
    11,
    ...Buffer.from('NETSCAPE2.0'),
    3,
    1,
    0,
    0,
    0,
  ];
  let before;
  let shown = 0;
  indexed.forEach((frame, i) => {
    shown += delay;
    if (indexed[i + 1]?.every((pixel, k) => pixel === frame[k])) return; // an equal frame is one that stays longer
    const changed = before ? frame.map((pixel, k) => (pixel === before[k] ? same : pixel)) : frame;
    out.push(
      0x21,
      0xf9,
      4,
      0x05,
      ...word(shown),
      same,
      0,
      0x2c,
      0,
      0,
      0,
      0,
      ...word(width),
      ...word(height),
      0,
      ...pack(changed, 7),
    );
    before = frame;
    shown = 0;
  });
  return Buffer.from([...out, 0x3b]);
}
