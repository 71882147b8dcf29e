import { type Database, openDatabase, type SqlValue } from '../platform/database';

/** One translated text. */
export interface TranslationRow {
  id: number;
  /** The text's key, for example "change-lang". */
  token: string;
  value: string;
  language: string;
}

const FILE = 'org.zevanor.mindquelmo.db';
const TABLE = `CREATE TABLE IF NOT EXISTS language (
  id INT PRIMARY KEY, token VARCHAR(64) NOT NULL, value VARCHAR(64) NOT NULL, language VARCHAR(64) NOT NULL)`;

/** The database limits the number of bound values in one statement. */
const ROWS_A_STATEMENT = 200;

let opened: Promise<Database> | undefined;
function database(): Promise<Database> {
  opened ??= openDatabase(FILE)
    .then(async (db) => {
      await db.run(TABLE);
      return db;
    })
    .catch((error) => {
      opened = undefined;
      throw error;
    });
  return opened;
}

const marks = (count: number) => Array(count).fill('?').join(', ');

async function addRows(db: Database, rows: TranslationRow[]): Promise<void> {
  for (let start = 0; start < rows.length; start += ROWS_A_STATEMENT) {
    const some = rows.slice(start, start + ROWS_A_STATEMENT);
    const values = some.flatMap(({ id, token, value, language }): SqlValue[] =>
      // An empty value becomes null, which the table refuses.
      [id, token, value, language].map((field) => field || null),
    );
    const places = some.map(() => '(?, ?, ?, ?)').join(', ');
    await db.run(`INSERT INTO language (id, token, value, language) VALUES ${places}`, values);
  }
}

/** The translated texts that are kept on the phone. They outlive the session. */
export const translationDb = {
  /** The texts of these tokens, or all of the language. */
  async getByTokenAndLang(language: string, tokens?: string[]): Promise<TranslationRow[]> {
    const db = await database();
    const ofLanguage = 'SELECT id, token, value, language FROM language WHERE language = ?';
    if (!tokens) return db.all(ofLanguage, [language]);
    return db.all(`${ofLanguage} AND token IN (${marks(tokens.length)})`, [language, ...tokens]);
  },
  /** Stores all rows or none. */
  async insert(rows: TranslationRow[]): Promise<void> {
    const db = await database();
    await db.transaction(() => addRows(db, rows));
  },
  async remove(): Promise<number> {
    const db = await database();
    let removed = 0;
    // Outside a transaction it would become part of one that is open.
    await db.transaction(async () => {
      removed = await db.run('DELETE FROM language');
    });
    return removed;
  },
  /** Puts these rows in the place of all others; a failure keeps the old ones. */
  async replace(rows: TranslationRow[]): Promise<void> {
    const db = await database();
    await db.transaction(async () => {
      await db.run('DELETE FROM language');
      await addRows(db, rows);
    });
  },
};

/** A row that lacks a text would make the whole insert fail. */
export const isComplete = ({ token, value, language }: TranslationRow) =>
  Boolean(token && value && language);

let lastId = 0;
/** Two sets of texts may arrive in the same millisecond. */
export function nextId(): number {
  lastId = Math.max(Date.now(), lastId + 1);
  return lastId;
}

export const arrayToObject = (rows: TranslationRow[]): Record<string, string> =>
  Object.fromEntries(rows.map(({ token, value }) => [token, value]));
