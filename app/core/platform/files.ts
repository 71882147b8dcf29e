import { File, Paths } from 'expo-file-system';

export interface Files {
  clearCaches(): Promise<void>;
  /** What lies at the address of a chosen file, ready to be sent. Fails when it is gone. */
  open(uri: string): Promise<Blob>;
}
/** An iPhone moves the app's folder at each update, with all that lies in it. */
const FOLDER = /^.*\/Application\/[^/]+/;
const whereNow = (uri: string) =>
  uri.replace(FOLDER, (old) => FOLDER.exec(Paths.cache.uri)?.[0] ?? old);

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
  async open(uri) {
    const file = new File(whereNow(uri));
    if (!file.exists) throw new Error('This file is gone');
    return file;
  },
};
