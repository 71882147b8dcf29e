/*
 * Gives the hotline number of a country and the list of countries to choose from, both out of one
 * fixed table.
 */
import type { getHotline, HotlineCountry } from '../../app/content/hotline/api';
import type { AnswerTo, Api } from '../api.ts';

const country = (
  country_code: string,
  country_name: string,
  phone_number: string,
): HotlineCountry => ({ country_code, country_name, phone_number });

/** Invented, but for their shapes: nobody shall be called from a demo. */
const COUNTRIES = [
  country('AU', 'Australia', '13 55 01 99'),
  country('AT', 'Austria', '0800 555 019'),
  country('BR', 'Brazil', '555'),
  country('CA', 'Canada', '1 800 555 0142'),
  country('FR', 'France', '0 800 55 50 19'),
  country('DE', 'Germany', '0800 555 0199'),
  country('IN', 'India', '1800 555 0019'),
  country('IE', 'Ireland', '1800 555 010'),
  country('MX', 'Mexico', '*555#'),
  country('NL', 'Netherlands', '0800 5550'),
  country('NZ', 'New Zealand', '0800 555 019'),
  country('ZA', 'South Africa', '0800 555 555'),
  country('ES', 'Spain', '055'),
  country('CH', 'Switzerland', '555'),
  country('GB', 'United Kingdom', '0808 157 0555'),
  country('US', 'United States', '1 800 555 0100'),
];

export function hotline(api: Api): void {
  api.on('GET /hotline', ({ query }): AnswerTo<typeof getHotline> => {
    const code = query.country_code ?? 'US';
    // Codes have to match exactly: 'DE' finds the German number, 'de' finds none. An unknown code
    // is no error, as the empty object steps in and the answer still has its phone_number.
    const { phone_number = '' } = COUNTRIES.find(({ country_code }) => country_code === code) ?? {};
    return { phone_number };
  });
  // Sends the numbers along with the names, so a client can show one without a second request.
  api.on('GET /hotline/countries', () => COUNTRIES);
}
