import { openAddress } from '../../core/links/openAddress';
import { showSnackbar } from '../snackbar';

/** Whether the address is a page. What is none is for another app: a phone number, a payment. */
export const isPage = (url: string) => /^(http|about)/.test(url);

/** For a web view's `mayLoad`: pages load, all else opens outside the app. */
export function followLink(url: string): boolean {
  if (isPage(url)) return true;
  void openAddress(url).then((isOpen) => isOpen || showSnackbar('Invalid URL'));
  return false;
}
