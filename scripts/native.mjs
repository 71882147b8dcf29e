// Bundles the app for phones and generates the native projects of two editions, as a store build
// would begin. Neither an Android nor an Apple tool chain is needed. Results: build/native/
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';

const root = path.join(import.meta.dirname, '..');
const target = path.join(root, 'build/native');
const editions = ['org.zevanor.quelmo.app', 'org.zevanor.partner.app'];

const callUi = 'node_modules/react-native-callkeep/android/src/main/java/io/wazo/callkeep';

const expo = (cwd, args, env = {}) =>
  execFileSync(process.execPath, [path.join(root, 'node_modules/expo/bin/cli'), ...args], {
    cwd,
    env: { ...process.env, CI: '1', ...env },
    stdio: 'inherit',
  });

/** Generating writes into the project and its package.json, so it works on links beside the real one. */
function generate(id) {
  const project = path.join(target, id);
  mkdirSync(project, { recursive: true });
  const own = ['.git', '.expo', 'android', 'ios', 'build', 'dist', 'package.json'];
  for (const name of readdirSync(root)) {
    if (!own.includes(name)) symlinkSync(path.join(root, name), path.join(project, name));
  }
  copyFileSync(path.join(root, 'package.json'), path.join(project, 'package.json'));
  expo(project, ['prebuild', '--no-install'], { EDITION: id });
  return project;
}

/** Each file must hold the text: a plugin that found nothing to change may have said so only softly. */
function check(project, id) {
  const ios = path.join(project, 'ios');
  const app = readdirSync(ios)
    .find((name) => name.endsWith('.xcodeproj'))
    ?.split('.')[0];
  const expected = [
    ['android/app/build.gradle', `applicationId '${id}'`],
    ['android/app/src/main/AndroidManifest.xml', `android:scheme="${id}"`],
    ['android/app/src/main/AndroidManifest.xml', 'io.wazo.callkeep.VoiceConnectionService'],
    ['android/app/src/main/AndroidManifest.xml', 'FOREGROUND_SERVICE_MICROPHONE'],
    ['android/app/google-services.json', `"${id}"`],
    [`ios/${app}.xcodeproj/project.pbxproj`, `PRODUCT_BUNDLE_IDENTIFIER = "${id}";`],
    [`ios/${app}/Info.plist`, `<string>${id}</string>`],
    [`ios/${app}/Info.plist`, '<string>voip</string>'],
    [`ios/${app}/AppDelegate.swift`, 'FirebaseApp.configure()'],
    // Without our patch the call UI ends the app at its start.
    [`${callUi}/RNCallKeepModule.java`, 'Not exported: React Native refuses'],
  ];
  for (const [file, text] of expected) {
    if (!readFileSync(path.join(project, file), 'utf8').includes(text)) {
      throw new Error(`${id}: ${file} does not hold ${text}`);
    }
  }
  console.log(`${id}: both native projects are complete.`);
}

rmSync(target, { recursive: true, force: true });
for (const id of editions) check(generate(id), id);
expo(root, ['export', '-p', 'android', '-p', 'ios', '--output-dir', path.join(target, 'bundles')]);
