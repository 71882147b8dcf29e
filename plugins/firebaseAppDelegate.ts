import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

const anchor =
  'return super.application(application, didFinishLaunchingWithOptions: launchOptions)';

/**
 * Starts Firebase on iOS. Its own plugin does not know the AppDelegate of Expo SDK 58: it warns and
 * leaves the call out. This one may go with Firebase 27.
 */
const withFirebaseAppDelegate: ConfigPlugin = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes('FirebaseApp.configure()')) return mod;
    if (!contents.includes(anchor)) throw new Error('No place for Firebase in the AppDelegate.');
    mod.modResults.contents = contents.replace(anchor, `FirebaseApp.configure()\n    ${anchor}`);
    return mod;
  });
export default withFirebaseAppDelegate;
