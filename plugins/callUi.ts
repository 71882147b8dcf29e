import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

const service = 'io.wazo.callkeep.VoiceConnectionService';

/** The icon of a running call is that of every other notification, under a name of its own. */
const icon = `<?xml version="1.0" encoding="utf-8"?>
<resources>
  <drawable name="ic_launcher_notification">@drawable/notification_icon</drawable>
</resources>
`;

/**
 * Lets the phone's own call screens know the app's calls, which go on in the background. The
 * library's own plugin wants an older Expo.
 */
const withCallUi: ConfigPlugin = (original) => {
  let config = withInfoPlist(original, (mod) => {
    const modes = new Set(mod.modResults.UIBackgroundModes).add('audio').add('voip');
    mod.modResults.UIBackgroundModes = [...modes];
    return mod;
  });
  config = AndroidConfig.Permissions.withPermissions(config, [
    'android.permission.FOREGROUND_SERVICE',
    'android.permission.FOREGROUND_SERVICE_CAMERA',
    'android.permission.FOREGROUND_SERVICE_MICROPHONE',
  ]);
  config = withAndroidManifest(config, (mod) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    app.service = (app.service ?? []).filter(({ $ }) => $['android:name'] !== service);
    app.service.push({
      $: {
        'android:name': service,
        'android:permission': 'android.permission.BIND_TELECOM_CONNECTION_SERVICE',
        'android:foregroundServiceType': 'camera|microphone',
        'android:exported': 'true',
      },
      'intent-filter': [
        { action: [{ $: { 'android:name': 'android.telecom.ConnectionService' } }] },
      ],
    });
    return mod;
  });
  return withDangerousMod(config, [
    'android',
    (mod) => {
      const values = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/values');
      mkdirSync(values, { recursive: true });
      writeFileSync(path.join(values, 'call_icon.xml'), icon);
      return mod;
    },
  ]);
};
export default withCallUi;
