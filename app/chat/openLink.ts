import { alert } from '../core/platform/alert';
import { links } from '../core/platform/links';

/** Opens an address outside the app, or tells the user that it cannot. */
export async function openLink(address: string | undefined): Promise<void> {
  try {
    if (!address || !(await links.canOpen(address))) throw new Error('No app takes this address');
    await links.open(address);
  } catch {
    alert('Error', 'Invalid/Unknown URL');
  }
}
