// A film for the local server: a circle that grows as one breathes in, and shrinks as one breathes out.
import { webm } from './webm.mjs';

/**
 * Makes 720 pictures and six whole breaths of ten seconds, so the film ends where it began.
 */
const FILM = { width: 480, height: 270, seconds: 60, rate: 12 };

/** Runs in the page, which has the encoder. */
async function record({ width, height, seconds, rate }) {
  const frames = [];
  const encoder = new VideoEncoder({
    output: (chunk) => {
      const data = new Uint8Array(chunk.byteLength);
      chunk.copyTo(data);
      frames.push({
        time: Math.round(chunk.timestamp / 1000),
        isKey: chunk.type === 'key',
        data: btoa(Array.from(data, (byte) => String.fromCharCode(byte)).join('')),
      });
    },
    error: (error) => {
      throw error;
    },
  });
  encoder.configure({ codec: 'vp09.00.20.08', width, height, framerate: rate, bitrate: 30_000 });
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d');
  const [x, y] = [width / 2, height / 2];
  for (let i = 0; i < seconds * rate; i += 1) {
    const at = (i / rate) % 10;
    const isIn = at < 4;
    // Half cosine waves that meet without a jump: 0 at the start, 0.5 after 2 seconds, 1 at 4, 0.5
    // at 7 and back to 0 at 10.
    const size = isIn
      ? 0.5 - 0.5 * Math.cos((at / 4) * Math.PI)
      : 0.5 + 0.5 * Math.cos(((at - 4) / 6) * Math.PI);
    pen.fillStyle = '#1d3f86';
    pen.fillRect(0, 0, width, height);
    for (const [part, colour] of [
      [1, '#2a559f'],
      [0.82, '#4079c4'],
      [0.62, '#6db4e4'],
    ]) {
      pen.fillStyle = colour;
      pen.beginPath();
      // The outer radius runs from 48 to 124 and so stays within half the height, 135. An angle of
      // 7 is more than a full turn, which closes the circle.
      pen.arc(x, y, part * (48 + 76 * size), 0, 7);
      pen.fill();
    }
    pen.fillStyle = 'white';
    pen.font = '600 18px sans-serif';
    pen.textAlign = 'center';
    pen.fillText(isIn ? 'in' : 'out', x, y + 6);
    // Counted in microseconds; the output above turns them into milliseconds.
    const frame = new VideoFrame(canvas, { timestamp: (i / rate) * 1e6 });
    encoder.encode(frame, { keyFrame: i % (5 * rate) === 0 });
    frame.close();
  }
  // Chunks arrive later than the calls to encode, so the list is complete only after this.
  await encoder.flush();
  return frames;
}

export async function breathing(page) {
  // Encoders run on safe pages only.
  await page.route('https://art.example/', (route) => route.fulfill({ body: '' }));
  await page.goto('https://art.example/');
  // Only the function's text and FILM reach the page, so record can use nothing else of this
  // module. Bytes come back as base64 text, since the result is passed on as plain data.
  const frames = await page.evaluate(record, FILM);
  return webm({
    ...FILM,
    duration: FILM.seconds * 1000,
    codec: 'V_VP9',
    frames: frames.map((frame) => ({ ...frame, data: Buffer.from(frame.data, 'base64') })),
  });
}
