import { call } from '../../core/http/call';
import { query } from '../../core/http/path';
import { list, type Read, record, text } from '../../core/kinds';

/** Where help can be called in a country. */
const hotlineCountry = record({
  /** Two letters. */
  country_code: text,
  country_name: text,
  phone_number: text,
});
export type HotlineCountry = Read<typeof hotlineCountry>;

const hotline = record({ phone_number: text });
export type Hotline = Read<typeof hotline>;

/** Of the country, or of the one that the server takes the phone to be in. */
export async function getHotline(country?: string): Promise<Hotline> {
  const address = country ? `/hotline${query({ country_code: country })}` : '/hotline';
  return hotline.read(await call(address)) ?? { phone_number: '' };
}

const countries = list(hotlineCountry, 'country_code');
export const hotlineCountries = async (): Promise<HotlineCountry[]> =>
  countries(await call('/hotline/countries'));
