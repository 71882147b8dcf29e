import type { Links } from './links';
import { phone, signals } from './phone.web';

const canOpen = (url: string) => phone.schemes.includes(url.split(':')[0] ?? '');

export const links: Links = {
  initial: async () => phone.launch.link ?? null,
  onLink: signals.link.on,
  async open(url) {
    if (!canOpen(url))
      throw new Error(`No app on this phone opens ${url.split(':')[0]} addresses.`);
    phone.opened.push(url);
    // Only web pages: a browser would ask which program should call a number.
    if (/^https?:/.test(url)) globalThis.open?.(url, '_blank', 'noopener');
  },
};
