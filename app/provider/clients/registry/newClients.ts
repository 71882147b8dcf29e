import { countryOf } from '../../../ui/phone/PhoneNumberInput';
import { composePhone, isValidPhone } from '../../../ui/phone/phoneNumber';
import type { NewEhrClient } from '../ehrRecords';

/** How a new client will be invited. */
export interface Contact {
  mode: 'email' | 'phone';
  email: string;
  number: string;
  /** Of the number; stays while the mode changes. */
  country: string;
}

export interface NewClient {
  /** Tells the entries of a batch apart while some are taken away. */
  id: number;
  firstName: string;
  lastName: string;
  contact: Contact;
  /** Why the server has not taken it. */
  refusal?: string;
}

let lastId = 0;
export function emptyClient(): NewClient {
  lastId += 1;
  const contact: Contact = { mode: 'email', email: '', number: '', country: 'US' };
  return { id: lastId, firstName: '', lastName: '', contact };
}

export function formatPhone({ number, country }: Contact): string {
  const dialCode = countryOf(country)?.dialCode ?? '';
  const whole = composePhone({ value: number, dialCode });
  // A pasted number brings its own country along.
  if (isValidPhone(whole) || /^\s*\+.*\p{Nd}/u.test(number)) return whole;
  const digits = number.replace(/\D/g, '');
  return digits && `${dialCode} ${digits}`;
}

export const contactOf = (contact: Contact): string =>
  contact.mode === 'email' ? contact.email.trim() : formatPhone(contact);

export const isReady = ({ firstName, contact }: NewClient): boolean =>
  firstName.trim() !== '' && contactOf(contact) !== '';

export const isEmpty = ({ firstName, lastName, contact }: NewClient): boolean =>
  !firstName && !lastName && !contact.email && !contact.number;

/** What the expert is told of two entries with one contact. */
export function duplicateIn(clients: NewClient[]): string | undefined {
  for (const mode of ['email', 'phone'] as const) {
    const contacts = clients
      .filter(({ contact }) => contact.mode === mode)
      .map(({ contact }) => contactOf(contact).toLowerCase());
    const repeated = contacts.find((one, i) => contacts.indexOf(one) < i);
    if (repeated) return `Duplicate ${mode}: ${repeated}`;
  }
  return undefined;
}

export function bodyOf(
  { firstName, lastName, contact }: NewClient,
  serviceId: number,
  { country, street }: { country?: string; street?: string } = {},
): NewEhrClient {
  return {
    first_name: firstName.trim(),
    last_name: lastName.trim(),
    [contact.mode]: contactOf(contact),
    ...(country && { country_code: country }),
    ...(street?.trim() && { street: street.trim() }),
    service_id: serviceId,
    is_invited: true,
  };
}
