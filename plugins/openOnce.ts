import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const anchor = 'super.onCreate(null)\n  }';

const opening = `// What opened the app long ago must not lead anywhere when Android brings the app back.
    val isReturn = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isReturn) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
    ${anchor}

  // A link may find the app ended by the system; the code asks for it once it runs again.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`;

/**
 * Android keeps the link or the notification that opened an app, and hands it over again each time
 * that it restarts the app: people would be thrown back into a chat of last week. The link of a new
 * start, however, React Native does not find when the app was still in the list of recent ones.
 */
const withOpenOnce: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes('isReturn')) return mod;
    if (!contents.includes(anchor)) throw new Error('No place for the start in the MainActivity.');
    mod.modResults.contents = contents.replace(anchor, opening);
    return mod;
  });
export default withOpenOnce;
