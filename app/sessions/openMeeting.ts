import { openAddress } from '../core/links/openAddress';
import { showSnackbar } from '../ui/snackbar';
import type { JoinInfo } from './start/api';
import { joined } from './start/startOnce';

/** Hands a web meeting to the browser or the app that takes it. Tells whether there was one. */
export async function openMeeting({ uuid, url }: Pick<JoinInfo, 'uuid' | 'url'>): Promise<boolean> {
  const isOpen = await openAddress(url);
  if (isOpen) void joined(uuid);
  else showSnackbar('Unable to open URL');
  return isOpen;
}
