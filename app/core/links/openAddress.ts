import { links } from '../platform/links';

/**
 * Opens an address outside the app, in the browser or in the app that takes it: the one way for all
 * features. Tells whether something on the phone has taken it. (Asking first would miss apps: phones
 * tell only of schemes that are listed.)
 */
export async function openAddress(address: string | null | undefined): Promise<boolean> {
  if (!address) return false;
  return links.open(address).then(
    () => true,
    () => false,
  );
}
