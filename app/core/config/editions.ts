import deployment from '../../../deployment.json';
import { device } from '../platform/device';
import { bundleId } from './bundle';
import { wpRoot } from './servers';

export { bundleId, isProviderApp, isProviderEdition } from './bundle';

/** One branded edition of the app. The first table holds what is the same in every deployment. */
export interface EditionConfig {
  /** The edition's page on the programs content site. */
  wpHome: string;
  google_client_id?: string;
  /** Begins the names of the edition's analytics events; without it none are logged. */
  fa_event_prefix?: string;
  /** The support chat's widget code. */
  bitrix?: string;
}

const rows: Record<string, { home: string; fa_event_prefix?: string }> = {
  'org.zevanor.mindquelmo': { home: '/mindapp' },
  'org.zevanor.partner.app': { home: '/partnerapp' },
  'org.zevanor.lgbtq': { home: '/therapyapp/lgbtq' },
  'org.zevanor.ocd': { home: '/therapyapp/ocd' },
  'org.zevanor.quelmo.app': { home: '/quelmoapp' },
  'org.zevanor.physioquelmo': { home: '/physioapp' },
  'org.zevanor.yoga': { home: '/yogquelmo' },
  'org.zevanor.pcos': { home: '/pcosapp' },
  'org.zevanor.her': { home: '/herapp' },
  'org.zevanor.quit': { home: '/quitapp' },
  'org.zevanor.app': { home: '/diabetesapp' },
  'org.zevanor.eye': { home: '/eyeapp' },
  'org.zevanor.therapy': { home: '/therapyapp', fa_event_prefix: 'tm' },
  'org.zevanor.coach': { home: '/coach' },
  'org.zevanor.quelmo.fit': { home: '/fitapp' },
};

interface EditionSettings {
  name: string;
  googleClientId?: string;
  appStoreId?: string;
  bitrix?: string;
}
const settings: Record<string, EditionSettings | undefined> = deployment.editions;

export const appIds: Record<string, EditionConfig> = Object.fromEntries(
  Object.entries(rows).map(([id, { home, fa_event_prefix }]) => [
    id,
    {
      wpHome: wpRoot + home,
      google_client_id: settings[id]?.googleClientId,
      fa_event_prefix,
      bitrix: settings[id]?.bitrix,
    },
  ]),
);

/** An identifier without a row of its own gets the content site's front page and nothing else. */
export const edition: EditionConfig = appIds[bundleId] ?? { wpHome: wpRoot };
export const { wpHome, fa_event_prefix, google_client_id: GOOGLE_OAUTH_CLIENT_ID } = edition;

export const isFlagshipEdition = bundleId === 'org.zevanor.quelmo.app';

export const { agoraAppId, linkedInOrganizationId, supportEmail } = deployment;
export const OAUTH_REDIRECT_URI = `${bundleId}:/oauth/callback`;

export const GOOGLE_PROFILE_SCOPES = { openid: 'openid', profile: 'profile', email: 'email' };

const fitnessScopes = [
  'fitness.activity.read',
  'fitness.blood_glucose.read',
  'fitness.blood_pressure.read',
  'fitness.body.read',
  'fitness.heart_rate.read',
  'fitness.body_temperature.read',
  'fitness.location.read',
  'fitness.nutrition.read',
  'fitness.oxygen_saturation.read',
];
export const GOOGLE_FITNESS_SCOPES: Record<string, string> = {
  ...GOOGLE_PROFILE_SCOPES,
  ...Object.fromEntries(fitnessScopes.map((s) => [s, `https://www.googleapis.com/auth/${s}`])),
};

/** The edition's App Store listing: empty while it has none, nothing for an unknown edition. */
export function getAppleId(): string | undefined {
  const id = device.applicationId();
  return id in appIds ? (settings[id]?.appStoreId ?? '') : undefined;
}

/** The edition's page in the phone's app store; nothing while it has none. */
export function getStorePage(): string | undefined {
  if (device.system === 'android') return `market://details?id=${bundleId}`;
  const id = getAppleId();
  return id ? `itms-apps://apps.apple.com/us/app/${id}?mt=8` : undefined;
}

/** The same page for people without the app, as an address that they can open anywhere. */
export const getStoreLink = (): string =>
  device.system === 'android'
    ? `https://play.google.com/store/apps/details?id=${bundleId}`
    : `https://apps.apple.com/app/${getAppleId() ?? ''}`;
