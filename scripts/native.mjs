// Generates the native projects of two editions and bundles the app for phones, as a store build would
// begin, and runs the bundles as far as that goes without a phone. Neither an Android nor an Apple tool
// chain is needed. Results: build/native/
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';
import { writeLicences } from './licences.mjs';
import { readDeployment, writeLinkFiles } from './linkFiles.mjs';

const root = path.join(import.meta.dirname, '..');
const target = path.join(root, 'build/native');
const editions = ['org.zevanor.quelmo.app', 'org.zevanor.partner.app'];

const callUi = 'node_modules/react-native-callkeep/android/src/main/java/io/wazo/callkeep';
const webView =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
const video = 'node_modules/expo-video/android/src/main/java/expo/modules/video/playbackService';
const updates = 'node_modules/expo-in-app-updates/android/src/main/java/expo/modules/inappupdates';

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
  expo(project, ['prebuild', '--no-install'], { EDITION: id, BUILD: '1204', VERSION: '2.3.4' });
  return project;
}

/** What the health stores want; Android drops the permissions without a word if the alias is missing. */
const health = (id, app) => ({
  'android/app/src/main/AndroidManifest.xml': [
    'android.permission.health.READ_STEPS"',
    'android.permission.health.READ_SLEEP"',
    'android:targetActivity=".HealthPrivacyActivity"',
  ],
  [`android/app/src/main/java/${id.replaceAll('.', '/')}/HealthPrivacyActivity.kt`]: [
    `package ${id}`,
    '/privacy-policy/")',
  ],
  [`ios/${app}/${app}.entitlements`]: ['com.apple.developer.healthkit<'],
});

/** Each file must hold the texts: a plugin that found nothing to change may have said so only softly. */
function check(project, id) {
  const ios = path.join(project, 'ios');
  const app = readdirSync(ios)
    .find((name) => name.endsWith('.xcodeproj'))
    ?.split('.')[0];
  const main = 'android/app/src/main';
  const expected = {
    'android/app/build.gradle': [
      `applicationId '${id}'`,
      'versionCode 1204',
      'versionName "2.3.4"',
      "signingConfig System.getenv('KEY_STORE') ? signingConfigs.release",
    ],
    'android/app/google-services.json': [`"${id}"`],
    'android/app/proguard-rules.pro': ['-dontwarn io.agora.**'],
    [`${main}/AndroidManifest.xml`]: [
      `android:scheme="${id}"`,
      'android:pathPrefix="/chat"',
      '<data android:scheme="market"/>',
      'io.wazo.callkeep.VoiceConnectionService',
      'FOREGROUND_SERVICE_MICROPHONE',
      'android:allowBackup="false"',
      'tools:replace="android:allowBackup,',
      'android:dataExtractionRules="@xml/no_backup"',
      'android.permission.BLUETOOTH_CONNECT"',
      'android.permission.READ_MEDIA_IMAGES" tools:node="remove"',
      'android.permission.ACCESS_ADSERVICES_AD_ID" tools:node="remove"',
      'android:name="android.hardware.camera" android:required="false"',
      'android.permission.FOREGROUND_SERVICE_MEDIA_PROJECTION" tools:node="remove"',
    ],
    [`${main}/res/xml/no_backup.xml`]: ['<device-transfer><exclude'],
    [`${main}/java/${id.replaceAll('.', '/')}/MainActivity.kt`]: ['isReturn', 'setIntent(intent)'],
    [`${main}/java/${id.replaceAll('.', '/')}/MainApplication.kt`]: ['SureClient.setUp(this)'],
    [`${main}/java/network/SureClient.java`]: ['isOneShot'],
    [`ios/${app}.xcodeproj/project.pbxproj`]: [
      `PRODUCT_BUNDLE_IDENTIFIER = "${id}";`,
      // Without it Xcode makes no archive.
      `DEVELOPMENT_TEAM = ${readDeployment().appleTeamId};`,
    ],
    [`ios/${app}/Info.plist`]: [
      `<string>${id}</string>`,
      '<string>1204</string>',
      '<string>2.3.4</string>',
      '<string>itms-apps</string>',
      '<string>voip</string>',
    ],
    [`ios/${app}/AppDelegate.swift`]: ['FirebaseApp.configure()', 'isExcludedFromBackup = true'],
    'ios/Podfile': ['$RNFirebaseAnalyticsWithoutAdIdSupport = true'],
    // Android would keep the last pushes in the clear.
    'firebase.json': ['"messaging_max_stored_notifications": 0'],
    // Without our patch the call UI ends the app at its start.
    [`${callUi}/RNCallKeepModule.java`]: ['Not exported: React Native refuses'],
    // A call would stay in the notifications, and the video engine stops the iOS build.
    [`${callUi}/VoiceConnectionService.java`]: ['stopForeground(STOP_FOREGROUND_REMOVE)'],
    'node_modules/react-native-agora/ios/AgoraRtcSurfaceViewManager.mm': ['<React/RCTBridge.h>'],
    // Without this one Android restarts the app in the middle of anything.
    [`${updates}/ExpoInAppUpdatesModule.kt`]: ['installUpdate'],
    // Without this one whoever leaves the media player loses all unread notifications.
    [`${video}/ExpoVideoPlaybackService.kt`]: ['Only the players'],
    // And without these any web page gets the camera, and frames inside a page can steer the app.
    [`${webView}/RNCWebChromeClient.java`]: ['request.deny();'],
    [`${webView}/RNCWebView.java`]: ['if (isMainFrame && message.getType()'],
    'node_modules/react-native-webview/apple/RNCWebViewImpl.m': ['message.frameInfo.isMainFrame'],
    'node_modules/@preeternal/react-native-cookie-manager/ios/CookieStoreAccess.swift': [
      'allWebsiteDataTypes()',
    ],
  };
  const ofClients = id.includes('partner') ? {} : health(id, app);
  for (const [file, texts] of [expected, ofClients].flatMap(Object.entries)) {
    const content = readFileSync(path.join(project, file), 'utf8');
    const missing = texts.find((text) => !content.includes(text));
    if (missing) throw new Error(`${id}: ${file} does not hold ${missing}`);
  }
  console.log(`${id}: both native projects are complete.`);
}

/** Apple refuses an app that links HealthKit and makes no use of it. */
function checkHealthKit(project, id) {
  const tool = path.join(
    root,
    'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js',
  );
  const args = [tool, 'react-native-config', '--platform', 'ios', '--json'];
  const env = { ...process.env, EDITION: id };
  const linked = execFileSync(process.execPath, args, { cwd: project, env, encoding: 'utf8' });
  const isLinked = linked.includes('react-native-healthkit');
  if (isLinked === id.includes('partner'))
    throw new Error(`${id}: HealthKit is linked: ${isLinked}`);
}

rmSync(target, { recursive: true, force: true });
for (const id of editions) {
  const project = generate(id);
  check(project, id);
  checkHealthKit(project, id);
}
const hosts = writeLinkFiles(path.join(target, 'hosts'));
console.log(
  `The files that let links open the apps, for ${hosts.join(' and ')}: build/native/hosts/`,
);

const bundles = path.join(target, 'bundles');
const platforms = ['-p', 'android', '-p', 'ios'];
// As the phones' compiler gets it, so that it can be run here as well.
expo(root, [
  'export',
  ...platforms,
  '--no-bytecode',
  '--no-minify',
  '--source-maps',
  'external',
  '--output-dir',
  bundles,
]);
const system = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' }[process.platform];
const compiler = path.join(root, 'node_modules/hermes-compiler/hermesc', system, 'hermesc');
const maps = [];
for (const phone of ['android', 'ios']) {
  const folder = path.join(bundles, '_expo/static/js', phone);
  const bundle = path.join(
    folder,
    readdirSync(folder).find((name) => name.endsWith('.js')),
  );
  maps.push(`${bundle}.map`);
  // Refuses what phones cannot read, such as some regular expressions.
  const output = ['-emit-binary', '-w', '-out', path.join(folder, 'main.jsbundle')];
  execFileSync(compiler, [...output, bundle], { stdio: 'inherit' });
  const start = path.join(root, 'scripts/startOnPhone.mjs');
  execFileSync(process.execPath, [start, bundle], { cwd: root, stdio: 'inherit' });
}
writeLicences(path.join(target, 'licences.html'), maps);
console.log('The licences of what ships: build/native/licences.html');
