export type SqlValue = string | number | null;
export interface Database {
  /** Runs a statement with bound values and tells how many rows it changed. */
  run(sql: string, values?: SqlValue[]): Promise<number>;
  all<Row>(sql: string, values?: SqlValue[]): Promise<Row[]>;
  /** Either all that `work` does is stored, or, when it fails, nothing. */
  transaction(work: () => Promise<void>): Promise<void>;
}

/**
 * The library's own browser build serves here too, as long as only its `…Async` calls are used: the
 * others need headers that would cut sign-in popups off from the page. It lets one tab of an origin
 * hold the database at a time; a second one can use another name of this machine (x.localhost).
 */
export async function openDatabase(file: string): Promise<Database> {
  // Loading the library starts a large program in a browser, which few users need.
  const { openDatabaseAsync }: typeof import('expo-sqlite') = require('expo-sqlite');
  const database = await openDatabaseAsync(file);
  let last: Promise<void> = Promise.resolve();

  async function transact(work: () => Promise<void>) {
    await database.execAsync('BEGIN');
    try {
      await work();
      await database.execAsync('COMMIT');
    } catch (error) {
      await database.execAsync('ROLLBACK').catch(() => {});
      throw error;
    }
  }

  return {
    run: async (sql, values = []) => (await database.runAsync(sql, values)).changes,
    all: (sql, values = []) => database.getAllAsync(sql, values),
    transaction(work) {
      // A connection holds one transaction at a time, so they take turns.
      const turn = last.then(() => transact(work));
      last = turn.catch(() => {});
      return turn;
    },
  };
}
