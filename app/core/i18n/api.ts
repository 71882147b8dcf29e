import { call, post } from '../http/call';
import { ServerError } from '../http/errors';
import { listOf } from '../http/listOf';
import { path } from '../http/path';
import type { Service, Tile } from '../store';
import type { TranslationRow } from './translationDb';

/** A language that the server offers. */
export interface LanguageOption {
  code: string;
  name: string;
  /** Its name in the language itself. */
  local_name?: string | null;
}

const failure = 'Something Went wrong';

export const getLanguages = async () =>
  listOf(await call<LanguageOption[]>('/user/language-list', { failure }), 'code');

export async function getLanguageRows(code: string): Promise<TranslationRow[]> {
  const answer = await call<{ data?: TranslationRow[] }>(path`/user/language/${code}`, {
    failure,
  });
  return listOf(answer?.data, 'token');
}

/** Names in the language of the request. */
export const getTileNames = async () =>
  listOf(await call<Pick<Tile, 'id' | 'name'>[]>('/user/tiles-details'), 'name');
export const getServiceNames = async () =>
  listOf(
    await call<Pick<Service, 'id' | 'name' | 'default_img' | 'translated_name'>[]>(
      '/user/service-details',
    ),
    'name',
  );

/** Has English texts translated; where the server cannot, takes what its whole list holds of them. */
export async function fetchTranslations(
  language: string,
  texts: Record<string, string>,
): Promise<Record<string, string>> {
  const body = Object.entries(texts).map(([token, value]) => ({ token, value }));
  try {
    return (await post<Record<string, string>>(path`/translation/${language}`, body)) ?? {};
  } catch (error) {
    if (!(error instanceof ServerError)) throw error;
    const rows = await getLanguageRows(language).catch(() => {
      throw new Error(`Failed to fetch translations: ${error.statusCode}`);
    });
    return Object.fromEntries(
      rows.filter(({ token }) => token in texts).map(({ token, value }) => [token, value]),
    );
  }
}
