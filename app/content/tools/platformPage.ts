import { platformSite } from '../../core/config/servers';

/** The address of a tool, with the user's token and language. Links from outside give it whole. */
export function platformPage(
  slugPath: string,
  { token, language, url = '' }: { token: string; language: string; url?: string },
): string {
  const [, page = '', search = '', part = ''] =
    /^\/*([^?#]*)(?:\?([^#]*))?(#.*)?$/s.exec(slugPath) ?? [];
  const query = [
    search,
    `token=${encodeURIComponent(token)}`,
    `lang=${language}`,
    url.replace(/^\?/, ''),
  ];
  return `${platformSite}/${page}?${query.filter(Boolean).join('&')}${part}`;
}
