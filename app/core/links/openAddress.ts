import { appState } from '../platform/appState';
import { links } from '../platform/links';

/** No app can open another one from behind: phones drop the address. */
export const inSight = () =>
  new Promise<void>((resolve) => {
    if (appState.isActive()) return resolve();
    const stop = appState.onChange(() => {
      stop();
      resolve();
    });
  });

let opening: string | null | undefined;

/**
 * Opens an address outside the app, in the browser or in the app that takes it: the one way for all
 * features. Tells whether something on the phone has taken it. (Asking first would miss apps: phones
 * tell only of schemes that are listed.)
 */
export async function openAddress(address: string | null | undefined): Promise<boolean> {
  if (!address) return false;
  // A trembling hand wants one page, not two.
  if (address === opening) return true;
  opening = address;
  try {
    await links.open(address);
    return true;
  } catch {
    return false;
  } finally {
    opening = undefined;
  }
}
