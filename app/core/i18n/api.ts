/*
 * Asks the server for languages, their texts, and the names of tiles and services, and turns the
 * answers into typed rows by the readings declared beside each request. `fetchTranslations` is the
 * exception: it posts English texts, filters the answer by hand, and falls back on
 * `getLanguageRows` when the server reports an error.
 */
import { ask, call } from '../http/call';
import { ServerError } from '../http/errors';
import { path } from '../http/path';
import { list, maybe, number, type Read, record, text } from '../kinds';
import type { TranslationRow } from './translationDb';

/** A language that the server offers. */
const languageOption = record({
  code: text,
  name: text,
  /** Its name in the language itself. */
  local_name: text,
});
export type LanguageOption = Read<typeof languageOption>;

const failure = 'Something Went wrong';

const languages = list(languageOption, 'code');
export const getLanguages = async () => languages(await call('/user/language-list', { failure }));

const translations = record({
  data: list(record({ id: number, token: text, value: text, language: text }), 'token'),
});
export const getLanguageRows = async (code: string): Promise<TranslationRow[]> =>
  translations(await call(path`/user/language/${code}`, { failure })).data;

/** Names in the language of the request. */
const tiles = list(record({ id: number, name: text }), 'name');
export const getTileNames = async () => tiles(await call('/user/tiles-details'));
const services = list(
  record({ id: number, name: text, default_img: text, translated_name: maybe(text) }),
  'name',
);
export const getServiceNames = async () => services(await call('/user/service-details'));

/** Has English texts translated; where the server cannot, takes what its whole list holds of them. */
export async function fetchTranslations(
  language: string,
  texts: Record<string, string>,
): Promise<Record<string, string>> {
  // { cancel: 'Cancel' } is sent as [{ token: 'cancel', value: 'Cancel' }].
  const body = Object.entries(texts).map(([token, value]) => ({ token, value }));
  try {
    const answer = await ask(path`/translation/${language}`, body);
    return Object.fromEntries(
      Object.entries(answer ?? {}).filter(([, value]) => typeof value === 'string'),
    );
  } catch (error) {
    // Other errors, such as a lost connection, go to the caller without a second request.
    if (!(error instanceof ServerError)) throw error;
    // When the list fails too, the status of the first error is told, not the reason of the
    // second.
    const rows = await getLanguageRows(language).catch(() => {
      throw new Error(`Failed to fetch translations: ${error.statusCode}`);
    });
    // The list covers the whole language, so only tokens that were asked for are kept. One that it
    // lacks is missing from the result, too.
    return Object.fromEntries(
      rows.filter(({ token }) => token in texts).map(({ token, value }) => [token, value]),
    );
  }
}
