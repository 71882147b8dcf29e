// Three soft bell notes going up, as a 44.1 kHz mono 16-bit WAV.
const RATE = 44100;
const LENGTH = 1.35;
const NOTES = [
  [0, 659.26, 0.8],
  [0.13, 880, 0.85],
  [0.27, 1318.51, 1],
]; // start, pitch, loudness
const PARTIALS = [
  [1, 1, 4.2],
  [2, 0.32, 6.5],
  [3.01, 0.12, 10],
  [5.4, 0.05, 22],
]; // ratio, loudness, decay

export function chime() {
  // 1.35 s at 44100 Hz makes 59535 samples, at two bytes each after the 44-byte header.
  const n = Math.floor(RATE * LENGTH);
  const wave = Float64Array.from({ length: n }, (_, i) => {
    const t = i / RATE;
    let v = 0;
    for (const [start, pitch, loud] of NOTES) {
      const u = t - start;
      if (u < 0) continue;
      // Loudness climbs from 0 over 6 ms, so that a note sets in without a click.
      const attack = Math.min(1, u / 0.006);
      for (const [ratio, part, decay] of PARTIALS)
        v +=
          loud * part * attack * Math.exp(-decay * u) * Math.sin(2 * Math.PI * pitch * ratio * u);
    }
    // From 1.2 s on the sum is drawn down to almost 0; otherwise notes still ringing would break
    // off at the end.
    return v * Math.min(1, (LENGTH - t) / 0.15);
  });
  // Notes and partials can add up past 1, so every sample is divided by the largest. That one
  // lands on 0.82 of full scale, 26869, which fits 16 bits.
  const peak = wave.reduce((m, v) => Math.max(m, Math.abs(v)), 0);
  const out = Buffer.alloc(44 + n * 2);
  out.write('RIFF', 0);
  out.writeUInt32LE(36 + n * 2, 4);
  out.write('WAVEfmt ', 8);
  out.writeUInt32LE(16, 16);
  out.writeUInt16LE(1, 20);
  out.writeUInt16LE(1, 22);
  out.writeUInt32LE(RATE, 24);
  out.writeUInt32LE(RATE * 2, 28);
  out.writeUInt16LE(2, 32);
  out.writeUInt16LE(16, 34);
  out.write('data', 36);
  out.writeUInt32LE(n * 2, 40);
  wave.forEach((v, i) => {
    out.writeInt16LE(Math.round((v / peak) * 0.82 * 32767), 44 + i * 2);
  });
  return out;
}
