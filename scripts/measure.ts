// Prints what the app costs: times in the browser build, requests and modules at start, bundle sizes.
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { type LocalServer, startServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signedIn.ts';
import { countModules } from '../e2e/startCost.ts';

const EDITION = 'org.zevanor.quelmo.app';
const print = (name: string, value: string) => console.log(`${name.padEnd(52)} ${value}`);
const ms = (time: number) => `${time.toFixed(0)} ms`;

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined });

async function open(server: LocalServer): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInOn(page, server, 'maya@example.com', EDITION);
  return page;
}

async function measureStart(): Promise<void> {
  const server = await startServer({ quiet: true });
  const page = await open(server);
  const modules = await countModules(page);
  const home = page.getByTestId('home');
  const times: number[] = [];
  // The first run warms the browser's caches, as an installed app is warm.
  for (let run = 0; run < 4; run++) {
    server.log.length = 0;
    const begin = performance.now();
    await page.goto(`${server.url}/?app=${EDITION}`);
    await home.waitFor();
    times.push(performance.now() - begin);
  }
  print('start to usable home', ms(times.slice(1).sort((a, b) => a - b)[1] ?? 0));
  print('modules run before the home', String(await modules()));
  print('requests before the home', String(server.log.length));
  await server.close();
}

function sizeOf(folder: string): number {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((file) => /\.(js|hbc)$/.test(file.name))
    .reduce((sum, file) => sum + statSync(join(file.parentPath, file.name)).size, 0);
}

await measureStart();
for (const [name, folder] of [
  ['browser', 'dist/web'],
  ['phones', 'dist/native'],
]) {
  if (folder && existsSync(folder))
    print(`bundles, ${name}`, `${(sizeOf(folder) / 1e6).toFixed(1)} MB`);
}
await browser.close();
