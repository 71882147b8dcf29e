import { ConnectivityError } from '../../core/http/errors';
import { device } from '../../core/platform/device';
import type { Hotline, HotlineCountry } from './api';

/** What has become of a question to the server. */
interface Load<Data> {
  data?: Data;
  /** Why the last try failed; there may be others under way. */
  failureReason: Error | null;
}

interface Known {
  /** What the user has picked. */
  chosen?: HotlineCountry;
  /** The phone's country, when it tells. */
  country?: string;
  own: Load<Hotline>;
  countries: Load<HotlineCountry[]>;
  /** The answers are later than anybody should have to wait for help. */
  isLate: boolean;
}

/** The number on the card or, without one, what stands in its place. */
export type HotlineNumber =
  | { is: 'known'; number: string }
  | { is: 'loading' }
  | { is: 'failed'; error: Error }
  | { is: 'missing' };

const NO_ANSWER = new ConnectivityError();

/** Every mobile phone puts this one through to an emergency service, wherever it is. */
export const ANYWHERE = '112';

const known = (number: string): HotlineNumber =>
  number ? { is: 'known', number } : { is: 'missing' };

/** The number to call. Once the user has chosen a country, no other's takes its place. */
export function numberToCall({ chosen, country, own, countries, isLate }: Known): HotlineNumber {
  const rowOf = (code?: string) =>
    countries.data?.find(({ country_code }) => country_code === code);
  // It may have been chosen from the list of another day.
  if (chosen) return known(rowOf(chosen.country_code)?.phone_number || chosen.phone_number);
  if (own.data?.phone_number) return known(own.data.phone_number);
  const isAwaited = ({ data, failureReason }: Load<unknown>) => !data && !failureReason && !isLate;
  if (isAwaited(own)) return { is: 'loading' };
  const row = rowOf(country);
  if (row?.phone_number || own.data) return known(row?.phone_number ?? '');
  if (isAwaited(countries)) return { is: 'loading' };
  return { is: 'failed', error: own.failureReason ?? countries.failureReason ?? NO_ANSWER };
}

/** The countries whose code, name or number holds the text as it was typed. */
export function findCountries(countries: HotlineCountry[], search: string): HotlineCountry[] {
  const words = search.toLowerCase();
  return countries.filter(
    ({ country_code, country_name, phone_number }) =>
      country_code.toLowerCase().includes(words) ||
      phone_number.includes(search) ||
      country_name.toLowerCase().includes(words),
  );
}

/** Phones take no blanks in such an address, and end the number at a "#". */
export const dialAddress = (number: string) =>
  (device.system === 'ios' ? 'telprompt:' : 'tel:') +
  number.replace(/\s/g, '').replaceAll('#', '%23');
