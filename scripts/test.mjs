import { browserForTests, buildForBrowser, installPackages, run } from './tasks.mjs';

await installPackages();
const CHROMIUM = await browserForTests();

const started = Date.now();
const results = [];

/** Runs a check and tells at once how it went; what it printed is shown when it failed. */
async function check(name, work) {
  const { ok, output } = await work();
  const seconds = ((Date.now() - started) / 1000).toFixed(0);
  const summary = output.match(/^(Tests:.*|\s+\d+ passed.*)$/m)?.[0].trim() ?? '';
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s) ${summary}`);
  if (!ok) console.log(output);
  results.push(ok);
  return ok;
}
const quietly = (name, ...args) => run(name, args, { quiet: true, more: { CHROMIUM } });

console.log('Checking types, lint, tests and stories …');
await Promise.all([
  check('types', () => quietly('tsc', '--noEmit')),
  check('lint and format', () => quietly('biome', 'check', '--error-on-warnings')),
  check('imports', () => quietly('scripts/imports.mjs')),
  check('tests', () => quietly('jest', '--ci')),
  (async () => {
    if (!(await check('browser build', buildForBrowser))) return;
    await check('stories in a browser', () => quietly('playwright', 'test'));
  })(),
]);

const failed = results.filter((ok) => !ok).length;
console.log(`\nChecks: ${results.length - failed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
