import type { AuthBrowser } from './authBrowser';

/** The popup's address, as long as a page of this origin shows it. */
function addressOf(popup: Window) {
  try {
    return popup.location.href;
  } catch {
    return '';
  }
}

export const authBrowser: AuthBrowser = {
  isAvailable: async () => true,
  async open(url, returnUrl) {
    const popup = window.open(url, 'sign-in', 'popup,width=480,height=680');
    if (!popup) throw new Error('The browser blocked the sign-in window.');
    // A page of another origin tells nothing of itself, so the popup has to be watched.
    while (!popup.closed) {
      const address = addressOf(popup);
      if (address.startsWith(returnUrl)) {
        popup.close();
        return { type: 'success', url: address };
      }
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
    return { type: 'cancelled' };
  },
};
