import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** From the right to use a camera the store concludes that a phone needs one, and hides the app from others. */
const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const names = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
    const others = (manifest['uses-feature'] ?? []).filter(
      ({ $ }) => !names.includes(String($['android:name'])),
    );
    const optional = names.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' as const },
    }));
    manifest['uses-feature'] = [...others, ...optional];
    return mod;
  });
export default withOptionalCamera;
