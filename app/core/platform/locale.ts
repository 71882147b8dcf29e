import { reloadAppAsync } from 'expo';
import { getCalendars, getLocales } from 'expo-localization';

export interface Locale {
  /** The device's country as two capital letters, when it tells. */
  country(): string | undefined;
  timeZone(): string;
  /** The zone whose hours dates have: phones go on with the one in which the app has started. */
  zoneOfDates(): string;
  /** Starts the app afresh. */
  restart(): Promise<void>;
}

const timeZone = () => getCalendars()[0]?.timeZone ?? 'UTC';
const firstZone = timeZone();
export const locale: Locale = {
  country: () => getLocales()[0]?.regionCode ?? undefined,
  timeZone,
  zoneOfDates: () => firstZone,
  restart: reloadAppAsync,
};
