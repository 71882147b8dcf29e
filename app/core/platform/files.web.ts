/*
 * Empties the browser's Cache Storage and reads files back by fetching their addresses.
 */
import type { Files } from './files';

export const files: Files = {
  async clearCaches() {
    const caches = globalThis.caches;
    for (const name of (await caches?.keys()) ?? []) await caches.delete(name);
  },
  open: async (uri) => (await fetch(uri)).blob(),
};
