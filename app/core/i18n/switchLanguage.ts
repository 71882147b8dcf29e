import { STORAGE } from '../config/constants/storage';
import { queryClient } from '../http/queryClient';
import { storage } from '../platform/storage';
import { appActions, type LanguagePref, store } from '../store';
import { getLanguageRows, getServiceNames, getTileNames, type LanguageOption } from './api';
import { isComplete, translationDb } from './translationDb';
import { languageTexts } from './useTranslate';

/** Takes over a language with all its texts. A failure leaves the old one as it was. */
export async function switchLanguage({ code, name }: LanguageOption): Promise<void> {
  const rows = await getLanguageRows(code);
  await translationDb.replace(rows.filter(isComplete));
  await queryClient.prefetchQuery({ ...languageTexts(code), staleTime: 0 });
  const language: LanguagePref = { prefix: code, display: name };
  // The language is chosen now; what follows only renames what is on show.
  await storage.set(STORAGE.language, language).catch(() => {});
  store.dispatch(appActions.setlanguage(language));
  await renameTilesAndServices().catch(() => {});
}

async function renameTilesAndServices(): Promise<void> {
  const { tiles, services } = store.getState();
  // Nobody is signed in, or there is nothing to rename.
  if (tiles.length + services.length === 0) return;
  const [tileNames, serviceNames] = await Promise.all([
    getTileNames().catch(() => null),
    getServiceNames().catch(() => null),
  ]);
  const state = store.getState();
  store.dispatch(
    appActions.setSubsOnly(
      state.subs,
      rename(state.tiles, tileNames, ({ name }) => ({ name })),
      rename(state.services, serviceNames, ({ name, default_img, translated_name }) => ({
        name,
        default_img,
        translated_name,
      })),
    ),
  );
}

/** Lays what `pick` takes of each answered row over the record with its id. */
function rename<T extends { id: number }, Row extends { id: number }>(
  records: T[],
  answer: Row[] | null,
  pick: (row: Row) => Partial<T>,
): T[] {
  // Names that did not come stay as they were.
  if (!Array.isArray(answer)) return records;
  const rows = new Map(answer.map((row) => [row.id, row]));
  return records.map((record) => {
    const row = rows.get(record.id);
    return row ? { ...record, ...pick(row) } : record;
  });
}
