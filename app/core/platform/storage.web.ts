/*
 * Keeps JSON values in the browser's localStorage, each key behind a prefix made from the
 * application id, because all pages of one origin share that storage. Listing and clearing see
 * only keys with this prefix.
 */
import { safeParse } from '../flow/json';
import { device } from './device';
import type { KeyValueStore } from './storage';

// On a phone every edition has a sandbox of its own.
const prefix = `${device.applicationId()}/`;
const { localStorage } = window;
const keys = () => Object.keys(localStorage).filter((key) => key.startsWith(prefix));

export const storage: KeyValueStore = {
  get: async <T>(key: string) => safeParse(localStorage.getItem(prefix + key)) as T | null,
  set: async (key, value) => localStorage.setItem(prefix + key, JSON.stringify(value)),
  all: async () =>
    Object.fromEntries(
      keys()
        .map((key) => [key.slice(prefix.length), safeParse(localStorage.getItem(key))])
        .filter(([, value]) => value !== null),
    ),
  clear: async () => {
    // `keys()` has built its whole array before the first removal, so deleting entries cannot make
    // the loop skip one.
    for (const key of keys()) localStorage.removeItem(key);
  },
};
