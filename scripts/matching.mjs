import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const root = join(import.meta.dirname, '..');
const TITLE = /(?:\b(?:test|it|describe)|\))\(\s*(['"`])(.+?)\1/g;

const filesIn = (folder, ending) =>
  readdirSync(join(root, folder), { recursive: true })
    .filter((name) => ending.test(name))
    .map((name) => join(folder, name).replaceAll('\\', '/'));

/** The tests and stories whose path or title holds one of the words. */
export function matching(words) {
  const wanted = new RegExp(words.join('|'), 'i');
  const holdsTitle = (file) =>
    [...readFileSync(join(root, file), 'utf8').matchAll(TITLE)].some(([, , title]) =>
      wanted.test(title),
    );
  const tests = ['app', 'dev-server', 'plugins', 'scripts']
    .flatMap((folder) => filesIn(folder, /\.test\.tsx?$/))
    .filter((file) => wanted.test(file) || holdsTitle(file));

  const stories = filesIn('e2e', /\.spec\.ts$/);
  const whole = stories.filter((file) => wanted.test(file));
  const hasStories = whole.length > 0 || stories.some(holdsTitle);
  // Playwright knows a story by its file, without the folder, and its title.
  const grep = [...words, ...whole.map((file) => file.replace('e2e/', ''))].join('|');
  return { tests, stories: hasStories ? grep : undefined };
}
