import { contentDomain } from '../../core/config/servers';
import { cookies } from '../../core/platform/web/cookies';

/** Asks the sites' translator to put the English pages into the user's language. */
const NAME = 'googtrans';
const valueFor = (language: string) => `/en/${language}`;

/** The same from within a page, for its own host and for all others of its domain. */
export const languageScript = (language: string): string => `
const cookie = ${JSON.stringify(`${NAME}=${valueFor(language)};path=/`)};
document.cookie = cookie;
document.cookie = cookie + ';domain=.' + location.hostname.split('.').slice(-2).join('.');`;

/** For the first page, which some phones begin before any script of ours. */
export const setSiteLanguage = (site: string, language: string): Promise<void> =>
  cookies.set(site, {
    name: NAME,
    value: valueFor(language),
    path: '/',
    domain: `.${contentDomain}`,
  });
