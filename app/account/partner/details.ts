import { storedDay, today } from '../../core/dates/day';
import type { Problem } from '../../ui/useCheck';
import type { VerederDetails } from './api';

const NAMES = ['firstName', 'lastName', 'email', 'mobileNumber'] as const;
const FIELDS = [...NAMES, 'dateOfBirth', 'gender'] as const;

/** The record with a text in each field of the form. What else the server keeps in it stays. */
export function formOf(stored: VerederDetails | null): VerederDetails {
  const texts = FIELDS.map((field) => [field, String(stored?.[field] ?? '')]);
  return { ...stored, ...Object.fromEntries(texts) };
}

const lacking = <Field extends keyof VerederDetails>(
  details: VerederDetails,
  fields: readonly Field[],
) => fields.find((field) => !details[field]?.trim());

/** Whether the partner has to be told more before it takes the client. */
export const isMissingDetails = (details: VerederDetails | null): boolean =>
  lacking(formOf(details), [...NAMES, 'dateOfBirth']) !== undefined;

/** Why the form cannot be sent yet. */
export function problemOf(details: VerederDetails): Problem<(typeof FIELDS)[number]> | undefined {
  const field = lacking(details, NAMES);
  if (field) return { field, text: 'Please fill all required fields' };
  const birth = storedDay(details.dateOfBirth);
  if (birth && birth <= today()) return undefined;
  return { field: 'dateOfBirth', text: 'Please enter a valid date of birth' };
}
