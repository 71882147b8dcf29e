// What is heard in the media library: calm sounds, computed piece by piece as a player asks for them.

const RATE = 16_000;
const HEADER = 44;
const TURN = 2 * Math.PI;

/** Between -1 and 1, and the same for the same step. */
const chance = (step: number) => {
  const value = Math.sin(step * 12.9898) * 43758.5453;
  return 2 * (value - Math.floor(value)) - 1;
};
/** Noise without anything higher than this. */
const rush = (time: number, pitch: number) => {
  const step = Math.floor(time * pitch);
  const part = time * pitch - step;
  return chance(step) * (1 - part) + chance(step + 1) * part;
};
const tone = (time: number, pitch: number) => Math.sin(TURN * pitch * time);

/** A bowl that is struck every few seconds, and rings on. */
function bowl(time: number, pitch: number, every: number): number {
  let sum = 0;
  for (const struck of [time % every, (time % every) + every]) {
    const swing = Math.min(1, struck / 0.02) * Math.exp(-struck / 4);
    sum +=
      swing *
      (tone(struck, pitch) + 0.4 * tone(struck, pitch * 2.71) + 0.15 * tone(struck, pitch * 5.15));
  }
  return sum;
}

const CHORDS = [
  [130.81, 196, 246.94, 329.63],
  [110, 164.81, 261.63, 329.63],
  [87.31, 174.61, 220, 329.63],
  [98, 146.83, 246.94, 293.66],
];
function chords(time: number): number {
  const long = 8;
  const place = Math.floor(time / long);
  const chord = (index: number) =>
    (CHORDS[index % CHORDS.length] ?? []).reduce((sum, pitch) => sum + tone(time, pitch), 0) / 4;
  const fade = Math.max(0, ((time % long) - long + 2) / 2);
  return chord(place) * (1 - fade) + chord(place + 1) * fade;
}

/** Four seconds in, six seconds out. */
function breath(time: number): number {
  const at = time % 10;
  const swell = at < 4 ? Math.sin((at / 4) * Math.PI) : 0.8 * Math.sin(((at - 4) / 6) * Math.PI);
  return swell * rush(time, at < 4 ? 2400 : 1300);
}

const sounds = {
  waves: (time: number) =>
    (0.25 + 0.55 * Math.sin((TURN * time) / 18) ** 2) * rush(time, 1800) +
    0.2 * (0.5 + 0.5 * Math.sin((TURN * time) / 7)) * rush(time, 500),
  rain: (time: number) => 0.35 * rush(time, 7000) + 0.15 * rush(time, 900),
  bowls: (time: number, pitch: number) =>
    0.35 * bowl(time, 196 * pitch, 9) + 0.2 * bowl(time + 4, 293.66 * pitch, 13),
  breath: (time: number, pitch: number) => 0.55 * breath(time) + 0.12 * bowl(time, 262 * pitch, 10),
  music: (time: number) => 0.4 * chords(time),
};
export type Sound = keyof typeof sounds;

/** A WAV file of this length. Only the bytes that are asked for are computed. */
export function soundFile(sound: Sound, minutes: number, pitch = 1) {
  const samples = Math.round(minutes * 60 * RATE);
  const size = HEADER + samples * 2;
  const wave = sounds[sound];

  const header = Buffer.alloc(HEADER);
  header.write('RIFF', 0);
  header.writeUInt32LE(size - 8, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(samples * 2, 40);

  /** The bytes from the first to the last, that one included. */
  function read(first: number, last: number): Buffer {
    const from = Math.max(0, Math.floor((first - HEADER) / 2));
    const to = Math.max(from, Math.ceil((last + 1 - HEADER) / 2));
    const piece = Buffer.alloc((to - from) * 2);
    for (let i = from; i < to; i += 1) {
      const edge = Math.min(1, i / RATE, (samples - i) / RATE);
      const level = Math.max(-1, Math.min(1, wave(i / RATE, pitch))) * edge * 0.6;
      piece.writeInt16LE(Math.round(level * 32767), (i - from) * 2);
    }
    const whole = first < HEADER ? Buffer.concat([header, piece]) : piece;
    const start = first < HEADER ? first : first - HEADER - from * 2;
    return whole.subarray(start, start + last + 1 - first);
  }
  return { size, type: 'audio/wav', read };
}
