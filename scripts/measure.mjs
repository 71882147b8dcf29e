/*
 * Prepares packages, browser and build, then measures.
 */
import { browserForTests, buildForBrowser, installPackages, run, stop } from './tasks.mjs';

await installPackages();
const CHROMIUM = await browserForTests();
const { ok, output } = await buildForBrowser();
if (!ok) stop(`The app could not be built:\n${output}`);
/**
 * CHROMIUM is empty after Playwright's own download; measure.ts then passes no path.
 */
const measured = await run('scripts/measure.ts', [], { more: { CHROMIUM } });
process.exit(measured.ok ? 0 : 1);
