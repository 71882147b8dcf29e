import Store from 'expo-sqlite/kv-store';
import { safeParse } from '../flow/json';

/** The key-value store. Values are kept as JSON; one that cannot be read counts as none. */
export interface KeyValueStore {
  get<T>(key: string): Promise<T | null>;
  set(key: string, value: unknown): Promise<void>;
  /** Every entry, in one call. */
  all(): Promise<Record<string, unknown>>;
  clear(): Promise<void>;
}
export const storage: KeyValueStore = {
  get: async <T>(key: string) => safeParse(await Store.getItem(key)) as T | null,
  set: (key, value) => Store.setItem(key, JSON.stringify(value)),
  async all() {
    const entries = await Store.multiGet(await Store.getAllKeys());
    return Object.fromEntries(
      entries.map(([key, text]) => [key, safeParse(text)]).filter(([, value]) => value !== null),
    );
  },
  clear: () => Store.clear(),
};
