// Writes the page with the licences of the packages that ship; most of them ask for one.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const root = path.join(import.meta.dirname, '..');
const read = (...names) => readFileSync(path.join(root, ...names), 'utf8');

/** The folders of the packages whose code a bundle holds, by its source map. */
const bundled = (map) =>
  JSON.parse(readFileSync(map, 'utf8'))
    .sections.flatMap((section) => section.map.sources)
    .flatMap((source) => source.match(/^\/(.*node_modules\/(?:@[^/]+\/)?[^/]+)/)?.[1] ?? []);

/** Some packages bring native code alone, and packages of their own with them. */
const native = () =>
  Object.entries(JSON.parse(read('package-lock.json')).packages)
    .filter(([folder, { dev }]) => folder && !dev)
    .map(([folder]) => folder)
    .filter((folder) =>
      ['android', 'ios', 'apple'].some((name) => existsSync(path.join(root, folder, name))),
    );

function licenceOf(folder) {
  const { name, version, license, author, repository } = JSON.parse(read(folder, 'package.json'));
  const files = readdirSync(path.join(root, folder)).filter((file) =>
    /^(licen[cs]e|copying|notice)/i.test(file),
  );
  const texts = files.map((file) => read(folder, file).trim());
  const source = repository?.url ?? repository ?? '';
  const text =
    texts.join('\n\n') || `${license}, by ${author?.name ?? author ?? 'the authors of'} ${source}`;
  return { title: `${name} ${version}`, text };
}

const html = (text) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** Takes the source maps of the bundles. Packages with the same text share it. */
export function writeLicences(target, maps) {
  const folders = new Set([...maps.flatMap(bundled), ...native()]);
  const titles = new Map();
  for (const { title, text } of [...folders].sort().map(licenceOf)) {
    titles.set(text, [...(titles.get(text) ?? []), title]);
  }
  titles.set(read('app/icons/LICENSES.md'), ['Icons']);
  const parts = [...titles].map(
    ([text, names]) =>
      `<h2>${html([...new Set(names)].join(', '))}</h2>\n<pre>${html(text)}</pre>\n`,
  );
  const head =
    '<!doctype html>\n<html lang="en">\n<meta charset="utf-8">\n<title>Licences</title>\n';
  // Whoever comes from a store reads it on a phone.
  const view = '<meta name="viewport" content="width=device-width">\n';
  const style = '<style>pre { white-space: pre-wrap; overflow-wrap: anywhere }</style>\n';
  writeFileSync(target, `${head}${view}${style}<h1>Licences</h1>\n${parts.join('')}`);
}
