/*
 * Checks that transactions on one database take turns and that a failing one is undone as a whole.
 */
import { openDatabase } from './database';

test('a failed transaction leaves nothing behind and does not hold up the next', async () => {
  const database = await openDatabase('texts');
  await database.run('CREATE TABLE texts (token TEXT PRIMARY KEY, value TEXT)');
  await database.run('INSERT INTO texts VALUES (?, ?)', ['hello', 'नमस्ते']);

  const failing = database.transaction(async () => {
    await database.run('DELETE FROM texts');
    await database.run('INSERT INTO texts VALUES (?, ?)', ['bye', 'alvida']);
    // The repeated key fails only after a delete and an insert went through, so there is something
    // to undo.
    await database.run('INSERT INTO texts VALUES (?, ?)', ['bye', 'twice']);
  });
  // Started while the first one is open, as by a second press on a language.
  const next = database.transaction(async () => {
    await database.run('INSERT INTO texts VALUES (?, ?)', ['yes', 'हाँ']);
  });

  await expect(failing).rejects.toThrow('UNIQUE');
  await next;
  expect(await database.all('SELECT * FROM texts ORDER BY token')).toEqual([
    { token: 'hello', value: 'नमस्ते' },
    { token: 'yes', value: 'हाँ' },
  ]);
  // Without a WHERE the update counts both rows left, 'hello' and 'yes'.
  expect(await database.run('UPDATE texts SET value = ?', [null])).toBe(2);
});
