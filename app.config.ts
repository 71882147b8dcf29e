import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';

interface Deployment {
  appleTeamId: string;
  servers: { api: string; webApp: string; content: string };
  signOnPath: string;
  editions: Record<
    string,
    { name: string; appStoreId?: string; appStoreCountry?: string } | undefined
  >;
}
// Read as a file: this one may not import others of ours.
const deployment: Deployment = JSON.parse(
  readFileSync(path.resolve(__dirname, process.env.DEPLOYMENT || 'deployment.json'), 'utf8'),
);

const id = process.env.EDITION || 'org.zevanor.quelmo.app';
const edition = deployment.editions[id];
if (!edition) throw new Error(`The deployment settings have no edition "${id}".`);

// The experts' app wears a darker icon.
const isPartner = id.includes('partner');
const icon = isPartner ? 'icon-partner' : 'icon';
const brand = './app/images/brand';

/** Counts up with each build that goes to a store; the stores refuse a number that they had. */
const build = Number(process.env.BUILD || 1);
if (!Number.isInteger(build) || build < 1) throw new Error('BUILD has to be a whole number.');

/** What people see, and what the update check compares. Apple refuses a version that it had. */
const version = process.env.VERSION || '1.0.0';

/**
 * Web addresses that open the app: those that lead to one of the edition's screens. All others on the
 * same hosts (plans, pictures, help) belong to the browser.
 */
const links = [
  { url: deployment.servers.api, paths: [deployment.signOnPath] },
  {
    url: deployment.servers.webApp,
    paths: [
      '/appointments',
      '/chat',
      '/magic-link',
      '/payment-success',
      '/saml/sso',
      '/session',
      ...(isPartner ? [] : ['/assessments', '/challenge']),
    ],
  },
].map(({ url, paths }) => ({ host: new URL(url).host, paths }));

/** Phones tell only of these whether some app opens them. */
const schemes = ['mailto', 'otpauth', 'sms', 'tel'];
const manifestQueries = {
  intent: [...schemes, 'https', 'market'].map((scheme) => ({ action: 'VIEW', data: { scheme } })),
};

const camera = `${edition.name} uses the camera for photos and video sessions.`;
const microphone = `${edition.name} uses the microphone in video sessions and when you talk to an assistant.`;
const photos = `${edition.name} sends the pictures that you choose.`;

// Whether an iPhone may read is told by the right to write, so the user is asked for both.
const health = {
  NSHealthShareUsageDescription: `${edition.name} reads your steps, heart rate, distance, energy and sleep for your care and your challenges. Please allow reading and writing.`,
  NSHealthUpdateUsageDescription: `Please allow this as well: only then can ${edition.name} tell that it may read your health data. It writes nothing.`,
};
/** The health data that the app reads on Android. */
const healthRecords = [
  'STEPS',
  'HEART_RATE',
  'DISTANCE',
  'TOTAL_CALORIES_BURNED',
  'ACTIVE_CALORIES_BURNED',
  'SLEEP',
];

const clientPermissions = [
  // Reminders come at the minute that the user chose.
  'android.permission.SCHEDULE_EXACT_ALARM',
  ...healthRecords.map((type) => `android.permission.health.READ_${type}`),
];

const clientPlugins: ExpoConfig['plugins'] = [
  ['expo-video', { supportsBackgroundPlayback: true }],
  ['@kingstinct/react-native-healthkit', { background: false, ...health }],
  ['./plugins/healthPrivacy.ts', { url: `${deployment.servers.content}/privacy-policy/` }],
];

const config: ExpoConfig = {
  name: edition.name,
  slug: id.replaceAll('.', '-'),
  scheme: id,
  version,
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: `${brand}/${icon}.png`,
  ios: {
    bundleIdentifier: id,
    // Whose certificate signs it.
    appleTeamId: deployment.appleTeamId,
    buildNumber: String(build),
    // Which paths open the app is said by a file on each host.
    associatedDomains: links.flatMap(({ host }) => [`applinks:${host}`, `webcredentials:${host}`]),
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // The update check looks the app up by this number, in the American store unless it is told another.
      AppStoreID: edition.appStoreId?.replace(/^id/, ''),
      AppStoreCountry: edition.appStoreCountry,
      LSApplicationQueriesSchemes: [...schemes, 'itms-apps', 'telprompt'],
      NSMicrophoneUsageDescription: microphone,
    },
  },
  android: {
    package: id,
    versionCode: build,
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: `${brand}/${icon}-foreground.png`,
      monochromeImage: `${brand}/${icon}-foreground.png`,
      backgroundColor: isPartner ? '#043570' : '#0f67fe',
    },
    permissions: [
      'android.permission.CAMERA',
      'android.permission.RECORD_AUDIO',
      // Without it a session would ignore wireless headphones, and be heard by all around.
      'android.permission.BLUETOOTH_CONNECT',
      ...(isPartner ? [] : clientPermissions),
    ],
    // Libraries and the template ask for these, but the app makes no use of them.
    blockedPermissions: [
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.CALL_PHONE',
      // It would have to be explained to the store.
      'android.permission.FOREGROUND_SERVICE_MEDIA_PROJECTION',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_PHONE_NUMBERS',
      'android.permission.READ_PHONE_STATE',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
    ],
    intentFilters: links.map(({ host, paths }) => ({
      action: 'VIEW',
      autoVerify: true,
      data: paths.map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
      category: ['BROWSABLE', 'DEFAULT'],
    })),
  },
  web: { bundler: 'metro', output: 'single', favicon: `${brand}/favicon.png` },
  plugins: [
    ['./plugins/googleServices.ts', { id }],
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    '@react-native-firebase/messaging',
    './plugins/firebaseAppDelegate.ts',
    './plugins/callUi.ts',
    './plugins/noBackup.ts',
    './plugins/openOnce.ts',
    './plugins/sureClient.ts',
    './plugins/signing.ts',
    './plugins/optionalCamera.ts',
    [
      'expo-build-properties',
      {
        // React Native's headers do not fit into a framework. Expo sees to that for all pods but this one.
        ios: { useFrameworks: 'static', forceStaticLinking: ['RNCallKeep'] },
        android: {
          minSdkVersion: 26,
          manifestQueries,
          // Release builds are shrunk, which fails at classes that the video engine names and does not bring.
          extraProguardRules: '-dontwarn io.agora.**',
        },
      },
    ],
    [
      'expo-notifications',
      // No colour and no default channel: Firebase's manifest has entries of the same names.
      { icon: `${brand}/notification.png`, sounds: ['./app/assets/sounds/client_alert.wav'] },
    ],
    [
      'expo-splash-screen',
      { image: `${brand}/splash.png`, imageWidth: 160, backgroundColor: '#ffffff' },
    ],
    [
      'expo-image-picker',
      { photosPermission: photos, cameraPermission: camera, microphonePermission: microphone },
    ],
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    'expo-document-picker',
    // The app's languages run from left to right, whatever the phone's does.
    ['expo-localization', { supportsRTL: false }],
    'expo-sqlite',
    // Experts have nothing that plays on in the background and no health screens, and the stores ask
    // what each service and permission is for.
    ...(isPartner ? [] : clientPlugins),
    'expo-web-browser',
    '@react-native-community/datetimepicker',
    '@preeternal/react-native-cookie-manager',
  ],
};
export default config;
