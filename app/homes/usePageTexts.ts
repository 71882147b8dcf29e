import { type PageTexts, useTranslate } from '../core/i18n/useTranslate';
import { typedUseSelector } from '../core/store';

/** A page's texts in the language that the user chose. */
export function usePageTexts<Token extends string>(page: PageTexts<Token>): Record<Token, string> {
  const language = typedUseSelector((state) => state.language.prefix);
  return useTranslate(language, page).translation;
}
