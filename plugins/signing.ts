import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const anchor = 'signingConfigs {';
const debugKey = /(release \{[^}]*?signingConfig )signingConfigs\.debug/;

const ownKey = `${anchor}
        release {
            if (System.getenv('KEY_STORE')) {
                storeFile file(System.getenv('KEY_STORE'))
                storePassword System.getenv('KEY_STORE_PASSWORD')
                keyAlias System.getenv('KEY_ALIAS')
                keyPassword System.getenv('KEY_PASSWORD') ?: System.getenv('KEY_STORE_PASSWORD')
            }
        }`;

/**
 * Signs a release for Android with the key that the build is told of. The template would take a key that
 * everybody has, and each `prebuild` would clear one that was set by hand.
 */
const withSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes("getenv('KEY_STORE')")) return mod;
    if (!contents.includes(anchor) || !debugKey.test(contents)) {
      throw new Error('No place for the signing key in the build.gradle.');
    }
    mod.modResults.contents = contents
      .replace(
        debugKey,
        "$1System.getenv('KEY_STORE') ? signingConfigs.release : signingConfigs.debug",
      )
      .replace(anchor, ownKey);
    return mod;
  });
export default withSigning;
