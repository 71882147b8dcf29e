import { inSight, openAddress } from '../core/links/openAddress';
import { showSnackbar } from '../ui/snackbar';
import type { JoinInfo } from './start/api';

/** Hands a web meeting to the browser or the app that takes it. Tells whether there was one. */
export async function openMeeting({ url }: Pick<JoinInfo, 'url'>): Promise<boolean> {
  await inSight();
  const isOpen = await openAddress(url);
  if (!isOpen) showSnackbar('Unable to open URL');
  return isOpen;
}
