import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { query } from '../../core/http/path';

/** Where help can be called in a country. */
export interface HotlineCountry {
  /** Two letters. */
  country_code: string;
  country_name: string;
  phone_number: string;
}

export type Hotline = Pick<HotlineCountry, 'phone_number'>;

/** Of the country, or of the one that the server takes the phone to be in. */
export async function getHotline(country?: string): Promise<Hotline> {
  const address = country ? `/hotline${query({ country_code: country })}` : '/hotline';
  const answer = await call<Partial<Hotline>>(address);
  return { phone_number: answer?.phone_number ?? '' };
}

export async function hotlineCountries(): Promise<HotlineCountry[]> {
  const answer = await call<HotlineCountry[]>('/hotline/countries');
  return listOf(answer, 'country_code').map(({ country_code, country_name, phone_number }) => ({
    country_code,
    country_name: country_name ?? '',
    phone_number: phone_number ?? '',
  }));
}
