import { type PhoneNumber, parsePhoneNumberFromString } from 'libphonenumber-js/max';

/** What a phone field reports. */
export interface TypedPhone {
  /** The number as typed. */
  value: string;
  /** Of the chosen country: "+44", or with an area code "+1-649". */
  dialCode: string;
}

/** The number that an international text names, when there can be such a number. */
export function parsePhone(text: string): PhoneNumber | undefined {
  const number = parsePhoneNumberFromString(text);
  return number?.isValid() ? number : undefined;
}

export const isValidPhone = (text: string) => parsePhone(text) !== undefined;

/**
 * The one form in which the server knows a phone number, whatever way it was typed: "+44 7700900123".
 * A text that is no phone number stays as it is.
 */
export function normalizePhoneIdentifier(text: string): string {
  const trimmed = text.trim();
  const number = parsePhone(trimmed);
  return number ? `+${number.countryCallingCode} ${number.nationalNumber}` : trimmed;
}

/** The typed number with its country, as an identifier. */
export function composePhone({ value, dialCode }: TypedPhone): string {
  // Most countries dial "00" for the plus, and no national number begins with it.
  const typed = value.trim().replace(/^00/, '+');
  if (typed.startsWith('+')) return normalizePhoneIdentifier(typed);
  const whole = `${dialCode} ${value}`;
  if (isValidPhone(whole)) return normalizePhoneIdentifier(whole);
  // The area code of "+1-649" may have been typed once more, and mobile numbers of Jersey ("+441534")
  // have another one.
  const callingCode = dialCode.replace(/^(\+1)-.*|^(\+44).*/, '$1$2');
  const withoutArea = `${callingCode} ${value}`;
  return normalizePhoneIdentifier(isValidPhone(withoutArea) ? withoutArea : whole);
}
