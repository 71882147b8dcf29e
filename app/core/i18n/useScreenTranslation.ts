import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { queryClient } from '../http/queryClient';
import { typedUseSelector } from '../store';
import { fetchTranslations } from './api';
import { isComplete, nextId, translationDb } from './translationDb';
import { languageTexts, overlay, type PageTexts, type Texts } from './useTranslate';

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
  const { data: texts, isPending } = useQuery(languageTexts(code));
  const stored = useMemo(() => storedTexts(screen, texts), [screen, texts]);
  const missing = Object.entries<string>(screen.english).filter(([token]) => !stored[token]);
  const { data: asked, isLoading } = useQuery({
    // Two screens may have the same key.
    queryKey: ['screenTranslations', code, screen.key, Object.keys(screen.english)],
    queryFn: () => translate(code, screen.key, Object.fromEntries(missing)),
    enabled: code !== 'en' && !isPending && missing.length > 0,
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  const translation = useMemo(
    () => overlay(screen.english, { ...asked, ...stored }),
    [screen.english, asked, stored],
  );
  return { translation, loading: isPending || isLoading };
}

/**
 * What was translated for a screen is kept as this screen's: others may have the same token for
 * another text.
 */
const ownToken = (screen: string, token: string) => `${screen}.${token}`;

const storedTexts = ({ key, english }: PageTexts, texts: Texts = {}): Texts =>
  Object.fromEntries(
    Object.keys(english)
      .map((token) => [token, texts[ownToken(key, token)] || texts[token] || ''])
      .filter(([, text]) => text),
  );

async function translate(language: string, screen: string, english: Texts): Promise<Texts> {
  try {
    const translated = await fetchTranslations(language, english);
    const rows = Object.entries(translated)
      .map(([token, value]) => ({ id: nextId(), token: ownToken(screen, token), value, language }))
      .filter(isComplete);
    if (rows.length > 0) await translationDb.insert(rows);
    await queryClient.prefetchQuery({ ...languageTexts(language), staleTime: 0 });
    return translated;
  } catch {
    // English stands in for this run; the next one asks again.
    return {};
  }
}
