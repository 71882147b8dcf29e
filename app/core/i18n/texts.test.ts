/*
 * Tests the stored texts through `translationDb`, and `fetchTranslations` with a faked `fetch`.
 * The database is shared by all tests, so those that read it first replace or remove what an
 * earlier one left. Rows are French unless a language is given, and `texts` reads back their
 * values alone.
 */
import { fetchTranslations } from './api';
import { isComplete, nextId, type TranslationRow, translationDb } from './translationDb';

const row = (token: string, value: string, language = 'fr'): TranslationRow => ({
  id: nextId(),
  token,
  value,
  language,
});
const texts = async (language: string, tokens?: string[]) =>
  (await translationDb.getByTokenAndLang(language, tokens)).map(({ value }) => value);

test('a language that cannot be stored leaves the texts of the old one', async () => {
  await translationDb.replace([row('cancel', 'Annuler'), row('logout', 'Déconnexion')]);
  // Enough rows for several statements, the last of which fails.
  const many = Array.from({ length: 450 }, (_, i) => row(`token-${i}`, `Text ${i}`, 'de'));
  // 451 rows make statements of 200, 200 and 51. The empty value becomes null, which the table
  // refuses in the third, and the rollback must also undo the deletion of the French rows.
  await expect(translationDb.replace([...many, row('broken', '', 'de')])).rejects.toThrow();
  expect(await texts('fr')).toEqual(['Annuler', 'Déconnexion']);

  await translationDb.replace([...many, row('broken', '', 'de')].filter(isComplete));
  expect(await texts('fr')).toEqual([]);
  expect(await texts('de')).toEqual(many.map(({ value }) => value));
});

test('sets of texts that arrive at the same time are both kept', async () => {
  await translationDb.remove();
  await Promise.all([
    translationDb.insert([row('a', 'A'), row('b', 'B')]),
    translationDb.insert([row('c', 'C'), row('d', 'D')]),
  ]);
  expect(await texts('fr')).toEqual(['A', 'B', 'C', 'D']);
});

test('a token from outside changes nothing but what is looked for', async () => {
  await translationDb.replace([row('a', 'A'), row('b', 'B')]);
  // The token is bound as a value, so its quotes stay text; it matches no row, and 'B' stays out.
  expect(await texts('fr', ['a', "x') OR ('1' = '1"])).toEqual(['A']);
});

test('without the translation service the whole list serves', async () => {
  // The status 500 leads to the whole list, from which 'other' is dropped because nobody asked for
  // it.
  global.fetch = jest.fn(async (url) =>
    String(url).includes('/translation/')
      ? new Response('', { status: 500 })
      : Response.json({ data: [row('cancel', 'Annuler'), row('other', 'Autre')] }),
  );
  expect(await fetchTranslations('fr', { cancel: 'Cancel' })).toEqual({ cancel: 'Annuler' });
});
