import type { Cookies } from './cookies';

export const cookies: Cookies = {
  async clear() {
    for (const cookie of globalThis.document?.cookie.split('; ') ?? []) {
      // biome-ignore lint/suspicious/noDocumentCookie: not every browser has the Cookie Store API
      document.cookie = `${cookie.split('=')[0]}=; path=/; max-age=0`;
    }
  },
};
