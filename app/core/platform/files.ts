import { File, Paths } from 'expo-file-system';

export interface Files {
  clearCaches(): Promise<void>;
  /** What lies at the address of a chosen picture, ready to be sent. */
  open(uri: string): Promise<Blob>;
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
  open: async (uri) => new File(uri),
};
