import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { typedUseSelector } from '../store';
import { fetchTranslations } from './api';
import { arrayToObject, isComplete, nextId, translationDb } from './translationDb';
import { overlay, type PageTexts } from './useTranslate';

/**
 * A screen's texts in the chosen language. Unlike `usePageTexts`, texts that the phone lacks are
 * asked of the server once and kept.
 */
export function useScreenTranslation<Token extends string>(
  screen: PageTexts<Token>,
  language?: string,
) {
  const chosen = typedUseSelector((state) => state.language?.prefix);
  const code = language || chosen || 'en';
  const { data, isLoading } = useQuery({
    // Two screens may have the same key.
    queryKey: ['screenTranslations', code, screen.key, Object.keys(screen.english)],
    queryFn: () => readTexts(code, screen),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  const translation = useMemo(() => overlay(screen.english, data), [screen.english, data]);
  return { translation, loading: isLoading };
}

/**
 * What was translated for a screen is kept as this screen's: others may have the same token for
 * another text.
 */
const ownToken = (screen: string, token: string) => `${screen}.${token}`;

async function readTexts(language: string, { key, english }: PageTexts) {
  const tokens = Object.keys(english);
  const own = tokens.map((token) => ownToken(key, token));
  const rows = arrayToObject(await translationDb.getByTokenAndLang(language, [...tokens, ...own]));
  const stored = Object.fromEntries(
    tokens.map((token) => [token, rows[ownToken(key, token)] || rows[token] || '']),
  );
  const missing = Object.entries(english).filter(([token]) => !stored[token]);
  if (language === 'en' || missing.length === 0) return stored;
  try {
    const translated = await fetchTranslations(language, Object.fromEntries(missing));
    const fresh = Object.entries(translated)
      .map(([token, value]) => ({ id: nextId(), token: ownToken(key, token), value, language }))
      .filter(isComplete);
    if (fresh.length > 0) await translationDb.insert(fresh);
    return { ...stored, ...translated };
  } catch {
    // English stands in for this run; the next one asks again.
    return stored;
  }
}
