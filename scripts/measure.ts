// Prints what the app costs: times in the browser build, requests and modules at start, bundle sizes.
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from '@playwright/test';
import { type LocalServer, startServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signInOn.ts';
import { countModules, requestsBeforeHome } from '../e2e/startCost.ts';
import { measureChat } from './measureChat.ts';
import { EDITION, median, type Phone, slowDown, type Times, until } from './measuring.ts';

/** A processor so many times slower is nearer to a cheap phone's. */
const CHEAP_PHONE = 6;

const print = (name: string, ...values: string[]) =>
  console.log([name.padEnd(48), ...values.map((value) => value.padStart(9))].join(' '));
const ms = (time = 0) => `${time.toFixed(time < 10 ? 1 : 0)} ms`;

async function openPage(server: LocalServer, browser: Browser): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInOn(page, server, 'maya@example.com', EDITION);
  return page;
}

const home = (page: Page) => page.getByText(/, Maya$/);
async function start(server: LocalServer, page: Page): Promise<void> {
  await page.goto(`${server.url}/?app=${EDITION}`);
  await home(page).waitFor();
}

/** The page tells when its home shows: looking from outside would take a share of its slow processor. */
const tellHome = (page: Page) =>
  page.addInitScript(() => {
    const look = () => {
      if (document.body?.textContent?.includes(', Maya')) console.log('home', performance.now());
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

async function measureStart({ server, browser, slowness }: Phone): Promise<Times> {
  const page = await openPage(server, browser);
  await tellHome(page);
  await slowDown(page, slowness);
  const starts: number[] = [];
  for (let run = 0; run < 7; run++) {
    // Opened over the running app, the new one would wait for the end of the old one.
    await page.goto(`${server.url}/favicon.ico`);
    const told = page.waitForEvent('console', (message) => message.text().startsWith('home '));
    await page.goto(`${server.url}/?app=${EDITION}`, { waitUntil: 'commit' });
    const time = Number((await told).text().split(' ')[1]);
    // The first two fill the browser's caches, that of the compiled code last: a phone's code is compiled.
    if (run > 1) starts.push(time);
  }

  const switches: number[] = [];
  for (let run = 0; run < 6; run++) {
    const time = await until(page, 'Experts', 'Sleep companion');
    // The first visit reads the screen's code as well.
    if (run > 0) switches.push(time);
    await page.waitForTimeout(500);
    await page.keyboard.press('Escape');
    await home(page).waitFor();
    await page.waitForTimeout(500);
  }
  await page.context().close();
  return {
    'start to usable home': median(starts),
    'switching a tab': median(switches),
  };
}

async function countStart(server: LocalServer, browser: Browser): Promise<void> {
  const page = await openPage(server, browser);
  const modules = await countModules(page);
  const requests = await requestsBeforeHome(server, page, () => start(server, page));
  print('modules run before the home', String(await modules()));
  print('requests before the home, pictures aside', String(requests.length));
  await page.context().close();
}

function megabytes(folder: string, ending: string): string {
  const bytes = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((file) => file.name.endsWith(ending))
    .reduce((sum, file) => sum + statSync(join(file.parentPath, file.name)).size, 0);
  return `${(bytes / 1e6).toFixed(1)} MB`;
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined });
const columns: Times[] = [];
for (const slowness of [1, CHEAP_PHONE]) {
  const server = await startServer({ quiet: true });
  const phone = { server, browser, slowness };
  columns.push({ ...(await measureStart(phone)), ...(await measureChat(phone)) });
  await server.close();
}
print('', 'here', `${CHEAP_PHONE}x slower`);
for (const name of Object.keys(columns[0] ?? {})) {
  print(name, ...columns.map((times) => ms(times[name])));
}
const server = await startServer({ quiet: true });
await countStart(server, browser);
await server.close();
await browser.close();

const phones = 'build/native/bundles/_expo/static/js';
print('bundle for the browser', megabytes('dist/web', '.js'));
if (!existsSync(phones)) print('bundles for phones', 'npm run native makes them');
else
  for (const system of readdirSync(phones))
    print(`bundle for ${system}`, megabytes(join(phones, system), '.jsbundle'));
