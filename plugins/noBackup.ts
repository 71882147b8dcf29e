import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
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

/**
 * What people write here stays on their phone and with their experts. `allowBackup: false` alone
 * does not keep every maker's phones from copying the app's files to a new one.
 */
const withNoBackup: ConfigPlugin = (original) => {
  const config = withAndroidManifest(original, (mod) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    app.$['android:dataExtractionRules'] = '@xml/no_backup';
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
