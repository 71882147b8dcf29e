/*
 * Points the Android and iOS sections of the Expo config at the two Google service files for one
 * app id. For each platform a file under `google/<id>/` wins; otherwise one is written to
 * `build/google/<id>/` while the config is still being evaluated, so the path exists before any
 * mod runs. Only the notice about it waits for a mod.
 */
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

const key = `AIza${'0'.repeat(35)}`;
const number = '100000000000';

/**
 * `find` looks these up by file name, and a name without an entry would give an empty file. The id
 * goes inside because Google's Gradle plugin looks for a client with the app's own package name.
 */
const placeholders: Record<string, (id: string) => string> = {
  'google-services.json': (id) =>
    JSON.stringify({
      project_info: { project_number: number, project_id: 'placeholder' },
      client: [
        {
          client_info: {
            mobilesdk_app_id: `1:${number}:android:0000000000000000`,
            android_client_info: { package_name: id },
          },
          api_key: [{ current_key: key }],
        },
      ],
      configuration_version: '1',
    }),
  'GoogleService-Info.plist': (id) => `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict>
<key>API_KEY</key><string>${key}</string>
<key>BUNDLE_ID</key><string>${id}</string>
<key>GCM_SENDER_ID</key><string>${number}</string>
<key>GOOGLE_APP_ID</key><string>1:${number}:ios:0000000000000000</string>
<key>PROJECT_ID</key><string>placeholder</string>
</dict></plist>
`,
};

/**
 * Push and analytics need two files of the edition's own Google project. Those in `google/` are
 * taken; without them the native projects are still generated, with values that lead nowhere.
 */
const withGoogleServices: ConfigPlugin<{ id: string }> = (config, { id }) => {
  const root = path.join(__dirname, '..');
  function find(platform: 'android' | 'ios', name: string) {
    const own = path.join(root, 'google', id, name);
    if (existsSync(own)) return own;
    const generated = path.join(root, 'build/google', id, name);
    mkdirSync(path.dirname(generated), { recursive: true });
    writeFileSync(generated, placeholders[name]?.(id) ?? '');
    // Settings are read many times, a project is generated once.
    withDangerousMod(config, [
      platform,
      (mod) => {
        console.warn(
          `No google/${id}/${name}: a placeholder stands in, without push and analytics.`,
        );
        return mod;
      },
    ]);
    // The result of `withDangerousMod` is not needed: it registers the mod on `config` itself, the
    // object that is returned at the end.
    return generated;
  }
  config.android = {
    ...config.android,
    googleServicesFile: find('android', 'google-services.json'),
  };
  config.ios = { ...config.ios, googleServicesFile: find('ios', 'GoogleService-Info.plist') };
  return config;
};
export default withGoogleServices;
