import { readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { transformSync } from '@babel/core';

const root = join(__dirname, '../..');
/** These look at the clock and the network, too. */
const OWN_PACKAGES = /^(socket\.io-client|engine\.io-client)$/;
const GLOBALS = (
  'window self globalThis location localStorage fetch WebSocket crypto console ' +
  'Math Date setTimeout clearTimeout'
).split(' ');

type Body = (...surroundings: unknown[]) => void;
const bodies = new Map<string, Body>();

function bodyOf(path: string): Body {
  const known = bodies.get(path);
  if (known) return known;
  const source = readFileSync(path, 'utf8');
  const code = /\.tsx?$/.test(path)
    ? transformSync(source, {
        ...{ filename: path, babelrc: false, configFile: false },
        presets: ['@babel/preset-typescript'],
        plugins: ['@babel/plugin-transform-modules-commonjs'],
      })?.code
    : source;
  // Modules have names of their own for some of them.
  const inner = `(() => {${code}\n})();`;
  const body = new Function('require', 'module', 'exports', ...GLOBALS, inner) as Body;
  bodies.set(path, body);
  return body;
}

/**
 * Loads modules once more, with surroundings of their own: so several phones and their server run side
 * by side. `stubs` stand for modules by their path from the project's root, or for packages.
 */
export function modulesFor(
  surroundings: Record<string, unknown>,
  stubs: Record<string, object> = {},
) {
  const modules = new Map<string, { exports: unknown }>();
  const values = GLOBALS.map((name) => surroundings[name] ?? Reflect.get(globalThis, name));
  const load = (name: string, from: string): unknown => {
    const isOwn = name.startsWith('.') || OWN_PACKAGES.test(name);
    // The browser half of a package, as the app's bundle has it.
    const wanted = name.startsWith('.') ? resolve(from, name.replace(/\.node\.js$/, '.js')) : name;
    const path = isOwn ? require.resolve(wanted) : name;
    const stub = stubs[path.replace(`${root}/`, '').replace(/(\.web)?\.tsx?$/, '')];
    if (stub) return stub;
    if (!isOwn || path.endsWith('.json')) return require(path);
    const known = modules.get(path);
    if (known) return known.exports;
    const module = { exports: {} };
    modules.set(path, module);
    bodyOf(path)((next: string) => load(next, dirname(path)), module, module.exports, ...values);
    return module.exports;
  };
  return <Module>(path: string) => load(`./${path}`, root) as Module;
}
