import { Paths } from 'expo-file-system';

export interface Files {
  clearCaches(): Promise<void>;
}
export const files: Files = {
  async clearCaches() {
    for (const entry of Paths.cache.list()) {
      try {
        entry.delete();
      } catch {
        // Some belong to the system; the others must go all the same.
      }
    }
  },
};
