// Guards the way that imports go: icons and images → core services and ui → features → the shell; and
// that what was read of the server changes in one way.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const app = join(dirname(fileURLToPath(import.meta.url)), '..', 'app');
const BASE = ['core', 'ui', 'icons', 'images', 'assets', 'kit'];
/** Packages with native code of the phone; their browser halves stand beside them. */
const NATIVE =
  /^(expo-(?!modules)|@kingstinct|@react-native-firebase|@preeternal|react-native-(agora|callkeep|health|webrtc|webview))/;

/** A file's place in the app, with "/" on every system. */
const placeOf = (file) => relative(app, file).replaceAll('\\', '/');

const files = readdirSync(app, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name))
  .map((entry) => placeOf(join(entry.parentPath, entry.name)));

/** "chat", or "provider/clients" where features are grouped. */
const featureOf = (file) => {
  const [first, second] = file.split('/');
  return first === 'provider' ? `${first}/${second}` : first;
};

/** Where a feature's calls of the server stand. */
const isApi = (file) => /([/a-z]Api|\/api|Service|\.test)\.tsx?$/.test(file);

const faults = [];
for (const file of files) {
  const feature = featureOf(file);
  const isShell = file.startsWith('core/shell/');
  const text = readFileSync(join(app, file), 'utf8');
  if (/\.setQuer(y|ies)Data\b/.test(text) && !/^core\/http\/|\.test\.tsx?$/.test(file)) {
    faults.push(`app/${file}: an older read would take this change back. Use changeCached.`);
  }
  for (const [, name] of text.matchAll(/(?:from|require\(|import\()\s*'([^']+)'/g)) {
    const complain = (why) => faults.push(`app/${file}: '${name}' ${why}`);
    if (!name.startsWith('.')) {
      if (NATIVE.test(name) && !file.startsWith('core/platform/') && !/\.test\.tsx?$/.test(file)) {
        complain('belongs in core/platform');
      }
      continue;
    }
    const target = placeOf(join(app, dirname(file), name));
    if (/^core\/http\/(call|client)$/.test(target) && !file.startsWith('core/') && !isApi(file)) {
      complain('is for the calls of an api.ts');
    }
    if (/^core\/(http|platform|session|store)\//.test(file) && target.startsWith('ui/')) {
      complain('draws, and the first request would wait for its code');
    }
    if (target.startsWith('..') || isShell) continue;
    const other = featureOf(target);
    if (target.startsWith('core/shell')) complain('is the shell, which only knows the features');
    else if (other === feature || BASE.includes(other)) continue;
    // The kit shows samples of everything.
    else if (feature === 'kit' && target.endsWith('.kit')) continue;
    else if (BASE.includes(feature)) complain('is a feature, which the base must not know');
    else if (target !== other && target !== `${other}/index`)
      complain('must go through the feature’s index');
  }
}

if (faults.length > 0) {
  console.log(faults.join('\n'));
  process.exit(1);
}
