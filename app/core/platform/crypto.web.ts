/*
 * Does the same with the browser's Web Crypto. A digest's 32 bytes give 44 base64 characters, 43
 * once the padding is gone.
 */
import type { Crypto } from './crypto';

const browser = globalThis.crypto;

export const crypto: Crypto = {
  randomBytes: (count) => browser.getRandomValues(new Uint8Array(count)),
  uuid: () => browser.randomUUID(),
  async sha256Base64Url(text) {
    const digest = await browser.subtle.digest('SHA-256', new TextEncoder().encode(text));
    return btoa(String.fromCharCode(...new Uint8Array(digest)))
      .replaceAll('+', '-')
      .replaceAll('/', '_')
      .replace(/=+$/, '');
  },
};
