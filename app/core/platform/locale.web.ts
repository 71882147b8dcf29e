/*
 * Takes country and time zone from the browser, and restarts by reloading the page.
 */
import type { Locale } from './locale';

export const locale: Locale = {
  country: () => new Intl.Locale(navigator.language ?? 'en').region,
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  restart: async () => window.location.reload(),
};
