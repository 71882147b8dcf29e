import type { Locale } from './locale';

const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
export const locale: Locale = {
  country: () => new Intl.Locale(navigator.language ?? 'en').region,
  timeZone,
  zoneOfDates: timeZone,
  restart: async () => window.location.reload(),
};
