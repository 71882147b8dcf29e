/*
 * Serves pictures to the app: a PNG read from disk where one exists, otherwise an SVG put together
 * in memory. Looking up a drawing gives a response or undefined, and the routes take undefined as
 * the sign to try the next place or a fallback: an initial for people, a landscape for other
 * pictures. The routes for site and remote assets answer from constants without touching the disk.
 * Fallback colours are computed from the name, so a picture keeps its look between requests with
 * nothing stored.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Api } from '../api.ts';

const COLORS = ['#3996fb', '#5fb6a4', '#f0a35e', '#8d7fe0', '#e57f8d', '#2954a1'];

const svg = (content: string) =>
  new Response(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120">${content}</svg>`, {
    headers: { 'content-type': 'image/svg+xml' },
  });

// What the app shows where there is no picture.
const PAPER =
  '<rect width="120" height="120" fill="#E5EAF1"/><path d="M38 22h30l16 16v60H38z" fill="white" stroke="#8FA3BC" stroke-width="4" stroke-linejoin="round"/><path d="M50 58h22M50 70h22M50 82h14" stroke="#8FA3BC" stroke-width="4" stroke-linecap="round"/>';
const SPARK =
  '<rect width="120" height="120" fill="#7C6CF0"/><path d="M60 24l9 27 27 9-27 9-9 27-9-27-27-9 27-9z" fill="white"/>';
const HEADSET =
  '<rect width="120" height="120" fill="#2954A1"/><path d="M32 70V60a28 28 0 0 1 56 0v10" fill="none" stroke="white" stroke-width="7"/><rect x="26" y="62" width="14" height="24" rx="6" fill="white"/><rect x="80" y="62" width="14" height="24" rx="6" fill="white"/>';
/**
 * The keys are compared with the whole last part of the address, so an extension belongs to the
 * key where the app asks with one. The answer is SVG even under a name that ends in jpeg.
 */
const BUILT_IN: Record<string, string | undefined> = {
  defaultUser:
    '<rect width="120" height="120" fill="#B6C5D8"/><g fill="white"><circle cx="60" cy="46" r="20"/><path d="M22 104a38 34 0 0 1 76 0z"/></g>',
  'defaultGroup.jpeg':
    '<rect width="120" height="120" fill="#9FB8D6"/><g fill="white"><circle cx="42" cy="50" r="14"/><circle cx="78" cy="50" r="14"/><path d="M14 98a28 26 0 0 1 56 0zM50 98a28 26 0 0 1 56 0z"/></g>',
};

const PICTURES = join(import.meta.dirname, '..', 'pictures');
export const APP_PICTURES = join(import.meta.dirname, '..', '..', 'app', 'images');

/** For a picture that nobody has drawn: hills under the sun, in colours of its own. */
function landscape(name: string): Response {
  // The same name gives the same hue. For "a" the sum is 97 * 7 = 679, and 679 % 360 = 319, which
  // also puts the sun at 30 + 319 % 60 = 49.
  const hue = [...name].reduce((sum, c) => sum + c.charCodeAt(0) * 7, 0) % 360;
  const tone = (turn: number, light: number) => `hsl(${(hue + turn) % 360} 62% ${light}%)`;
  return svg(
    `<rect width="120" height="120" fill="${tone(0, 88)}"/><circle cx="${30 + (hue % 60)}" cy="38" r="14" fill="${tone(40, 76)}"/><path d="M0 76q34-30 66-6t54-10v60H0z" fill="${tone(10, 70)}"/><path d="M0 96q40-22 72-4t48-8v36H0z" fill="${tone(20, 56)}"/>`,
  );
}

/** A drawn picture of this project: dev-server/pictures/people/maya.png has the path "people/maya". */
export async function drawing(path: string, folder = PICTURES) {
  // Dots are not allowed, so a path cannot climb out of the folder with "..", and callers have to
  // cut off the extension first.
  if (!/^[\w/-]+$/.test(path)) return undefined;
  // A failed read counts as "no such drawing", which lets callers go on to their fallback instead
  // of failing.
  const png = await readFile(join(folder, `${path}.png`)).catch(() => undefined);
  return png && new Response(png, { headers: { 'content-type': 'image/png' } });
}

/** The drawn picture, or 404. */
export const found = async (path: string, folder?: string) =>
  (await drawing(path, folder)) ?? new Response(null, { status: 404 });

/** A person's picture: a portrait, or an initial on a colour of its own. */
export function pictures(api: Api): void {
  api.open('GET /static/people/:file', async ({ params }) => {
    const name = (params.file ?? '?').replace(/\.\w+$/, '');
    const portrait = await drawing(`people/${name}`);
    if (portrait) return portrait;
    // Without a portrait, "ab.png" becomes "ab": 97 + 98 = 195, and 195 % 6 = 3 picks the fourth
    // colour, with an A on it. A first character outside A to Z after upper-casing, such as a
    // digit or "É", is shown as "?".
    const color = COLORS[[...name].reduce((sum, c) => sum + c.charCodeAt(0), 0) % COLORS.length];
    return svg(
      `<rect width="120" height="120" fill="${color}"/><text x="60" y="78" font-size="52" font-family="sans-serif" text-anchor="middle" fill="white">${name
        .slice(0, 1)
        .toUpperCase()
        .replace(/[^A-Z]/, '?')}</text>`,
    );
  });

  // The general route below looks for PNG files alone, so the PDF needs a route of its own. There
  // is no fallback here: if the file is missing, the read rejects.
  api.open('GET /static/images/evening-notes.pdf', async () => {
    const sheet = await readFile(join(PICTURES, 'images/evening-notes.pdf'));
    return new Response(sheet, { headers: { 'content-type': 'application/pdf' } });
  });
  // The landscape gets the name with its extension, which counts towards the hue: "a.png" has 36
  // here, while /sites/pictures drops the extension and gets 319.
  api.open(
    'GET /static/images/:file',
    async ({ params: { file } }) =>
      (await drawing(`images/${file.replace(/\.\w+$/, '')}`)) ?? landscape(file),
  );

  api.open('GET /sites/pictures/:file', async ({ params }) => {
    const name = params.file.replace(/\.\w+$/, '');
    const places = [`images/${name}`, `images/step-${name}`, `tiles/${name}`];
    // The first hit wins, so the order of the places decides which picture is shown when a name
    // exists in several of them. The app's own folders come after these.
    for (const place of places) {
      const found = await drawing(place);
      if (found) return found;
    }
    for (const folder of ['imgCollection', 'OCDImgColl']) {
      const found = await drawing(name, join(APP_PICTURES, folder));
      if (found) return found;
    }
    return landscape(name);
  });

  api.open('GET /sites/assets/static/:file', ({ params }) => svg(BUILT_IN[params.file] ?? PAPER));
  api.open('GET /sites/assets/support/:file', () => svg(SPARK));
  api.open('GET /sites/programs/SupportDefault.png', () => svg(HEADSET));

  // No edition has pictures of its own here, and the app shows those that it brings along. An error would
  // stand in the browser's console.
  api.open('GET /static/remote-assets/:edition/:file', () => new Response(null, { status: 204 }));
}
