import { DatabaseSync, type SQLInputValue } from 'node:sqlite';

/** The part of `expo-sqlite` that the app uses, over Node's own SQLite: tests run real SQL. */
export async function openDatabaseAsync(_name: string) {
  const database = new DatabaseSync(':memory:');
  return {
    execAsync: async (sql: string) => database.exec(sql),
    runAsync: async (sql: string, values: SQLInputValue[] = []) =>
      database.prepare(sql).run(...values),
    getAllAsync: async (sql: string, values: SQLInputValue[] = []) =>
      // Node's rows have no prototype, which would make them unequal to plain records.
      database
        .prepare(sql)
        .all(...values)
        .map((row) => ({ ...row })),
  };
}
