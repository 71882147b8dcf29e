/*
 * Copies a Java class into the Android project and has the main application call it on start. The
 * call names the class by its package, so `network` has to be the same in the call and in the
 * folder.
 */
import { copyFileSync, mkdirSync } from 'node:fs';
import path from 'node:path';
import { type ConfigPlugin, withDangerousMod, withMainApplication } from 'expo/config-plugins';

const anchor = 'super.onCreate()';
const setUp = 'network.SureClient.setUp(this)';

/** Has an Android app reach its servers by `SureClient.java`, which tells why. */
const withSureClient: ConfigPlugin = (original) => {
  const config = withMainApplication(original, (mod) => {
    const { contents } = mod.modResults;
    // The call may be there from an earlier run, and a second one would repeat the set-up.
    if (contents.includes(setUp)) return mod;
    if (!contents.includes(anchor)) throw new Error('No place for it in the MainApplication.');
    mod.modResults.contents = contents.replace(anchor, `${anchor}\n    ${setUp}`);
    return mod;
  });
  return withDangerousMod(config, [
    'android',
    (mod) => {
      const { platformProjectRoot, projectRoot } = mod.modRequest;
      const folder = path.join(platformProjectRoot, 'app/src/main/java/network');
      mkdirSync(folder, { recursive: true });
      copyFileSync(
        path.join(projectRoot, 'plugins/SureClient.java'),
        path.join(folder, 'SureClient.java'),
      );
      return mod;
    },
  ]);
};
export default withSureClient;
