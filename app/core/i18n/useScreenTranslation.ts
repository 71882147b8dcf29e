import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { typedUseSelector } from '../store';
import { fetchTranslations } from './api';
import { arrayToObject, isComplete, nextId, translationDb } from './translationDb';
import { overlay, type PageTexts } from './useTranslate';

/**
 * A screen's texts in the chosen language. Unlike `useTranslate`, texts that the phone lacks are
 * asked of the server once and kept.
 */
export function useScreenTranslation<Token extends string>(
  screen: PageTexts<Token>,
  language?: string,
) {
  const chosen = typedUseSelector((state) => state.language?.prefix);
  const code = language || chosen || 'en';
  const { data, isLoading } = useQuery({
    queryKey: ['screenTranslations', code, screen.key],
    queryFn: () => readTexts(code, screen.english),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  const translation = useMemo(() => overlay(screen.english, data), [screen.english, data]);
  return { translation, loading: isLoading };
}

async function readTexts(language: string, english: Record<string, string>) {
  const stored = arrayToObject(
    await translationDb.getByTokenAndLang(language, Object.keys(english)),
  );
  const missing = Object.entries(english).filter(([token]) => !stored[token]);
  if (language === 'en' || missing.length === 0) return stored;
  try {
    const translated = await fetchTranslations(language, Object.fromEntries(missing));
    const rows = Object.entries(translated)
      .map(([token, value]) => ({ id: nextId(), token, value, language }))
      .filter(isComplete);
    if (rows.length > 0) await translationDb.insert(rows);
    return { ...stored, ...arrayToObject(rows) };
  } catch {
    // English stands in for this run; the next one asks again.
    return stored;
  }
}
