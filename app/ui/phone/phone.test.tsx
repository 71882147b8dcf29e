/*
 * Checks the country table, the country search and the phone field in turn. The table is held
 * against libphonenumber-js and the search is called directly, while the field is rendered and
 * driven by user events. What the field shows is read from the screen, and what it reports is read
 * from mock handlers.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { type CountryCode, getCountryCallingCode } from 'libphonenumber-js/max';
import { findCountries } from './CountryChooser';
import { countryDialList } from './countryDialList';
import { PhoneNumberInput } from './PhoneNumberInput';

test('every country has the calling code that the phone networks give it', () => {
  // The library lists neither Pitcairn nor the Vatican's own code.
  const others: Record<string, string> = { PN: '64', VA: '379' };
  const wrong = countryDialList.filter(({ code, dialCode }) => {
    // The exceptions are looked up first, because `getCountryCallingCode` throws for a country it
    // does not know. Comparing by beginning lets a dial code carry an area code: "+1-649" passes
    // for "1".
    const callingCode = others[code] ?? getCountryCallingCode(code as CountryCode);
    return !dialCode.startsWith(`+${callingCode}`);
  });
  expect(wrong).toEqual([]);
  // Counts distinct codes, so a repeated row adds nothing to the number.
  expect(new Set(countryDialList.map(({ code }) => code)).size).toBe(234);
  expect(countryDialList.find(({ code }) => code === 'XK')?.flag).toBe('🇽🇰');
});

// The order of the results is compared too. Without the plus, "44" may stand anywhere in a dial
// code, which brings in Angola (+244) and Bermuda (+1-441).
test.each([
  ['+44', ['GB', 'GG', 'IM', 'JE']],
  ['44', ['AO', 'GB', 'BM', 'GG', 'IM', 'JE']],
  ['GUINEA', ['GQ', 'GN', 'GW', 'PG']],
])('a search for %s finds names and dial codes', (search, codes) => {
  expect(findCountries(search).map(({ code }) => code)).toEqual(codes);
});

test('a pasted number keeps all its digits, and a sixteenth is refused', async () => {
  const user = userEvent.setup();
  await render(<PhoneNumberInput />);
  const field = screen.getByPlaceholderText('Phone number');
  await user.paste(field, '+44 (0)7911 123 456');
  expect(screen.getByDisplayValue('+4407911123456')).toBeTruthy();
  // The plus counts towards the limit of 15 characters: the paste leaves 14, the 7 makes 15, and
  // the 8 and 9 are dropped.
  await user.type(field, '789');
  expect(screen.getByDisplayValue('+44079111234567')).toBeTruthy();
});

test('a typed number and a chosen country are reported together, what the owner sets is not', async () => {
  const onChangeValue = jest.fn();
  const onChangeCountryCode = jest.fn();
  const reports = { onChangeValue, onChangeCountryCode };
  const user = userEvent.setup();
  await render(<PhoneNumberInput {...reports} />);
  await user.type(screen.getByPlaceholderText('Phone number'), '98');
  expect(onChangeValue).toHaveBeenLastCalledWith({ value: '98', dialCode: '+1' });

  await user.press(screen.getByRole('button', { name: /United States/ }));
  await user.type(screen.getByPlaceholderText('Search here'), 'india');
  await user.press(screen.getByText('India'));
  expect(onChangeValue).toHaveBeenLastCalledWith({ value: '98', dialCode: '+91' });
  // Comparing the whole list of calls also proves that typing the number reported no country.
  expect(onChangeCountryCode.mock.calls).toEqual([['IN']]);

  // Forgets the reports of the user's own changes, so that the last expectation covers the two
  // rerenders alone.
  onChangeValue.mockClear();
  await screen.rerender(<PhoneNumberInput {...reports} countryCode="GB" />);
  expect(screen.getByText('+44')).toBeTruthy();
  // No country has the code "ZZ", so the field stays at +44 but still takes the new value.
  await screen.rerender(<PhoneNumberInput {...reports} countryCode="ZZ" value="5" />);
  expect(screen.getByText('+44')).toBeTruthy();
  expect(screen.getByDisplayValue('5')).toBeTruthy();
  expect(onChangeValue).not.toHaveBeenCalled();
});
