// Renders every picture of the app: node art/render.mjs [name ...]
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { activities } from './activities.mjs';
import { brand } from './brand.mjs';
import { challenge } from './challenge.mjs';
import { chatBackground } from './chat/background.mjs';
import { reactions } from './chat/reactions.mjs';
import { diet } from './diet.mjs';
import { home } from './home.mjs';
import { readings } from './readings.mjs';
import { carousel, down, error } from './scenes.mjs';
import { concerns, fitness, humBrain, mindfulness, toDos } from './selfCare.mjs';
import { eveningNotes, served } from './served.mjs';
import { trackers } from './trackers.mjs';

/**
 * Taken from the place of this script, so the working directory does not matter. The closing slash
 * stays in the path, which is why file is appended below without a separator.
 */
const APP = fileURLToPath(new URL('../app/', import.meta.url));
const only = process.argv.slice(2);
/**
 * With no names given everything is wanted. Names must match exactly, without folder or ending, as
 * in node art/render.mjs error down.
 */
const wanted = (name) => !only.length || only.includes(name);

/**
 * file is relative to APP, and a leading ../ leads out of it. colours is the limit for the
 * palette; a job without it keeps its screenshot as taken. opaque keeps the page's background, in
 * brand for icon and icon-partner only. If two jobs share a name, both are drawn when it is asked
 * for.
 */
const jobs = [
  ...Object.entries(brand).map(([name, draw]) => ({
    name,
    draw,
    file: `images/brand/${name}.png`,
    opaque: /^icon(-partner)?$/.test(name),
  })),
  { name: 'error', draw: error, file: 'images/error.png', colours: 200 },
  { name: 'down', draw: down, file: 'images/down.png', colours: 200 },
  { name: 'activities', draw: activities, file: 'images/activities.png', colours: 64 },
  ...Object.entries(carousel).map(([name, draw]) => ({
    name,
    draw,
    file: `images/welcome-carousel/${name}.png`,
    colours: 200,
  })),
  ...Object.entries(challenge).map(([name, draw]) => ({
    name,
    draw,
    file: `images/challenge/${name}.png`,
    colours: 200,
  })),
  ...Object.entries(home).map(([name, draw]) => ({
    name,
    draw,
    file: `images/home/${name}.png`,
    colours: 200,
  })),
  ...Object.entries(diet).map(([name, draw]) => ({
    name,
    draw,
    file: `images/diet/${name}.png`,
    colours: 128,
  })),
  ...Object.entries({ ...trackers, ...readings }).map(([name, draw]) => ({
    name,
    draw,
    file: `images/trackers/${name}.png`,
    colours: 128,
  })),
  ...Object.entries({
    imgCollection: { ...concerns, ...mindfulness },
    OCDImgColl: { ...toDos, humBrain },
    fitImgCollection: fitness,
  }).flatMap(([folder, pictures]) =>
    Object.entries(pictures).map(([name, draw]) => ({
      name,
      draw,
      file: `images/${folder}/${name}.png`,
      colours: 64,
    })),
  ),
  ...Object.entries(served).map(([name, draw]) => ({
    name,
    draw,
    file: `../dev-server/pictures/${name}.png`,
    colours: 128,
  })),
  {
    name: 'chat-background',
    draw: chatBackground,
    file: 'images/chat-background.png',
    opaque: true,
    colours: 32,
  },
  ...Object.entries(reactions).map(([name, draw]) => ({
    name,
    draw,
    file: `assets/reactions/${name}.png`,
  })),
].filter((job) => wanted(job.name));

/**
 * CHROMIUM wins and is returned as it is, without a look at whether the path exists.
 */
function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      // which exits with an error for an unknown name, execFileSync throws, and the loop goes on.
      // trim takes off the line break, which would otherwise become part of the path.
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      /* try the next name */
    }
  }
  throw new Error('No chromium found: set CHROMIUM to its path.');
}

for (const { file } of jobs) mkdirSync(dirname(`${APP}${file}.`), { recursive: true });

// The browser starts only when there is work, so a name that matches nothing ends quietly. The
// evening notes are asked for separately because they become a PDF and are not among the jobs.
if (jobs.length || wanted('evening-notes')) {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  // One page serves all jobs in turn. setContent replaces the whole document, so ids inside a
  // picture need to be unique only within that picture.
  for (const { draw, file, opaque, colours } of jobs) {
    const svg = draw();
    // Takes the size from the first width and height that stand side by side in the text, in that
    // order and as whole numbers; without such a pair match returns null and this line throws. The
    // skipped first item is the full match.
    const [, width, height] = svg.match(/width="(\d+)" height="(\d+)"/).map(Number);
    await page.setViewportSize({ width, height });
    // The default margin of the body and the line space under an inline svg would shift the
    // picture against the viewport, which has exactly its size.
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    // Text drawn before its font has loaded would be captured in a fallback font.
    await page.evaluate(() => document.fonts.ready);
    await page.screenshot({ path: APP + file, omitBackground: !opaque });
    // Reads and writes the same file, hence --force. pngquant has to be on the PATH; if it is
    // absent or fails, execFileSync throws and the run stops.
    if (colours)
      execFileSync('pngquant', [
        '--force',
        '--strip',
        '--speed',
        '1',
        '--output',
        APP + file,
        String(colours),
        APP + file,
      ]);
    // Read from disk again so that the size is the one after pngquant, rounded up to whole KB.
    console.log(file, Math.ceil(readFileSync(APP + file).length / 1024), 'KB');
  }
  if (wanted('evening-notes')) {
    await page.setContent(eveningNotes);
    const path = `${APP}../dev-server/pictures/images/evening-notes.pdf`;
    // The page size comes from the CSS of the notes, not from the default paper format.
    await page.pdf({ path, preferCSSPageSize: true });
  }
  await browser.close();
}
