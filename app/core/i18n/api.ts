import { call, post } from '../http/call';
import { ServerError } from '../http/errors';
import { path } from '../http/path';
import type { Service, Tile } from '../store';
import type { TranslationRow } from './translationDb';

/** A language that the server offers. */
export interface LanguageOption {
  code: string;
  name: string;
  /** Its name in the language itself. */
  local_name: string;
}

const failure = 'Something Went wrong';

export const getLanguages = () => call<LanguageOption[]>('/user/language-list', { failure });

export async function getLanguageRows(code: string): Promise<TranslationRow[]> {
  const answer = await call<{ data?: TranslationRow[] } | null>(path`/user/language/${code}`, {
    failure,
  });
  return answer?.data ?? [];
}

/** Names in the language of the request. */
export const getTileNames = () => call<Pick<Tile, 'id' | 'name'>[]>('/user/tiles-details');
export const getServiceNames = () =>
  call<Pick<Service, 'id' | 'name' | 'default_img' | 'translated_name'>[]>('/user/service-details');

/** Has English texts translated; where the server cannot, takes what its whole list holds of them. */
export async function fetchTranslations(
  language: string,
  texts: Record<string, string>,
): Promise<Record<string, string>> {
  const body = Object.entries(texts).map(([token, value]) => ({ token, value }));
  try {
    return (await post<Record<string, string> | null>(path`/translation/${language}`, body)) ?? {};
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
