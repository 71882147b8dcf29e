import { useEffect } from 'react';
import { showSnackbar } from '../../ui/snackbar';
import { STORAGE } from '../config/constants/storage';
import { getStorePage } from '../config/editions';
import { MINUTE } from '../dates/dates';
import { call } from '../http/call';
import { query } from '../http/path';
import { flag, record } from '../kinds';
import { isInSession } from '../navigation/inSession';
import { alert } from '../platform/alert';
import { appState } from '../platform/appState';
import { appUpdates } from '../platform/appUpdates';
import { device } from '../platform/device';
import { links } from '../platform/links';
import { locale } from '../platform/locale';
import { storage } from '../platform/storage';

const versionInfo = record({ is_strict: flag });
/** Whether a release of the app store must be taken at once. */
export const get_app_version = async (release: {
  package_id: string;
  version_code?: string;
  version_name?: string;
}) => versionInfo(await call(`/app/package/version${query(release)}`));

/** Offers newer versions of the app, and never restarts it unasked. */
export function useAppUpdates(): void {
  useEffect(() => {
    check_app_update().catch(() => {});
    return appUpdates.onReady(offerRestart);
  }, []);
  useEffect(followZone, []);
}

/**
 * After a journey an iPhone's engine goes on with the old zone near dates that it knows, until it is asked
 * for one that nobody has asked for.
 */
export const findZone = () => void new Date(Math.random() * 3e11).getHours();

/** Whether dates have other hours than the phone's zone. Its name says too little: neighbours often have the same. */
function hasOldHours(): boolean {
  const now = new Date();
  const shown = new Date(now.getTime() - now.getTimezoneOffset() * MINUTE);
  const clock = (moment: Date, timeZone: string) => moment.toLocaleString('en', { timeZone });
  try {
    return clock(now, locale.timeZone()) !== clock(shown, 'UTC');
  } catch {
    // A zone that is younger than the engine.
    return false;
  }
}

/**
 * Other phones show the hours of home until the app starts anew, and an appointment would be missed. It says
 * so in passing, at each return: its user may come back to write, or for a call.
 */
function followZone() {
  return appState.onChange((state) => {
    if (state !== 'active' || isInSession() || !hasOldHours()) return;
    showSnackbar('Times are still those of another time zone', {
      action: { label: 'Restart', onPress: () => void locale.restart() },
    });
  });
}

/** Offers the newer version that the app store has; the server says whether it must be taken. */
export async function check_app_update(): Promise<void> {
  const release = await appUpdates.check();
  if (!release) return;
  const version =
    device.system === 'android'
      ? { version_code: release.version }
      : { version_name: release.version };
  const answer = await get_app_version({ package_id: release.applicationId, ...version });
  if (!answer) return;
  if (answer.is_strict === true) return insist();
  if (release.isReady) return offerRestart();
  // Offers each release once.
  if ((await storage.get(STORAGE.skippedAppUpdate)) === release.version) return;
  await storage.set(STORAGE.skippedAppUpdate, release.version);
  if (device.system === 'android') return appUpdates.start({ strict: false });
  alert('Update available', `A newer ${device.displayName()} is in the App Store.`, [
    { text: 'Later', style: 'cancel' },
    { text: 'Update', onPress: openStore },
  ]);
}

const offerRestart = () =>
  showSnackbar('A newer version is ready', {
    action: { label: 'Restart', onPress: () => void appUpdates.install().catch(() => {}) },
  });

function openStore(): void {
  links.open(getStorePage() ?? '').catch(() => {});
}

let isInsisting = false;

/** Asks until the new version is there, which then starts afresh: now, and at each return to the app. */
function insist(): void {
  if (isInsisting) return;
  isInsisting = true;
  let isAsking = false;
  const ask = () => {
    if (isAsking) return;
    isAsking = true;
    const text = `This version of ${device.displayName()} no longer works. A newer one is ready for you.`;
    alert('Please update', text, [{ text: 'Update', onPress: take }]);
  };
  const take = () => {
    isAsking = false;
    if (device.system === 'android') appUpdates.start({ strict: true }).catch(openStore);
    else openStore();
  };
  appState.onChange((state) => state === 'active' && ask());
  ask();
}
