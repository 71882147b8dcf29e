import { useQuery } from '@tanstack/react-query';
import { ehrKeys, getTemplateById } from '../api';

/** A template is the same for a country and a language, on whichever form. */
export const useTemplate = (id: number | undefined, country: string, language: string) =>
  useQuery({
    queryKey: ehrKeys.template(id ?? 0, country, language),
    queryFn: () => getTemplateById(id ?? 0, country, language),
    enabled: Boolean(id),
  });
