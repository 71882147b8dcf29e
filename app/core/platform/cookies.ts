import CookieManager from '@preeternal/react-native-cookie-manager';

export interface Cookies {
  clear(): Promise<void>;
}
/** Cookies of the web views. */
export const cookies: Cookies = {
  async clear() {
    await CookieManager.clearAllStores();
  },
};
