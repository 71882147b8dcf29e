// Runs the code of a phone build in Node and loads every module of it once. What counts on a browser, or on
// something that phones bring later, fails here rather than there. No native code runs: its modules are
// stand-ins that know next to nothing.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

const phone = globalThis;
const nothing = () => {};

// Phones have none of these, or the code brings its own.
for (const name of [
  ...['AbortController', 'AbortSignal', 'Blob', 'BroadcastChannel', 'CustomEvent', 'DOMException'],
  ...['Event', 'EventSource', 'EventTarget', 'File', 'FinalizationRegistry', 'FormData', 'Headers'],
  ...['Iterator', 'MessageChannel', 'ReadableStream', 'Request', 'Response', 'Temporal', 'URL'],
  ...[
    'URLSearchParams',
    'WebSocket',
    'crypto',
    'fetch',
    'localStorage',
    'navigator',
    'performance',
  ],
  ...['structuredClone'],
]) {
  delete phone[name];
}
for (const name of ['DisplayNames', 'ListFormat', 'Locale', 'RelativeTimeFormat', 'Segmenter']) {
  delete Intl[name];
}
delete Intl.supportedValuesOf;

/** Whatever is asked of it, it answers with more of its kind. */
const anything = new Proxy(nothing, {
  get: (_, name) =>
    name === Symbol.toPrimitive ? () => '' : name === 'then' ? undefined : anything,
  apply: () => anything,
});

const size = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
const firebase = {
  NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
  FIREBASE_RAW_JSON: '{}',
};
/** What the code reads of the native side while it loads. */
const constants = {
  PlatformConstants: { osVersion: '18', Version: 35, reactNativeVersion: { major: 0, minor: 88 } },
  DeviceInfo: { Dimensions: { window: size, screen: size, windowPhysicalPixels: size } },
  SourceCode: { scriptURL: 'file:///main.jsbundle' },
  NativeUnimoduleProxy: { exportedMethods: {} },
  ExponentConstants: { manifest: '{}' },
  NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => [] },
  ExpoApplication: { applicationId: 'org.zevanor.quelmo.app' },
  ExpoDevice: { manufacturer: 'Maker', modelName: 'Phone' },
  ExpoLocalization: { getCalendars: () => [{}], getLocales: () => [{}] },
  NativeRNFBTurboApp: firebase,
  NativeRNFBTurboMessaging: { signalBackgroundMessageHandlerSet: nothing },
  RNFBAppModule: firebase,
};
const absent = /DevLauncher|ExpoDevMenu|ExpoObserve|ExpoUpdates/;
const { version: nitro } = JSON.parse(
  readFileSync('node_modules/react-native-nitro-modules/package.json', 'utf8'),
);

const modules = new Map();
function nativeModule(name) {
  if (typeof name === 'symbol' || absent.test(name)) return undefined;
  const known = { getConstants: () => constants[name] ?? {}, ...constants[name] };
  if (!modules.has(name)) {
    const get = (_, member) => {
      if (member in known) return known[member];
      if (/^[A-Z]/.test(String(member))) return class extends Shared {};
      return String(member).endsWith('Async') ? () => new Promise(nothing) : nothing;
    };
    modules.set(name, new Proxy(known, { get, has: () => true }));
  }
  return modules.get(name);
}
const native = new Proxy({}, { get: (_, name) => nativeModule(name) });

class Emitter {
  addListener = () => ({ remove: nothing });
}
class Shared extends Emitter {}

const failures = [];
let errorUtils;
Object.defineProperty(phone, 'ErrorUtils', {
  get: () => errorUtils,
  set(utils) {
    errorUtils = utils;
    utils.reportFatalError = (error) => failures.push(error);
  },
});

Object.assign(phone, {
  window: phone,
  self: phone,
  performance: { now: Date.now, mark: nothing, measure: nothing },
  RN$Bridgeless: true,
  RN$registerCallableModule: nothing,
  __turboModuleProxy: nativeModule,
  nativeModuleProxy: native,
  nativeFabricUIManager: anything,
  nativeRuntimeScheduler: anything,
  nativeLoggingHook: nothing,
  __nativeComponentRegistry__hasComponent: () => true,
  __workletsModuleProxy: new Proxy({}, { get: () => () => ({}) }),
  __reanimatedModuleProxy: anything,
  NitroModulesProxy: { version: nitro, createHybridObject: () => anything },
  expo: {
    EventEmitter: Emitter,
    SharedObject: Shared,
    SharedRef: Shared,
    NativeModule: Emitter,
    modules: native,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
});

const code = readFileSync(process.argv[2], 'utf8');
vm.runInThisContext(code);
// Loaded by whoever asks for it first, and by nobody else.
void phone.structuredClone;
const ids = [...code.matchAll(/^\},(\d+),\[/gm)].map(([, id]) => Number(id));
for (const id of ids) phone.__r(id);

for (const message of new Set(failures.map((error) => error?.stack ?? String(error)))) {
  process.stderr.write(`${message}\n`);
}
process.stdout.write(`${ids.length} modules, ${failures.length} failures\n`);
process.exit(failures.length > 0 || ids.length === 0 ? 1 : 0);
