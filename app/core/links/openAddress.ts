import { links } from '../platform/links';

/** Opens an address outside the app. Tells whether something on the phone has taken it. */
export async function openAddress(address: string | undefined): Promise<boolean> {
  try {
    if (!address || !(await links.canOpen(address))) return false;
    await links.open(address);
    return true;
  } catch {
    return false;
  }
}
