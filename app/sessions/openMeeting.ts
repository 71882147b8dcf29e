import { openAddress } from '../core/links/openAddress';
import { showSnackbar } from '../ui/snackbar';

/** Hands a web meeting to the browser or the app that takes it. Tells whether there was one. */
export async function openMeeting(url: string | null | undefined): Promise<boolean> {
  const isOpen = await openAddress(url);
  if (!isOpen) showSnackbar('Unable to open URL');
  return isOpen;
}
