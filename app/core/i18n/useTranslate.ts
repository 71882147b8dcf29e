import { queryOptions, useQuery } from '@tanstack/react-query';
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

/** By their tokens. */
export type Texts = Record<string, string>;

/** All texts that the phone has in a language. They stay in memory, so that each screen opens with its own. */
export const languageTexts = (language: string) =>
  queryOptions({
    queryKey: ['languageTexts', language],
    queryFn: async (): Promise<Texts> =>
      arrayToObject(await translationDb.getByTokenAndLang(language)),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    retry: false,
  });

/** The English texts, with each translation that is not empty laid over them. */
export function overlay<Token extends string>(
  english: Record<Token, string>,
  translated: Texts,
): Record<Token, string> {
  const given = Object.keys(english).filter((token) => translated[token]);
  // Without any they stay the same value: what is built from them need not be built again.
  if (given.length === 0) return english;
  return { ...english, ...Object.fromEntries(given.map((token) => [token, translated[token]])) };
}

/**
 * A page's texts in the language that the user chose, as far as the phone has them; English stands for
 * the rest.
 */
export function usePageTexts<Token extends string>({
  english,
}: PageTexts<Token>): Record<Token, string> {
  const language = typedUseSelector((state) => state.language.prefix);
  const { data } = useQuery({
    ...languageTexts(language),
    // English is not waited for. A page that has no other texts is not drawn again when that is known.
    placeholderData: {},
    select: useCallback((texts: Texts) => overlay(english, texts), [english]),
  });
  return data ?? english;
}
