import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
} from 'expo/config-plugins';

const all = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `<exclude domain="${domain}" path="."/>`)
  .join('');
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>${all}</cloud-backup>
  <device-transfer>${all}</device-transfer>
</data-extraction-rules>
`;

const anchor =
  'return super.application(application, didFinishLaunchingWithOptions: launchOptions)';

/** Where the app's store and its databases lie on an iPhone. */
const exclusion = `var stores = URL.documentsDirectory.appending(path: "SQLite")
    try? FileManager.default.createDirectory(at: stores, withIntermediateDirectories: true)
    var values = URLResourceValues()
    values.isExcludedFromBackup = true
    try? stores.setResourceValues(values)
    ${anchor}`;

/**
 * What people write here stays on their phone and with their experts. `allowBackup: false` alone
 * does not keep every maker's phones from copying the app's files to a new one.
 */
const withNoBackup: ConfigPlugin = (original) => {
  let config = withAppDelegate(original, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes('isExcludedFromBackup')) return mod;
    if (!contents.includes(anchor)) throw new Error('No place for the backup in the AppDelegate.');
    mod.modResults.contents = contents.replace(anchor, exclusion);
    return mod;
  });
  config = withAndroidManifest(config, (mod) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    app.$['android:dataExtractionRules'] = '@xml/no_backup';
    // One library that says otherwise would end the build.
    app.$['tools:replace'] = 'android:allowBackup,android:dataExtractionRules,android:supportsRtl';
    return mod;
  });
  return withDangerousMod(config, [
    'android',
    (mod) => {
      const xml = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(xml, { recursive: true });
      writeFileSync(path.join(xml, 'no_backup.xml'), rules);
      return mod;
    },
  ]);
};
export default withNoBackup;
