// `npm test` checks everything; `npm test -- chat groups` runs the tests and stories of these words only.
import { matching } from './matching.mjs';
import { browserForTests, buildForBrowser, installPackages, run, stop } from './tasks.mjs';

const words = process.argv.slice(2);
await installPackages();
const chosen = words.length > 0 ? matching(words) : undefined;
if (chosen && chosen.tests.length === 0 && !chosen.stories)
  stop(`No test and no story has “${words.join('” or “')}” in its path or title.`);
const hasStories = !chosen || Boolean(chosen.stories);
const CHROMIUM = hasStories ? await browserForTests() : '';

const started = Date.now();
const results = [];

/** Runs a check and tells at once how it went; what it printed is shown when it failed. */
async function check(name, work, hint = '') {
  const { ok, output } = await work();
  const seconds = ((Date.now() - started) / 1000).toFixed(0);
  const summary = output.match(/^(Tests:.*|\s+\d+ passed.*)$/m)?.[0].trim() ?? '';
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s) ${summary}`);
  if (!ok) console.log(output);
  if (!ok && hint) console.log(hint);
  results.push(ok);
  return ok;
}
const quietly = (name, ...args) => run(name, args, { quiet: true });

async function tests() {
  if (chosen?.tests.length === 0) return true;
  return check('tests', () =>
    quietly('jest', '--ci', ...(chosen ? ['--runTestsByPath', ...chosen.tests] : [])),
  );
}

/** The stories wait for the tests: phones that have to share the processor run out of time. */
async function stories(testsEnd) {
  if (!hasStories || !(await check('browser build', buildForBrowser))) return;
  await testsEnd;
  // They take minutes, so each failure shows at once.
  const args = ['test', '--reporter=./e2e/progress.ts'];
  if (chosen) args.push('--grep', chosen.stories);
  await check('stories in a browser', () => run('playwright', args, { more: { CHROMIUM } }));
}

console.log(`Checking types, lint, ${words.join(', ') || 'tests and stories'} …`);
const testsEnd = tests();
await Promise.all([
  check('types', () => quietly('tsc', '--noEmit')),
  check(
    'lint and format',
    () => quietly('biome', 'check', '--error-on-warnings'),
    '`npm run fix` mends most of it.',
  ),
  check('imports', () => quietly('scripts/imports.mjs')),
  testsEnd,
  stories(testsEnd),
]);

const failed = results.filter((ok) => !ok).length;
console.log(`\nChecks: ${results.length - failed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
