import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { typedUseSelector } from '../store';
import { arrayToObject, translationDb } from './translationDb';

/** A page's texts: each token with its English text. They stand in the feature's own `texts.ts`. */
export interface PageTexts<Token extends string = string> {
  key: string;
  english: Record<Token, string>;
}
export const pageTexts = <Token extends string>(
  key: string,
  english: Record<Token, string>,
): PageTexts<Token> => ({ key, english });

/** The English texts, with each translation that is not empty laid over them. */
export function overlay<Token extends string>(
  english: Record<Token, string>,
  translated: Record<string, string> = {},
): Record<Token, string> {
  const given = Object.entries(translated).filter(([token, text]) => text && token in english);
  // Without any they stay the same value: what is built from them need not be built again.
  return given.length === 0 ? english : { ...english, ...Object.fromEntries(given) };
}

/**
 * A page's texts in the language that the user chose, as far as the phone has them; English stands for
 * the rest.
 */
export function usePageTexts<Token extends string>(page: PageTexts<Token>): Record<Token, string> {
  const language = typedUseSelector((state) => state.language.prefix);
  const { data } = useQuery({
    // Two pages may have the same key.
    queryKey: [`${page.key}-${language}`, Object.keys(page.english)],
    queryFn: async () =>
      arrayToObject(await translationDb.getByTokenAndLang(language, Object.keys(page.english))),
    // The English texts show at once. A page that has no others is not drawn again when that is known.
    placeholderData: {},
    select: useCallback(
      (translated: Record<string, string>) => overlay(page.english, translated),
      [page.english],
    ),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  return data ?? page.english;
}
