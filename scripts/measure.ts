// Prints what the app costs: times in the browser build, requests and modules at start, bundle sizes.
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { type LocalServer, startServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signInOn.ts';
import { countModules, requestsBeforeHome } from '../e2e/startCost.ts';
import { EDITION, measureChat, median, ms } from './measureChat.ts';

const print = (name: string, value: string) => console.log(`${name.padEnd(48)} ${value}`);

async function measureStart(server: LocalServer, browser: Browser): Promise<void> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInOn(page, server, 'maya@example.com', EDITION);
  const modules = await countModules(page);
  const home = page.getByText(/, Maya$/);

  const start = async () => {
    await page.goto(`${server.url}/?app=${EDITION}`);
    await home.waitFor();
  };

  const starts: number[] = [];
  for (let run = 0; run < 6; run++) {
    const begin = performance.now();
    await start();
    // The first run fills the browser's caches, as an installed app is filled.
    if (run > 0) starts.push(performance.now() - begin);
  }
  print('start to usable home', ms(median(starts)));
  print('modules run before the home', String(await modules()));
  const requests = await requestsBeforeHome(server, start);
  print('requests before the home, pictures aside', String(requests.length));

  const switches: number[] = [];
  for (let run = 0; run < 5; run++) {
    const begin = performance.now();
    await page.getByText('Experts', { exact: true }).last().click();
    await page.getByText('Dr. Amara Singh').last().waitFor();
    switches.push(performance.now() - begin);
    await page.keyboard.press('Escape');
    await home.waitFor();
  }
  print('switching a tab, with its slide', ms(median(switches)));
  await context.close();
}

function megabytes(folder: string): string {
  const bytes = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((file) => /\.(js|hbc)$/.test(file.name))
    .reduce((sum, file) => sum + statSync(join(file.parentPath, file.name)).size, 0);
  return `${(bytes / 1e6).toFixed(1)} MB`;
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined });
const server = await startServer({ quiet: true });
await measureStart(server, browser);
for (const { name, value } of await measureChat(server, browser)) print(name, value);
await server.close();
await browser.close();

const phones = 'build/native/bundles/_expo/static/js';
print('bundle for the browser', megabytes('dist/web'));
if (!existsSync(phones)) print('bundles for phones', 'npm run native makes them');
else
  for (const system of readdirSync(phones))
    print(`bundle for ${system}`, megabytes(join(phones, system)));
