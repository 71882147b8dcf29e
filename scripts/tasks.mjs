// What the npm commands are made of. Runs on whatever Node the machine has, before the install too.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const isWindows = process.platform === 'win32';
/** The project brings its own Node, since the tools need a newer one than many machines have. */
const ownNode = join(root, 'node_modules', 'node', 'bin', isWindows ? 'node.exe' : 'node');
const TOOLS = {
  biome: '@biomejs/biome/bin/biome',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  playwright: '@playwright/test/cli.js',
  tsc: 'typescript/bin/tsc',
};

// Only a process that exits by itself takes its children along.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit(1));
// A signal to npm ends the shell between npm and this process, which is told nothing.
const parent = process.ppid;
setInterval(() => process.ppid === parent || process.exit(1), 500).unref();

export function stop(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

/** Runs a command with its output on show, or kept back and shown only when it fails. */
function command(file, args, { quiet = false, more = {}, shell = false } = {}) {
  return new Promise((settle) => {
    const stdio = quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit';
    const env = { ...process.env, EXPO_NO_TELEMETRY: '1', ...more };
    const child = spawn(file, args, { cwd: root, env, stdio, shell });
    process.once('exit', () => child.kill());
    let output = '';
    const keep = (text) => {
      output += text;
    };
    child.stdout?.on('data', keep);
    child.stderr?.on('data', keep);
    child.on('error', (error) => settle({ ok: false, output: String(error) }));
    child.on('close', (code) => settle({ ok: code === 0, output }));
  });
}

/** Runs one of the tools or a script of this project, without a shell: paths may hold blanks. */
export function run(name, args = [], options) {
  const file = TOOLS[name] ? join(root, 'node_modules', TOOLS[name]) : name;
  return command(ownNode, [file, ...args], options);
}

const installed = join(root, 'node_modules', '.installed');

/** What an installation is made of: by contents, since a checkout gives new times to old files. */
function packageSources() {
  const hash = createHash('sha256').update(readFileSync(join(root, 'package-lock.json')));
  for (const name of readdirSync(join(root, 'patches')).sort()) {
    if (name.endsWith('.patch'))
      hash.update(name).update(readFileSync(join(root, 'patches', name)));
  }
  return hash.digest('hex');
}

/** The last step of each installation. */
export const noteInstalled = () => writeFileSync(installed, packageSources());

/** Installs the packages that the lock file names, with our patches, unless just these are there. */
export async function installPackages() {
  if (existsSync(installed) && readFileSync(installed, 'utf8') === packageSources()) return;
  console.log('Installing packages. The first time this takes a minute …');
  const settings = ['--no-audit', '--no-fund', '--loglevel=error'];
  // On Windows npm is a script for the shell.
  const { ok, output } = await command('npm', ['ci', ...settings], {
    quiet: true,
    shell: isWindows,
  });
  if (!ok) stop(`The packages could not be installed:\n${output}`);
  if (!existsSync(ownNode)) {
    stop('The project’s own Node is missing: npm must be allowed to run install scripts.');
  }
}

/** Names, sizes and times of everything that the browser build is made of. */
function sources() {
  const found = [];
  const visit = (path) => {
    const info = statSync(resolve(root, path));
    if (info.isDirectory())
      for (const name of readdirSync(resolve(root, path))) visit(join(path, name));
    else if (!/\.test\.tsx?$/.test(path)) found.push(`${path} ${info.size} ${info.mtimeMs}`);
  };
  for (const path of [
    'app',
    'public',
    'app.config.ts',
    'metro.config.js',
    process.env.DEPLOYMENT || 'deployment.json',
    'package-lock.json',
    'patches',
  ]) {
    visit(path);
  }
  return found.join('\n');
}

/** Builds the app for the browser into dist/web, unless nothing has changed. */
export async function buildForBrowser() {
  const stamp = join(root, 'dist', 'web', '.built');
  const wanted = createHash('sha256').update(sources()).digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return { ok: true, output: '' };
  console.log('Building the app for the browser. The first time this takes half a minute …');
  const result = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist/web'], {
    quiet: true,
  });
  if (result.ok) writeFileSync(stamp, wanted);
  return result;
}

const BROWSERS = [
  // Without windows of its own, which would take half of the processor.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];
const findBrowser = () =>
  BROWSERS.find((name) => spawnSync(name, ['--version'], { stdio: 'ignore' }).status === 0);
const which = (name) => {
  const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' });
  return status === 0 ? stdout.trim() : name;
};

/** The browser for the stories: a setting, one on the PATH, or one that is installed now. */
export async function browserForTests() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const found = findBrowser();
  if (found) return which(found);
  const hasApt = spawnSync('apt-get', ['--version'], { stdio: 'ignore' }).status === 0;
  console.log('Installing a browser for the tests …');
  if (process.getuid?.() === 0 && hasApt) {
    await command('apt-get', ['update'], { quiet: true });
    const settings = ['install', '-y', '--no-install-recommends'];
    for (const name of ['chromium-headless-shell', 'chromium']) {
      await command('apt-get', [...settings, name], { quiet: true });
      const installed = findBrowser();
      if (installed) return which(installed);
    }
  }
  // Playwright finds its own download by itself.
  if ((await run('playwright', ['install', 'chromium'], { quiet: true })).ok) return '';
  return stop(
    'The tests need a browser: install Chromium or Chrome, or name one: CHROMIUM=/path/to/it npm test',
  );
}
