/*
 * Checks which number is shown for what is known so far, how countries are searched and how a
 * number becomes an address to dial. The cases for `numberToCall` start from a common state in
 * which nothing has been answered, and each states just what differs. Every result is boiled down
 * to one string, so a single table covers numbers, errors and bare states.
 */
import type { HotlineCountry } from './api';
import { dialAddress, findCountries, numberToCall } from './numbers';

const row = (country_code: string, country_name: string, phone_number: string): HotlineCountry => ({
  country_code,
  country_name,
  phone_number,
});
const US = row('US', 'United States', '988');
const AU = row('AU', 'Australia', '13 11 14');
/**
 * Has a row but no number, which must give `missing` and not an error.
 */
const unlisted = row('AQ', 'Antarctica', '');
const rows = [AU, US, unlisted];

/**
 * Answered, failed and awaited are the stages of a request. An awaited one has neither data nor a
 * reason.
 */
const answered = <Data>(data: Data) => ({ data, failureReason: null });
const failed = { failureReason: new Error('Unable to reach services') };
const awaited = { failureReason: null };
/**
 * Differs from the 988 in the US row on purpose: the result shows which source was used.
 */
const own = answered({ phone_number: '911' });
const none = answered({ phone_number: '' });
const all = answered(rows);

type Case = [string, Partial<Parameters<typeof numberToCall>[0]>, string];
test.each<Case>([
  ['the answer for the phone’s country', { own }, '911'],
  ['a moment’s patience with it', { countries: all }, 'loading'],
  ['the country’s row when it is late', { countries: all, isLate: true }, '988'],
  ['the row when it fails', { own: failed, countries: all }, '988'],
  ['the row when there is no number in it', { own: none, countries: all }, '988'],
  ['the row may still come', { own: failed }, 'loading'],
  ['neither', { own: failed, countries: failed }, 'Unable to reach services'],
  ['neither, and nobody has said why', { isLate: true }, 'Unable to reach services'],
  ['a country without a hotline', { own: none, countries: all, country: 'AQ' }, 'missing'],
  [
    'no country known',
    { own: failed, countries: all, country: undefined },
    'Unable to reach services',
  ],
  ['a chosen country, whatever comes later', { chosen: AU, own }, '13 11 14'],
  [
    'the newer number of a country that was chosen from an old list',
    { chosen: row('AU', 'Australia', '13 00 00'), countries: all },
    '13 11 14',
  ],
  ['a chosen country without a hotline', { chosen: unlisted, own }, 'missing'],
])('%s', (_, known, expected) => {
  // `known` is spread last so that it wins, even with `country: undefined`, which wipes out the
  // US.
  const shown = numberToCall({
    country: 'US',
    own: awaited,
    countries: awaited,
    isLate: false,
    ...known,
  });
  // Yields false for `loading` and `missing`, and the next line then compares the state's name
  // instead.
  const text = shown.is === 'known' ? shown.number : shown.is === 'failed' && shown.error.message;
  expect(text || shown.is).toBe(expected);
});

// "us" finds Australia by its name and the US by its code, in the order of the rows. "states "
// finds nothing because the space at the end counts.
test.each([
  ['us', [AU, US]],
  ['United ', [US]],
  ['13 1', [AU]],
  ['states ', []],
])('"%s" finds countries by code, name and number', (search, found) => {
  expect(findCountries(rows, search)).toEqual(found);
});

// A bare # would start a fragment in an address, so it has to be escaped.
test.each([
  ['1800 599 0019', 'tel:18005990019'],
  ['*555#', 'tel:*555%23'],
])('%s is dialled as %s', (number, address) => {
  expect(dialAddress(number)).toBe(address);
});
