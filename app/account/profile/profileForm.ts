import { type Day, noonUtc, storedDay } from '../../core/dates/day';
import { listedZone } from '../../core/dates/zones';
import { locale } from '../../core/platform/locale';
import { countryDialList } from '../../ui/phone/countryDialList';
import { composePhone, parsePhone, type TypedPhone } from '../../ui/phone/phoneNumber';
import type { ProfileUpdate, ProfileUser } from './api';

/** The profile as the user edits it. */
export interface ProfileForm {
  name: string;
  gender: string;
  birthDate?: Day;
  country_code: string;
  timezone: string;
  phone: TypedPhone;
  /** Whose flag stands beside the number. */
  phoneCountry: string;
  /** The address of the picture; of one that is not sent yet, on the phone. */
  img: string;
}

export function formOf(user: ProfileUser): ProfileForm {
  const phone = splitPhone(user.phone);
  return {
    name: user.name,
    gender: user.gender,
    birthDate: storedDay(user.birth_date),
    country_code: user.country?.short_code ?? '',
    timezone: user.timezone ? listedZone(user.timezone) : '',
    phone,
    phoneCountry: phoneCountryOf(phone),
    img: user.img,
  };
}

/** A stored number is its dial code, a blank and the rest; old ones may lack the blank. */
export function splitPhone(stored: string): TypedPhone {
  const text = stored.trim();
  const blank = text.indexOf(' ');
  if (blank > 0) return { dialCode: text.slice(0, blank), value: text.slice(blank + 1).trim() };
  const dialCode = countryDialList
    .map((country) => country.dialCode)
    .filter((code) => text.startsWith(code))
    .reduce((longest, code) => (code.length > longest.length ? code : longest), '');
  return { dialCode, value: text.slice(dialCode.length) };
}

/** Several countries share "+1" or "+7", and only the number itself tells which it is. */
function phoneCountryOf({ dialCode, value }: TypedPhone): string {
  if (!value) return locale.country() ?? 'US';
  const sharing = countryDialList.filter((country) => country.dialCode === dialCode);
  const own = parsePhone(`${dialCode} ${value}`)?.country;
  return (sharing.find(({ code }) => code === own) ?? sharing[0])?.code ?? 'US';
}

/** The phone number in the one form that the server knows, whatever way it was typed or stored. */
export const phoneOf = ({ phone }: Pick<ProfileForm, 'phone'>) =>
  phone.value.trim() && composePhone(phone);

/** What the server has to be told of the changed fields: one that was emptied stays unsaid. */
export const updateOf = ({
  name,
  birthDate,
  gender,
  timezone,
  country_code,
}: Partial<ProfileForm>): ProfileUpdate => ({
  ...(name && { name: name.trim() }),
  ...(birthDate && { birthDate: noonUtc(birthDate) }),
  ...(gender && { gender }),
  ...(timezone && { timezone }),
  ...(country_code && { countryCode: country_code }),
});

/** What stands for a picture: the first letters of the first and the last name. */
export function initialsOf(name: string): string {
  const names = name.trim().split(' ');
  const letters = [names[0], names.length > 1 ? names.at(-1) : ''].map((one = '') => [...one][0]);
  return letters.join('').toUpperCase() || 'DU';
}
