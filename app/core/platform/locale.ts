import { reloadAppAsync } from 'expo';
import { getCalendars, getLocales } from 'expo-localization';

export interface Locale {
  /** The device's country as two capital letters, when it tells. */
  country(): string | undefined;
  timeZone(): string;
  /** Starts the app afresh. */
  restart(): Promise<void>;
}

export const locale: Locale = {
  country: () => getLocales()[0]?.regionCode ?? undefined,
  timeZone: () => getCalendars()[0]?.timeZone ?? 'UTC',
  restart: reloadAppAsync,
};
