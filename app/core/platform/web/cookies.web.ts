import { wpRoot } from '../../config/servers';
import type { Cookies } from './cookies';

/** A page sees neither the cookies of other hosts nor all of its own; the local server tells of them. */
async function ask(path: string, url: string, request?: RequestInit) {
  const response = await fetch(new URL(path, url), { credentials: 'include', ...request });
  if (!response.ok) throw new Error(`The cookies of ${new URL(url).host} cannot be reached.`);
  return response;
}

export const cookies: Cookies = {
  read: async (url) => (await ask('/cookies', url)).json(),
  async set(url, { name, value, path, domain, expires, secure }) {
    const parts = [
      `${name}=${value}`,
      path && `Path=${path}`,
      domain && `Domain=${domain}`,
      expires && `Expires=${expires.toUTCString()}`,
      secure && 'Secure',
    ];
    await ask('/cookies', url, { method: 'POST', body: parts.filter(Boolean).join('; ') });
  },
  async clear() {
    // Tests of plain modules have no browser round them.
    if (globalThis.document) await ask('/cookies/clear', wpRoot, { method: 'POST' });
  },
};
