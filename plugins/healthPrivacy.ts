/*
 * Adds to the Android project a small activity that opens a web address and closes, and makes it
 * reachable by two intents about health permissions. One step declares the activity and an alias
 * for it in the manifest; the other writes its Kotlin source into the folder of the app's package.
 * Both can run again on an existing project, since old entries are replaced and the source is
 * overwritten.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins';

/**
 * The leading dot makes Android resolve the name against the app's package, so the class has to be
 * generated in that package.
 */
const activity = '.HealthPrivacyActivity';
const alias = 'ViewPermissionUsageActivity';

/**
 * An activity with `Theme.NoDisplay` must finish before it is resumed, hence `finish()` within
 * `onCreate`, even when no browser was found.
 */
const source = (id: string, url: string) => `package ${id}

import android.app.Activity
import android.content.ActivityNotFoundException
import android.content.Intent
import android.net.Uri
import android.os.Bundle

/** Android shows a link to it where the user is asked for health data. */
class HealthPrivacyActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    try {
      startActivity(Intent(Intent.ACTION_VIEW, Uri.parse("${url}")))
    } catch (error: ActivityNotFoundException) {
      // There is no browser on this phone.
    }
    finish()
  }
}
`;

/**
 * Without a category the spread adds nothing, so the key is absent rather than undefined.
 */
const filter = (action: string, category?: string) => ({
  action: [{ $: { 'android:name': action } }],
  ...(category && { category: [{ $: { 'android:name': category } }] }),
});

/**
 * Lets Android open the privacy policy from its question for health data. Without such a page Android
 * 14 drops all health permissions; the library's own plugin names the app's start screen, which
 * explains nothing.
 */
const withHealthPrivacy: ConfigPlugin<{ url: string }> = (original, { url }) => {
  const config = withAndroidManifest(original, (mod) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    app.activity = (app.activity ?? []).filter(({ $ }) => $['android:name'] !== activity);
    app.activity.push({
      $: {
        'android:name': activity,
        'android:exported': 'true',
        'android:theme': '@android:style/Theme.NoDisplay',
      },
      // Up to Android 13.
      'intent-filter': [filter('androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE')],
    });
    const aliases = (app['activity-alias'] ?? []).filter(({ $ }) => $?.['android:name'] !== alias);
    // Only callers that hold this permission can start the alias, whereas the activity itself is
    // exported without one.
    const usage = {
      $: {
        'android:name': alias,
        'android:exported': 'true' as const,
        'android:targetActivity': activity,
        'android:permission': 'android.permission.START_VIEW_PERMISSION_USAGE',
      },
      'intent-filter': [
        filter(
          'android.intent.action.VIEW_PERMISSION_USAGE',
          'android.intent.category.HEALTH_PERMISSIONS',
        ),
      ],
    };
    app['activity-alias'] = [...aliases, usage];
    return mod;
  });
  return withDangerousMod(config, [
    'android',
    (mod) => {
      const id = AndroidConfig.Package.getPackage(mod) ?? '';
      // For the package `org.example.app` this ends in `app/src/main/java/org/example/app`.
      const code = path.join(
        mod.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...id.split('.'),
      );
      mkdirSync(code, { recursive: true });
      writeFileSync(path.join(code, 'HealthPrivacyActivity.kt'), source(id, url));
      return mod;
    },
  ]);
};
export default withHealthPrivacy;
