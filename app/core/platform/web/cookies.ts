import CookieManager from '@preeternal/react-native-cookie-manager';

export interface Cookie {
  name: string;
  value: string;
  path?: string;
  domain?: string;
  expires?: Date;
  secure?: boolean;
}
/** Cookies of the web views. */
export interface Cookies {
  /**
   * Those of one address, by name. An iPhone tells of none before its first web view stands, so read
   * them once yours does.
   */
  read(url: string): Promise<Record<string, string>>;
  /** A view that is opened afterwards sends it with its first request. */
  set(url: string, cookie: Cookie): Promise<void>;
  /** Also whatever else pages have stored on the phone. */
  clear(): Promise<void>;
}

export const cookies: Cookies = {
  async read(url) {
    const all = await CookieManager.get(url, { iosCookieStore: 'webKit' });
    return Object.fromEntries(Object.values(all).map(({ name, value }) => [name, value]));
  },
  async set(url, { expires, ...cookie }) {
    // iPhones copy this store into each new view, over what the view had.
    await CookieManager.set(url, { ...cookie, expires: expires?.toISOString() });
  },
  async clear() {
    await CookieManager.clearAllStores();
  },
};
