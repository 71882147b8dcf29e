import { openAddress } from '../core/links/openAddress';
import { alert } from '../core/platform/alert';

/** Opens an address outside the app, or tells the user that it cannot. */
export async function openLink(address: string | undefined): Promise<void> {
  if (!(await openAddress(address))) alert('Error', 'Invalid/Unknown URL');
}
