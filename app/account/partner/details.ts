import { storedDay, today } from '../../core/dates/day';
import type { VerederDetails } from './api';

const NAMES = ['firstName', 'lastName', 'email', 'mobileNumber'] as const;
const FIELDS = [...NAMES, 'dateOfBirth', 'gender'] as const;

/** The record with a text in each field of the form. What else the server keeps in it stays. */
export function formOf(stored: VerederDetails | null): VerederDetails {
  const texts = FIELDS.map((field) => [field, String(stored?.[field] ?? '')]);
  return { ...stored, ...Object.fromEntries(texts) };
}

const lacks = (details: VerederDetails, fields: readonly (keyof VerederDetails)[]) =>
  fields.some((field) => !details[field]?.trim());

/** Whether the partner has to be told more before it takes the client. */
export const isMissingDetails = (details: VerederDetails | null): boolean =>
  lacks(formOf(details), [...NAMES, 'dateOfBirth']);

/** Why the form cannot be sent yet. */
export function refusalOf(details: VerederDetails): string | undefined {
  if (lacks(details, NAMES)) return 'Please fill all required fields';
  const birth = storedDay(details.dateOfBirth);
  return birth && birth <= today() ? undefined : 'Please enter a valid date of birth';
}
